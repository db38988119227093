#pragma once

#include <cstdint>
#include <string_view>

#include "data/cache/YRCardItemModel.h"

class CZAVNode;
class CZAVSprite;
struct CardRow;

/// The small card, the style "small_card" of the layouts: a head in a frame with a name, a level and the
/// badge of a camp. Rows name it as one of their parts:
///
///     <part name="datagrid_card_small" style="small_card"/>
///
///     YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), friendRow);

/// A player as lists show one. What a list does not know stays out of the picture.
struct ShownPlayer {
  std::string_view name;
  std::string_view headInfo;  // see `YRUtils::SetHeadIcon`
  int gender = 0;             // 0 female
  std::int64_t roleId = 0;
  int vipLevel = 0;  // gives the frame its quality
  int campId = 0;    // 1 east palace, 2 west palace
  int level = 0;
};

namespace YRUIUtils {

void ShowPlayer(CZAVNode& smallCard, const ShownPlayer& player);
/// A card of the tables: its head and the frame of its quality.
void ShowCard(CZAVNode& smallCard, const CardRow& card);
/// A card that somebody owns, with its name and level.
void SetInfoInSmallCardNode(CZAVNode& smallCard, const YRCardItemModel& card);

// One element at a time.
void ShowLevelInSmallCardNode(CZAVNode& smallCard, bool show);
void SetLevelInSmallCardNode(CZAVNode& smallCard, int level);
void ShowNameNodeInSmallCardNode(CZAVNode& smallCard, bool show);
/// A long name is drawn smaller.
void SetSmallCardNodeName(CZAVNode& smallCard, std::string_view name);
void ShowRoleCampInSmallCardNode(CZAVNode& smallCard, int campId, bool above = false);

// The head.
void SetSmallCardNodeIcon(CZAVNode& smallCard, std::string_view picturePath);
void SetSmallCardNodeIconByIconID(CZAVNode& smallCard, const CardRow& card);
void SetSmallCardNodeIconByIconID(CZAVNode& smallCard, std::string_view roleCardIcon);
void SetSmallCardNodeIconGrey(CZAVNode& smallCard, bool grey);
void SetRoleIconInSmallCardNodeByHeadInfoAndSex(CZAVNode& smallCard, std::string_view headInfo, int gender,
                                                std::int64_t roleId);

// The frame, by quality or by the quality that a VIP level has.
void SetFrameSptInNodeSmallCard(CZAVNode& smallCard, int quality);
void SetVipFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel);
/// In the look of the frames around things.
void SetVipThingFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel);
/// A second frame, on the head itself.
void SetVipTupFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel);

}  // namespace YRUIUtils
