#pragma once

#include <optional>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

/// A drawing that takes the place of a missing picture of the same path, sharp at any size. Its `viewBox`,
/// which begins at 0 0, gives the picture's size in points.
struct SvgDrawing {
  Size size;
  std::string shapes;

  /// With its caption in the middle.
  Surface Paint(std::string_view caption, float pixelsPerPoint) const;
};

/// Nothing when there is no such file, or it is none.
std::optional<SvgDrawing> ReadSvgFile(const std::string& file);
