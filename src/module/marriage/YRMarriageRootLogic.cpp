/*
 * Drives the frame of the marriage screen: the tabs, the purse, and the search, page and cooldown
 * rows that the tabs share. Clicks, page turns and searches go through TellShown to the tab on
 * show, and that tab describes in its MarriageControls what the frame should draw, which
 * UpdateControls reads back. Whether the player is single decides on which tab the screen opens
 * and whether the proposal tab is there. While a rest lasts the tab takes no touches; when the
 * countdown ends, the frame is drawn again and the tab is turned to its page once more.
 */
#include <array>

#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/marriage/Doors.h"
#include "module/marriage/MarriageHub.h"
#include "module/marriage/MarriageTabs.h"
#include "module/marriage/Views.h"
#include "protocol/requests/Marriage.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"
#include "util/ui/Pager.h"

namespace {

// Indexed by page number, so the order must match the MarriagePage values and the tabs of the
// layout. Tab() doesn't check the index, so a fifth tab needs a fifth name here.
constexpr std::array<std::string_view, 4> lists{"YRMarriageListLogic", "YRMarriageProposalListLogic",
                                                "YRMarriageLoversListLogic", "YRMarriageIntimateLogic"};

}  // namespace

/// The marriage screen: contests for somebody's hand, proposals, couples, and married life. The tab on show
/// decides what stands around the tabs.
class YRMarriageRootLogic final : public ZAVMultiplexLogicExtend, public MarriageScreen {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};
  Need standing{*this, YRBridge::SendQueryMarriageStatus_1266};
  Child<CZAVNode> silver{*this, "datagrid_yl_own"}, yuanbao{*this, "datagrid_yb_own"},
      searchRow{*this, "node_search"}, pageRow{*this, "node_page_item"}, restRow{*this, "node_rob_colddown"},
      nobody{*this, "node_no_result"};
  Child<CZAVTextField> name{*this, "txf_player_name"};
  Child<CZAVBtn> search{*this, "btn_query"}, left{*this, "btn_left"}, right{*this, "btn_right"};
  Child<CZAVLabel> restLeft{*this, "label_number_seq"}, pageAt{*this, "lbl_page_at"},
      pageCount{*this, "lbl_page_count"};
  // The pager counts from 0 and the tabs from 1, so its page 0 reaches the tab as TurnTo(1).
  // ShowPages takes the one off again.
  Pager pager{*this, [this](int page) { TellShown([page](MarriagePages& tab) { tab.TurnTo(page + 1); }); }};
  Countdown rest{*this, [this](std::int64_t time) { restLeft->SetString(YRUtils::GetCDTimeStr(time)); },
                 [this] { EndRest(); }};
  std::vector<Point> tabPlaces;

  static bool IsSingle() { return YRCacheManager::GetMarriageCacheModel().IsSingle(); }
  static MarriagePages* Tab(int page) {
    return FindLogic<MarriagePages>(lists[static_cast<std::size_t>(page)]);
  }
  template <class Call>
  void TellShown(Call call) {
    if (MarriagePages* const tab = Tab(GetCurPageIndex())) call(*tab);
  }

  void RegisterCallback() override {
    OnClick("btn_gueryuan", [this] { YRUtils::LeaveFor(*this, UIView::marriage_gueryuan); });
    OnClick("btn_left", [this] { TellShown([](MarriagePages& tab) { tab.OnLeft(); }); });
    OnClick("btn_right", [this] { TellShown([](MarriagePages& tab) { tab.OnRight(); }); });
    OnClick("btn_query",
            [this] { TellShown([wanted = name->GetString()](MarriagePages& tab) { tab.Search(wanted); }); });
    // An emptied field searches for "" as soon as it loses focus, because the button is disabled
    // then and couldn't send that. With text in the field this only enables the button, and the
    // search waits for its click.
    RegisterMessageFunc("txf_player_name", MFT_UnFocus, [this] {
      const bool isEmpty = name->GetString().empty();
      search->Enable(!isEmpty);
      if (isEmpty) TellShown([](MarriagePages& tab) { tab.Search(""); });
    });
    Follow(&YRMarriageRootLogic::ShowPurse);
    Follow(&YRMarriageRootLogic::ShowProposalTab);
    Follow(&YRMarriageRootLogic::UpdateControls);
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    if (nodeName == "RootView")
      config.Set("first-page", std::to_string(IsSingle() ? MarriagePage::zhaoqin : MarriagePage::intimate));
  }
  void CustomInitializeAfterDataAndResLoaded() override { search->Enable(false); }

  void OnPageChanged(int /*before*/, int page) override {
    name->SetString("");
    search->Enable(false);
    if (page == MarriagePage::proposal) Tab(MarriagePage::zhaoqin)->ShowAll();
    UpdateControls();
  }

  /// Only who is single proposes. The tabs behind it close its gap.
  void ShowProposalTab() {
    // The places are measured once, before any tab is moved. Measured again later, they would
    // include the shift made below.
    if (tabPlaces.empty())
      for (int i = 0; i < GetPagesCount(); ++i) tabPlaces.push_back(GetTabBtnByIndex(i)->GetPosition());
    const bool isShown = IsSingle();
    GetTabBtnByIndex(MarriagePage::proposal)->SetVisible(isShown);
    // With proposal at index 1 and hidden, tab 2 moves to place 1 and tab 3 to place 2. When it is
    // visible, each goes back to its own place.
    for (int i = MarriagePage::proposal + 1; i < GetPagesCount(); ++i)
      GetTabBtnByIndex(i)->SetPosition(tabPlaces[static_cast<std::size_t>(isShown ? i : i - 1)]);
    // Hiding the button doesn't change the page, so a player who is still on it has to be moved.
    if (!isShown && GetCurPageIndex() == MarriagePage::proposal) ChangePageByPageIndex(MarriagePage::zhaoqin);
  }

  void ShowPurse() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
  }

  // Around the tab on show.

  void UpdateControls() override {
    // Goes through all the tabs, not just the one on show, as a title can change in the
    // background. An empty title leaves the button's text as it is.
    for (int i = 0; i < GetPagesCount(); ++i)
      if (const MarriagePages* const tab = Tab(i))
        if (const std::string_view title = tab->GetControls().title; !title.empty())
          YRUtils::UpdateButtonText(*GetTabBtnByIndex(i), XMLManager::GetString(title));
    const MarriagePages* const shown = Tab(GetCurPageIndex());
    if (!shown) return;
    const MarriageControls controls = shown->GetControls();
    ShowButton(*left, controls.left);
    ShowButton(*right, controls.right);
    searchRow->SetVisible(controls.canSearch);
    nobody->SetVisible(controls.isEmpty);
    ShowPages(controls);
    ShowRest(controls.restUntil);
  }
  // The title is a key for the string table, and an empty one hides the button.
  static void ShowButton(CZAVBtn& button, std::string_view title) {
    button.SetVisible(!title.empty());
    if (!title.empty()) YRUtils::UpdateButtonText(button, XMLManager::GetString(title));
  }
  void ShowPages(const MarriageControls& controls) {
    pageRow->SetVisible(controls.hasPages);
    pager.Show(controls.page - 1, controls.pages);
    // No pages reads as 0 and 0. This comes after pager.Show so that the zeros are the last text
    // set.
    if (controls.pages > 0) return;
    pageAt->SetString("0");
    pageCount->SetString("0");
  }

  /// After a fight the list takes no touches for a while.
  void ShowRest(std::int64_t until) {
    // Compared in milliseconds with the server's time. An end that is past, or exactly now, means
    // no rest.
    const std::int64_t moment = YRUtils::InMilliseconds(until);
    const bool rests = moment > YRUtils::GetExactServerTime();
    restRow->SetVisible(rests);
    // UpdateControls has found the tab on show before it comes here. A call from elsewhere would
    // have to make sure of that first.
    FindLogic<ZAVUILogicExtend>(lists[static_cast<std::size_t>(GetCurPageIndex())])
        ->SetIsRespondTouch(!rests);
    // Stopping matters on a change of tab: the countdown of the tab just left would otherwise run
    // on and end over one that has no rest.
    rests ? rest.To(moment) : rest.Stop();
  }
  void EndRest() {
    // Comes first, so that the list takes touches again before its current page is asked for anew.
    UpdateControls();
    TellShown([](MarriagePages& tab) { tab.TurnTo(tab.GetControls().page); });
  }
};
REGISTER_LOGIC(YRMarriageRootLogic);
