/*
 * Sets the parts of a big card one by one, each looked up by its layout name at every call.
 * SetInfoInBigCardNodeByCardItemModel runs the setters for name, level, quality and picture; the
 * visibility of the level node and the selection mark is left to the caller. The star row at the
 * end is a layout of its own.
 */
#include "util/ui/cards/BigCard.h"

#include <fmt/format.h>

#include <algorithm>
#include <string>

#include "data/config/Cards.h"
#include "define/Values.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/PicturePaths.h"

namespace YRUIUtils {

void SetInfoInBigCardNodeByCardItemModel(CZAVNode& bigCard, const YRCardItemModel& card) {
  const CardRow& row = card.GetCardConfig();
  SetNameLabelInBigCardNode(bigCard, row.cname);
  SetLevelLabelInBigCardNode(bigCard, card.GetCardLevel());
  SetStarsNodeInBigCardNode(bigCard, row.quality);
  SetIconSpriteInBigCardNodeByIconID(bigCard, row.icon);
}

void SetNameLabelInBigCardNode(CZAVNode& bigCard, std::string_view name) {
  PartOf<CZAVLabel>(bigCard, "lbl_name")->SetString(name);
}

void SetLvlNodeVisibleInBigCardNode(CZAVNode& bigCard, bool show) {
  PartOf(bigCard, "node_level")->SetVisibleRecur(show);
}

void SetLevelLabelInBigCardNode(CZAVNode& bigCard, int level) {
  if (level > 0) SetText(bigCard, "lbl_level", level);
}

void SetStarsNodeInBigCardNode(CZAVNode& bigCard, int quality) {
  // The quality follows a literal 0, so 3 gives "spt_frame2_03.png"; the pattern suits qualities
  // of one digit.
  PartOf<CZAVSprite>(bigCard, "spt_frame")
      ->SetSpriteNameUsingBatch(fmt::format("spt_frame2_0{}.png", quality));
  PartOf<CZAVSprite>(bigCard, "spt_level_bg")
      ->SetSpriteNameUsingBatch(fmt::format("spt_level_bg_0{}.png", quality));
}

void SetIconSpriteInBigCardNode(CZAVNode& bigCard, std::string_view picturePath) {
  PartOf<CZAVSprite>(bigCard, "spt_head")->SetSpriteFilePathRelative(picturePath);
}

// Both overloads fill "spt_head" with the head picture; this one hands on the whole row, the other
// just the icon.
void SetIconSpriteInBigCardNodeByIconID(CZAVNode& bigCard, const CardRow& card) {
  YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(bigCard, "spt_head"), card, YRDefine::cardPicType::head);
}

void SetIconSpriteInBigCardNodeByIconID(CZAVNode& bigCard, std::string_view roleCardIcon) {
  YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(bigCard, "spt_head"), roleCardIcon,
                          YRDefine::cardPicType::head);
}

std::shared_ptr<CZAVSprite> GetSelectSpriteInBigCardNode(CZAVNode& bigCard) {
  return PartOf<CZAVSprite>(bigCard, "select");
}

void SetSelectSpriteInBigCardNode(CZAVNode& bigCard, bool show) {
  GetSelectSpriteInBigCardNode(bigCard)->SetVisibleRecur(show);
}

void SetStarsNodeInHorStarsNode(CZAVNode& starRow, int count) {
  constexpr int places = 5;
  const auto holder = PartOf(starRow, "node_stars");
  // Hides the holder with all its stars, then shows the holder alone, so that stars of an earlier,
  // larger count do not stay.
  holder->SetVisibleRecur(false);
  holder->SetVisible(true);
  // A count of 3 shows star_1 to star_3, 7 shows all five places with the moon picture, and 0
  // shows none.
  for (int place = 1; place <= std::min(count, places); ++place) {
    const auto star = PartOf<CZAVSprite>(starRow, fmt::format("star_{}", place));
    if (count > places) star->SetSpriteNameUsingBatch("moon.png");
    star->SetVisibleRecur(true);
  }
}

}  // namespace YRUIUtils
