/*
 * Fills a large card face one element at a time. The functions find their nodes by name under the
 * node they are given and write to them directly; nothing is kept between calls, so the nodes hold
 * all the state. Plain values such as a quality, a type or an effect letter are turned here into a
 * picture name or a short text. Stars and the rebirth badge of role cards are passed on to
 * `CardMarks.h`. The last two functions hide or fade several elements together.
 */
#include "util/ui/cards/CardFaceParts.h"

#include <fmt/format.h>

#include <string>

#include "common/Fields.h"
#include "common/Platform.h"
#include "common/Texts.h"
#include "data/config/Cards.h"
#include "engine/actions/Actions.h"
#include "engine/base/Log.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/PartOf.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardMarks.h"

namespace {

/// The animated picture of a card, over the still one for as long as its file is not there. One that plays
/// goes on.
NodePtr PlayCardPicture(CZAVNode& holder, const CardRow& card, std::string_view kind) {
  // The name is the key for reuse: for card 101 it is "card_101_" and then the kind. A second call
  // for the same picture finds that node and returns before anything is removed, so the animation
  // does not start over. Another card or kind has another name, and the holder is emptied for it.
  const std::string name = fmt::format("card_{}_{}", card.cid, kind);
  if (const NodePtr playing = holder.FindNode(name)) return playing;
  holder.RemoveAllChildren();
  const Size size = holder.GetContentSize();
  const auto animation = std::make_shared<CZAVSWFNode>();
  animation->SetNodeName(name);
  animation->SetSize(size.width, size.height);
  animation->SetAnchorPoint({0.5f, 0.5f});
  animation->SetPosition(size.width / 2, size.height / 2);
  animation->InitWithSWFRelativePath(fmt::format("MIRELOT_M_RES/image/swf_card/{}.swf", card.cid), false);

  // The still picture is a child of the animation, not of the holder, so both go together when the
  // holder is emptied.
  const auto still = std::make_shared<CZAVSprite>();
  still->SetContentSize(size);
  YRUtils::SetRoleCardPic(*still, card, kind);
  animation->AddChild(still);

  holder.AddChild(animation, 1);
  animation->Play();
  return animation;
}

// Several letters share one icon, so the icon alone does not tell the effect. An unknown letter
// gives an empty name, which the caller passes on to the sprite as it is.
std::string_view IconOfEffect(char effect) {
  switch (effect) {
    case 'A':
    case 'M':
      return "icon_aggressivity.png";
    case 'B':
    case 'N':
      return "icon_defend.png";
    case 'C':
    case 'D':
    case 'G':
      return "icon_atk_updown.png";
    case 'E':
    case 'F':
    case 'H':
      return "icon_dfs_updown.png";
    case 'I':
      return "candle.png";
    case 'J':
      return "heart.png";
    case 'K':
      return "money.png";
    case 'L':
      return "icon_exp.png";
    case 'O':
      return "icon_kang.png";
    default:
      return "";
  }
}

/// The fonts of all but one platform set these signs too close to their neighbours.
std::string WithRoomForSigns(std::string_view name) {
  std::string spaced(name);
  // Each sign gets a space on both sides, so the search must go on behind the second one. A sign
  // of three bytes found at 4 then stands at 5 to 7 with spaces at 4 and 8, and the search resumes
  // at 9. A smaller step would find the same sign again and never end.
  for (const std::string_view sign : {"•", "（", "）"})
    for (std::size_t at = 0; (at = spaced.find(sign, at)) != std::string::npos; at += sign.size() + 2)
      spaced.replace(at, sign.size(), fmt::format(" {} ", sign));
  return spaced;
}

/// Runs an action on all that makes up the picture of a card.
void RunOnCardPicture(CZAVNode& cardInfo, const Action& action) {
  for (const std::string_view name : {"spt_rolecard_cover", "spt_role_image", "swf_container", "spt_group"})
    PartOf(cardInfo, name)->RunAction(action);
  // Only stars that can be seen take part, so set their count before running an action.
  for (int place = 1; place <= 5; ++place)
    if (const auto star = PartOf(cardInfo, fmt::format("spt_star_0{}", place)); star->GetIsVisible())
      star->RunAction(action);
}

}  // namespace

