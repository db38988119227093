#include <array>

#include "data/cache/YRBagCacheModel.h"
#include "define/Features.h"
#include "module/bag/BagRoom.h"
#include "module/bag/BagRoot.h"
#include "module/bag/BagTabs.h"
#include "module/team/CardWindows.h"
#include "module/team/ReturnTarget.h"
#include "protocol/requests/Cards.h"
#include "protocol/requests/Items.h"
#include "util/Guide.h"
#include "util/Screen.h"

namespace {

constexpr int itemTab = 0, skillBookTab = 6;
constexpr bool IsCardTab(int tab) { return tab != itemTab && tab != skillBookTab; }

/// By card type, which is also the tab.
constexpr std::array<std::string_view, 6> cardLists{"",
                                                    "YRBagRoleListLogic",
                                                    "YRBagJewListLogic",
                                                    "YRBagDressListLogic",
                                                    "YRBagPetListLogic",
                                                    "YRBagTreasureListLogic"};
constexpr std::array<std::string_view, 6> gotoTips{"",
                                                   "bag_role_goto_tip",
                                                   "bag_jew_goto_tip",
                                                   "bag_dress_goto_tip",
                                                   "bag_pet_goto_tip",
                                                   "bag_treasure_goto_tip"};

/// Qualities that the player can choose to see; 0 is all.
constexpr std::array filters{0, 4, 3};

}  // namespace

/// The strip of tabs. It stands where the player left it for a card's window.
class YRBagMenuLogic final : public ZAVListLogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    if (YRUtils::GetParam(YRDefine::Param::bag_position_data))
      GetMoveView().MoveTo(YRUtils::TakeParam(YRDefine::Param::bag_position_data).offsetX, false);
  }
};
REGISTER_LOGIC(YRBagMenuLogic);

/// The bag: everything that the player owns, a tab for each kind. Other screens open it with one tab only,
/// for the player to pick a card or a skill book there.
class YRBagRootLogic final : public ZAVMultiplexLogicExtend, public BagRoot, public BagTabs {
  BottomBarHere bar{*this};
  Child<CZAVNode> goingTo{*this, "node_goto"}, goingToButton{*this, "spt_goto"},
      sorting{*this, "node_sorting"}, room{*this, "node_my_bag_limit"};
  Child<CZAVLabel> goingToText{*this, "lbl_goto"}, roomText{*this, "lbl_my_bag_limit"};
  Child<CZAVBtn> moreRoom{*this, "btn_add_bag_num"}, decompose{*this, "btn_decompose"};

  const bool picksSkillBook = YRUtils::GetParam(YRDefine::Param::EquipCardToUpgrade) != nullptr;
  std::array<int, 7> filterOfTab{};
  std::array<bool, 6> isDirty{};  // by card type: its cards have changed since its tab was built
  std::function<void()> whenClosed;

 public:
  YRBagRootLogic() {
    const BagFilter* filter = YRUtils::GetParam(YRDefine::Param::bag_open_filter);
    if (filter && !picksSkillBook) bagUIFilter = *filter;
  }

