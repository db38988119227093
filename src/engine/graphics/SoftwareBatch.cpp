/*
 * Draws quads of four vertices through the SDL renderer, by fills and copies where it can, and
 * keeps them so that parts of a frame can be drawn again. Keep stores each quad with the state it
 * was drawn in, and DrawKept puts those that touch a part back into the vertices. SendOneByOne
 * draws upright quads itself and hands the others to SendTurned, which leaves the geometry to
 * SendTriangles. The corners must run upper left, upper right, lower right, lower left, and the
 * current texture, blend and clip are shared by all these steps.
 */
#include <algorithm>
#include <cmath>

#include "engine/graphics/Batch.h"
#include "engine/graphics/Pixels.h"

// How a batch draws without graphics hardware.

namespace {

constexpr SDL_Color untinted{255, 255, 255, 255};

/// Sets how the texture is drawn from now on.
void Dress(SDL_Texture* texture, SDL_BlendMode blend, const SDL_Color& tint) {
  if (!texture) return;
  SDL_SetTextureBlendMode(texture, blend);
  SDL_SetTextureColorMod(texture, tint.r, tint.g, tint.b);
  SDL_SetTextureAlphaMod(texture, tint.a);
}

/// Inline: it is asked for every quad in every changed part of a frame.
inline bool DoTouch(const SDL_Rect& one, const SDL_Rect& other) {
  return one.x < other.x + other.w && other.x < one.x + one.w && one.y < other.y + other.h &&
         other.y < one.y + one.h;
}

}  // namespace

/// The pixels within the clip that it can touch, with one to spare on each side for what rounding adds.
SDL_Rect Batch::ReachOf(const SDL_Vertex* corners) const {
  const auto [left, right] = std::minmax(
      {corners[0].position.x, corners[1].position.x, corners[2].position.x, corners[3].position.x});
  const auto [top, bottom] = std::minmax(
      {corners[0].position.y, corners[1].position.y, corners[2].position.y, corners[3].position.y});
  // Clamping comes before the conversion, as a float beyond the range of int has no defined
  // result. Edges at 10.5 and 20.5 give 9 and 22, so a width of 13 in a wide clip. A quad wholly
  // outside gets both edges on the same border and so an empty reach.
  const int x = static_cast<int>(std::clamp(left - 1, clipLeft, clipRight));
  const int y = static_cast<int>(std::clamp(top - 1, clipTop, clipBottom));
  return {x, y, static_cast<int>(std::clamp(right + 2, clipLeft, clipRight)) - x,
          static_cast<int>(std::clamp(bottom + 2, clipTop, clipBottom)) - y};
}

// Copies the waiting quads into the frame, with the texture, blend and clip that hold now, so it
// must run before these change or the vertices are emptied. Quads with an empty reach are left
// out.
void Batch::Keep() {
  for (std::size_t i = 0; i < vertices.size(); i += 4) {
    DrawnQuad quad{currentTexture, currentBlend, clip, {}, ReachOf(&vertices[i])};
    std::copy_n(&vertices[i], quad.corners.size(), quad.corners.begin());
    if (!SDL_RectEmpty(&quad.reach)) frame.push_back(quad);
  }
}

// Goes through the frame in the order in which it was kept, since later quads lie over earlier
// ones. Quads may gather in the vertices while texture, blend and clip stay the same, and the last
// of them go out with the Flush at the end.
void Batch::DrawKept(const SDL_Rect& part) {
  SetClip(part);
  for (const DrawnQuad& quad : frame) {
    if (!DoTouch(quad.reach, part)) continue;
    if (quad.texture != currentTexture || quad.blend != currentBlend) Switch(quad.texture, quad.blend);
    SDL_Rect within;
    // The reach was cut to the quad's clip, so a quad that touches the part also has a clip that
    // overlaps it.
    SDL_IntersectRect(&quad.clip, &part, &within);
    if (!SDL_RectEquals(&within, &clip)) SetClip(within);
    vertices.insert(vertices.end(), quad.corners.begin(), quad.corners.end());
  }
  Flush();
}

/// Black first, then the colour. Rectangles keep the opacity of what is there; triangles would not.
void Batch::RecolourRectangles() {
  for (std::size_t i = 0; i < vertices.size(); i += 4) {
    const SDL_FPoint corner = vertices[i].position, opposite = vertices[i + 2].position;
    const SDL_FRect area{corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
    const SDL_Color colour = vertices[i].color;
    // MOD multiplies the colours by black and leaves the opacity as it is.
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_MOD);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderFillRectF(renderer, &area);
    // ADD puts the colour, weighed by its own opacity, onto that black: 200 at an opacity of 128
    // becomes about 100. The opacity underneath stays here too.
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_ADD);
    SDL_SetRenderDrawColor(renderer, colour.r, colour.g, colour.b, colour.a);
    SDL_RenderFillRectF(renderer, &area);
  }
}