namespace YRUIUtils {

// The picture.

NodePtr SetRoleCardPic(CZAVNode& cardInfo, const CardRow& card, std::string_view kind) {
  // Only a quality of exactly 6 is animated; 5 and 7 both get the still picture.
  constexpr int animatedQuality = 6;
  const auto still = PartOf<CZAVSprite>(cardInfo, "spt_role_image");
  if (const NodePtr holder = cardInfo.FindNode("swf_container")) {
    // The animation brings its own still picture, so the one of the face is hidden. It is shown
    // again when the face is reused for a card of another quality, and the old animation is
    // removed.
    still->SetVisible(card.quality != animatedQuality);
    if (card.quality == animatedQuality) return PlayCardPicture(*holder, card, kind);
    holder->RemoveAllChildren();
  } else {
    // A face without the container is no failure: even a card of quality 6 falls through to the
    // still picture here.
    WriteLog("==> Not Found swf_container.");
  }
  YRUtils::SetRoleCardPic(*still, card, kind);
  return still;
}

void SetCardFrameSpriteInCardInfoNode(CZAVNode& cardInfo, int quality) {
  SetClothFrameSpriteWithId(*PartOf<CZAVSprite>(cardInfo, "spt_rolecard_cover"), quality);
}

// The zero is fixed text in the path: id 3 gives card_frame_03.png.
void SetClothFrameSpriteWithId(CZAVSprite& frame, int id) {
  frame.SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc/card_frame_0{}.png", id));
}

// Its name and marks.

void SetNameLabelInCardInfoNode(CZAVNode& cardInfo, std::string_view name) {
  SetText(cardInfo, "lbl_role_name", YRUtils::GetIsAndroid() ? std::string(name) : WithRoomForSigns(name));
}

void SetGroupSpriteInCardInfoNode(CZAVNode& cardInfo, std::string_view badge) {
  PartOf<CZAVSprite>(cardInfo, "spt_group")->SetSpriteNameUsingBatch(badge);
}

void SetStarsByCountInCardInfoNode(CZAVNode& cardInfo, int count) {
  // The false keeps the row of stars where it is, so this can be called again on the same face
  // without shifting it.
  UpdateCardDataGrid_SetCardStars(cardInfo, count, false);
}

void SetRoleCardType(CZAVNode& cardInfo, int type, bool show) {
  constexpr std::string_view badges[]{"", "icon_type_attack.png", "icon_type_defend.png",
                                      "icon_type_balance.png"};
  const auto badge = PartOf<CZAVSprite>(cardInfo, "spt_card_type");
  // A type outside 1 to 3 falls back to place 0, the empty name, which keeps the index inside the
  // array.
  badge->SetSpriteNameUsingBatch(badges[type >= 1 && type <= 3 ? type : 0]);
  badge->SetVisibleRecur(show);
}

void SetRebornFlagInCardInfoNode(CZAVNode& cardInfo, std::string_view level, bool isRole) {
  // Role cards use the shared badge. So does an empty level of any card, because that function
  // hides the badge for it.
  if (isRole || level.empty()) return UpdateCardDataGrid_SetRebornIcon(cardInfo, level);
  const auto badge = PartOf<CZAVSprite>(cardInfo, "spt_card_reborn_level");
  const std::int64_t number = YRUtils::ToNumber(level);
  // Equipment has pictures for levels 1 to 4 only, numbered the other way round: level 1 takes
  // equip_reborn_4.png and level 4 takes equip_reborn_1.png. Any other number hides the badge.
  if (number < 1 || number > 4) return badge->SetVisibleRecur(false);
  badge->SetSpriteFilePathRelative(
      fmt::format("MIRELOT_M_RES/image/misc_new/spt/equip_reborn_{}.png", 5 - number), false);
}

// The level and the experience within it.

void SetLevelLabelInCardInfoNode(CZAVNode& cardInfo, int level) { SetText(cardInfo, "lbl_level", level); }

void SetProgressInCardInfoNode_ChangeTo(CZAVNode& cardInfo, double percent) {
  PartOf<CZAVProgressBar>(cardInfo, "progressbar_exp")->ChangeTo(static_cast<float>(percent));
}

void SetProgressInCardInfoNode_MoveTo(CZAVNode& cardInfo, double percent, Seconds time) {
  PartOf<CZAVProgressBar>(cardInfo, "progressbar_exp")->MoveTo(static_cast<float>(percent), time);
}

void StopProgressInCardInfoNode(CZAVNode& cardInfo) {
  PartOf<CZAVProgressBar>(cardInfo, "progressbar_exp")->Stop();
}

// Its values.

void SetAttackNodeInCardInfoNode(CZAVNode& cardInfo, ValueRange range) {
  SetDataLabelInAttrNode(*PartOf(cardInfo, "node_attack"), range);
}

void SetDefenseNodeInCardInfoNode(CZAVNode& cardInfo, ValueRange range) {
  SetDataLabelInAttrNode(*PartOf(cardInfo, "node_defense"), range);
}

void SetEquipAttrNodeInCardInfoNode(CZAVNode& cardInfo, char effect, std::string_view text) {
  SetEquipCardAttrNodeInfo(*PartOf(cardInfo, "node_equip_attr"), effect, text);
}

void SetAttrNodeCountInCardInfoNode(CZAVNode& cardInfo, int cardType) {
  const NodePtr attack = cardInfo.FindNode("node_attack"), defence = cardInfo.FindNode("node_defense"),
                effect = cardInfo.FindNode("node_equip_attr");
  // The three rows are switched together or not at all: a layout that lacks one of them stays as
  // it is.
  if (!attack || !defence || !effect) return;
  const bool isRole = YRUtils::CardTypeIsRole(cardType);
  attack->SetVisibleRecur(isRole);
  defence->SetVisibleRecur(isRole);
  effect->SetVisibleRecur(!isRole);
}

void SetDataLabelInAttrNode(CZAVNode& row, ValueRange range) {
  const std::string low = ShownValue(range.low).text, high = ShownValue(range.high).text;
  // A zero end counts as not given: {120, 0} shows the text of 120, {0, 50} that of 50, and {120,
  // 180} both with a dash between. When both are zero, the low one is shown.
  SetText(row, "lbl_data", range.high == 0 ? low : range.low == 0 ? high : fmt::format("{}-{}", low, high));
}

// The zero as the high end makes the overload above print the value alone.
void SetDataLabelInAttrNode(CZAVNode& row, double value) { SetDataLabelInAttrNode(row, {value, 0}); }

void SetEquipCardAttrNodeInfo(CZAVNode& row, char effect, std::string_view text) {
  PartOf<CZAVSprite>(row, "spt_equip_effect_type")->SetSpriteNameUsingBatch(IconOfEffect(effect));
  SetText(row, "lbl_data", text);
}

// The whole face.

void SetStyleInCardInfoNodeInRaid(CZAVNode& cardInfo) {
  for (const std::string_view name : {"lbl_role_name", "spt_group", "node_stars", "node_role_info"})
    PartOf(cardInfo, name)->SetVisibleRecur(false);
}

// Only the picture takes the given time to fade; the name gets its final opacity at once. The
// level, the experience and the value rows are not touched.
void RunFadeToActionRoleCard(CZAVNode& cardInfo, Seconds time, std::uint8_t opacity) {
  RunOnCardPicture(cardInfo, FadeTo(time, opacity));
  PartOf(cardInfo, "lbl_role_name")->SetOpacity(opacity);
}

}  // namespace YRUIUtils
