#pragma once

#include <string_view>

#include "engine/graphics/TextLayout.h"

/// Lays a text out inside a box of that size. One that does not fit gets smaller letters, then more lines,
/// and ends in dots when even that is not enough. A height of 0 lets it grow downwards.
TextLayout FitText(std::string_view text, TextStyle style, Size box);
