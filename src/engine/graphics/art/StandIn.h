#pragma once

#include <string_view>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

/// What stands in for a picture whose file is not there, drawn in the game's theme. What it shows and how
/// large it is follows from its path.
Size SizeOfStandIn(std::string_view path, std::string_view caption);
Surface PaintStandIn(std::string_view path, std::string_view caption, float pixelsPerPoint);

/// A strip of characters from `first` on, each in a cell of its own.
struct DigitCells {
  Size cell;
  char first;
  static constexpr char last = ':';
  Size GetSize() const { return {cell.width * static_cast<float>(last - first + 1), cell.height}; }
};
Surface PaintDigits(const DigitCells& cells, std::string_view path, float pixelsPerPoint);
