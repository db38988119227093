#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/graphics/art/Palette.h"

/// A small thing that tells what a picture is about, as SVG shapes of 64 x 64 points without a background.
std::string DrawEmblem(std::string_view shapes, const Palette& dye);

/// The emblem that a word of the name calls for (a coin for money, a sword for attack), or "".
std::string_view FindEmblem(std::string_view name);
/// One for things whose name says nothing: a fan, a vase, a lantern ...
std::string_view AnyEmblem(std::uint32_t look);
