#pragma once

#include <array>
#include <cstdint>
#include <string_view>

/// Four shades of one of the palace's dyes, from deep to pale. A picture without a file takes its dye from
/// its path, so that cards and items can be told apart.
struct Palette {
  std::string_view deep, mid, light, pale;
};

inline constexpr std::array<Palette, 8> palettes{{
    {"#8e2b20", "#c4553f", "#eaa98c", "#fbe8da"},  // cinnabar
    {"#2f5d4a", "#5d9076", "#a9cdb4", "#e8f2e6"},  // jade
    {"#2d3f66", "#587199", "#a9bbd4", "#e8edf4"},  // indigo
    {"#5b2d50", "#8d5a80", "#cfa5c2", "#f5e8f0"},  // plum
    {"#7a4d1a", "#b5813a", "#e6c07c", "#faedd2"},  // ochre
    {"#22585c", "#4d8b8c", "#a0cbc8", "#e4f1ef"},  // malachite
    {"#8a3550", "#bf6a80", "#edb4bf", "#fceaec"},  // rose
    {"#463f3a", "#7d746a", "#d0bfa2", "#f5ecda"},  // ink
}};

/// Always the same for the same path, on every machine.
constexpr std::uint32_t HashOf(std::string_view path) {
  std::uint32_t hash = 2166136261u;
  for (const char letter : path) hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619u;
  hash = (hash ^ hash >> 16) * 0x85EBCA6Bu;
  return hash ^ hash >> 13;
}
