/*
 * Checks that one screen can give way to another and be found again by GoBack. LeaveFor closes the
 * first before it opens the next, so it can return null, and callers must check for that.
 */
#include "util/screens/Jumps.h"

#include "module/bag/Doors.h"
#include "module/settings/Doors.h"
#include "tests/PalaceTest.h"

namespace {

using YRDefine::UIView::bag, YRDefine::UIView::config;

struct JumpsTest : PalaceTest {
  ZAVUILogicExtend& OpenSettings() { return Open(config); }
};

TEST_F(JumpsTest, AScreenLeavesForAnotherAndIsFoundAgain) {
  ZAVUILogicExtend* const next = YRUtils::LeaveFor(OpenSettings(), bag);
  ASSERT_TRUE(next);
  EXPECT_FALSE(IsOpen("YRConfigLogic"));
  YRUtils::GoBack(*next);
  EXPECT_TRUE(IsOpen("YRConfigLogic"));
  EXPECT_FALSE(IsOpen("YRBagRootLogic"));
}

TEST_F(JumpsTest, NothingOpensWhenAllScreensClose) {
  ZAVUILogicExtend& doomed = OpenSettings();
  // The screen is still there, but already due to close, so LeaveFor must not open the bag over
  // it.
  YRUtils::BackToMainLogic();  // its end still waits among the events
  EXPECT_EQ(YRUtils::LeaveFor(doomed, bag), nullptr);
  Run(100ms);

  ZAVUILogicExtend& expelled = OpenSettings();
  // Runs in the middle of LeaveFor, after it began to close the screen and before the bag would
  // open, so a check made at the start alone would not do.
  expelled.AtClose(YRUtils::BackToMainLogic);  // the news comes while it closes
  EXPECT_EQ(YRUtils::LeaveFor(expelled, bag), nullptr);
  Run(100ms);
  EXPECT_FALSE(IsOpen("YRConfigLogic") || IsOpen("YRBagRootLogic"));
}

}  // namespace
