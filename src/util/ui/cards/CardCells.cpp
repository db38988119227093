/*
 * Fills cells with a card's whole picture, some with its name, and switches the selection mark.
 * The two setters for combination skills differ in where the card row comes from, a model or the
 * config by id, and meet in ShowCombSkillCard.
 */
#include "util/ui/cards/CardCells.h"

#include <fmt/format.h>

#include "data/config/Cards.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFaceParts.h"

namespace YRUIUtils {

void UpdateCardDataGrid_SetRoleSprite(CZAVNode& cell, const CardRow& card) {
  // The second name is tried when the first is missing. With neither, a log line is written and
  // the cell stays as it was.
  NodePtr picture = cell.FindNode("spt_card");
  if (!picture) picture = cell.FindNode("spt_role_image");
  if (!picture) return WriteLog("==> Not Found sprite in YRUIUtils:UpdateCardDataGrid_SetRoleSprite");
  // The found node goes back to full size first; 0.7 is then set on the node that SetRoleCardPic
  // returns.
  picture->SetScale(1);
  SetRoleCardPic(cell, card, YRDefine::cardPicType::whole)->SetScale(0.7f);
}

std::shared_ptr<CZAVSprite> GetSelectSptInStarCard(CZAVNode& cell) {
  return PartOf<CZAVSprite>(cell, "spt_select");
}

void SetCardSelectedInStarCard(CZAVNode& cell, bool isSelected) {
  GetSelectSptInStarCard(cell)->SetVisibleRecur(isSelected);
}

namespace {

void ShowCombSkillCard(CZAVNode& cell, const CardRow& card) {
  YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(cell, "spt_rolecard"), card, YRDefine::cardPicType::whole);
  SetText(cell, "lbl_name", card.cname);
}

}  // namespace

void SetCombSkillRoleCardInfoByRoleCardModel(CZAVNode& cell, const YRCardItemModel& card) {
  ShowCombSkillCard(cell, card.GetCardConfig());
}

void SetCombSkillRoleCardInfoByRoleCardConfigId(CZAVNode& cell, int cardId) {
  ShowCombSkillCard(cell, ModelManager::GetJsonModel(YRDefine::JSON::card_define).GetCardInfoById(cardId));
}

}  // namespace YRUIUtils
