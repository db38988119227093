#pragma once

#include <string>

#include "engine/graphics/art/Palette.h"

/// A festival evening, as SVG shapes of 420 x 150 points.
std::string DrawBanner(const Palette& dye);
