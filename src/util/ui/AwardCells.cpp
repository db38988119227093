/*
 * Turns award texts from the configuration into filled cells. A text is first resolved into
 * picture, frame and name, and then written into the child nodes of a cell; which children those
 * are depends on the layout of the cell. Lists, the signs between slots and the rows of level
 * rewards build on this, and the state of a claim button is handled separately from the row.
 */
#include "util/ui/AwardCells.h"

#include <fmt/format.h>

#include <string>

#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Rewards.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"
#include "util/things/Awards.h"
#include "util/ui/Things.h"

namespace {

// The last text stays empty because the name already includes the count.
ShownThing InOneText(std::string_view award) {
  AwardDisplay shown = YRUtils::Get_Award_By_Config(award);
  return {std::move(shown.picture), std::move(shown.frame), std::move(shown.name), ""};
}

}  // namespace

namespace YRUIUtils {

void SetAwardDataGridByAward(CZAVNode& cell, std::string_view award) {
  constexpr ThingNodes nodes{.picture = "spt_head", .frame = "spt_cover", .name = "lbl_award"};
  // The frame is switched on whatever the cell showed before.
  PartOf(cell, nodes.frame)->SetVisible(true);
  ShowThing(cell, InOneText(award), nodes);
}

void Set_ActityGridInfoByAward(CZAVNode& slot, std::string_view award) { ShowThing(slot, InOneText(award)); }

void Set_ActityGridInfoHandler(CZAVNode& slot, std::string_view picture, std::string_view text,
                               std::string_view frame) {
  ShowThing(slot, {std::string(picture), std::string(frame), std::string(text), ""});
}

void ShowAwards(CZAVNode& row, std::string_view start, std::string_view awards, std::size_t cells) {
  constexpr ThingNodes icon{.picture = "sprite_icon", .frame = "sprite_icon_frame", .name = "label_name"};
  const Fields list{awards, ","};
  for (std::size_t i = 0; i < cells; ++i) {
    const auto cell = PartOf(row, fmt::format("{}{}", start, i + 1));
    // With four cells and two awards, cells 1 and 2 are filled and 3 and 4 hidden. An empty entry
    // between two commas hides its own cell and leaves a gap, and awards beyond the number of
    // cells are not shown.
    const bool isThere = i < list.size() && !list[i].empty();
    cell->SetVisible(isThere);
    // The layout is recognised cell by cell: one with a child "sprite_icon" gets the names above,
    // any other the default ones.
    if (isThere) ShowThing(*cell, InOneText(list[i]), cell->FindNode(icon.picture) ? icon : ThingNodes{});
  }
}

void ShowSigns(CZAVNode& row, int given, int got) {
  constexpr int signs = 3;
  for (int i = 1; i <= signs; ++i) {
    const auto sign = PartOf<CZAVSprite>(row, fmt::format("spt_sign_{}", i));
    // Some number of things needs one sign fewer. With two given and one got, sign 1 is a plus,
    // sign 2 the equals sign, and sign 3 is hidden. Three signs suffice for four things at most.
    sign->SetVisible(i < given + got);
    sign->SetSpriteNameUsingBatch(i == given ? "icon_equal.png" : "icon_add.png");
  }
}

void ShowClaim(CZAVBtn& button, Claim state) {
  // Only a taken reward changes the text; the other states leave the one that the button has.
  if (state == Claim::Taken) YRUtils::UpdateButtonText(button, XMLManager::GetString("already_received"));
  button.EnableTouch(state == Claim::Open);
  button.Enable(state == Claim::Open);
}

void UpdateLevelUpRewardNode(CZAVNode& row, const RewardRow& reward) {
  SetText(row, "lbl_level", reward.stype);
  ShowAwards(row, "datagrid_award_", reward.reward, 4);
}

void ResetBtnStatusOfLevelUpRewardNode(CZAVBtn& button, const RewardRow& reward) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const auto level = static_cast<int>(YRUtils::ToNumber(reward.stype));
  // Whether it was received is asked first, because a taken reward also lies within the reached
  // level. At level 12, an untaken reward for level 10 is open and one for 15 is locked.
  ShowClaim(button, role.CheckLevelUpRewardReceived(level) ? Claim::Taken
                    : level <= role.GetRoleLv()            ? Claim::Open
                                                           : Claim::Locked);
}

}  // namespace YRUIUtils
