/*
 * Checks when the answer to a question may run: at once if the question was switched off, and no
 * longer once its screen has closed.
 */
#include "util/screens/Dialogs.h"

#include "common/WhileOpen.h"
#include "data/cache/YRRoleCacheModel.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

TEST_F(GameTest, AQuestionThatWasSwitchedOffAnswersItself) {
  const auto screen = OpenFake("YRBossMainLogic");
  std::string answers;
  const auto ask = [&](std::string_view key) {
    // The key is captured by value because the answer may outlive this call's parameter.
    YRUtils::OpenConfirmBuyLogic(
        *screen, {.text = "Revive?", .doNotAskKey = key, .answer = [&, key] { answers += key; }});
  };
  YRCacheManager::GetRoleInfoModel().CommonTipHideLogic.insert("revive");
  ask("revive");
  ask("cheer");
  ask("");
  // "cheer" was not switched off and an empty key cannot be, so both wait for the player.
  EXPECT_EQ(answers, "revive");
}

TEST_F(GameTest, ClosedScreensHearNoAnswers) {
  const auto screen = OpenFake("YRBossMainLogic");
  int calls = 0;
  const auto answer = WhileOpen(*screen, std::function<void(int)>([&calls](int count) { calls += count; }));
  answer(1);
  // The test still holds the screen, so it is the closing that silences the answer, not the end of
  // the object.
  ZAVLogicUtil::CloseLogicNow(screen.get());
  answer(10);
  EXPECT_EQ(calls, 1);
}
