#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/graphics/art/Palette.h"

/// What lies behind a whole screen, as SVG shapes of 640 x 960 points: hills, a pavilion, the sun. Pale as
/// ink on silk, since texts stand on it.
std::string DrawLandscape(std::uint32_t look, const Palette& dye);

/// A festival evening, as SVG shapes of 420 x 150 points.
std::string DrawBanner(const Palette& dye);

/// The grounds of the palace, on which its buildings stand, as SVG shapes of 640 x 960 points.
std::string_view DrawPalaceGrounds();
