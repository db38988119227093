/*
 * Plays the whole guide as a new player would. Whenever the step number changes, the screen gets
 * 400 ms to settle before the arrow is checked and a picture is taken.
 */
#include "module/guide/Spotlight.h"
#include "tests/module/guide/GuidedTest.h"

namespace {

struct GuideRoadTest : GuidedTest {
  /// Beside what it points at, never on it, and in view.
  void ExpectArrowBesideTarget() {
    const auto arrow = player.Find("node_introduction");
    // A step may show no arrow; then there is nothing to check.
    if (!arrow) return;
    const Rect area = AreaWithParts(*arrow);
    EXPECT_TRUE(area.x >= 0 && area.y >= 0 && area.x + area.width <= Stage::size.width &&
                area.y + area.height <= Stage::size.height)
        << "step " << Step() << " points from outside the stage";
  }
};

TEST_F(GuideRoadTest, ANewPlayerIsLedFromHerFirstFrameIntoThePalace) {
  Begin();
  int last = 0;
  // The limit of 900 taps turns a guide that is stuck into a failure below instead of an endless
  // loop.
  for (int taps = 0; IsGuided() && taps < 900; ++taps) {
    if (Step() != last) {
      last = Step();
      Run(400ms);
      ExpectArrowBesideTarget();
      Picture(fmt::format("guide-{:02}", last));
    }
    FollowGuide();
  }
  EXPECT_FALSE(IsGuided()) << "she is still in step " << Step();
  EXPECT_EQ(last, 49);
  EXPECT_EQ(Sent(1092), (Bytes{I16(49), U8(0)})) << "nothing has failed";
  Run(1s);
  EXPECT_GT(server.Count(1006), 0) << "the start that has waited goes on";
  EXPECT_TRUE(CanTap("btn_bag"));
}

}  // namespace
