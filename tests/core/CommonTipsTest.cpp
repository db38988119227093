/*
 * Drives confirmation boxes as a player would and checks how they answer whoever asked. The
 * fixture opens a box, gives it a text, a key and the asker, and lets the loop run for a moment. A
 * tap on btn_ok then brings that key back to the asker, whose return value decides whether the box
 * stays.
 */
#include "core/YRCommonTipsLogic.h"
#include "tests/GameTest.h"

namespace {

struct Asker final : ZAVUILogicExtend, CommonTipsOpener {
  std::vector<std::string> confirmed;
  bool keepOpen = false;
  bool OnCommonTipsLoigcClosed(std::string_view key) override {
    confirmed.emplace_back(key);
    return keepOpen;
  }
};

class CommonTipsTest : public GameTest {
 protected:
  std::shared_ptr<Asker> asker = std::make_shared<Asker>();

  void Ask(std::string_view text, std::string_view key) {
    ZAVLogicUtil::OpenLogic(YRDefine::View("UICommonTips"), nullptr);
    FindLogic<CommonTips>("YRCommonTipsLogic")->UpdateView(asker.get(), text, "", key);
    Run(20ms);
  }
};

TEST_F(CommonTipsTest, StaysOpenAsLongAsItsOpenerWants) {
  Ask("A new version is waiting.", "force_update");
  EXPECT_TRUE(Sees("A new version is waiting."));
  asker->keepOpen = true;
  Tap("btn_ok");
  asker->keepOpen = false;
  Tap("btn_ok");
  EXPECT_THAT(asker->confirmed, testing::ElementsAre("force_update", "force_update"));
  EXPECT_FALSE(FindLogic<CommonTips>("YRCommonTipsLogic"));
}

// The box opened last takes the first tap, so the keys come back in reverse order.
TEST_F(CommonTipsTest, EachOfTwoBoxesAnswersForItself) {
  Ask("The first question", "first");
  Ask("The second question", "second");
  Tap("btn_ok");
  Tap("btn_ok");
  EXPECT_THAT(asker->confirmed, testing::ElementsAre("second", "first"));
}

TEST_F(CommonTipsTest, OutlivesItsOpener) {
  Ask("Still here", "late");
  // The asker dies here while its box is still up, and the tap must close the box all the same.
  asker.reset();
  Tap("btn_ok");
  EXPECT_FALSE(Sees("Still here"));
}

}  // namespace
