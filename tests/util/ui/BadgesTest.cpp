/*
 * Checks the count badge and the task button on nodes of the real layouts. The unread count goes
 * into the role's cache, which passes it on to an open main menu, and the menu names the node that
 * shows it. The other tests call the fillers directly and then look at text, picture, place and
 * running actions.
 */
#include "common/CountBadge.h"
#include "common/NodeEffects.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "module/mainscene/MainMenu.h"
#include "tests/FakeScreens.h"
#include "tests/util/ui/CellTest.h"
#include "util/ui/rows/TaskNode.h"

namespace {

// Its badge can be null, so the test can open the menu before there is a node to show the count
// on.
struct FakeMenu final : ZAVUILogicExtend, MainMenu {
  CZAVNode* badge = nullptr;
  CZAVNode* GetMailCountNode() override { return badge; }
};

}  // namespace

TEST_F(CellTest, TheMailBadgeCountsUnreadMail) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  role.SetMailCountNotReaded(5);  // nobody shows it yet
  const auto menu = OpenFake<FakeMenu>("YRMainSceneMeneLogic");
  // The menu is open now but returns a null badge, which the update must withstand.
  role.SetMailCountNotReaded(5);
  menu->badge = &Hang("count_badge");

  const struct {
    int unread;
    const char* text;
  } cases[]{{5, "5"}, {120, "99"}};
  // A count above 99 is shown as 99, so 120 reads "99".
  for (const auto& one : cases) {
    role.SetMailCountNotReaded(one.unread);
    EXPECT_EQ(TextOf(*menu->badge, "lbl_message_num"), one.text);
    EXPECT_TRUE(menu->badge->GetIsVisible());
  }
  role.SetMailCountNotReaded(-1);
  EXPECT_FALSE(menu->badge->GetIsVisible());
}

TEST_F(CellTest, ABadgeHopsFromOnePlace) {
  CZAVNode& badge = Hang("count_badge");
  YRUIUtils::UpdateMsgNotifyNumHandler(&badge, 1);
  const float place = badge.GetPositionY();
  // The resting place follows from the height of 960 and the badge's own height, so it holds for a
  // badge of another size too.
  EXPECT_EQ(place, 960 - badge.GetContentSize().height / 2 + 15);
  Run(140ms);
  EXPECT_NEAR(badge.GetPositionY(), place + 8, 0.1);
  // This update comes while the badge is 8 above its place. It must go back first and replace the
  // running hop; otherwise the hops would add up and the badge would climb with every message.
  YRUIUtils::UpdateMsgNotifyNumHandler(&badge, 2);
  EXPECT_EQ(badge.GetPositionY(), place);
  EXPECT_EQ(badge.GetRunningActions(), 1);
}

TEST_F(CellTest, TheTaskButtonShowsTheCurrentTask) {
  CZAVNode& node = Hang("task_node");
  const auto name = PartOf<CZAVLabel>(node, "lbl_task_name");
  TaskRecord task{.task_id = 1001, .task_state = 1};
  YRUIUtils::SetTaskNodeByTaskInfo(node, &task);
  EXPECT_EQ(PictureOf(node, "spt_task_new"), "new_task.png");
  EXPECT_NE(name->GetString(), "");
  EXPECT_LE(name->GetPositionX() + name->GetContentSize().width, node.GetContentSize().width);
  task.task_state = 2;
  YRUIUtils::SetTaskNodeByTaskInfo(node, &task);
  EXPECT_EQ(PictureOf(node, "spt_task_new"), "task_done.png");
  EXPECT_EQ(PartOf(node, "spt_task_new")->GetRunningActions(), 1);

  task.task_state = 3;
  for (const TaskRecord* none :
       {static_cast<const TaskRecord*>(&task), static_cast<const TaskRecord*>(nullptr)}) {
    // Shown again before each round, as the second would otherwise pass on what the first has
    // hidden.
    node.SetVisibleAndRespondTouchRecur(true);
    YRUIUtils::SetTaskNodeByTaskInfo(node, none);
    EXPECT_FALSE(node.GetIsVisible() || node.GetIsRespondTouch());
  }
}
