/*
 * Leads the player to the place where a task is done. `GoToGoal` splits the task's jump text,
 * looks its view up in a table and asks whether that screen is open already. If not, `Lead` opens
 * it in the way the table gives.
 */
#include "module/task/TaskGoals.h"

#include <algorithm>

#include "module/mainscene/MainScene.h"
#include "util/Screen.h"

namespace {

enum class Way : std::uint8_t { Story, Team, Promotion, Mall, Other };

struct Goal {
  std::string_view view, screen;
  Way way = Way::Other;
};
// The first name is matched with the jump text, the second finds the open screen. A view missing
// here counts as not open and is reached through the main scene.
constexpr Goal taskGoals[]{
    {"UIWatchActing", "YRWatchActingLogic", Way::Story},
    {YRDefine::UIView::lineup, "YRLineUpLogic", Way::Team},
    {"UIPromotion", "YRPromotionMultiplexLogic", Way::Promotion},
    {"UIMall", "YRMallRootLogic", Way::Mall},
    {"UIBattleField", "YRBattleFieldMultiplexLogic"},
    {"UIChat", "YRChatMultiplexLogic"},
    {"UIFriends", "YRFriendsRootLogic"},
    {"UIStrangers", "YRStrangersRootLogic"},
    {"UIRobTreasure", "YRRobTreasureLogic"},
    {"UIRaidChapter", "YRRaidChapterLogic"},
    {"UITravel", "YRTravelLogic"},
    {"UIMansion", "YRMansionLogic"},
    {"UIPracticeroot", "YRPracticeRootLogic"},
};

void OpenTab(const Goal& goal, const Fields& jump) {
  // In "UIMall&x&2" the third field, index 2, is the page. Without it the screen keeps its page.
  constexpr std::size_t tab = 2;
  if (jump.size() <= tab) return;
  if (auto* screen = FindLogic<ZAVMultiplexLogicExtend>(goal.screen))
    screen->ChangePageByPageIndex(static_cast<int>(jump.Number(tab)));
}

void Lead(const Goal& goal, const Fields& jump) {
  const YRDefine::View view{jump[0], jump[1]};
  if (goal.way == Way::Team) return YRUtils::OpenFromMainScene(YRDefine::UIView::lineup);
  if (goal.way == Way::Mall && jump.size() > 2)
    return YRUtils::JumpToMallLogicAtPageIndex(static_cast<int>(jump.Number(2)));
  if (goal.way == Way::Promotion || goal.way == Way::Mall) {
    YRUtils::OpenFromMainScene(view);
    return OpenTab(goal, jump);
  }
  // The remaining goals are opened by the main scene, so the player goes back there first.
  YRUtils::BackToMainLogic();
  auto* const scene = FindLogic<MainScene>();
  if (!scene) return;
  if (goal.way != Way::Story) return scene->DelayOpenTaskWin(view);
  ZAVAppUtil::DispatchEventNow();
  scene->EnterWatchActingHandler();
}

}  // namespace

GoalIs GoToGoal(std::string_view text) {
  const Fields jump{text, "&"};
  const auto* const known = std::ranges::find(taskGoals, jump[0], &Goal::view);
  const Goal goal = known == std::end(taskGoals) ? Goal{} : *known;
  if (goal.screen.empty() || !LogicManager::FindLogic(goal.screen)) {
    Lead(goal, jump);
    return GoalIs::Reached;
  }
  // The screen is there already, so only its page may have to change.
  if (goal.way == Way::Promotion || goal.way == Way::Mall) OpenTab(goal, jump);
  return GoalIs::Open;
}
