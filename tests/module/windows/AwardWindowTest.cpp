/*
 * Tests the list of awards, its countdown and the callback on closing. Play opens the window for
 * asker, and timesClosed counts the callbacks, which must come once per window whether she closes
 * it or the time runs out.
 */
#include "module/windows/AwardWindow.h"

#include "common/ServerTime.h"
#include "tests/module/windows/WindowEventsTest.h"
#include "util/things/Awards.h"

namespace {

struct AwardWindowTest : WindowEventsTest {
  static constexpr std::string_view window = "YRCommonAcquireAwardLogic";
  int timesClosed = 0;
  void Play(std::string_view awards) {
    YRUtils::PlayAcquireAwardHandler(asker.get(), awards, [this] { ++timesClosed; });
  }
};

TEST_F(AwardWindowTest, ListsTheNewAwardsInTheirOrder) {
  Play("A_100,D_1004_2,D_99999_1");
  Run(50ms);
  EXPECT_EQ(Find<CZAVLabel>("lbl_name", 1).GetString(), "Silver");
  EXPECT_EQ(Find<CZAVLabel>("lbl_num", 1).GetString(), "*100");
  EXPECT_EQ(Find<CZAVLabel>("lbl_name", 2).GetString(), "Lotus Dew");
  EXPECT_EQ(Find<CZAVLabel>("lbl_num", 2).GetString(), "*2");
  // The award unknown to the tables leaves its label empty and does not disturb the rows before
  // it.
  EXPECT_EQ(Find<CZAVLabel>("lbl_name", 3).GetString(), "");
  EXPECT_TRUE(Find("node_surprise").GetIsVisible());
  EXPECT_EQ(timesClosed, 0);
  Tap("btn_close");
  Run(20ms);
  EXPECT_FALSE(IsOpen(window));
  EXPECT_EQ(timesClosed, 1);

  // A second list starts anew, without rows left over from the first.
  Play("E_5");
  Run(50ms);
  EXPECT_TRUE(Sees("Yuanbao"));
  EXPECT_FALSE(Sees("Silver"));
}

TEST_F(AwardWindowTest, CountsDownToAnAwardThatIsStillToCome) {
  const std::int64_t now = YRUtils::GetCurrServerTime();
  Play("A_100");
  // The end is given in milliseconds: 61'000 ahead shows 00:01:01, and 30'000 later 00:00:31 is
  // left. When the end is reached the window closes by itself.
  FindLogic<AwardWindow>(window)->SetCDTimeHandler(now + 61'000);
  EXPECT_TRUE(Sees("00:01:01"));
  EXPECT_TRUE(Sees("I can wait"));
  YRUtils::UpdateCurrServerTime(now + 30'000);
  Run(1s);
  EXPECT_TRUE(Sees("00:00:31"));
  EXPECT_FALSE(Sees("00:01:01"));
  YRUtils::UpdateCurrServerTime(now + 61'000);
  Run(1s);
  EXPECT_FALSE(IsOpen(window));
  EXPECT_EQ(timesClosed, 1);
}

}  // namespace
