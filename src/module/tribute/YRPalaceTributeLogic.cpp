/*
 * Shows what the tribute brings, lets the player finish the tasks at once, and leads to the place
 * where a task is met. The cells live in a separate logic, found through TributeCells, which this
 * board asks whether they are known and done. The way to a task goes back to the main scene first
 * and is then followed by GoTo. The board also remembers the level last shown, so that one gained
 * meanwhile can be shown when it closes.
 */
#include "module/intrigues/Doors.h"
#include "module/mainscene/BottomBar.h"
#include "module/mainscene/MainScene.h"
#include "module/palace/PromotionHub.h"
#include "module/tribute/Events.h"
#include "module/tribute/PalaceTribute.h"
#include "module/tribute/TributeAwards.h"
#include "module/tribute/TributeCells.h"
#include "protocol/requests/Tribute.h"
#include "util/Fight.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/ui/Meters.h"

namespace {

/// Follows the way that a task names: a letter for the kind of place, and a number for some.
void GoTo(const Fields& way) {
  using namespace YRDefine;
  auto* const scene = FindLogic<MainScene>();
  // The test for an empty first field must come before the switch, which reads its first letter.
  if (!scene || way[0].empty()) return;
  const auto openPalaceFight = [] { YRUtils::Open(UIView::UIPalaceFight); };
  const std::int64_t place = way.Number(1);
  // Case counts: "M_12" and "m" both lead to the harem, while "M_13" leads to the promotion and
  // "M_5" nowhere. Letters without a case are ignored.
  switch (way[0][0]) {
    case 'I':
      return scene->OnSptStageClick();
    case 'K':
      if (place == 1) return scene->OnSptContestClick();
      if (place == 2 || place == 3) return openPalaceFight();
      if (auto* bar = FindLogic<BottomBar>(); bar && place == 4) bar->OnBtnLeagueClicked();
      return;
    case 'M':
      if (place == 13) return scene->OnSptPromotioClick();
      if (place != 12) return;
      [[fallthrough]];
    case 'm':
      if (auto* bar = FindLogic<BottomBar>()) bar->OnSptHaremClick();
      return;
    case 'Q':
      return scene->OnSptScrambleClick();
    case 'R':
    case 'O':
    case 'r':
      return scene->OnRaidClick();
    case 'V':
      return openPalaceFight();
    case 'Z':
      return YRUtils::JumpToMallLogicAtPageIndex(mallPage::bag - 1);
    default:
      return;
  }
}

}  // namespace

/// The palace tribute: nine tasks a day for officials, and what they bring.
class YRPalaceTributeLogic final : public ZAVUILogicExtend, public PalaceTribute, public TributeBoard {
  static constexpr int firstLevelToFinishAll = 150;

  BottomBarHere bar{*this};
  Child<CZAVNode> silver{*this, "datagrid_yl"}, exp{*this, "datagrid_exp"}, renown{*this, "datagrid_renown"};
  int levelShown = YRCacheManager::GetRoleInfoModel().GetRoleLv();

  void TaskJumpHandler(std::string_view condition) override {
    // Copied first, because the view may point into a window that is closed on the way back to the
    // main scene.
    const std::string way(condition);
    YRUtils::BackToMainLogic();
    // Waiting events are dispatched before GoTo looks for the main scene, so that the return has
    // taken effect. GoTo is a free function working on a local string, so it needs nothing of this
    // board, which may be gone by then.
    ZAVAppUtil::DispatchEventNow();
    GoTo(Fields{way, "_"});
  }

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      if (opened_from_mainscene) return ZAVLogicUtil::CloseLogic(this);
      YRUtils::LeaveFor(*this, UIView::UIPromotion, Param::def_selected_idx(1));
    });
    OnClick("btn_one_over", &YRPalaceTributeLogic::OnFinishAllClicked);
    for (const std::size_t item : {0U, 1U})
      OnClick(fmt::format("node_prop_{}", item + 1), [this, item](const Touch& touch) {
        YRUtils::ShowPopupTipByPropId(TributeAwards::OfAll(item).itemId, touch, this);
      });
    Follow(&YRPalaceTributeLogic::ShowRewards);
    // A level that has been announced moves the mark, so OnDestroy does not show it a second time.
    OnEvent(YRDefine::Event::PlayLvUpEvent,
            [this] { levelShown = YRCacheManager::GetRoleInfoModel().GetRoleLv(); });
    OnReply(YRBridge::SendTributeFinish_1327, [this](std::string_view awards) {
      // The daily tasks are told to refresh through the callback of the awards' display, not
      // before it starts.
      YRUtils::PlayAcquireAwardHandler(this, awards, [] {
        ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::refresh_daily_task_event);
      });
    });
  }

  /// Those of her rank.
  void ShowRewards() {
    // One text holds both amounts: "A_500,B_100" gives 500 silver and 100 experience, and a
    // missing kind shows as "-".
    const std::string& card = TributeAwards::Rank().rewardPic;
    YRUIUtils::UpdateCommonDataGridValue(*silver, TributeAwards::Amount(card, "A"));
    YRUIUtils::UpdateCommonDataGridValue(*exp, TributeAwards::Amount(card, "B"));
    for (const std::size_t i : {0U, 1U}) {
      const TributeAwards::OfAll item(i);
      SetText(*GetView(), fmt::format("label_name_num_{}", i + 1),
              fmt::format("{}*{}", YRUtils::GetItemNameByID(item.itemId), item.count));
    }
    YRUIUtils::SetMyselfRenown(*renown);
  }

  void OnFinishAllClicked() {
    // Level 149 gets the notice, level 150 goes on.
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() < firstLevelToFinishAll)
      return YRUtils::ShowNotice("no_enough_rank_for_complete");
    // Captures nothing and looks the cells up anew at each call, so the confirmation can keep it
    // even if they go away. Absent cells count as unfinished, which leaves the decision to the
    // server.
    const auto isAnyLeft = [] {
      const auto* const cells = FindLogic<TributeCells>();
      return !cells || !cells->AreAllDone();
    };
    // Must come before the test for finished tasks, since the cells cannot answer that until the
    // server has told.
    if (const auto* cells = FindLogic<TributeCells>(); cells && !cells->AreKnown())
      return YRUtils::ShowNotice("list_refused");
    if (!isAnyLeft()) return YRUtils::ShowNotice("all_already_complete");
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("one_time_complete_task"),
                                         .stands = isAnyLeft,
                                         .answer = [this] { Ask(YRBridge::SendTributeFinish_1327); }});
  }

  /// A level that was reached with a task shows now.
  void OnDestroy() override {
    // Opened at 40 and closed at 41 with no level event between, the board shows the new level.
    // Had the event come, the mark would be 41 and nothing would follow.
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() <= levelShown) return;
    YRUtils::SetNeedShowLevelUpAfterFight(true);
    The<EventQueue>().Post(YRUtils::ShowWaitingLevel);  // over what opens in the board's place
  }
};
REGISTER_LOGIC(YRPalaceTributeLogic);
