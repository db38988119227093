#include "engine/nodes/Effects.h"

namespace {

constexpr Colour gold{232, 184, 92}, white{255, 250, 232};

const Effects storyEffects{
    // Around the button that plays the next step.
    {"light_ring",
     2.4,
     {{.picture = "ring", .time = {0, 0.7F}, .size = {136, 196}, .colour = gold, .adds = false},
      {.picture = "spark",
       .copies = 6,
       .size = {26, 10},
       .way = {70, 92},
       .turn = 90,
       .colour = gold,
       .adds = false}}},
    // Out of the box at the end of a step.
    {"boxopen",
     2,
     {{.picture = "glow", .size = {120, 420}, .colour = gold},
      {.picture = "spark",
       .copies = 18,
       .size = {40, 12},
       .way = {20, 240},
       .turn = 40,
       .colour = white,
       .scatters = true}}},
};

}  // namespace
