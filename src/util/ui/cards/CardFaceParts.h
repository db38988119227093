#pragma once

#include <string_view>

#include "data/cache/YRCardItemModel.h"
#include "engine/base/Seconds.h"
#include "engine/nodes/CZAVNode.h"

class CZAVSprite;

/// The large card face, the style "card_info" of the layouts, one element at a time. `CardFace.h` fills all
/// of it from a card.
namespace YRUIUtils {

// The picture.
/// A card of the highest quality has an animated one. Gives the node that shows it.
NodePtr SetRoleCardPic(CZAVNode& cardInfo, const CardRow& card, std::string_view kind);
void SetCardFrameSpriteInCardInfoNode(CZAVNode& cardInfo, int quality);
void SetClothFrameSpriteWithId(CZAVSprite& frame, int id);

// Its name and marks.
void SetNameLabelInCardInfoNode(CZAVNode& cardInfo, std::string_view name);
/// A sprite name.
void SetGroupSpriteInCardInfoNode(CZAVNode& cardInfo, std::string_view badge);
void SetStarsByCountInCardInfoNode(CZAVNode& cardInfo, int count);
/// The type is `CardRow::adType`.
void SetRoleCardType(CZAVNode& cardInfo, int type, bool show = false);
/// The level is `CardRow::lvshow`.
void SetRebornFlagInCardInfoNode(CZAVNode& cardInfo, std::string_view level, bool isRole);

// The level and the experience within it, in per cent.
void SetLevelLabelInCardInfoNode(CZAVNode& cardInfo, int level);
void SetProgressInCardInfoNode_ChangeTo(CZAVNode& cardInfo, double percent);
void SetProgressInCardInfoNode_MoveTo(CZAVNode& cardInfo, double percent, Seconds time);
void StopProgressInCardInfoNode(CZAVNode& cardInfo);

// Its values: attack and defence of a role card, the effect of an equipment card.
void SetAttackNodeInCardInfoNode(CZAVNode& cardInfo, ValueRange range);
void SetDefenseNodeInCardInfoNode(CZAVNode& cardInfo, ValueRange range);
void SetEquipAttrNodeInCardInfoNode(CZAVNode& cardInfo, char effect, std::string_view text);
/// Shows the rows that a card of this type has.
void SetAttrNodeCountInCardInfoNode(CZAVNode& cardInfo, int cardType);

// The same in a row of its own, the style "attribute".
/// "120-180"; a single number when there is only one.
void SetDataLabelInAttrNode(CZAVNode& row, ValueRange range);
void SetDataLabelInAttrNode(CZAVNode& row, double value);
/// The effect's letter gives the icon.
void SetEquipCardAttrNodeInfo(CZAVNode& row, char effect, std::string_view text);

// The whole face.
/// Only the picture in its frame.
void SetStyleInCardInfoNodeInRaid(CZAVNode& cardInfo);
void RunFadeToActionRoleCard(CZAVNode& cardInfo, Seconds time, std::uint8_t opacity);

}  // namespace YRUIUtils
