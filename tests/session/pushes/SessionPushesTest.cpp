/*
 * Sends pushes that concern the whole session (clock, shop, a login elsewhere, new resources) and
 * ends with damaged bodies for nearly every registered push. Several tests send a push twice,
 * because a repeat must not open a second window or take a second touch lock. Lock depths and
 * window counts are compared with a value taken beforehand, so the tests don't depend on what is
 * already open.
 */
#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRMallCacheModel.h"
#include "platform/proxy/PluginManager.h"
#include "session/Pushes.h"
#include "tests/session/pushes/PushTest.h"
#include "util/Fight.h"

namespace {

using SessionPushesTest = PushTest;

TEST_F(SessionPushesTest, TheClockAndTheShop) {
  const auto& mall = YRCacheManager::GetMallCacheModel();
  // The clock is compared in steps of 1'000'000 ms, so the time that passes while the push is
  // handled does not matter. "5#8" is split at the mark and 8 is then found as charged, while an
  // empty text clears the list. In "77_1" the part before the underscore is the item that the
  // price 9 belongs to.
  Expect({
      {1004, I64(1'999'000'000'000), "",
       [] { EXPECT_EQ(YRUtils::GetCurrServerTime() / 1'000'000, 1'999'000); }},
      {300, I32(600), "", [] { EXPECT_EQ(Role().GetStopServiceTime(), 599); }},  // the notice counts already
      {3034, U8(1), "", {}},
      {3078, Text("FR,DE"), "",
       [] { EXPECT_EQ(The<CSingleT_CZAVChargeManager_>().forbiddenCountries, "FR,DE"); }},
      {3080, I32(0), "ChargeCompleteEvent", {}},
      {3081, Text("5#8"), "", [] { EXPECT_TRUE(Role().CheckHasCharged("8")); }},
      {3081, Text(""), "", [] { EXPECT_TRUE(Role().GetChargeInfo().empty()); }},
      {1164, List32({{I16(5), I16(2), I32(9)}}), "PostSocketLiner",
       [&] { EXPECT_EQ(mall.GetLimitInfo().at(0).prop_has_buy, 2); }},
      {1165, List32({{Text("77_1"), I32(9)}}), "PostSocketLiner",
       [&] { EXPECT_EQ(mall.GetRebatePriceByPropId(77), 9); }},
  });
}

TEST_F(SessionPushesTest, ALoginElsewhereEndsAllThatIsOpen) {
  const auto screen = OpenFake("YRBagRootLogic");
  auto& guide = The<YRNewUserGuideManager::Progress>();
  guide.isInGuide = true;
  // The guide's own ending is replaced by one that only clears the flag; the flag being false
  // later shows that the push called it.
  guide.end = [&guide] { guide.isInGuide = false; };
  YRUtils::ShowLoadingAnimation();
  Push({}, 3000);
  EXPECT_FALSE(guide.isInGuide || YRUtils::IsShowLoadingAnimation());
  EXPECT_TRUE(screen->GetWaitForDestroy());
  EXPECT_TRUE(IsOpen("YRLoginRemoteCheckLogic"));
  // The count is taken after the first push has opened its window, so a second window from the
  // repeat would show.
  const std::size_t open = LogicManager::GetLogicsCount();
  Push({}, 3000);  // once more, which says nothing new
  EXPECT_EQ(LogicManager::GetLogicsCount(), open);
}

TEST_F(SessionPushesTest, NewResourcesAreNotOfferedDuringABattle) {
  const int locks = YRUtils::GetTouchLockDepth();
  YRUtils::SetFightState(true);
  Push({}, 301);
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), locks);
}

TEST_F(SessionPushesTest, TheOfferOfNewResourcesLeavesNoTouchLockBehind) {
  const int locks = YRUtils::GetTouchLockDepth();
  OpenFake("YRWarmTips");
  Push({}, 301);
  Push({}, 301);  // the question is still open
  // Two pushes add one lock, not two; a second lock would remain after the single window closes.
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), locks + 1);
  YRUtils::BackToMainLogic();  // closes it unanswered
  // Frames have to run before the depth is compared, so that the closing can take effect and
  // release the lock.
  Run(20ms);
  EXPECT_EQ(YRUtils::GetTouchLockDepth(), locks);
  EXPECT_TRUE(scene->PassesTouch());
}

/// Whatever the server says, the client goes on.
TEST_F(SessionPushesTest, DamagedPushesHarmNothing) {
  // The noise is the same on every run. As 251 is prime, i * 37 % 251 takes each value from 0 to
  // 250 once before it repeats at i = 251.
  std::string noise;
  for (int i = 0; i < 300; ++i) noise += static_cast<char>(i * 37 % 251);
  for (const auto& [id, push] : YRServerBridge::Pushes::All()) {
    if (id == 3000 || id > 9000) continue;  // ends the session, or belongs to another test
    // The bodies cover no data, a single byte, lengths and counts at their extremes, zeros, small
    // plausible numbers and mixed bytes. With the flag off and on, that makes twelve messages for
    // each id.
    for (const std::string& body : {std::string(), std::string(1, '\1'), std::string(400, '\xff'),
                                    std::string(400, '\0'), std::string(400, '\1'), noise})
      for (const bool compressed : {false, true}) server.game.Send({id, 0, body, 0, compressed});
    Run(20ms);
  }
  // A sound push afterwards shows that messages are still received and handled.
  Push(I32(777), 3001);
  EXPECT_EQ(Role().GetYuanbaoNum(), 777);
  log.clear();  // it tells of the damage
}

}  // namespace
