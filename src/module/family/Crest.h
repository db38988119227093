#pragma once

#include <fmt/format.h>

#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"

/// Shows the banner of a family, by its id.
inline void ShowCrest(CZAVNode& node, std::string_view sprite, int family) {
  constexpr int crests = 8;
  PartOf<CZAVSprite>(node, sprite)
      ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/family/crest_{}.png", family % crests));
}
