#pragma once

#include <memory>
#include <string_view>

#include "data/cache/YRCardItemModel.h"

class CZAVNode;
class CZAVSprite;

/// The big card, the tile of the team, the bag and the wardrobe: the style "big_card" of the layouts. And the
/// row of stars that stands beside small cards, the style "star_row".
namespace YRUIUtils {

/// A card that somebody owns, with its name and level.
void SetInfoInBigCardNodeByCardItemModel(CZAVNode& bigCard, const YRCardItemModel& card);

// One element at a time.
/// A long name is drawn smaller.
void SetNameLabelInBigCardNode(CZAVNode& bigCard, std::string_view name);
void SetLvlNodeVisibleInBigCardNode(CZAVNode& bigCard, bool show);
/// Leaves the label alone for a level below 1.
void SetLevelLabelInBigCardNode(CZAVNode& bigCard, int level);
/// The frame and the ground of the level.
void SetStarsNodeInBigCardNode(CZAVNode& bigCard, int quality);
void SetIconSpriteInBigCardNode(CZAVNode& bigCard, std::string_view picturePath);
void SetIconSpriteInBigCardNodeByIconID(CZAVNode& bigCard, const CardRow& card);
void SetIconSpriteInBigCardNodeByIconID(CZAVNode& bigCard, std::string_view roleCardIcon);
/// The mark of the selected one.
std::shared_ptr<CZAVSprite> GetSelectSpriteInBigCardNode(CZAVNode& bigCard);
void SetSelectSpriteInBigCardNode(CZAVNode& bigCard, bool show);

/// Up to five stars, or five moons for a card that is above them.
void SetStarsNodeInHorStarsNode(CZAVNode& starRow, int count);

}  // namespace YRUIUtils
