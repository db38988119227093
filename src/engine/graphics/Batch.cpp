#include "engine/graphics/Batch.h"

#include <algorithm>
#include <cmath>

Batch::Batch(SDL_Renderer* renderer) : renderer(renderer), stretched(renderer) {
  SDL_RendererInfo info;
  SDL_GetRendererInfo(renderer, &info);
  keeps = isSoftware = info.flags & SDL_RENDERER_SOFTWARE;
}

void Batch::Switch(SDL_Texture* texture, SDL_BlendMode blend) {
  Flush();
  currentTexture = texture;
  currentBlend = blend;
}

void Batch::AddSmooth(SDL_Texture* texture, SDL_BlendMode blend, const Corners& corners, const Rect& region,
                      Colour colour) {
  if (texture != currentTexture || blend != currentBlend) Switch(texture, blend);
  const Point across = corners[1] - corners[0], down = corners[3] - corners[0];
  // Where the half pixel on both sides of an edge begins and ends, as parts of the whole length.
  struct Cuts {
    std::array<float, 4> at;
    explicit Cuts(Point side) {
      const float half = std::min(0.5f / std::max(std::hypot(side.x, side.y), 1.0f), 0.5f);
      at = {-half, half, 1 - half, 1 + half};
    }
  };
  const Cuts x(across), y(down);
  const auto at = [&](std::size_t column, std::size_t row) {
    const bool isOutside = column == 0 || column == 3 || row == 0 || row == 3;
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
  clip = area;
  if (!keeps) SDL_RenderSetClipRect(renderer, &clip);
  clipLeft = static_cast<float>(area.x);
  clipTop = static_cast<float>(area.y);
  clipRight = static_cast<float>(area.x + area.w);
  clipBottom = static_cast<float>(area.y + area.h);
}

void Batch::SetTarget(SDL_Texture* target) {
  Flush();
  keeps = isSoftware && !target;
  SDL_SetRenderTarget(renderer, target);
}

void Batch::ForgetFrame() {
  changes.Forget();
  stretched.Clear();
  desk.reset();
}

void Batch::EndFrame() {
  Flush();
  if (!isSoftware) return SDL_RenderPresent(renderer);
  SDL_Point size;
  SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
  const std::vector<SDL_Rect> parts = changes.Find(frame, size);
  keeps = false;
  for (const SDL_Rect& part : parts) DrawKept(part);
  keeps = true;
  frame.clear();
  if (parts.empty()) return;
  SDL_RenderFlush(renderer);
  if (SDL_Window* const window = SDL_RenderGetWindow(renderer))
    SDL_UpdateWindowSurfaceRects(window, parts.data(), static_cast<int>(parts.size()));
}

void Batch::Flush() {
  if (vertices.empty()) return;
  if (keeps) {
    Keep();
    return vertices.clear();
  }
  const int quads = static_cast<int>(vertices.size() / 4);
  for (int first = static_cast<int>(indices.size()) / 6 * 4; first < quads * 4; first += 4)
    indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});

  if (currentBlend == recolourInTwoPasses)
    RecolourRectangles();
  else
    Send(currentBlend);
  vertices.clear();
}

void Batch::Send(SDL_BlendMode blend) {
  if (currentTexture)
    SDL_SetTextureBlendMode(currentTexture, blend);
  else
    SDL_SetRenderDrawBlendMode(renderer, blend);
  if (isSoftware) return SendOneByOne();
  SDL_RenderGeometry(renderer, currentTexture, vertices.data(), static_cast<int>(vertices.size()),
                     indices.data(), static_cast<int>(vertices.size() / 4 * 6));
}
