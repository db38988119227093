#pragma once

#include <string_view>

#include "engine/base/Geometry.h"

/// A part of the theme that widgets are built from (`theme/button`, `theme/popup` ...), as SVG shapes.
struct ThemePart {
  std::string_view path;
  Size size;
  std::string_view shapes;
};

/// Nothing for a path that is no part of the theme.
const ThemePart* FindThemePart(std::string_view path);