/// Triangles are blended slowly, so pictures of an even opacity are turned beside the window and copied.
void Batch::SendTurned(const SDL_Vertex* corners) {
  const SDL_Color tint = corners->color;
  const bool isEven =
      std::all_of(corners, corners + 4, [&](const SDL_Vertex& at) { return at.color.a == tint.a; });
  // The desk is copied with a single opacity, and the way back below leads to the window, so
  // uneven quads and those for another target go straight to the triangles.
  if (!isEven || !currentTexture || SDL_GetRenderTarget(renderer)) return SendTriangles(corners);
  const SDL_Rect area = ReachOf(corners);
  if (!desk) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    desk.reset(SDL_CreateTexture(renderer, pixelFormat, SDL_TEXTUREACCESS_TARGET, width, height));
  }
  SDL_SetRenderTarget(renderer, desk.get());
  SDL_RenderSetClipRect(renderer, &area);
  // Without blending, the fill replaces what an earlier quad left on the desk with clear pixels.
  // Only the area that is copied later needs this.
  SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_NONE);
  SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
  SDL_RenderFillRect(renderer, &area);
  // The pixels reach the desk unchanged, opacity included; blend and tint are applied once, when
  // the desk is copied. The texture stays dressed like this on return, and SendOneByOne dresses it
  // anew.
  Dress(currentTexture, SDL_BLENDMODE_NONE, untinted);
  std::array<SDL_Vertex, 4> plain;
  std::copy_n(corners, plain.size(), plain.begin());
  for (SDL_Vertex& corner : plain) corner.color = untinted;
  SendTriangles(plain.data());
  SDL_SetRenderTarget(renderer, nullptr);
  SDL_RenderSetClipRect(renderer, &clip);
  Dress(desk.get(), currentBlend, tint);
  SDL_RenderCopy(renderer, desk.get(), &area, &area);
}

/// The software renderer reckons triangles in numbers that large ones overflow, and then reads beyond the
/// texture. So they go in pieces.
void Batch::SendTriangles(const SDL_Vertex* corners) {
  constexpr float longest = 256;  // pixels
  const SDL_Vertex &upperLeft = corners[0], &upperRight = corners[1], &lowerLeft = corners[3];
  const auto piecesTo = [&](const SDL_Vertex& corner) {
    const float length =
        std::hypot(corner.position.x - upperLeft.position.x, corner.position.y - upperLeft.position.y);
    // A side of 600 pixels makes 3 pieces, and one of no length still makes 1, so that nothing is
    // divided by zero.
    return std::max(1, static_cast<int>(std::ceil(length / longest)));
  };
  const int columns = piecesTo(upperRight), rows = piecesTo(lowerLeft);
  const auto at = [&](int column, int row) {
    const float across = static_cast<float>(column) / static_cast<float>(columns);
    const float down = static_cast<float>(row) / static_cast<float>(rows);
    const auto between = [=](float from, float right, float below) {
      // Goes from the upper left along two sides, so the lower right corner is never read: the
      // quad is taken for a parallelogram.
      return from + (right - from) * across + (below - from) * down;
    };
    const SDL_FPoint &place = upperLeft.position, &texture = upperLeft.tex_coord;
    SDL_Color colour = upperLeft.color;
    // Adding both slopes can leave the range of a byte: from 0 with 255 on the right and 255
    // below, the far corner would get 510.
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
      // Neighbouring pieces reckon a shared corner from the same column and row, so they meet
      // without a gap.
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
    // Adding a half before cutting rounds to the nearest pixel, so 31.99 becomes 32 and not 31.
    return static_cast<int>(part * static_cast<float>(whole) + 0.5f);
  };
  for (std::size_t first = 0; first < vertices.size(); first += 4) {
    const SDL_Vertex& upper = vertices[first];
    const SDL_Vertex& lower = vertices[first + 2];
    const SDL_Color& tint = upper.color;
    const SDL_Rect area{static_cast<int>(upper.position.x), static_cast<int>(upper.position.y),
                        static_cast<int>(lower.position.x - upper.position.x),
                        static_cast<int>(lower.position.y - upper.position.y)};
    // Mirrored quads and those less than a pixel wide or high have no positive size here, so they
    // go the slower way as well.
    const bool isUpright = area.w > 0 && area.h > 0 && vertices[first + 1].position.y == upper.position.y &&
                           vertices[first + 3].position.x == upper.position.x;
    const int left = pixel(upper.tex_coord.x, textureWidth), top = pixel(upper.tex_coord.y, textureHeight);
    SDL_Rect part{left, top, pixel(lower.tex_coord.x, textureWidth) - left,
                  pixel(lower.tex_coord.y, textureHeight) - top};
    if (isUpright && !currentTexture) {
      SDL_SetRenderDrawColor(renderer, tint.r, tint.g, tint.b, tint.a);
      SDL_RenderFillRect(renderer, &area);
    } else if (isUpright && part.w > 0 && part.h > 0) {
      SDL_Texture* texture = currentTexture;
      if (part.w != area.w || part.h != area.h) {
        // The stretched copy is made from the plain texture, and blend and tint are applied only
        // to the copy. A part of 32 by 32 drawn at 48 by 48 becomes {0, 0, 48, 48} of that copy.
        Dress(texture, SDL_BLENDMODE_NONE, untinted);
        texture = stretched.Find(texture, part, {area.w, area.h});
        part = {0, 0, area.w, area.h};
      }
      Dress(texture, currentBlend, tint);
      SDL_RenderCopy(renderer, texture, &part, &area);
    } else {
      Dress(currentTexture, currentBlend, untinted);
      SendTurned(&upper);
    }
  }
  // The quads above may have left the texture tinted or without blending.
  Dress(currentTexture, currentBlend, untinted);
}
