#pragma once

#include <cstdint>
#include <string>

#include "engine/graphics/art/Palette.h"

enum class Person : std::uint8_t { Lady, Gentleman, Child };

/// A half-length portrait as SVG shapes of 120 x 160 points, the background included. The look picks hair and
/// ornaments.
std::string DrawPortrait(Person person, std::uint32_t look, const Palette& dye);
