/*
 * Shows a card beside a preview of its rebirth and sends the request for it. One class serves both
 * kinds of card; a RebirthKind holds the ids and the flag that differ. Choosing a payment changes
 * only what is selected, while ticking a level item rebuilds the preview. The request needs a card
 * at full level and experience and enough of the chosen payment; a copy of the card taken just
 * before goes on with the reply to the result screen.
 */
#include <array>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/bag/Views.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/screens/Trail.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/Meters.h"

/// How the rebirth of one kind of card differs from the other's.
struct RebirthKind {
  bool ofRole;
  int material;                   // the item that can pay for it
  std::array<int, 2> levelItems;  // each lets the card begin at a level of its own
  std::string_view lastRebirth;   // the `CardRow::lvshow` after which the level no longer changes
};

namespace {

constexpr RebirthKind ofRoleCards{true, 1004, {1105, 1106}, "3"}, ofEquipment{false, 1112, {1113, 1114}, "4"};

const ItemRow& Item(int id) { return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[id]; }
int Held(int item) { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }

}  // namespace

/// A card at its highest level begins anew as a better one. The screen shows both, what pays for it, and two
/// items of which one may raise the new card's first level.
class YRRebornLogicBase : public ZAVUILogicExtend {
 protected:
  explicit YRRebornLogicBase(const RebirthKind& kind) : kind(kind) {}

 private:
  enum Payment { withMaterial, withDuplicates };

  BottomBarHere bar{*this};
  // Held by reference: the two kinds are constants with static storage, so they outlast the
  // screen.
  const RebirthKind& kind;
  const CardPtr card = YRUtils::GivenCard(*this, Param::reborn_model);
  CardPtr before;  // a copy of it as it was when the request went out
  Payment payment = withMaterial;
  // Indexed by Payment, so the order of its two values must match the order in which ShowPayments
  // fills this.
  std::array<bool, 2> canPay{};
  std::array<Child<CZAVBtn>, 2> levelBoxes{Child<CZAVBtn>{*this, "checkbox_01"},
                                           Child<CZAVBtn>{*this, "checkbox_02"}};

