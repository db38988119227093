/*
 * Collects the quads of a frame and repaints the parts of the picture where they differ from the
 * last one. `PaintChanges` has `FindChanges` sum up the quads on each tile and join the tiles
 * whose sums differ into rectangles; `Paint` then draws the quads that touch each rectangle, in
 * their order. The sums are carried over to the next frame, the quads are not, so each frame has
 * to add everything it shows.
 */
#include "engine/graphics/KeptFrame.h"

#include <algorithm>
#include <cstring>

namespace {

constexpr int tileSize = 16;

std::uint64_t Mix(std::uint64_t sum, std::uint64_t value) {
  // The multiplication makes the order of values count, and as it carries upwards only, the shift
  // brings the high half back into the low one.
  sum = (sum ^ value) * 0x9E3779B97F4A7C15;
  return sum ^ sum >> 32;
}

std::uint64_t LookOf(const DrawnQuad& quad) {
  std::uint64_t parts[(sizeof quad.reach + sizeof quad.corners) / sizeof(std::uint64_t)];
  std::memcpy(parts, &quad.reach, sizeof quad.reach);
  std::memcpy(parts + sizeof quad.reach / sizeof *parts, &quad.corners, sizeof quad.corners);
  // The texture counts by its address: new pixels in the same texture do not change the sum.
  std::uint64_t sum = Mix(reinterpret_cast<std::uintptr_t>(quad.texture), static_cast<int>(quad.blend));
  for (const std::uint64_t part : parts) sum = Mix(sum, part);
  return sum;
}

// Inline: they are asked for every quad in every changed part of a frame.

inline bool DoTouch(const SDL_Rect& one, const SDL_Rect& other) {
  return one.x < other.x + other.w && other.x < one.x + one.w && one.y < other.y + other.h &&
         other.y < one.y + one.h;
}

inline bool Holds(const SDL_Rect& outer, const SDL_Rect& inner) {
  return outer.x <= inner.x && inner.x + inner.w <= outer.x + outer.w && outer.y <= inner.y &&
         inner.y + inner.h <= outer.y + outer.h;
}

}  // namespace

std::vector<SDL_Rect> KeptFrame::FindChanges(SDL_Point size) {
  const int columns = (size.x + tileSize - 1) / tileSize, rows = (size.y + tileSize - 1) / tileSize;
  std::vector<std::uint64_t> tiles(static_cast<std::size_t>(columns * rows));
  const auto at = [=](int column, int row) { return static_cast<std::size_t>(row * columns + column); };
  for (const DrawnQuad& quad : quads) {
    const SDL_Rect& reach = quad.reach;
    const std::uint64_t look = LookOf(quad);
    // Nothing is clipped here, so the reach has to lie within the picture or the index leaves
    // `tiles`.
    for (int row = reach.y / tileSize; row * tileSize < reach.y + reach.h; ++row)
      for (int column = reach.x / tileSize; column * tileSize < reach.x + reach.w; ++column) {
        std::uint64_t& tile = tiles[at(column, row)];
        tile = Mix(tile, look);
      }
  }

  // After `Forget` this fills in zeros, the number of a tile with nothing drawn on it.
  before.resize(tiles.size());
  const auto hasChanged = [&](int left, int right, int row) {
    for (int column = left; column < right; ++column)
      if (tiles[at(column, row)] == before[at(column, row)]) return false;
    return true;
  };
  std::vector<SDL_Rect> parts;
  for (int top = 0; top < rows; ++top)
    for (int left = 0; left < columns; ++left) {
      if (!hasChanged(left, left + 1, top)) continue;
      // Grows to the right first, then down by full rows. If tiles (0,0), (1,0) and (0,1) changed,
      // the first part is 32 by 16 pixels, and (0,1) becomes a part of its own.
      int right = left + 1, bottom = top + 1;
      while (right < columns && hasChanged(right, right + 1, top)) ++right;
      while (bottom < rows && hasChanged(left, right, bottom)) ++bottom;
      // Tiles taken into a part now count as unchanged, which keeps later parts from overlapping
      // it.
      for (int row = top; row < bottom; ++row)
        for (int column = left; column < right; ++column) before[at(column, row)] = tiles[at(column, row)];
      const int x = left * tileSize, y = top * tileSize;
      parts.push_back(
          {x, y, std::min(right * tileSize, size.x) - x, std::min(bottom * tileSize, size.y) - y});
    }
  return parts;
}

std::vector<SDL_Rect> KeptFrame::PaintChanges(Painter& painter, const SDL_Surface& picture) {
  std::vector<SDL_Rect> parts = FindChanges({picture.w, picture.h});
  for (const SDL_Rect& part : parts) Paint(painter, picture, part);
  quads.clear();
  return parts;
}

void KeptFrame::Paint(Painter& painter, const SDL_Surface& picture, const SDL_Rect& part) const {
  const auto hidesAll = [&](const DrawnQuad& quad) {
    // A turned quad does not fill its reach, so it cannot be relied on to hide what lies below.
    return quad.blend == Blend::Replace && quad.IsUpright() && Holds(quad.reach, part);
  };
  // `base` points one past the quad found, hence the step back. With none found it is the
  // beginning, and painting starts from the first quad.
  auto first = std::find_if(quads.rbegin(), quads.rend(), hidesAll).base();
  if (first != quads.begin()) --first;  // what the background hides need not be painted
  for (auto quad = first; quad != quads.end(); ++quad)
    if (DoTouch(quad->reach, part)) painter.Draw(*quad, picture, part);
}
