/*
 * Checks replies and pushes whose effect reaches beyond the screen that asked: fights that begin
 * or are refused, a code that calls for force, level rewards during the start, and petals over the
 * main scene. ServerRepliesTest logs in and opens the fake scene in its constructor. PetalsTest
 * logs in by itself, because it needs a scene with a flower board.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "module/mainscene/FlowerStage.h"
#include "tests/session/SessionTest.h"
#include "util/Fight.h"
#include "util/server/Requests.h"

using Practice::I16, Practice::I64, Practice::Text;
using testing::ElementsAre;

namespace {

struct ServerRepliesTest : SessionTest {
  std::shared_ptr<FakeMainScene> scene;
  ServerRepliesTest() {
    LogIn();
    scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  }
  void Refuse(int id) {
    server.game.Send({id, 0, "", 5711});
    Run(200ms);
  }
};

TEST_F(ServerRepliesTest, AFightBeginsFromAnyScreen) {
  const auto lastResult = OpenFake("YRFightWinLogic");
  YRUtils::ShowLoadingAnimation();
  server.Push(1171, I64(42));
  Run(200ms);
  EXPECT_TRUE(lastResult->GetWaitForDestroy());
  ASSERT_TRUE(server.Last(1173));
  // The number pushed with 1171 must come back unchanged as the body of 1173.
  EXPECT_EQ(server.Last(1173)->body, Practice::I64(42));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());

  server.Refuse(1192, 5711);
  // Sending sets the fight state at once, before any answer. The refusal has to take it back, or
  // the client would go on believing that it fights.
  YRBridge::SendRaidBattle_1192(1);
  EXPECT_TRUE(YRUtils::GetFightState());
  Run(200ms);
  EXPECT_FALSE(YRUtils::GetFightState());
  for (const int id : {1171, 1172}) {
    const auto preview = OpenFake("YRVSResultPreviewLogic");
    YRUtils::SetFightState(true);
    Refuse(id);
    EXPECT_FALSE(YRUtils::GetFightState());
    EXPECT_FALSE(preview->GetWaitForDestroy());
  }
  YRUtils::SetFightState(true);
  // Two bytes, where the 42 above took eight. A body that cannot be read must end the fight state
  // too.
  server.Push(1171, I16(4));  // cut short
  Run(200ms);
  EXPECT_FALSE(YRUtils::GetFightState());
}

TEST_F(ServerRepliesTest, APowerThatNeedsForceIsNoRefusal) {
  const auto check = [](std::int16_t code) {
    ZAVByteArray reply(ZAVByteArray::Endian::Big, std::string(20, '\0'));
    reply.id = "1275";
    reply.errorCode = code;
    // A position other than the start shows that the check leaves the reader where it was.
    reply.SetPos(12);
    const auto result = YRNetFactory::CheckMsgCodeUnlessForced(reply);
    EXPECT_EQ(reply.GetPos(), 12u);
    return result;
  };
  EXPECT_EQ(check(0), std::pair(true, 0));
  // 5848 is handed back as it is and shows no notice, so the caller can tell it from other
  // refusals. 5711 shows its text and gives the message id, 1275.
  EXPECT_EQ(check(5848), std::pair(false, 5848));
  EXPECT_FALSE(Sees(YRNetFactory::GetErrorText(5848)));
  EXPECT_EQ(check(5711), std::pair(false, 1275));
  EXPECT_TRUE(Sees(YRNetFactory::GetErrorText(5711)));
}

TEST_F(ServerRepliesTest, TheStartGoesOnWhetherOrNotLevelRewardsAreKnown) {
  server.Push(1129, Text("10,20"));
  Run(200ms);
  // The refusal moves the start on as well, and leaves the rewards told before it in place.
  Refuse(1129);
  EXPECT_THAT(scene->calls, ElementsAre("PostSocketLiner", "PostSocketLiner"));
  EXPECT_TRUE(Role().CheckLevelUpRewardReceived(20));
  // 2 is part of the text "20", but rewards are compared as whole numbers.
  EXPECT_FALSE(Role().CheckLevelUpRewardReceived(2));
}

struct Garden final : ZAVUILogicExtend, FlowerStage {
  NodePtr board = std::make_shared<CZAVNode>();
  CZAVNode* GetFlowerNode() override { return board.get(); }
  void SetSystemFlowerLayer(bool) override {}
};

struct PetalsTest : SessionTest {};

TEST_F(PetalsTest, TheBoardKnowsWhoIsMarried) {
  LogIn();
  const auto garden = OpenFake<Garden>(YRDefine::Logic::main);
  garden->GetView()->AddChild(garden->board);
  garden->board->AddChild(std::make_shared<CZAVNode>());  // its own
  for (const char* layer : {"FlowerLayer", "FireworkLayer"}) {
    const auto node = std::make_shared<CZAVNode>();
    node->SetNodeName(layer);
    garden->GetView()->AddChild(node);
  }
  const auto throwPetals = [this] {
    server.Push(1031, I16(1), I16(1098), Text(""));
    Run(200ms);
  };
  throwPetals();
  EXPECT_TRUE(Sees("write a poem"));
  YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(
      {.husband_role_name = "Lord Wen", .wife_role_name = Role().GetRoleName()});
  // The same push as before. Only the cached marriage, with the player as wife, changes the text.
  throwPetals();
  EXPECT_TRUE(Sees("the one beside them"));
}

}  // namespace
