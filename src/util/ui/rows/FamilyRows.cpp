/*
 * Fills the rows of the family's lists: members, applicants, events and tasks, with small helpers
 * for a post's plate and the apply button. A member's row is a newcomer's row with a VIP frame and
 * a friend button added. A task's requirement is a text of fields joined by "_"; TaskNeed reads
 * it, and its first letter decides which words, which amount and which source of progress are
 * used. The player's own stock comes from the caches, other progress from the server's record.
 */
#include "util/ui/rows/FamilyRows.h"

#include <fmt/format.h>

#include <array>
#include <string>

#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/chat/SystemMessages.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/TextLabels.h"

using XMLManager::GetString;

namespace {

// Types count from 1 and the array from 0: type 2 gives K_league_jewelry. The range is checked
// before the cast, so 0, 6 or a negative type gives an empty word and never an index outside the
// array.
std::string_view GetCardTypeWord(std::int64_t type) {
  constexpr std::array keys{"K_league_person", "K_league_jewelry", "K_league_Finery", "K_league_pet",
                            "K_league_gem"};
  return type >= 1 && type <= std::ssize(keys) ? GetString(keys[static_cast<std::size_t>(type - 1)]) : "";
}

/// What a family task asks for: a letter for its kind, then fields that depend on it.
struct TaskNeed {
  // Has to stay above kind, which is initialised from it; members are initialised in the order of
  // their declaration.
  Fields fields;
  std::string_view kind = fields[0];

  // "G" puts its second field into the text as it is, "K" and "k" turn theirs into the word for a
  // card type, and other kinds have a fixed text under their letter, such as i_league_lbl for
  // "i_5000".
  std::string GetWords() const {
    if (kind == "G") return TextWith("G_league_lbl", fields[1]);
    if (kind == "K" || kind == "k") return TextWith("K_league_lbl", GetCardTypeWord(fields.Number(1)));
    return std::string(GetString(fmt::format("{}_league_lbl", kind)));
  }
  std::int64_t GetAmount() const {
    // The amount stands behind the fields that describe the thing: field 1 in "i_5000", field 2 in
    // "K_2_10", field 3 in "k_1_305_4", which gives 4.
    return fields.Number(kind == "k" ? 3 : kind == "G" || kind == "K" ? 2 : 1);
  }
  /// What the player has of it, or has done for it.
  std::int64_t GetDone(const LeagueAssignment* progress) const {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    // These three kinds ask for what the player owns now, so they are read from the caches and
    // need no record from the server.
    if (kind == "i") return role.GetYinliangNum();
    if (kind == "j") return role.GetYuanbaoNum();
    if (kind == "k")
      return YRCacheManager::GetBagDataModel().GetCardCountNotInUseByTypeAndConfigId(
          static_cast<int>(fields.Number(1)), static_cast<int>(fields.Number(2)));
    // Without a record nothing counts as done yet.
    if (!progress) return 0;
    // The record tells what is still missing, in field 1 for each kind that gets here. With an
    // amount of 10 and 4 missing, 6 are done.
    return GetAmount() - Fields{progress->task_assignment_need, "_"}.Number(1);
  }
};

}  // namespace

namespace YRUIUtils {

void SetLeagueMemberNode(CZAVNode& row, const YRBridge::FamilyMember& member) {
  SetLeagueNewMemberNode(row, member);
  // The shared fill above hands no VIP level to the card, so the frame is set separately.
  SetVipFrameInNodeSmallCard(*PartOf(row, "node_role_info"), member.role_vip_level);
  // The player is recognised by name. Visibility and touch are set for both outcomes, so a row
  // that is filled again gets its button back.
  PartOf(row, "btn_add_friend")
      ->SetVisibleAndRespondTouchRecur(member.role_name != YRCacheManager::GetRoleInfoModel().GetRoleName());
}

void SetLeagueNewMemberNode(CZAVNode& row, const YRBridge::FamilyMember& member) {
  const auto write = [&row](std::string_view label, std::string_view text) { SetText(row, label, text); };
  // The post's number is part of the text's key: post 3 reads league_post_3.
  write("lbl_league_name", GetString(fmt::format("league_post_{}", member.role_post)));
  write("lbl_contribution_total",
        fmt::format("{}{}", GetString("Contribution_league_total"), member.role_contribution_total));
  write("lbl_contribution_yesterday",
        fmt::format("{}{}", GetString("Contribution_league_yesterday"), member.role_contribution_lastday));
  ShowPlayer(*PartOf(row, "node_role_info"), {.name = member.role_name,
                                              .headInfo = member.role_head_info,
                                              .gender = member.role_sex,
                                              .roleId = member.role_id,
                                              .level = member.role_level});
}

// The caller names the sprite, so different layouts can use it. The 0 belongs to the file name:
// post 3 loads title_family_post_03.png.
void ShowFamilyPost(CZAVNode& row, std::string_view sprite, int post) {
  PartOf<CZAVSprite>(row, sprite)
      ->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/misc_new/title/title_family_post_0{}.png", post));
}

void SetLeagueEventInfoNode(CZAVNode& row, const YRBridge::FamilyEvent& happened) {
  SetText(row, "lbl_time", YRUtils::GetChineseTimeStr(happened.event_time));
  // An event without event_ext is worded here from its type and the two names. Otherwise event_ext
  // is laid out as a system message in node_container, and lbl_event is not written.
  if (happened.event_ext.empty())
    SetText(row, "lbl_event",
            YRUtils::ParseLeagueEventDesc(happened.event_type, happened.event_rolename_from,
                                          happened.event_rolename_to));
  else
    CreateOneLineSystemMsgInNode(*PartOf(row, "node_container"), happened.event_ext, TextAlign::Left);

  const int type = happened.event_type;
  // For these types the head is that of the player to whom it was done; for other types it is that
  // of the one who acted.
  const bool concernsOther = type == 2 || type == 3 || type == 5;  // sent away, given a post, made the leader
  const ShownPlayer actor{.name = happened.event_rolename_from,
                          .headInfo = happened.role_from_head,
                          .gender = happened.role_from_sex,
                          .roleId = happened.role_from_id,
                          .vipLevel = happened.role_from_vip};
  const ShownPlayer other{.name = happened.event_rolename_to,
                          .headInfo = happened.role_to_head,
                          .gender = happened.role_to_sex,
                          .roleId = happened.role_to_id,
                          .vipLevel = happened.role_to_vip};
  ShowPlayer(*PartOf(row, "node_role_info"), concernsOther ? other : actor);
}

// For "i_5000" and 6200 in the role cache the line ends in "6200/5000" in the success colour, and
// the result is true. What is done isn't capped at the amount, and reaching it exactly is enough.
bool SetFormatLabelConfigByLeagueTask(CZAVFormatLabel& line, std::string_view requirement,
                                      const LeagueAssignment* progress) {
  constexpr float size = 22;
  const TaskNeed need{Fields{requirement, "_"}};
  const std::int64_t amount = need.GetAmount(), done = need.GetDone(progress);
  const bool isMet = done >= amount;
  line.SetText({{{need.GetWords() + "  ", "", Theme::ink, size},
                 {fmt::format("{}/{}", done, amount), "", isMet ? Theme::success : Theme::red, size}}});
  return isMet;
}

// A state other than 0 or 1 empties the button's text; the button itself is neither hidden nor
// disabled here.
void SetBtnStateByApplayState(CZAVBtn& button, int state) {
  YRUtils::UpdateButtonText(button, state == 0   ? GetString("apply_join")
                                    : state == 1 ? GetString("cancel_join")
                                                 : "");
}

}  // namespace YRUIUtils
