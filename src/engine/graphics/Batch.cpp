#include "engine/graphics/Batch.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numbers>

Batch::Batch(SDL_Renderer* renderer) : renderer(renderer) {
  SDL_RendererInfo info;
  SDL_GetRendererInfo(renderer, &info);
  isSoftware = info.flags & SDL_RENDERER_SOFTWARE;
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
  SDL_RenderSetClipRect(renderer, &area);
  clipLeft = static_cast<float>(area.x);
  clipTop = static_cast<float>(area.y);
  clipRight = static_cast<float>(area.x + area.w);
  clipBottom = static_cast<float>(area.y + area.h);
}

void Batch::Flush() {
  if (vertices.empty()) return;
  const int quads = static_cast<int>(vertices.size() / 4);
  for (int first = static_cast<int>(indices.size()) / 6 * 4; first < quads * 4; first += 4)
    indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});

  if (currentBlend == recolourInTwoPasses)
    RecolourRectangles();
  else
    Send(currentBlend);
  vertices.clear();
}

/// Black first, then the colour. Rectangles keep the opacity of what is there; triangles would not.
void Batch::RecolourRectangles() {
  for (std::size_t i = 0; i < vertices.size(); i += 4) {
    const SDL_FPoint corner = vertices[i].position, opposite = vertices[i + 2].position;
    const SDL_FRect area{corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
    const SDL_Color colour = vertices[i].color;
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_MOD);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderFillRectF(renderer, &area);
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_ADD);
    SDL_SetRenderDrawColor(renderer, colour.r, colour.g, colour.b, colour.a);
    SDL_RenderFillRectF(renderer, &area);
  }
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

/// Without graphics hardware triangles take the nearest pixels of their texture, which frays letters, while a
/// turned copy is smooth. False when the quad is skewed, fades to a side, or is blended in a way that copies
/// don't know.
bool Batch::CopyTurned(const SDL_Vertex* corners, const SDL_Rect& part) {
  constexpr float straight = 0.01f, halfTurn = 180;
  const auto at = [&](int corner) { return Point{corners[corner].position.x, corners[corner].position.y}; };
  const Point across = at(1) - at(0), down = at(3) - at(0), middle = (at(0) + at(2)) * 0.5f;
  const float width = std::hypot(across.x, across.y), height = std::hypot(down.x, down.y);
  const bool isSkewed = std::abs(across.x * down.x + across.y * down.y) > straight * width * height;
  const bool isEven = corners[0].color.a == corners[1].color.a && corners[0].color.a == corners[3].color.a;
  if (!currentTexture || currentBlend != SDL_BLENDMODE_BLEND || isSkewed || !isEven || part.w <= 0 ||
      part.h <= 0)
    return false;
  const SDL_FRect area{std::round(middle.x - width / 2), std::round(middle.y - height / 2), width, height};
  const bool isMirrored = across.x * down.y < across.y * down.x;
  SDL_RenderCopyExF(renderer, currentTexture, &part, &area,
                    std::atan2(across.y, across.x) * halfTurn / std::numbers::pi, nullptr,
                    isMirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
  return true;
}

/// The software renderer reckons triangles in numbers that large ones overflow, and then reads beyond the
/// texture. So they go in pieces.
void Batch::SendTurned(const SDL_Vertex* corners) {
  constexpr float longest = 256;  // pixels
  const SDL_Vertex &upperLeft = corners[0], &upperRight = corners[1], &lowerLeft = corners[3];
  const auto piecesTo = [&](const SDL_Vertex& corner) {
    const float length =
        std::hypot(corner.position.x - upperLeft.position.x, corner.position.y - upperLeft.position.y);
    return std::max(1, static_cast<int>(std::ceil(length / longest)));
  };
  const int columns = piecesTo(upperRight), rows = piecesTo(lowerLeft);
  const auto at = [&](int column, int row) {
    const float across = static_cast<float>(column) / static_cast<float>(columns);
    const float down = static_cast<float>(row) / static_cast<float>(rows);
    const auto between = [=](float from, float right, float below) {
      return from + (right - from) * across + (below - from) * down;
    };
    const SDL_FPoint &place = upperLeft.position, &texture = upperLeft.tex_coord;
    SDL_Color colour = upperLeft.color;
    colour.a = static_cast<std::uint8_t>(
        std::clamp(between(upperLeft.color.a, upperRight.color.a, lowerLeft.color.a), 0.0f, 255.0f));
    return SDL_Vertex{{between(place.x, upperRight.position.x, lowerLeft.position.x),
                       between(place.y, upperRight.position.y, lowerLeft.position.y)},
                      colour,
                      {between(texture.x, upperRight.tex_coord.x, lowerLeft.tex_coord.x),
                       between(texture.y, upperRight.tex_coord.y, lowerLeft.tex_coord.y)}};
  };
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const SDL_Vertex piece[]{at(column, row), at(column + 1, row), at(column + 1, row + 1),
                               at(column, row + 1)};
      SDL_RenderGeometry(renderer, currentTexture, piece, 4, indices.data(), 6);
    }
}

/// Without graphics hardware triangles are slow and copies are fast, so upright quads go as copies.
void Batch::SendOneByOne() {
  int textureWidth = 0, textureHeight = 0;
  if (currentTexture) SDL_QueryTexture(currentTexture, nullptr, nullptr, &textureWidth, &textureHeight);
  const auto pixel = [](float part, int whole) {
    return static_cast<int>(part * static_cast<float>(whole) + 0.5f);
  };
  const SDL_Color white{255, 255, 255, 255};
  SDL_Color tint = white;
  const auto setTint = [&](const SDL_Color& colour) {
    tint = colour;
    SDL_SetTextureColorMod(currentTexture, tint.r, tint.g, tint.b);
    SDL_SetTextureAlphaMod(currentTexture, tint.a);
  };
  for (std::size_t first = 0; first < vertices.size(); first += 4) {
    const SDL_Vertex& upper = vertices[first];
    const SDL_Vertex& lower = vertices[first + 2];
    const SDL_FRect area{upper.position.x, upper.position.y, lower.position.x - upper.position.x,
                         lower.position.y - upper.position.y};
    const bool isUpright = area.w > 0 && area.h > 0 && vertices[first + 1].position.y == upper.position.y &&
                           vertices[first + 3].position.x == upper.position.x;
    const int left = pixel(upper.tex_coord.x, textureWidth), top = pixel(upper.tex_coord.y, textureHeight);
    const SDL_Rect part{left, top, pixel(lower.tex_coord.x, textureWidth) - left,
                        pixel(lower.tex_coord.y, textureHeight) - top};
    if (isUpright && !currentTexture) {
      SDL_SetRenderDrawColor(renderer, upper.color.r, upper.color.g, upper.color.b, upper.color.a);
      SDL_RenderFillRectF(renderer, &area);
    } else if (isUpright && part.w > 0 && part.h > 0) {
      if (std::memcmp(&tint, &upper.color, sizeof tint) != 0) setTint(upper.color);
      SDL_RenderCopyF(renderer, currentTexture, &part, &area);
    } else {
      if (currentTexture) setTint(upper.color);
      if (CopyTurned(&upper, part)) continue;
      if (currentTexture) setTint(white);
      SendTurned(&upper);
      if (currentTexture) setTint(white);  // the call may leave a tint of its own
    }
  }
  if (currentTexture) setTint(white);
}
