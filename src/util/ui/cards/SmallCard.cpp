/*
 * Fills a small card from a player, a table card or an owned card, by way of the functions for
 * single elements further down. Each of the three whole-card functions sets only the elements it
 * knows about, so a reused cell keeps whatever the others wrote. Frames end in
 * `SetSptFrameWithQuality`, VIP levels being turned into a quality first.
 */
#include "util/ui/cards/SmallCard.h"

#include <string>

#include "data/config/Cards.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/people/HeadIcons.h"
#include "util/people/Ranks.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

namespace YRUIUtils {

void ShowPlayer(CZAVNode& smallCard, const ShownPlayer& player) {
  SetSmallCardNodeName(smallCard, player.name);
  // A level of 0 hides the level's node; the label under it is still written but does not show.
  ShowLevelInSmallCardNode(smallCard, player.level > 0);
  SetLevelInSmallCardNode(smallCard, player.level);
  ShowRoleCampInSmallCardNode(smallCard, player.campId);
  SetVipFrameInNodeSmallCard(smallCard, player.vipLevel);
  SetRoleIconInSmallCardNodeByHeadInfoAndSex(smallCard, player.headInfo, player.gender, player.roleId);
}

// Name, level and camp are left alone, so a cell that showed a player before still has them.
void ShowCard(CZAVNode& smallCard, const CardRow& card) {
  SetSmallCardNodeIconByIconID(smallCard, card);
  SetFrameSptInNodeSmallCard(smallCard, card.quality);
}

// Sets no frame; the caller picks one with `SetFrameSptInNodeSmallCard` if the card needs it.
void SetInfoInSmallCardNode(CZAVNode& smallCard, const YRCardItemModel& card) {
  const CardRow& row = card.GetCardConfig();
  SetSmallCardNodeName(smallCard, row.cname);
  ShowLevelInSmallCardNode(smallCard, true);
  SetLevelInSmallCardNode(smallCard, card.GetCardLevel());
  SetSmallCardNodeIconByIconID(smallCard, row);
}

// Acts on the node around the level, while `SetLevelInSmallCardNode` writes the label. Writing a
// level does not by itself bring a hidden one back.
void ShowLevelInSmallCardNode(CZAVNode& smallCard, bool show) {
  PartOf(smallCard, "node_lvl")->SetVisibleRecur(show);
}

void SetLevelInSmallCardNode(CZAVNode& smallCard, int level) { SetText(smallCard, "lbl_lvl", level); }

void ShowNameNodeInSmallCardNode(CZAVNode& smallCard, bool show) {
  PartOf(smallCard, "node_name")->SetVisibleRecur(show);
}

void SetSmallCardNodeName(CZAVNode& smallCard, std::string_view name) {
  PartOf<CZAVLabel>(smallCard, "label_name")->SetString(name);
}

void ShowRoleCampInSmallCardNode(CZAVNode& smallCard, int campId, bool above) {
  const auto badge = PartOf<CZAVSprite>(smallCard, "spt_camp");
  // Only camps 1 and 2 have a badge. Any other number, such as the default 0, hides it and leaves
  // its picture and position as they were.
  const bool hasCamp = campId == 1 || campId == 2;
  badge->SetVisibleRecur(hasCamp);
  if (!hasCamp) return;
  badge->SetSpriteNameUsingBatch(campId == 1 ? "icon_camp_east.png" : "icon_camp_west.png");
  badge->SetPosition(above ? Point{32, 80} : Point{83.3f, 12.3f});
}

// The head.

void SetSmallCardNodeIcon(CZAVNode& smallCard, std::string_view picturePath) {
  const auto head = PartOf<CZAVSprite>(smallCard, "sprite_head");
  // The head may have been hidden earlier, so it is made visible along with its new picture.
  head->SetVisibleRecur(true);
  head->SetSpriteFilePathRelative(picturePath);
}

void SetSmallCardNodeIconByIconID(CZAVNode& smallCard, const CardRow& card) {
  YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(smallCard, "sprite_head"), card, YRDefine::cardPicType::head);
}

void SetSmallCardNodeIconByIconID(CZAVNode& smallCard, std::string_view roleCardIcon) {
  YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(smallCard, "sprite_head"), roleCardIcon,
                          YRDefine::cardPicType::head);
}

void SetSmallCardNodeIconGrey(CZAVNode& smallCard, bool grey) {
  PartOf<CZAVSprite>(smallCard, "sprite_head")->SetIsGrey(grey);
}

void SetRoleIconInSmallCardNodeByHeadInfoAndSex(CZAVNode& smallCard, std::string_view headInfo, int gender,
                                                std::int64_t roleId) {
  YRUtils::SetHeadIcon(PartOf<CZAVSprite>(smallCard, "sprite_head").get(), headInfo, gender, roleId);
}

// The frame.

void SetFrameSptInNodeSmallCard(CZAVNode& smallCard, int quality) {
  // The true picks the frames made for heads: quality 3 gives spt_frame_03.png.
  SetSptFrameWithQuality(*PartOf<CZAVSprite>(smallCard, "spt_frame"), quality, true);
}

void SetVipFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel) {
  SetFrameSptInNodeSmallCard(smallCard, YRUtils::GetQualityByVipLevel(vipLevel));
}

// Writes to the same sprite as `SetVipFrameInNodeSmallCard`, so the later call wins. The false
// picks the other set: quality 2 gives spt_frame3_02.png.
void SetVipThingFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel) {
  SetSptFrameWithQuality(*PartOf<CZAVSprite>(smallCard, "spt_frame"), YRUtils::GetQualityByVipLevel(vipLevel),
                         false);
}

// Uses a sprite of its own, so this frame can stand together with the one on "spt_frame".
void SetVipTupFrameInNodeSmallCard(CZAVNode& smallCard, int vipLevel) {
  SetSptFrameWithQuality(*PartOf<CZAVSprite>(smallCard, "spt_head_frame"),
                         YRUtils::GetQualityByVipLevel(vipLevel), true);
}

}  // namespace YRUIUtils
