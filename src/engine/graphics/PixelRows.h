#pragma once

#include <cstdint>

#include "engine/base/Geometry.h"
#include "engine/graphics/Canvas.h"

/// Draws pixels over those of a row, each tinted first.
void BlendRow(Blend blend, std::uint32_t* row, const std::uint32_t* pixels, int count, Colour tint);
