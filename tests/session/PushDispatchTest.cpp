/*
 * Checks how a message from the server finds its row in YRServerBridge::Pushes and what the row's
 * flags do. The static probes add two rows before any test runs: one writes numbers into Heard,
 * the other has flags and no handler. The fixture logs in and opens a fake main scene, whose
 * recorded calls show what the dispatch told it.
 */
#include "session/Pushes.h"

#include "tests/session/SessionTest.h"

using Practice::I32, Practice::Text;
using testing::ElementsAre;

namespace {

// Ids of no real message.
struct Heard {
  std::vector<int> numbers;
};
const YRServerBridge::Pushes probes{
    {9201, [](std::int32_t number) { The<Heard>().numbers.push_back(number); }},
    {9202, {.startupStep = true, .hidesSpinner = true}},
};

struct PushDispatchTest : SessionTest {
  std::shared_ptr<FakeMainScene> scene;
  PushDispatchTest() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  }
  void Refused(int id) {
    server.game.Send({id, 0, "", 5711});
    Run(200ms);
  }
};

TEST_F(PushDispatchTest, AHandlerHearsWhatWasNotRefused) {
  server.Push(9201, I32(7));
  Run(200ms);
  // The refusal has an empty body and code 5711. Its handler is skipped, so Heard keeps just the
  // 7.
  Refused(9201);
  EXPECT_THAT(The<Heard>().numbers, ElementsAre(7));
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(5711)));
}

TEST_F(PushDispatchTest, ARefusedStartupQueryDoesNotHoldTheQueue) {
  YRUtils::ShowLoadingAnimation();
  // A refusal ends a startup step as an answer does, or the steps queued behind it would wait on.
  Refused(9202);
  EXPECT_THAT(scene->calls, ElementsAre("PostSocketLiner"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
}

TEST_F(PushDispatchTest, WhoWaitsForAnotherReplyKeepsTheSpinner) {
  // The row of 9202 hides the spinner, but the open wait for 1161 outweighs that.
  The<ReplyWait>().Begin(1161);
  server.Push(9202);
  Run(200ms);
  EXPECT_TRUE(YRUtils::IsShowLoadingAnimation());
}

TEST_F(PushDispatchTest, ARestartDropsAllPushes) {
  YRUtils::RestartGame();
  // The second call must add nothing: the scene hears ClearEffectHandler once.
  YRUtils::RestartGame();
  server.Push(9201, I32(7));
  Run(200ms);
  EXPECT_TRUE(YRUtils::GetIsRestart());
  EXPECT_THAT(The<Heard>().numbers, ElementsAre());
  EXPECT_THAT(scene->calls, ElementsAre("ClearEffectHandler"));
  Run(200ms);
  EXPECT_TRUE(The<Device>().restartRequested);
}

TEST_F(PushDispatchTest, EveryPushOfTheServerHasItsRow) {
  const std::vector<int> ids{
      300,  301,  305,  317,  400,  402,  403,  501,  502,  503,  1004, 1009, 1022, 1026, 1072, 1135,
      1164, 1165, 1191, 1225, 1354, 1651, 1658, 1661, 1663, 3000, 3001, 3002, 3003, 3004, 3005, 3006,
      3008, 3010, 3011, 3012, 3013, 3014, 3015, 3018, 3019, 3020, 3022, 3023, 3024, 3025, 3026, 3027,
      3028, 3029, 3030, 3031, 3032, 3033, 3034, 3035, 3036, 3037, 3038, 3039, 3040, 3041, 3042, 3043,
      3044, 3046, 3048, 3049, 3050, 3051, 3052, 3053, 3054, 3055, 3057, 3059, 3060, 3063, 3064, 3065,
      3066, 3067, 3068, 3069, 3070, 3071, 3075, 3076, 3078, 3079, 3080, 3081, 3082, 3083, 3084, 3085,
      3086, 3087, 3088, 3089, 3090, 3091, 3092, 3093, 3094, 3208, 3209, 3210, 3211, 3212, 3213};
  // Collecting the ids first lets a failure list them all at once.
  std::vector<int> missing;
  std::ranges::copy_if(ids, std::back_inserter(missing),
                       [](int id) { return !YRServerBridge::Pushes::All().contains(id); });
  EXPECT_THAT(missing, ElementsAre());
}

}  // namespace
