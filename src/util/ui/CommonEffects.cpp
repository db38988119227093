#include "engine/nodes/Effects.h"

/// Animations that are met on any screen. Those of one feature stand beside its screens.
namespace {

constexpr Colour gold{255, 206, 96};

const Effects commonEffects{
    // Where a finger touches.
    {"touch",
     0.45,
     {{.picture = "ring", .size = {16, 84}, .colour = gold},
      {.picture = "spark", .copies = 5, .size = {16, 6}, .way = {14, 44}, .turn = 90, .colour = gold}}},
};

}  // namespace
