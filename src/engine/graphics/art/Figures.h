#pragma once

#include <cstdint>
#include <string>

#include "engine/graphics/art/Palette.h"

enum class Person : std::uint8_t { Lady, Gentleman, Child };

/// A person down to the waist as SVG shapes of 120 x 160 points. The look picks hair and ornaments.
std::string DrawFigure(Person person, std::uint32_t look, const Palette& dye);
/// Over a figure: what makes the dress a festive one.
std::string DrawFinery(Person person, std::uint32_t look, const Palette& dye);
/// What stands behind one: a branch, a window, hills.
std::string DrawGround(std::uint32_t look, const Palette& dye);
/// Both.
std::string DrawPortrait(Person person, std::uint32_t look, const Palette& dye);
