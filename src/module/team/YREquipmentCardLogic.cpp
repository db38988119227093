/*
 * Shows one equipment card and starts what can be done to it. The root logic handles closing,
 * while the list logic takes the same card parameter and presents it as its single row, filled
 * with description, destined role cards and rebirth skill. Its buttons pass through OnFreeClick
 * and then lead to another window or, for unloading, to a request whose reply closes this one.
 */
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/team/CardWindows.h"
#include "module/team/Views.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/server/Requests.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/QualityFrames.h"

/// All about one equipment card.
class YREquipmentCardRootLogic final : public ZAVUILogicExtend {
  const CardPtr card = YRUtils::GivenCard(*this, Param::Target_Card_Cache_Model);

  void RegisterCallback() override {
    OnClick("btn_close_equip", [this] { YRUtils::GoBack(*this); });
  }
};
REGISTER_LOGIC(YREquipmentCardRootLogic);

/// The card's kind, the role cards that it was made for, and the things that can be done to it.
class YREquipmentCardLogic final : public RowList<CardPtr> {
  const CardPtr shown = YRUtils::Given(*this, Param::Target_Card_Cache_Model);
  const bool hasButtons = YRUtils::Given(*this, Param::card_has_buttons);
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnFreeClick("btn_go_strength", &YREquipmentCardLogic::GoStrength);
    OnFreeClick("btn_unload", &YREquipmentCardLogic::UnloadEquipment);
    OnFreeClick("btn_cuilian", &YREquipmentCardLogic::OnCuiLianBtnClicked);
    OnFreeClick("btn_reborn", &YREquipmentCardLogic::OnRebornBtnClicked);
    // Going back waits for the reply, so the window stays open while the request is under way.
    OnReply(YRBridge::SendEquipChangeMessage_1145, [this] { YRUtils::GoBack(*this); });
  }

  /// Nothing happens while the result of its rebirth is on show.
  void OnFreeClick(std::string_view button, void (YREquipmentCardLogic::*method)()) {
    // The search for the result window runs at each click and not when the button is registered,
    // so the buttons work again once that window is gone.
    OnClick(button, [this, method] {
      if (!LogicManager::FindLogic("YRRebornResultLogic")) (this->*method)();
    });
  }

  // Without a card there are no rows, which is why FillCell can use its card unchecked.
  std::vector<CardPtr> Rows() override { return shown ? std::vector{shown} : std::vector<CardPtr>(); }

  void FillCell(CZAVDataGrid& cell, const CardPtr& card) override {
    SetText(cell, "lbl_equip_desc", card->GetCardConfig().desc);
    YRUIUtils::SetInfoInCardInfoNode(*PartOf(cell, "node_card_info"), card);
    InitDestinedCardInfo(cell, card->GetCardConfig());
    ShowRebornSkill(cell, *card);
  }

  /// The role cards that it was made for.
  static void InitDestinedCardInfo(CZAVNode& cell, const CardRow& equipment) {
    constexpr std::size_t places = 10;
    // The ids are separated by "#" and fill the icons from the first on: "12#40" puts card 12 into
    // datagrid_card_icon_1 and card 40 into datagrid_card_icon_2.
    const Fields destined{equipment.b, "#"};
    for (std::size_t i = 0; i < places; ++i) {
      const auto icon = PartOf(cell, fmt::format("datagrid_card_icon_{}", i + 1));
      const CardRow* role =
          ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(static_cast<int>(destined.Number(i)));
      // A place whose number finds no card is hidden, and the loop goes on to the next, so a gap
      // does not end the row.
      icon->SetVisible(role);
      if (!role) continue;
      YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(*icon, "sprite_icon"), *role, YRDefine::cardPicType::head);
      YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(*icon, "sprite_icon_frame"), role->quality, true);
      SetText(*icon, "label_name", role->cname);
    }
  }

  void ShowRebornSkill(CZAVNode& cell, const YRCardItemModel& card) const {
    const int type = card.GetCardType(), skill = card.GetRebornSkillId();
    // Both conditions count: a jew or dress card of quality 3 can have a rebirth skill, one of
    // quality 2 cannot, and neither can other types of whatever quality.
    const bool canHaveOne = (type == YRDefine::cardType::jew || type == YRDefine::cardType::dress) &&
                            card.GetCardConfig().quality >= 3;
    // The label is written just for cards that can have a skill. If such a card has none yet,
    // skill is 0 and the hint tip_rebornskill takes its place.
    if (canHaveOne)
      SetText(cell, "lbl_reborn_skill",
              skill
                  ? fmt::format("{}: {}", YRUtils::GetSkillNameById(skill), YRUtils::GetSkillDescById(skill))
                  : std::string(XMLManager::GetString("tip_rebornskill")));
    // Refining needs a skill to work on, so this button asks for more than the rebirth button,
    // which also serves to win the first one.
    PartOf(cell, "btn_cuilian")->SetVisible(hasButtons && canHaveOne && skill);
    PartOf(cell, "btn_reborn")->SetVisible(hasButtons && canHaveOne);
    PartOf(cell, "btn_go_strength")->SetVisible(hasButtons);
    PartOf(cell, "btn_unload")->SetVisible(hasButtons);
  }

  // What can be done to it.

  void GoStrength() { YRUtils::LeaveFor(*this, UIView::strength, Param::strength_model(shown)); }

  void UnloadEquipment() {
    // The equipment's own place tells who wears it. Without one the search uses place 0, while the
    // team's places count from 1, and no request goes out unless a role card is found.
    const CardPtr wearer = YRCacheManager::GetTeamCacheModel().GetCardModelByCardTypeAndPos(
        YRDefine::cardType::role, shown->GetCardPos().value_or(0));
    if (wearer) Ask(YRBridge::SendEquipChangeMessage_1145, wearer->GetCardUUID(), shown->GetCardUUID(), 0);
  }

  void OnCuiLianBtnClicked() {
    YRUtils::OpenOver(*this, UIView::UIEquipSkillWash, Param::EquipCardToUpgrade(shown));
  }

  void OnRebornBtnClicked() {
    // A maxturn of 0 means that this card has no rebirth, so a notice replaces the window.
    if (shown->GetCardConfig().maxturn == 0) return YRUtils::ShowNotice("max_level2");
    YRUtils::OpenOver(*this, UIView::UIReborn2, Param::reborn_model(shown));
  }
};
REGISTER_LOGIC(YREquipmentCardLogic);
