/*
 * Draws one place of the team in one of three states: locked, open and empty, or held by a card.
 * `UpdateRoleInfoInTeamDataGrid` chooses the state and calls the functions for single elements. It
 * expects a fresh cell, because the invitation and the condition labels are not taken away again.
 */
#include "util/ui/cards/TeamSlot.h"

#include <fmt/format.h>

#include "common/NodeEffects.h"
#include "common/Texts.h"
#include "data/config/Levels.h"
#include "data/config/TeamPlaces.h"
#include "define/Values.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/PicturePaths.h"

namespace YRUIUtils {

namespace {

void ShowLocked(CZAVNode& cell, const TeamSlot& slot) {
  SetRoleIconInTeamDataGridByRelativePath(cell, "MIRELOT_M_RES/image/misc_new/spt/lock_new.png");
  // The conditions of an extra place come before the plain level: with a model, `nextUnlockLvl` is
  // not read. Without one, a level of 30 shows as "LV 30".
  if (slot.model) return SetConditionsInTeamDataGrid(cell, *slot.model);
  SetLblContentInTeamDataGrid(cell, fmt::format("LV {}", slot.nextUnlockLvl));
  SetLblFontSizeInTeamDataGrid(cell, 24);
}

// Adds a new sprite in the middle of the cell on each call, so a second call would lay another
// over the first.
void ShowInvitation(CZAVNode& cell) {
  const auto invitation = CZAVSprite::CreateSpriteBySpriteNameUsingBatch("spt_take_part_in.png");
  invitation->SetAnchorPoint({0.5f, 0.5f});
  invitation->SetPosition(cell.GetContentSize().width / 2, cell.GetContentSize().height / 2);
  cell.AddChild(invitation);
  YRUtils::ShowShakeAni(*invitation, 0.9f, 1.1f);
}

}  // namespace

void UpdateRoleInfoInTeamDataGrid(CZAVNode& cell, const TeamSlot& slot) {
  if (slot.islock) return ShowLocked(cell, slot);
  // An open place needs no unlock text, so the label is emptied.
  SetLblContentInTeamDataGrid(cell, "");
  SetRoleIconInTeamDataGridByRelativePath(
      cell, slot.card ? YRUtils::GetCardPicUrl(*slot.card, YRDefine::cardPicType::head) : "");
  if (!slot.card) ShowInvitation(cell);
}

void SetRoleIconInTeamDataGridByRelativePath(CZAVNode& cell, std::string_view picturePath) {
  const auto icon = PartOf<CZAVSprite>(cell, "spt_role_icon");
  // An empty path only hides the icon and never reaches the sprite as a file to load.
  icon->SetVisible(!picturePath.empty());
  if (!picturePath.empty()) icon->SetSpriteFilePathRelative(picturePath);
}

void SetLblContentInTeamDataGrid(CZAVNode& cell, std::string_view text) {
  SetText(cell, "label_unlock_level", text);
}

void SetLblFontSizeInTeamDataGrid(CZAVNode& cell, float size) {
  PartOf<CZAVLabel>(cell, "label_unlock_level")->SetFontSize(size);
}

void SetConditionsInTeamDataGrid(CZAVNode& cell, const PosConfigRow& place) {
  // The two condition labels take the place of the single unlock label, which is hidden so that
  // they do not show together.
  PartOf(cell, "label_unlock_level")->SetVisible(false);
  const auto level = PartOf<CZAVLabel>(cell, "label_1"), rank = PartOf<CZAVLabel>(cell, "label_2");
  level->SetString(TextWith("team_str_1", place.lv));
  rank->SetString(
      ModelManager::GetJsonModel(YRDefine::JSON::official_rank).GetOfficialNameByRank(place.rank));
  level->SetVisible(true);
  rank->SetVisible(true);
}

}  // namespace YRUIUtils
