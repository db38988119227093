/*
 * Fills the rows that show an opponent, for the arena's lists and for plunder. Each update first
 * switches the row between its details and the text for an empty place, and ends there when the
 * opponent is null. The challenge list takes the whole row of the rank list and then sets the
 * button again, by comparing the opponent's rank with the player's own from the role cache.
 */
#include "util/ui/rows/ArenaRows.h"

#include <fmt/format.h>

#include <cstdlib>

#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"
#include "util/Fight.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/rows/RankPlace.h"

namespace {

/// False when there is nobody to show.
bool ShowWhetherAnybody(CZAVNode& row, bool somebody) {
  // Both parts are set on each call, so a row that is filled again can go either way between the
  // two states.
  PartOf(row, "node_info")->SetVisibleRecur(somebody);
  PartOf(row, "lbl_fresh")->SetVisibleRecur(!somebody);
  return somebody;
}

/// Since the last rewards, when a newcomer had no rank. One that has become larger is a fall.
void ShowRankChange(CZAVNode& row, int rank, int lastRank) {
  // Widened before the subtraction, so that it can't overflow an int. Rank 5 after 8 gives -3: the
  // up arrow, and 3 in label_red. Rank 8 after 5 gives 3: the down arrow, and 3 in label_green.
  const std::int64_t change = lastRank > 0 ? std::int64_t{rank} - lastRank : 0;
  const auto arrow = PartOf<CZAVSprite>(row, "exam_dir_up"), equal = PartOf<CZAVSprite>(row, "exam_dir_eq");
  const auto rise = PartOf<CZAVLabel>(row, "label_red"), fall = PartOf<CZAVLabel>(row, "label_green");
  equal->SetVisible(change == 0);
  arrow->SetVisible(change != 0);
  rise->SetVisible(change < 0);
  fall->SetVisible(change > 0);
  equal->SetSpriteNameUsingBatch("exam_dir_eq.png");
  // One sprite serves both directions, so its picture has to be set along with its visibility.
  arrow->SetSpriteNameUsingBatch(change > 0 ? "exam_dir_down.png" : "exam_dir_up.png");
  (change > 0 ? fall : rise)->SetString(std::to_string(std::abs(change)));
}

}  // namespace

ArenaDeed DeedOf(int rankIdx) {
  const int own = YRCacheManager::GetRoleInfoModel().GetWujuInfo().rank;
  // Checked first, so that rank 0 against an own rank of 0 gives no button instead of a challenge.
  if (rankIdx == own) return ArenaDeed::None;
  // With an own rank of 10, rank 7 is challenged and rank 12 is looked at.
  return own == 0 || rankIdx < own ? ArenaDeed::Challenge : ArenaDeed::Look;
}

namespace YRUIUtils {

void UpdateRanklistverInfoNode(CZAVNode& row, const ArenaOpponent* opponent) {
  if (!ShowWhetherAnybody(row, opponent != nullptr)) return;
  const std::string_view family = opponent->league_name;
  SetText(row, "lbl_league",
          family.empty() ? std::string(XMLManager::GetString("lbl_league_wu"))
                         : fmt::format("{}{}", XMLManager::GetString("lbl_league_bang"), family));
  SetDataLabelInAttrNode(*PartOf(row, "datagrid_attack_show"), opponent->attack);
  ShowPlayer(*PartOf(row, "datagrid_card_small"), opponent->player);
  PartOf(row, "btn_right")->SetVisibleAndRespondTouchRecur(true);
  ShowRankPlace(row, opponent->rankIdx);
  ShowRankChange(row, opponent->rankIdx, opponent->lastIdx);
}

void UpdateChallengelistInfoNode(CZAVNode& row, const ArenaOpponent* opponent) {
  // Has to come first: it turns btn_right on, and would bring back the button that is hidden below
  // for the player's own row.
  UpdateRanklistverInfoNode(row, opponent);
  if (!opponent) return;
  const auto button = PartOf<CZAVBtn>(row, "btn_right");
  const ArenaDeed deed = DeedOf(opponent->rankIdx);
  button->SetVisibleAndRespondTouchRecur(deed != ArenaDeed::None);
  const std::string_view picture =
      deed == ArenaDeed::Challenge ? "btn_new_challange.png" : "btn_new_look.png";
  button->SetNormalSprite(picture);
  button->SetSelectedSprite(picture);
  button->SetDisabledSprite(picture);
}

void UpdatePKPlayerInfoNode(CZAVNode& row, const YRBridge::DuelOpponent* opponent, bool isNPC) {
  if (!ShowWhetherAnybody(row, opponent != nullptr)) return;
  ShowPlayer(*PartOf(row, "node_role_info"), {.name = opponent->role_name,
                                              .headInfo = opponent->head_info,
                                              .gender = opponent->role_gender,
                                              .roleId = opponent->role_id,
                                              .campId = opponent->camp_id,
                                              .level = opponent->role_level});
  SetDataLabelInAttrNode(*PartOf(row, "datagrid_atk"), {static_cast<double>(opponent->role_atk_low),
                                                        static_cast<double>(opponent->role_atk_high)});
  // A player's silver is worked out from his money, level and record, plus an amount for the level
  // of the player on this client, not the opponent's. That sum belongs to the second branch only;
  // an NPC's money is shown as it is.
  const std::int64_t silver =
      isNPC ? opponent->role_money
            : YRUtils::GetBattlePKWinVC(opponent->role_money, opponent->role_level, opponent->win_count,
                                        opponent->lose_count) +
                  YRUtils::GetPKWinBaoDiValueByLevel(YRCacheManager::GetRoleInfoModel().GetRoleLv());
  SetText(row, "lbl_2", silver);
}

}  // namespace YRUIUtils
