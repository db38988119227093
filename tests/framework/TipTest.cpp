/*
 * Shows a tip at two opposite corners and in the middle of the stage, and checks that it stays
 * inside, does not cover the finger and is gone after a tap.
 */
#include "engine/nodes/Stage.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/layout/Layouts.h"
#include "tests/GameTest.h"

namespace {

// Adds nothing to its base; its own name lets the test find out whether this very tip is still
// alive.
class ProbeTip final : public ZAVTipLogicExtend {};
REGISTER_LOGIC(ProbeTip);

}  // namespace

TEST_F(GameTest, ATipLiesBesideTheFingerUntilTheNextTap) {
  Library<Layouts>().Read("ProbeTip", R"(<layouts>
    <view name="Tip" logic="ProbeTip" flow="none"><frame name="bubble" size="300x200"/></view>
  </layouts>)");
  for (const Point finger : {Point{0, 0}, Point{320, 480}, Point{640, 960}}) {
    ZAVLogicUtil::ShowTip({finger, finger}, "Tip", "ProbeTip", nullptr);
    const CZAVNode& bubble = Find("bubble");
    const Size size = bubble.GetContentSize();
    const Point corner = bubble.ConvertToWorldSpace({0, 0});
    const Rect area{corner.x, corner.y, size.width, size.height};
    EXPECT_GE(corner.x, 0);
    EXPECT_GE(corner.y, 0);
    EXPECT_LE(corner.x + size.width, Stage::size.width);
    EXPECT_LE(corner.y + size.height, Stage::size.height);
    // Keeping inside the stage is not enough: pushed back from a corner, the bubble could end up
    // under the finger.
    EXPECT_FALSE(area.Contains(finger));
    Tap("bubble");
    Run(20ms);
    EXPECT_FALSE(LogicManager::FindLogic("ProbeTip"));
  }
}
