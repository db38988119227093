#pragma once

#include <string_view>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

/// Paints shapes written as SVG, given without the outer element, sharp at any scale. The size is in points.
Surface PaintSvg(std::string_view shapes, Size size, float pixelsPerPoint);
