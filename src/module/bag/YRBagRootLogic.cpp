#include <array>
#include <optional>

#include "data/cache/YRBagCacheModel.h"
#include "define/Features.h"
#include "module/bag/BagErrand.h"
#include "module/bag/BagRoom.h"
#include "module/bag/BagRoot.h"
#include "module/draws/Doors.h"
#include "module/mall/BuyNumber.h"
#include "module/team/CardWindows.h"
#include "module/treasures/Doors.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Trail.h"

namespace {

/// A tab of cards, whose number is their type.
struct CardTab {
  std::string_view list, whereToFindThem;
};
constexpr std::array<CardTab, 6> cardTabs{{{},
                                           {"YRBagRoleListLogic", "bag_role_goto_tip"},
                                           {"YRBagJewListLogic", "bag_jew_goto_tip"},
                                           {"YRBagDressListLogic", "bag_dress_goto_tip"},
                                           {"YRBagPetListLogic", "bag_pet_goto_tip"},
                                           {"YRBagTreasureListLogic", "bag_treasure_goto_tip"}}};
constexpr int itemTab = 0, skillBookTab = 6;
constexpr bool HasCards(int tab) { return tab != itemTab && tab != skillBookTab; }

/// Qualities that the player can choose to see; 0 is all.
constexpr std::array filters{0, 4, 3};

}  // namespace

/// The strip of tabs. It stands where the player left it for a card.
class YRBagMenuLogic final : public ZAVListLogicExtend {
  const BagPosition left = YRUtils::Given(*this, YRDefine::Param::bag_position_data);

  void CustomInitializeAfterDataAndResLoaded() override {
    if (left.offsetX != 0) GetMoveView().MoveTo(left.offsetX, false);
  }
};
REGISTER_LOGIC(YRBagMenuLogic);

/// The bag: everything that the player owns, a tab for each kind. Other screens open it with one tab only,
/// for the player to pick a card or a skill book there.
class YRBagRootLogic final : public ZAVMultiplexLogicExtend, public BagRoot {
  BottomBarHere bar{*this};
  Child<CZAVNode> goingTo{*this, "node_goto"}, sorting{*this, "node_sorting"},
      room{*this, "node_my_bag_limit"};
  Child<CZAVLabel> goingToText{*this, "lbl_goto"}, roomText{*this, "lbl_my_bag_limit"};
  Child<CZAVBtn> moreRoom{*this, "btn_add_bag_num"}, decompose{*this, "btn_decompose"};

  // The errand that it was opened for, and the only tab that it has then.
  const BagErrand errand = YRUtils::Given(*this, Param::bag_open_filter);
  const bool picksSkillBook = YRUtils::Given(*this, Param::EquipCardToUpgrade) != nullptr;
  const BagPosition left = YRUtils::Given(*this, Param::bag_position_data);
  const std::optional<int> onlyTab = picksSkillBook ? std::optional(skillBookTab)
                                     : errand       ? std::optional(errand.cardType)
                                                    : std::nullopt;

  // By tab.
  std::array<int, 7> filterOfTab{};

  std::size_t Tab() const { return static_cast<std::size_t>(GetCurPageIndex()); }

 public:
  // What the lists call.
  int GetFilterType() const override { return filterOfTab[Tab()]; }
  void KeepPosition() override {
    auto* strip = FindLogic<YRBagMenuLogic>();
    YRUtils::ComeBackWith(
        *this, Param::bag_position_data({GetCurPageIndex(), strip ? strip->GetMoveView().GetOffset() : 0}));
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::GoBack(*this); });
    OnClick("spt_goto", &YRBagRootLogic::OnSptGotoClicked);
    OnClick("btn_add_bag_num", [this] { BagRoom::AskForMore(*this); });
    OnClick("btn_decompose", [this] {
      if (auto* list = CardList<BagCardList>()) list->TakeApart();
    });
    OnClick("btn_show_", &YRBagRootLogic::RefreshCardListHandler);
    Follow(&YRBagRootLogic::ShowRoom);
    Follow(&YRBagRootLogic::ShowPanels);
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    if (nodeName == "BagRootView") config.Set("first-page", std::to_string(onlyTab.value_or(left.tab)));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (onlyTab) ShowOnlyTab(*onlyTab);
    if (errand) decompose->SetVisibleAndRespondTouchRecur(false);
  }

  // Tabs.

  void ShowOnlyTab(int tab) {
    for (int i = 0; i < GetPagesCount(); ++i) GetTabBtnByIndex(i)->Enable(i == tab);
    if (auto* strip = FindLogic<YRBagMenuLogic>()) strip->MoveToItemAtIndex(tab);
  }

  void OnPageChanged(int /*before*/, int /*after*/) override { ShowPanels(); }

  /// Shows the panels that belong to cards alone, and says where to find some when there are none.
  void ShowPanels() {
    const bool hasCards = HasCards(GetCurPageIndex());
    sorting->SetVisible(hasCards);
    room->SetVisible(hasCards);
    auto* const cards = CardList<BagCardList>();
    goingTo->SetVisible(cards && cards->IsEmpty());
    if (!hasCards) return;
    goingToText->SetString(XMLManager::GetString(cardTabs[Tab()].whereToFindThem));
    for (const int filter : filters)
      if (const auto button = FindNode<CZAVBtn>("btn_show_" + std::to_string(filter)))
        button->Select(filter == GetFilterType());
  }

  template <class Wanted>
  Wanted* CardList() const {
    return HasCards(GetCurPageIndex()) ? FindLogic<Wanted>(cardTabs[Tab()].list) : nullptr;
  }
  void ReloadCards() const {
    if (auto* list = CardList<ZAVDataListLogicExtend>()) list->ReloadFromStart();
  }

  void RefreshCardListHandler(CZAVNode& button) {
    const int filter = static_cast<int>(Fields{button.GetNodeName(), "_"}.Number(2));
    if (std::exchange(filterOfTab[Tab()], filter) == filter) return;
    ReloadCards();
    ShowPanels();
  }

  void ShowRoom() {
    const int places = BagRoom::Places();
    roomText->SetString(fmt::format("{}/{}", YRCacheManager::GetBagDataModel().GetCardsCount(), places));
    moreRoom->SetVisible(places < BagRoom::most);
  }

  // To where such cards are to be had.

  void OnSptGotoClicked() {
    using namespace YRDefine;
    switch (GetCurPageIndex()) {
      case cardType::role:
        return void(YRUtils::LeaveFor(*this, UIView::xuanxiu));
      case cardType::treasure:
        if (YRUtils::CheckFunctionEnabled(FunctionsOpenedByLevel::YR_Scramble))
          YRUtils::LeaveFor(*this, UIView::rob_treasure);
        return;
      default:
        YRUtils::LeaveFor(*this, UIView::mall, Param::mallLogic_openby_pageIndex(mallPage::box - 1));
    }
  }
};
REGISTER_LOGIC(YRBagRootLogic);
