/*
 * Shows a place in a ranking, either as a medal or number in a row, or as text.
 */
#include "util/ui/rows/RankPlace.h"

#include <fmt/format.h>

#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/DigitStrip.h"
#include "platform/texts/XMLManager.h"

namespace YRUIUtils {

void ShowRankPlace(CZAVNode& row, int place) {
  constexpr int medals = 3;
  const auto medal = std::dynamic_pointer_cast<CZAVSprite>(row.FindNode("spt_rank"));
  // Both nodes are optional. Place 2 shows "rank_military_rank2.png" and hides the number; place
  // 4, or a row without the medal node, shows the number.
  const bool hasMedal = medal && place >= 1 && place <= medals;
  if (medal) medal->SetVisible(hasMedal);
  if (hasMedal) medal->SetSpriteNameUsingBatch(fmt::format("rank_military_rank{}.png", place));
  if (const auto number = std::dynamic_pointer_cast<DigitStrip>(row.FindNode("atlas_label_rank_nums"))) {
    number->SetVisible(!hasMedal);
    number->SetString(std::to_string(place));
  }
}

std::string PlaceInWords(int place) {
  return place > 0 ? std::to_string(place) : std::string(XMLManager::GetString("no_place"));
}

}  // namespace YRUIUtils
