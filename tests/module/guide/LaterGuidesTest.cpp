/*
 * Checks the hints that come after the opening: the notice of a newly opened function, whose
 * button leads there, and the arrow beside the slot that the current task asks for. Tasks arrive
 * by message 3052, as Task pushes them, and the flag given to the guide manager asks for the arrow
 * or takes it away.
 */
#include "define/Features.h"
#include "module/guide/NewFunctionNotice.h"
#include "module/guide/Spotlight.h"
#include "module/guide/YRIntelligentGuideManager.h"
#include "platform/texts/XMLManager.h"
#include "tests/PalaceTest.h"
#include "util/Guide.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;

struct LaterGuidesTest : PalaceTest {
  void Task(int task, int state) {
    server.Push(3052, List32({{I32(task), Text(""), U8(state)}}));
    Run(100ms);
  }
  void OpenTeam() {
    Tap("btn_team");
    Run(300ms);
  }
};

TEST_F(LaterGuidesTest, ANoticeLeadsToWhatHasOpened) {
  Enter();
  YRUtils::NewUserGuidePatch();
  for (const int level : {int{Opened::YR_Marriage}, int{Opened::YR_Raid}, int{Opened::YR_Arena_Rank},
                          int{Opened::YR_PrinceHunt}, int{Opened::YR_League}}) {
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::new_func_opened, YRUtils::GetMainLogic());
    FindLogic<NewFunctionNotice>("YRNewFuncOpenedLogic")->UpdateView(level);
    Run(200ms);
    EXPECT_TRUE(Sees(XMLManager::GetString(fmt::format("func_opened_{}", level))));
    Picture(fmt::format("notice-{}", level));
    Tap("btn_go");
    Run(300ms);
    // The hunt is reached from the princes' care alone.
    EXPECT_EQ(IsOpen("YRNewFuncOpenedLogic"), level == Opened::YR_PrinceHunt);
    // Closes what the button has opened, and the notice that stays for the hunt, so that the next
    // level starts from the main window.
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(LaterGuidesTest, AnArrowStandsByTheSlotThatATaskAsksFor) {
  Enter();
  Task(1002, 1);
  OpenTeam();
  const Rect arrow = AreaWithParts(Find("node_introduction")), slot = AreaWithParts(Find("data_grid_dress"));
  EXPECT_GE(arrow.x, slot.x + slot.width) << "there is no room on its left";
  Picture("task-3-slot");
  // Asking for another kind of slot must not take away the arrow that is already on show.
  YRIntelligentGuideManager::GuideToJew(true);  // the task is about something else
  EXPECT_TRUE(IsOpen("YRNewUserGuideLogic"));
  YRIntelligentGuideManager::GuideToDress(false);
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRNewUserGuideLogic"));

  // State 1 is a task under way and 2 one whose goal is reached; with 2 even a direct request
  // brings no arrow.
  Task(1002, 2);
  YRIntelligentGuideManager::GuideToDress(true);
  EXPECT_FALSE(IsOpen("YRNewUserGuideLogic")) << "the goal is reached";
}

}  // namespace
