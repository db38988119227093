#include "engine/nodes/Effects.h"

namespace {

/// What opens over the palace when somebody gives one of the great bouquets. It comes again and again.
const Effects flowerShow{
    {"flower/effects/bouquet",
     4,
     {{.picture = "glow", .size = {240, 620}, .colour = {255, 190, 205, 90}},
      {.picture = "MIRELOT_M_RES/image/flower/effects/rose.png",
       .copies = 10,
       .time = {0, 0.7F},
       .size = {40, 84},
       .way = {20, 260},
       .turn = 120,
       .adds = false},
      {.picture = "MIRELOT_M_RES/image/flower/effects/blossom.png",
       .copies = 14,
       .time = {0.2F, 1},
       .size = {30, 76},
       .way = {10, 330},
       .rise = -60,
       .turn = -160,
       .adds = false,
       .scatters = true}}},
};

}  // namespace
