/*
 * Sets the stars and the rebirth badge on a cell that already has the nodes for them. Both
 * functions work from the value given and reuse the same sprites.
 */
#include "util/ui/cards/CardMarks.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"

namespace YRUIUtils {

void UpdateCardDataGrid_SetCardStars(CZAVNode& cell, int count, bool makeRoom) {
  constexpr int places = 5;
  // A count of 3 shows three stars and hides two places; a count of 7 turns all five places into
  // moons, since each place is below it.
  const bool areMoons = count > places;
  for (int place = 1; place <= places; ++place) {
    const auto star = PartOf<CZAVSprite>(cell, fmt::format("spt_star_0{}", place));
    star->SetSpriteNameUsingBatch(areMoons ? "moon.png" : "star.png");
    star->SetVisibleRecur(place <= count);
  }
  CZAVNode* const row = PartOf(cell, "spt_star_01")->GetParent();
  if (areMoons && makeRoom && row) row->SetPosition(row->GetPosition() - Point{10, 0});
}

void UpdateCardDataGrid_SetRebornIcon(CZAVNode& cell, std::string_view level) {
  const auto badge = PartOf<CZAVSprite>(cell, "spt_card_reborn_level");
  badge->SetVisibleRecur(!level.empty());
  if (level.empty()) return;
  // Three pictures serve twice, in grey the second time; the fourth stands for all that is beyond.
  const std::int64_t number = YRUtils::ToNumber(level);
  // Level 2 gives picture 2 in colour, level 5 gives picture 2 in grey, and 7 or 0 gives picture 4
  // in colour.
  const bool isBeyond = number < 1 || number > 6;
  badge->SetSpriteNameUsingBatch(
      fmt::format("spt_new_cardreborn_{}.png", isBeyond ? 4 : (number - 1) % 3 + 1));
  badge->SetIsGrey(!isBeyond && number >= 4);
}

}  // namespace YRUIUtils
