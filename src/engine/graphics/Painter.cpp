/*
 * Draws quads into a surface in memory, row by row through `BlendRow`. `Draw` clips the quad to
 * the wanted area and chooses a way: upright quads copy whole rows from the texture or from a
 * stretched copy of it, while `DrawTurned` works out for each row which pixels lie inside the quad
 * and samples the texture between its pixels. `DrawUpright` also hands over to it when the part of
 * the texture is mirrored, empty or out of bounds. Both use the member `row` as scratch space, so
 * one painter cannot draw from two threads at once.
 */
#include "engine/graphics/Painter.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/PixelPair.h"
#include "engine/graphics/PixelRows.h"
#include "engine/graphics/Pixels.h"

namespace {

Colour TintOf(const SDL_Vertex& corner) {
  return {corner.color.r, corner.color.g, corner.color.b, corner.color.a};
}

/// A value that changes evenly along a row of pixels.
struct Slope {
  float start, step;
  float At(int pixel) const { return start + step * static_cast<float>(pixel); }

  /// Leaves only those pixels of the range for which the value lies between 0 and 1.
  void Narrow(int& first, int& end) const {
    if (step == 0) {
      // A value that stays the same along the row keeps either the whole range or nothing, and
      // must not reach the division below.
      if (start < 0 || start >= 1) end = first;
      return;
    }
    // Clamped while still a float, since a tiny step gives quotients too large for an int. With
    // start -0.5 and step 0.25 in a range from 0 to 10, the value reaches 0 at pixel 2 and 1 at
    // pixel 6, which leaves 2 to 5. A falling slope gives the two ends in reverse, so they are
    // sorted.
    const auto pixelAt = [&](float value) {
      return static_cast<int>(
          std::ceil(std::clamp((value - start) / step, static_cast<float>(first), static_cast<float>(end))));
    };
    const auto [from, to] = std::minmax({pixelAt(0), pixelAt(1)});
    first = from;
    end = to;
  }
};

/// Reads between the pixels of a texture.
class Sampler {
 public:
  explicit Sampler(const SDL_Surface& texture)
      : texture(texture), lastX((texture.w - 1) * unit), lastY((texture.h - 1) * unit) {}

  /// Where the slopes are, from 0 to 1 in the texture, at a pixel of the row and those that follow.
  void Read(Slope across, Slope down, int first, std::uint32_t* to, int count) const {
    Places x(across, first, texture.w), y(down, first, texture.h);
    for (int i = 0; i < count; ++i, x.at += x.step, y.at += y.step) to[i] = At(x.at, y.at);
  }

 private:
  static constexpr int unit = 1 << 16;  // of a pixel's side

  /// Whole numbers make a row look the same wherever its drawing begins.
  struct Places {
    // `step` has to be declared before `at`, which is computed from it. Half a pixel is taken off
    // because place 0 means the middle of the first pixel; the product with `first` is made in 64
    // bits, as it may pass the range of an int before the start is added.
    int step, at;
    Places(Slope slope, int first, int length)
        : step(static_cast<int>(std::lround(slope.step * static_cast<float>(length) * unit))),
          at(static_cast<int>(std::llround((slope.start * static_cast<float>(length) - 0.5f) * unit) +
                              std::int64_t{step} * first)) {}
  };

  const SDL_Surface& texture;
  int lastX, lastY;