  // What the tabs call.
  int GetFilterType() const override { return filterOfTab[static_cast<std::size_t>(GetCurPageIndex())]; }
  float GetNodeSortingHeight() const override {
    const auto strip = FindNode("node_sorting");
    return strip ? strip->GetContentSize().height : 0;
  }
  void SetCloseCallbackFn(std::function<void()> action) override { whenClosed = std::move(action); }
  void ShowGoto(bool show) override {
    goingTo->SetVisible(show);
    const auto type = static_cast<std::size_t>(cardGroupType);
    goingToText->SetString(type < gotoTips.size() ? XMLManager::GetString(gotoTips[type]) : "");
  }
  void RefreshDatasDirtyInfo(bool role, bool jewel, bool dress, bool pet, bool treasure) override {
    isDirty = {false, role, jewel, dress, pet, treasure};
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRBagRootLogic::OnReturnClick);
    OnClick("spt_goto", &YRBagRootLogic::OnSptGotoClicked);
    OnClick("btn_add_bag_num", &YRBagRootLogic::OnSpt_Add_Bag_NumClicked);
    OnClick("btn_decompose", &YRBagRootLogic::OnDecomposeBtnClicked);
    OnClick("btn_show_", &YRBagRootLogic::RefreshCardListHandler);
    Follow(&YRBagRootLogic::ShowRoom,
           {YRDefine::Event::updateCardNumEvent, YRDefine::Event::updateRoleAttrInfoEvent});
    OnReply(YRBridge::SendMessage_1011, [] { YRUtils::ShowNotice("bag_buy_success"); });
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    if (nodeName != "BagRootView") return;
    const BagPosition* left = YRUtils::GetParam(YRDefine::Param::bag_position_data);
    config.Set("first-page", std::to_string(picksSkillBook ? skillBookTab : left ? left->tab : itemTab));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ShowGoto(false);
    if (bagUIFilter) {
      ChangePageByPageIndex(bagUIFilter->tabs_moveto);
      ShowOnlyTab(bagUIFilter->tabs_moveto);
      decompose->SetVisibleAndRespondTouchRecur(false);
    }
    if (picksSkillBook) ShowOnlyTab(skillBookTab);
    ShowPanels();
  }

  void OnDestroy() override {
    YRUtils::RemoveParam(YRDefine::Param::bag_open_filter);
    ZAVAppUtil::DispatchEventNow();
    if (whenClosed) std::exchange(whenClosed, nullptr)();
  }

  // Tabs.

  void ShowOnlyTab(int tab) {
    YRUtils::RemoveParam(YRDefine::Param::bag_position_data);  // the strip stands by this tab instead
    for (int i = 0; i < GetPagesCount(); ++i) GetTabBtnByIndex(i)->Enable(i == tab);
    if (auto* strip = FindLogic<ZAVListLogicExtend>("YRBagMenuLogic")) strip->MoveToItemAtIndex(tab);
  }

  void OnPageChanged(int /*before*/, int tab) override {
    ShowPanels();
    cardGroupType = IsCardTab(tab) ? tab : cardGroupType;
    ShowGoto(IsCardTab(tab) && cardGroupTypeTbl[tab]);
    if (IsCardTab(tab) && std::exchange(isDirty[static_cast<std::size_t>(tab)], false)) ReloadCards();
  }

  /// What belongs to cards alone.
  void ShowPanels() {
    const bool hasCards = IsCardTab(GetCurPageIndex());
    sorting->SetVisible(hasCards);
    room->SetVisible(hasCards);
    for (const int filter : filters)
      if (const auto button = FindNode<CZAVBtn>("btn_show_" + std::to_string(filter)))
        button->Select(filter == GetFilterType());
  }

  void ReloadCards() {
    const std::string_view name = cardLists[static_cast<std::size_t>(GetCurPageIndex())];
    if (auto* list = FindLogic<ZAVDataListLogicExtend>(name)) list->RefreshWithClearInnerData(0);
  }

  void RefreshCardListHandler(CZAVNode& button) {
    const int filter = static_cast<int>(Fields{button.GetNodeName(), "_"}.Number(2));
    int& current = filterOfTab[static_cast<std::size_t>(GetCurPageIndex())];
    if (std::exchange(current, filter) == filter) return;
    ReloadCards();
    ShowPanels();
  }

  // Room for cards.

  void ShowRoom() {
    const int places = BagRoom::Places();
    roomText->SetString(fmt::format("{}/{}", YRCacheManager::GetBagDataModel().GetCardsCount(), places));
    moreRoom->SetVisible(places < BagRoom::most);
  }

  void OnSpt_Add_Bag_NumClicked() {
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = XMLManager::GetString("content_title_xuanxiu"),
                .answer = [this] { Ask(YRBridge::SendMessage_1011, BagRoom::placesPerPurchase); }});
  }

  // Taking cards apart. The list on show hears the reply.

  void OnDecomposeBtnClicked() {
    if (!IsCardTab(GetCurPageIndex())) return;
    const auto* list = FindLogic<BagCardList>(cardLists[static_cast<std::size_t>(GetCurPageIndex())]);
    const auto cards = list ? list->GetSelectedCardList() : std::vector<std::int64_t>();
    if (cards.empty())
      return YRUtils::OpenCommonTipsLogic(this, nullptr, XMLManager::GetString("no_decompse_card_selected"),
                                          "");
    YRUtils::OpenWormTipsLogic(
        *this, {.text = XMLManager::GetString("ask_to_decompose_card_tip"),
                .cancelTitle = XMLManager::GetString("confirm_create_rethink"),
                .answer = [this, cards] { Ask(YRBridge::SendExchangeFragmentMessage_1147, cards); }});
  }

  // Ways out.

  void OnSptGotoClicked() {
    using namespace YRDefine;
    switch (cardGroupType) {
      case 0:
        return;
      case cardType::role:
        return void(YRUtils::LeaveFor(*this, UIView::xuanxiu));
      case cardType::treasure:
        if (YRUtils::CheckFunctionEnabled(FunctionsOpenedByLevel::YR_Scramble))
          YRUtils::LeaveFor(*this, UIView::rob_treasure);
        return;
      default:
        ZAVLogicUtil::CloseLogic(this);
        YRUtils::JumpToMallLogicAtPageIndex(0);
    }
  }

  void OnReturnClick() {
    if (YRUtils::GetParam(YRDefine::Param::bagLogicOpenedFrom)) {
      const ReturnTarget target = YRUtils::TakeParam(YRDefine::Param::bagLogicOpenedFrom);
      GoBackTo(target, target.cardmodel);
    }
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRBagRootLogic);
