#pragma once

#include <cstdint>
#include <string>

#include "engine/graphics/art/Palette.h"

enum class Person : std::uint8_t { Lady, Gentleman, Child };

/// A person down to the waist as SVG shapes of 120 x 160 points. The look picks hair and ornaments.
std::string DrawFigure(Person person, std::uint32_t look, const Palette& dye);
/// The same before a background.
std::string DrawPortrait(Person person, std::uint32_t look, const Palette& dye);