  void RegisterCallback() override {
    OnClick("btn_reborn", &YRRebornLogicBase::OnRebornClicked);
    OnClick("btn_quit", [this] { YRUtils::GoBack(*this); });
    OnClick("card_big_01", [this] { Choose(withMaterial); });
    OnClick("card_big_02", [this] { Choose(withDuplicates); });
    RegisterMessageFunc("checkbox_01", MFT_ClickDown, [this] { OnCheckBoxTouchDown(0, 1); });
    RegisterMessageFunc("checkbox_02", MFT_ClickDown, [this] { OnCheckBoxTouchDown(1, 0); });
    OnReply(YRBridge::SendCardReborn_1144, &YRRebornLogicBase::OnReborn);
    OnReply(YRBridge::SendEquipmentReborn_1149, &YRRebornLogicBase::OnReborn);
    Follow(&YRRebornLogicBase::Show);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!card) return;
    for (const std::size_t number : {0, 1}) {
      const ItemRow& item = Item(kind.levelItems[number]);
      SetText(*GetView(), fmt::format("lbl_material_0{}", number + 1), item.name + " * 1");
      SetText(*GetView(), fmt::format("lbl_new_level_0{}", number + 1), item.base);
    }
  }

  /// The card is the player's own: when the answer to a rebirth gets lost, it has been reborn all the same.
  void Show() {
    if (!card) return;
    ShowCard("before", *card);
    SetText(*GetView(), "lbl_skill_before", YRUtils::GetSkillNameOrNone(card->GetRebornSkillId()));
    ShowAfter();
    ShowPayments();
  }

  NodePtr Part(std::string_view name, std::string_view side) {
    return PartOf(*GetView(), fmt::format("{}_{}", name, side));
  }

  // The card before and after.

  void ShowCard(std::string_view side, const YRCardItemModel& shown) {
    const NodePtr tile = Part("card_big", side);
    YRUIUtils::SetInfoInBigCardNodeByCardItemModel(*tile, shown);
    YRUIUtils::SetIconSpriteInBigCardNodeByIconID(*tile, shown.GetCardConfig());
    const auto show = [&](std::string_view name, const std::string& text) {
      YRUIUtils::UpdateCommonDataGridValue(*Part(name, side), text);
    };
    // The layout has the nodes of both kinds. Those of the other kind must be hidden, as the
    // branch below fills only its own.
    Part("node_atk", side)->SetVisible(kind.ofRole);
    Part("node_dfs", side)->SetVisible(kind.ofRole);
    Part("node_equip_attr", side)->SetVisible(!kind.ofRole);
    if (kind.ofRole) {
      show("node_atk", RangeText(shown.GetBaseAttackRange()));
      show("node_dfs", RangeText(shown.GetBaseDefenseRange()));
    } else {
      const EquipCardEffect effect = shown.GetEquipCardEffect();
      YRUIUtils::SetEquipCardAttrNodeInfo(*Part("node_equip_attr", side), effect.effect_type,
                                          effect.effect_desc);
    }
  }

  // True for a role card whose lvshow is "3", or equipment at "4", once it is at its highest level
  // with full experience. A level item would change nothing then, so the boxes refuse it.
  bool KeepsLevel() const {
    return card->GetCardConfig().lvshow == kind.lastRebirth && card->IsMaxLevelAndFullExp();
  }

  void ShowAfter() {
    const CardPtr after = YRUtils::CreateTurnModelByCurModel(*card);
    // Without a level item the preview keeps the level that it was created with. Otherwise the
    // item's base, a text, is the level: a base of "20" makes the preview level 20.
    if (const int item = ChosenLevelItem())
      after->SetCardLevelForCopy(static_cast<int>(YRUtils::ToNumber(Item(item).base)));
    ShowCard("after", *after);
  }

  // What pays for it.

  void ShowPayments() {
    const CardRow& row = card->GetCardConfig();
    const NodePtr item = PartOf(*GetView(), "card_big_01"), duplicate = PartOf(*GetView(), "card_big_02");
    const ItemRow& material = Item(kind.material);
    YRUIUtils::SetNameLabelInBigCardNode(*item, material.name);
    YRUIUtils::SetStarsNodeInBigCardNode(*item, material.quality);
    YRUIUtils::SetIconSpriteInBigCardNode(*item, YRUtils::GetPropPicUrl(material.icon));
    YRUIUtils::SetLvlNodeVisibleInBigCardNode(*item, false);

    const CardPtr needed = YRUtils::CreateTurnNeedModelByCurModel(*card);
    YRUIUtils::SetInfoInBigCardNodeByCardItemModel(*duplicate, *needed);
    YRUIUtils::SetIconSpriteInBigCardNodeByIconID(*duplicate, needed->GetCardConfig());
    YRUIUtils::SetLvlNodeVisibleInBigCardNode(*duplicate, false);

    const int spare = YRCacheManager::GetBagDataModel().GetCardCountForReborn(
        card->GetCardType(), needed->GetCardID(), card->GetCardUUID());
    SetText(*GetView(), "lbl_need_01", row.tprops);
    SetText(*GetView(), "lbl_num_01", Held(kind.material));
    SetText(*GetView(), "lbl_need_02", row.tcards);
    SetText(*GetView(), "lbl_num_02", spare);
    // Same order as Payment. With tprops 5 and 4 held the first is false; with tcards 2 and 2
    // spare the second is true, as exactly enough will do.
    canPay = {row.tprops <= Held(kind.material), row.tcards <= spare};
    // Keeps the player's choice through a redraw, even one that cannot be paid; OnRebornClicked
    // refuses that.
    Choose(payment);
  }

  void Choose(Payment chosen) {
    payment = chosen;
    YRUIUtils::SetSelectSpriteInBigCardNode(*PartOf(*GetView(), "card_big_01"), chosen == withMaterial);
    YRUIUtils::SetSelectSpriteInBigCardNode(*PartOf(*GetView(), "card_big_02"), chosen == withDuplicates);
  }

  // The new card's level.

  void OnCheckBoxTouchDown(std::size_t number, std::size_t other) {
    if (!card) return;
    if (KeepsLevel()) {
      // The box is cleared before the notice, so that ChosenLevelItem does not find it.
      levelBoxes[number]->Select(false);
      return YRUtils::ShowNotice("tip_of_reborn");
    }
    // Ticking one box clears the other, so that one item at most is chosen; unticking leaves both
    // clear, and the preview goes back to the level without an item.
    if (levelBoxes[number]->GetIsSelected()) levelBoxes[other]->Select(false);
    ShowAfter();
  }

  // 0 stands for no item and goes into the request as such; with the second box ticked a role card
  // gives 1106.
  int ChosenLevelItem() {
    for (const std::size_t number : {0, 1})
      if (levelBoxes[number]->GetIsSelected()) return kind.levelItems[number];
    return 0;
  }

  // The rebirth.

  void OnRebornClicked() {
    if (!card) return;
    if (!card->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("not_level_max");
    const int levelItem = ChosenLevelItem();
    // An item of 0 needs no stock; a real one needs a single piece, whichever payment is chosen.
    if (!canPay[payment] || (levelItem != 0 && Held(levelItem) < 1))
      return YRUtils::ShowNotice("not_enough_material");
    // Copied, not shared: `card` may already be the reborn one when the reply comes, and the
    // result screen needs the old values.
    before = std::make_shared<YRCardItemModel>(*card);
    const int type =
        payment == withMaterial ? YRBridge::RebornType::materialItem : YRBridge::RebornType::duplicates;
    if (kind.ofRole)
      Ask(YRBridge::SendCardReborn_1144, type, card->GetCardUUID(), levelItem);
    else
      Ask(YRBridge::SendEquipmentReborn_1149, type, card->GetCardUUID(), levelItem);
  }

  void OnReborn(const YRBridge::CardReborn_1144& reborn) {
    YRUtils::ReplaceBy(*this, UIView::reborn_result, Param::reborn_result_ret(reborn),
                       Param::reborn_result_target_before(before));
  }
};

// Two screens from one class: the last argument is the kind that the constructor takes.
REGISTER_LOGIC_AS(YRRebornLogicBase, YRRebornLogic, ofRoleCards);
REGISTER_LOGIC_AS(YRRebornLogicBase, YRRebornEquipLogic, ofEquipment);
