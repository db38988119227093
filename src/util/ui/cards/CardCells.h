#pragma once

#include <memory>

#include "data/cache/YRCardItemModel.h"

class CZAVNode;
class CZAVSprite;

/// Cells that show one card: with its whole picture (the style "card_cell" of the layouts, whose stars and
/// badge are in `CardMarks.h`), in the star catalogue, and as one half of a combination skill
/// ("combo_skill_card").
namespace YRUIUtils {

/// The whole picture, a little smaller than on the large face.
void UpdateCardDataGrid_SetRoleSprite(CZAVNode& cell, const CardRow& card);

// The star catalogue.
std::shared_ptr<CZAVSprite> GetSelectSptInStarCard(CZAVNode& cell);
void SetCardSelectedInStarCard(CZAVNode& cell, bool isSelected);

// Combination skills.
void SetCombSkillRoleCardInfoByRoleCardModel(CZAVNode& cell, const YRCardItemModel& card);
void SetCombSkillRoleCardInfoByRoleCardConfigId(CZAVNode& cell, int cardId);

}  // namespace YRUIUtils
