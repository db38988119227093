#pragma once

#include "data/cache/YRCardItemModel.h"
#include "module/team/PlayerTeam.h"

class CZAVNode;
struct ItemRow;

/// Puts a whole card into the large card face, the style "card_info" of the layouts:
///
///     <part name="node_card_info" style="card_info"/>
///
///     YRUIUtils::SetInfoInCardInfoNode(*PartOf(*GetView(), "node_card_info"), card);
///
/// `CardFaceParts.h` has its elements one by one.
namespace YRUIUtils {

/// A card of any type. A preview is shown as its kind begins: at level 1. No card shows an empty face.
void SetInfoInCardInfoNode(CZAVNode& cardInfo, const CardPtr& card);

// The same for one type.
void SetCardInfo_Role(CZAVNode& cardInfo, const CardPtr& card);
void SetCardInfo_Equip(CZAVNode& cardInfo, const CardPtr& card);
void SetBasicRoleCardInfo(CZAVNode& cardInfo, const CardRow& card);
void SetBasicEquipCardInfo(CZAVNode& cardInfo, const CardRow& card);
void SetDefaultRoleCardInfo(CZAVNode& cardInfo);

/// Another player's, of whom only the attack is known. The face is hidden for none.
void SetRoleCardInfoOfOthers(CZAVNode& cardInfo, const PlayerTeam::RoleCard* card);
/// An item dressed up as a card, such as a piece of a treasure.
void SetTreasureFragmentInfo(CZAVNode& cardInfo, const ItemRow& fragment);

}  // namespace YRUIUtils