  std::uint32_t At(int x, int y) const {
    x = std::clamp(x, 0, lastX);
    y = std::clamp(y, 0, lastY);
    const std::uint32_t* upper = RowOf(texture, y / unit) + x / unit;
    // In the last row and the last column the neighbour is the pixel itself, so nothing is read
    // past the texture.
    const std::uint32_t* lower = y < lastY ? upper + texture.pitch / sizeof *upper : upper;
    const int right = x < lastX;
    if ((upper[0] | upper[right] | lower[0] | lower[right]) >> 24 == 0) return 0;
    const auto partOf = [](int place) { return static_cast<std::uint16_t>(place % unit >> 8); };
    // Each pair of weights adds up to 256, so the shift by 8 returns to the range of a byte: 255 *
    // 256 >> 8 is 255. Place 0x18000 is pixel 1 with a part of 128, halfway to pixel 2.
    const std::uint16_t partX = partOf(x), partY = partOf(y), restX = 256 - partX, restY = 256 - partY;
    const PixelPair columns =
        (ReadPair(upper[0], upper[right]) * restY + ReadPair(lower[0], lower[right]) * partY) >> 8;
    const PixelPair shares{restX, restX, restX, restX, partX, partX, partX, partX};
    const PixelPair weighed = columns * shares;
    std::uint32_t pixel[2];
    // Adding the pair to itself with its halves swapped sums the left and right shares; both
    // halves then hold the same pixel.
    WritePair((weighed + __builtin_shufflevector(weighed, weighed, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8, pixel);
    return pixel[0];
  }
};

/// Each corner of the quad has its own opacity.
void Fade(std::uint32_t* row, int first, int count, const DrawnQuad& quad, Slope right, Slope lower) {
  const auto opacity = [&](std::size_t corner) { return static_cast<float>(quad.corners[corner].color.a); };
  const auto between = [](float from, float to, float part) { return from + part * (to - from); };
  for (int i = 0; i < count; ++i) {
    const float across = right.At(first + i);
    const float above = between(opacity(0), opacity(1), across),
                below = between(opacity(3), opacity(2), across);
    // Scales the opacity the pixel already has: 200 under an opacity of 128 becomes 100.
    const float covered = static_cast<float>(row[i] >> 24) * between(above, below, lower.At(first + i)) / 255;
    row[i] = (row[i] & 0xFFFFFF) | static_cast<std::uint32_t>(covered) << 24;
  }
}

}  // namespace

void Painter::Draw(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within) {
  SDL_Rect shown;
  if (!SDL_IntersectRect(&quad.reach, &within, &shown)) return;
  if (quad.IsUpright())
    DrawUpright(quad, surface, shown);
  else
    DrawTurned(quad, surface, shown);
}

void Painter::DrawUpright(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within) {
  const SDL_Vertex &upper = quad.corners[0], &lower = quad.corners[2];
  const Colour tint = TintOf(upper);
  if (!quad.texture) {
    row.assign(static_cast<std::size_t>(within.w), ToPixel(tint));
    for (int y = 0; y < within.h; ++y)
      BlendRow(quad.blend, RowOf(surface, within.y + y) + within.x, row.data(), within.w, {});
    return;
  }
  const auto whole = [](float length) { return static_cast<int>(std::lround(length)); };
  const auto width = static_cast<float>(quad.texture->width),
             height = static_cast<float>(quad.texture->height);
  // The size is rounded by itself and not from two rounded edges, so it does not vary with the
  // position: 10.4 to 20.6 is 10 wide, like 10 to 20.2.
  const SDL_Rect area{whole(upper.position.x), whole(upper.position.y),
                      whole(lower.position.x - upper.position.x), whole(lower.position.y - upper.position.y)};
  SDL_Rect part{whole(upper.tex_coord.x * width), whole(upper.tex_coord.y * height), 0, 0};
  part.w = whole(lower.tex_coord.x * width) - part.x;
  part.h = whole(lower.tex_coord.y * height) - part.y;
  const SDL_Surface* source = quad.texture->inMemory.get();
  const bool isWithin =
      part.x >= 0 && part.y >= 0 && part.x + part.w <= source->w && part.y + part.h <= source->h;
  if (part.w <= 0 || part.h <= 0 || !isWithin) return DrawTurned(quad, surface, within);

  if (part.w != area.w || part.h != area.h) {
    source = &stretched.Find(*quad.texture, part, {area.w, area.h});
    // The stretched copy holds just this part, so it is read from its own corner.
    part.x = part.y = 0;
  }
  for (int y = within.y; y < within.y + within.h; ++y)
    BlendRow(quad.blend, RowOf(surface, y) + within.x,
             RowOf(*source, part.y + y - area.y) + part.x + within.x - area.x, within.w, tint);
}

void Painter::DrawTurned(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within) {
  const auto& [upperLeft, upperRight, lowerRight, lowerLeft] = quad.corners;
  const SDL_FPoint corner = upperLeft.position;
  const SDL_FPoint across{upperRight.position.x - corner.x, upperRight.position.y - corner.y};
  const SDL_FPoint down{lowerLeft.position.x - corner.x, lowerLeft.position.y - corner.y};
  const float area = across.x * down.y - across.y * down.x;
  // The corners lie on one line: there is nothing to fill, and the slopes would divide by zero.
  if (area == 0) return;

  const bool fades = upperLeft.color.a != lowerRight.color.a || upperRight.color.a != lowerLeft.color.a;
  Colour tint = TintOf(upperLeft);
  // `Fade` puts the opacity into the row, and the tint must not apply it a second time.
  if (fades) tint.a = 255;
  row.resize(static_cast<std::size_t>(within.w));
  // Pixels are counted from the quad's reach, not from `within`, so a quad painted in several
  // parts gets the same slopes in each.
  const int left = quad.reach.x;
  for (int y = within.y; y < within.y + within.h; ++y) {
    // How far each pixel's middle lies from the left to the right side, and from the upper to the lower one.
    const float x = static_cast<float>(left) + 0.5f - corner.x,
                below = static_cast<float>(y) + 0.5f - corner.y;
    // Solves middle = corner + right * across + lower * down. For an unturned quad of 10 by 20 the
    // area is 200; a middle 2.5 from the left gives 2.5 * 20 / 200 = 0.25, and each pixel adds
    // 0.1.
    const Slope right{(x * down.y - below * down.x) / area, down.y / area};
    const Slope lower{(below * across.x - x * across.y) / area, -across.y / area};
    int first = within.x - left, end = first + within.w;
    right.Narrow(first, end);
    lower.Narrow(first, end);
    const int count = end - first;
    if (count <= 0) continue;

    if (quad.texture) {
      const SDL_FPoint &from = upperLeft.tex_coord, &to = lowerRight.tex_coord;
      const float width = to.x - from.x, height = to.y - from.y;
      Sampler(*quad.texture->inMemory)
          .Read({from.x + right.start * width, right.step * width},
                {from.y + lower.start * height, lower.step * height}, first, row.data(), count);
    } else {
      std::fill_n(row.begin(), count, ToPixel({}));
    }
    if (fades) Fade(row.data(), first, count, quad, right, lower);
    BlendRow(quad.blend, RowOf(surface, y) + left + first, row.data(), count, tint);
  }
}
