#pragma once

#include <string>
#include <string_view>

#include "engine/graphics/art/Palette.h"

/// A festival evening, as SVG shapes of 420 x 150 points.
std::string DrawBanner(const Palette& dye);

/// The grounds of the palace, on which its buildings stand, as SVG shapes of 640 x 960 points.
std::string_view DrawPalaceGrounds();
