#pragma once

#include <string_view>

#include "engine/graphics/TextLayout.h"

/// Lays a text out inside a box of that size, in smaller letters when it would not fit otherwise. A height
/// of 0 lets it grow downwards.
TextLayout FitText(std::string_view text, TextStyle style, Size box);
