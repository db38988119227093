/*
 * Gathers quads as four vertices each and sends them on together. Changing the texture, blend,
 * clip or target flushes first, so quads are drawn with the state they were added under. Flush
 * goes to SDL through Send when there is a renderer; otherwise Keep paints into a target at once
 * or records the quad in the frame, which EndFrame paints into the picture. Corners must run
 * around the quad from the upper left, as Send splits it along the diagonal from there.
 */
#include "engine/graphics/Batch.h"

#include <algorithm>
#include <cmath>

namespace {

SDL_BlendMode InSdl(Blend blend) {
  static const SDL_BlendMode premultiplied = SDL_ComposeCustomBlendMode(
      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
      SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
  // The source colour is weighted by the opacity already there and replaces the colour below; the
  // opacity below stays.
  static const SDL_BlendMode recolour =
      SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_DST_ALPHA, SDL_BLENDFACTOR_ZERO, SDL_BLENDOPERATION_ADD,
                                 SDL_BLENDFACTOR_ZERO, SDL_BLENDFACTOR_ONE, SDL_BLENDOPERATION_ADD);
  switch (blend) {
    case Blend::Alpha:
      return SDL_BLENDMODE_BLEND;
    case Blend::Premultiplied:
      return premultiplied;
    case Blend::Add:
      return SDL_BLENDMODE_ADD;
    case Blend::Recolour:
      return recolour;
    default:
      return SDL_BLENDMODE_NONE;
  }
}

}  // namespace

void Batch::Switch(Texture* texture, Blend blend) {
  Flush();
  currentTexture = texture;
  currentBlend = blend;
}

void Batch::AddSmooth(Texture* texture, Blend blend, const Corners& corners, const Rect& region,
                      Colour colour) {
  if (texture != currentTexture || blend != currentBlend) Switch(texture, blend);
  const Point across = corners[1] - corners[0], down = corners[3] - corners[0];
  // Where the half pixel on both sides of an edge begins and ends, as parts of the whole length.
  struct Cuts {
    std::array<float, 4> at;
    explicit Cuts(Point side) {
      // A side of 10 pixels gives cuts at -0.05, 0.05, 0.95 and 1.05. Sides under a pixel count as
      // one, so the inner cuts meet at most and never cross.
      const float half = std::min(0.5f / std::max(std::hypot(side.x, side.y), 1.0f), 0.5f);
      at = {-half, half, 1 - half, 1 + half};
    }
  };
  const Cuts x(across), y(down);
  const auto at = [&](std::size_t column, std::size_t row) {
    const bool isOutside = column == 0 || column == 3 || row == 0 || row == 3;
    // The rim lies outside the picture but repeats its edge, since beyond the region an atlas
    // holds other pictures.
    const float u = std::clamp(x.at[column], 0.0f, 1.0f), v = std::clamp(y.at[row], 0.0f, 1.0f);
    const Point place = corners[0] + across * x.at[column] + down * y.at[row];
    const auto opacity = isOutside ? std::uint8_t{0} : colour.a;
    return SDL_Vertex{{place.x, place.y},
                      {colour.r, colour.g, colour.b, opacity},
                      {region.x + region.width * u, region.y + region.height * v}};
  };
  for (std::size_t row = 0; row < 3; ++row)
    for (std::size_t column = 0; column < 3; ++column)
      vertices.insert(vertices.end(),
                      {at(column, row), at(column + 1, row), at(column + 1, row + 1), at(column, row + 1)});
}

void Batch::SetClip(const SDL_Rect& area) {
  Flush();
  if (renderer) SDL_RenderSetClipRect(renderer, &area);
  clipLeft = static_cast<float>(area.x);
  clipTop = static_cast<float>(area.y);
  clipRight = static_cast<float>(area.x + area.w);
  clipBottom = static_cast<float>(area.y + area.h);
}

void Batch::SetTarget(Texture* newTarget) {
  Flush();
  target = newTarget;
  if (renderer) SDL_SetRenderTarget(renderer, target ? target->inHardware : nullptr);
}

void Batch::Clear(Size size, Colour colour) {
  // This replaces the clip, so the caller has to set its own again afterwards.
  SetClip({0, 0, static_cast<int>(size.width), static_cast<int>(size.height)});
  if (!renderer) return Add(nullptr, Blend::Replace, Rect{0, 0, clipRight, clipBottom}, {}, colour);
  SDL_SetRenderDrawColor(renderer, colour.r, colour.g, colour.b, colour.a);
  SDL_RenderClear(renderer);
}

void Batch::Flush() {
  if (vertices.empty()) return;
  if (renderer)
    Send();
  else
    Keep();
  vertices.clear();
}

void Batch::Send() {
  const int quads = static_cast<int>(vertices.size() / 4);
  // Only the missing part is added: 12 indices serve two quads, so the next begins at vertex 8
  // with 8, 9, 10, 8, 10, 11.
  for (int first = static_cast<int>(indices.size()) / 6 * 4; first < quads * 4; first += 4)
    indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
  SDL_Texture* const texture = currentTexture ? currentTexture->inHardware : nullptr;
  // SDL takes the blend from the texture if there is one, else from the renderer.
  if (texture)
    SDL_SetTextureBlendMode(texture, InSdl(currentBlend));
  else
    SDL_SetRenderDrawBlendMode(renderer, InSdl(currentBlend));
  SDL_RenderGeometry(renderer, texture, vertices.data(), quads * 4, indices.data(), quads * 6);
}

void Batch::Keep() {
  for (std::size_t i = 0; i < vertices.size(); i += 4) {
    DrawnQuad quad{currentTexture, currentBlend, ReachOf(&vertices[i]), {}};
    // For a quad outside the clip the clamped edges meet and leave no area.
    if (SDL_RectEmpty(&quad.reach)) continue;
    std::copy_n(&vertices[i], quad.corners.size(), quad.corners.begin());
    if (target)
      painter.Draw(quad, *target->inMemory, quad.reach);
    else
      frame.Add(quad);
  }
}

// Rounds outwards, so that pixels touched only in part count: from 2.3 to 5.1 gives x 2 and width
// 4.
SDL_Rect Batch::ReachOf(const SDL_Vertex* corners) const {
  const auto [left, right] = std::minmax(
      {corners[0].position.x, corners[1].position.x, corners[2].position.x, corners[3].position.x});
  const auto [top, bottom] = std::minmax(
      {corners[0].position.y, corners[1].position.y, corners[2].position.y, corners[3].position.y});
  const int x = static_cast<int>(std::floor(std::clamp(left, clipLeft, clipRight)));
  const int y = static_cast<int>(std::floor(std::clamp(top, clipTop, clipBottom)));
  return {x, y, static_cast<int>(std::ceil(std::clamp(right, clipLeft, clipRight))) - x,
          static_cast<int>(std::ceil(std::clamp(bottom, clipTop, clipBottom))) - y};
}

std::vector<SDL_Rect> Batch::EndFrame(const SDL_Surface* picture) {
  Flush();
  // Here the picture must not be null; with a renderer it is ignored and the list is empty.
  if (!renderer) return frame.PaintChanges(painter, *picture);
  SDL_RenderPresent(renderer);
  return {};
}

void Batch::ForgetFrame() {
  frame.Forget();
  painter.ForgetTextures();
}
