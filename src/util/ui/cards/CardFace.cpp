/*
 * Fills one face with a role card, an equipment card, a fragment or the empty state.
 * SetInfoInCardInfoNode picks between role, equipment and empty; a UUID of 0 leads to the basic
 * values from the config. Role and equipment cards both pass through ShowAnyCard, which makes the
 * whole face visible, and then hide what their kind lacks. That order matters, since a part hidden
 * earlier would come back.
 */
#include "util/ui/cards/CardFace.h"

#include <fmt/format.h>

#include <optional>

#include "data/config/Cards.h"
#include "data/config/Effects.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFaceParts.h"

namespace YRUIUtils {

namespace {

/// What changes from one card of a kind to the next.
struct RoleValues {
  // The defaults serve callers that have no such value: SetBasicRoleCardInfo leaves the level at 1
  // and the experience at 0. A defence left out hides its node.
  int level = 1;
  double expPercent = 0;
  ValueRange attack;
  std::optional<ValueRange> defence;
};

/// What role cards and equipment cards have in common.
void ShowAnyCard(CZAVNode& cardInfo, const CardRow& card, std::string_view groupBadge, int level,
                 double expPercent) {
  // Brings back what an earlier card had hidden, so it must come before the callers hide their own
  // parts.
  cardInfo.SetVisibleRecur(true);
  SetNameLabelInCardInfoNode(cardInfo, card.cname);
  SetGroupSpriteInCardInfoNode(cardInfo, groupBadge);
  SetStarsByCountInCardInfoNode(cardInfo, card.quality);
  SetCardFrameSpriteInCardInfoNode(cardInfo, card.quality);
  SetRoleCardPic(cardInfo, card, YRDefine::cardPicType::whole);
  SetLevelLabelInCardInfoNode(cardInfo, level);
  SetProgressInCardInfoNode_ChangeTo(cardInfo, expPercent);
}

void ShowRoleCard(CZAVNode& cardInfo, const CardRow& card, const RoleValues& values) {
  ShowAnyCard(cardInfo, card, YRUtils::GetGroupTitleImgUrl(card.group), values.level, values.expPercent);
  SetAttackNodeInCardInfoNode(cardInfo, values.attack);
  if (values.defence)
    SetDefenseNodeInCardInfoNode(cardInfo, *values.defence);
  else
    PartOf(cardInfo, "node_defense")->SetVisibleRecur(false);
  PartOf(cardInfo, "node_equip_attr")->SetVisibleRecur(false);
  SetRoleCardType(cardInfo, card.adType, true);
  SetRebornFlagInCardInfoNode(cardInfo, card.lvshow, true);
}

// Equipment shows one attribute in place of attack and defence. The type picks the badge: 3 gives
// "equip_type_03.png". ShowAnyCard has made the reborn flag visible too, so each caller sets or
// hides it afterwards.
void ShowEquipCard(CZAVNode& cardInfo, const CardRow& card, int type, int level, double expPercent,
                   const EquipCardEffect& effect) {
  ShowAnyCard(cardInfo, card, fmt::format("equip_type_0{}.png", type), level, expPercent);
  PartOf(cardInfo, "node_attack")->SetVisibleRecur(false);
  PartOf(cardInfo, "node_defense")->SetVisibleRecur(false);
  SetEquipAttrNodeInCardInfoNode(cardInfo, effect.effect_type, effect.effect_desc);
  SetRoleCardType(cardInfo, 1, false);
}

}  // namespace

// No card gives the empty face. Every type other than role is treated as equipment.
void SetInfoInCardInfoNode(CZAVNode& cardInfo, const CardPtr& card) {
  if (!card) return SetDefaultRoleCardInfo(cardInfo);
  if (card->GetCardType() == YRDefine::cardType::role) return SetCardInfo_Role(cardInfo, card);
  SetCardInfo_Equip(cardInfo, card);
}

void SetCardInfo_Role(CZAVNode& cardInfo, const CardPtr& card) {
  if (!card) return SetDefaultRoleCardInfo(cardInfo);
  // With a UUID of 0 the level, experience and ranges of the model are not read; the config row
  // supplies the ranges.
  if (card->GetCardUUID() == 0) return SetBasicRoleCardInfo(cardInfo, card->GetCardConfig());
  ShowRoleCard(
      cardInfo, card->GetCardConfig(),
      {card->GetCardLevel(), card->GetCurExpPercent(), card->GetAttackRange(), card->GetDefenseRange()});
}

void SetCardInfo_Equip(CZAVNode& cardInfo, const CardPtr& card) {
  // Must stand before the config is read through the pointer.
  if (!card) return SetDefaultRoleCardInfo(cardInfo);
  const CardRow& row = card->GetCardConfig();
  if (card->GetCardUUID() == 0) return SetBasicEquipCardInfo(cardInfo, row);
  ShowEquipCard(cardInfo, row, card->GetCardType(), card->GetCardLevel(), card->GetCurExpPercent(),
                card->GetEquipCardEffect());
  SetRebornFlagInCardInfoNode(cardInfo, row.lvshow, false);
}

// A row with minatk 10 and maxatk 20 gets the attack range 10 to 20, at level 1 and 0 percent.
void SetBasicRoleCardInfo(CZAVNode& cardInfo, const CardRow& card) {
  ShowRoleCard(cardInfo, card,
               {.attack = {static_cast<double>(card.minatk), static_cast<double>(card.maxatk)},
                .defence = ValueRange{static_cast<double>(card.mindfs), static_cast<double>(card.maxdfs)}});
}

// Level 1 goes both to the label and to the effect's description, so the two agree.
void SetBasicEquipCardInfo(CZAVNode& cardInfo, const CardRow& card) {
  ShowEquipCard(cardInfo, card, card.type, 1, 0, YRUtils::GetEquipCardEffectDescByCardConfig(card, 1));
  // Of the card that the face showed before.
  PartOf(cardInfo, "spt_card_reborn_level")->SetVisibleRecur(false);
}

void SetDefaultRoleCardInfo(CZAVNode& cardInfo) {
  // This face sets its picture without SetRoleCardPic, so it empties the container itself.
  PartOf(cardInfo, "swf_container")->RemoveAllChildren();
  SetNameLabelInCardInfoNode(cardInfo, "");
  SetStarsByCountInCardInfoNode(cardInfo, 0);
  SetCardFrameSpriteInCardInfoNode(cardInfo, 1);
  for (const std::string_view name :
       {"spt_group", "node_role_info", "spt_card_reborn_level", "spt_card_type"})
    PartOf(cardInfo, name)->SetVisibleRecur(false);
  PartOf(cardInfo, "node_stars")->SetVisible(false);  // with the ground of the name
  const auto picture = PartOf<CZAVSprite>(cardInfo, "spt_role_image");
  picture->SetSpriteFilePathRelative("MIRELOT_M_RES/image/misc/role_img.jpg");
  picture->SetVisible(true);
}

// A null card hides the whole face instead of showing the empty one. No defence is passed on, so
// its node is hidden, and the experience stays at 0.
void SetRoleCardInfoOfOthers(CZAVNode& cardInfo, const PlayerTeam::RoleCard* card) {
  if (!card) return cardInfo.SetVisibleRecur(false);
  ShowRoleCard(cardInfo, ModelManager::GetJsonModel(YRDefine::JSON::card_define)[card->id],
               {.level = card->level,
                .attack = {static_cast<double>(card->attackLow), static_cast<double>(card->attackHigh)}});
}

// Does not go through ShowAnyCard, so the parts it needs that SetDefaultRoleCardInfo may have
// hidden are shown here by name.
void SetTreasureFragmentInfo(CZAVNode& cardInfo, const ItemRow& fragment) {
  PartOf(cardInfo, "swf_container")->RemoveAllChildren();  // the animated picture of the card before
  PartOf(cardInfo, "spt_role_image")->SetVisible(true);
  for (const std::string_view name : {"node_stars", "spt_group"})  // an empty face has none
    PartOf(cardInfo, name)->SetVisible(true);
  SetStarsByCountInCardInfoNode(cardInfo, fragment.quality);
  SetCardFrameSpriteInCardInfoNode(cardInfo, fragment.quality);
  SetGroupSpriteInCardInfoNode(cardInfo, "prop_group_icon.png");
  SetNameLabelInCardInfoNode(cardInfo, fragment.name);
  PartOf(cardInfo, "node_role_info")->SetVisibleRecur(false);
  PartOf<CZAVSprite>(cardInfo, "spt_role_image")
      ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(fragment.icon, YRDefine::cardPicType::whole));
  PartOf(cardInfo, "spt_card_type")->SetVisible(false);
}

}  // namespace YRUIUtils
