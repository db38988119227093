#include <algorithm>

#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRActivityCacheModel.h"
#include "define/Events.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/mainscene/Events.h"
#include "module/story/ChapterToPlay.h"
#include "practice/World.h"
#include "tests/session/SessionTest.h"

using Practice::I16, Practice::I32, Practice::List32, Practice::Text, Practice::U8;
using testing::ElementsAre, testing::ElementsAreArray;

namespace {

struct MainSceneTest : EntryTest {
  /// Until the start-up is through.
  void Enter(int level = 30) {
    server.world.Get<Practice::Player>().level = static_cast<std::int16_t>(level);
    LogIn();
    Run(3s);
    ASSERT_NE(Scene(), nullptr);
    CloseWindows();
  }
  /// Such as the news, which open by themselves.
  static void CloseWindows() {
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
  }
  /// Starts a player who is at the third step of the guide; gives how many states are asked for then.
  int StartAtThirdStep() {
    const int before = server.Count(1006);
    Role().SetNewUserGuideStep(3);
    Role().SetNewUserGuideState(0);
    Scene()->StartReceivedMessage();
    Run(1s);
    return server.Count(1006) - before;
  }
  static MainScene* Scene() { return FindLogic<MainScene>(YRDefine::Logic::main); }

  std::vector<int> StatesAskedFor() const {
    std::vector<int> codes;
    for (const auto& request : server.received)
      if (request.id == 1006)
        codes.push_back(static_cast<unsigned char>(request.body.raw[0]) << 8 |
                        static_cast<unsigned char>(request.body.raw[1]));
    return codes;
  }
  std::vector<int> QueriesAfterThem() const {
    std::vector<int> ids;
    for (const auto& request : server.received) {
      if (request.id == 1006) ids.clear();
      if (request.id != 1006 && request.id != 1004) ids.push_back(request.id);
    }
    return ids;
  }
};

// The start-up.

TEST_F(MainSceneTest, ABeginnerIsAskedOnlyForWhatShePlays) {
  Enter(1);
  EXPECT_THAT(StatesAskedFor(), ElementsAre(3023, 3008, 3015, 3052, 3081, 3024));
  EXPECT_THAT(QueriesAfterThem(), ElementsAre(1026, 1164, 1165, 1136, 1129, 1283, 1620, 1597));
}

TEST_F(MainSceneTest, EverythingIsAskedForInItsOrder) {
  Enter(40);
  EXPECT_THAT(StatesAskedFor(), ElementsAre(3023, 3008, 3015, 3052, 3081, 3024, 3071, 3046));
  EXPECT_THAT(QueriesAfterThem(), ElementsAre(1191, 1026, 1185, 1225, 1164, 1165, 1136, 1129, 1511, 1283,
                                              1651, 1658, 1663, 1661, 1620, 1597));
}

TEST_F(MainSceneTest, NoRefusalHoldsTheStart) {
  for (const int id : {1006, 1191, 1511, 1283, 1661, 1620}) server.Refuse(id, 5711);
  Enter();
  EXPECT_EQ(server.Count(1597), 1);
}

TEST_F(MainSceneTest, NoLostAnswerHoldsTheStart) {
  for (const int id : {1006, 1191, 1620}) server.Ignore(id);
  LogIn();
  Run(3s);
  server.TakeOrder("allow 1006");
  Run(60s);
  EXPECT_EQ(server.Count(1597), 1);
  const int asked = server.Count(1191);
  server.TakeOrder("allow 1191");
  Run(60s);
  EXPECT_GT(server.Count(1191), asked) << "the others do not end the wait for it";
}

TEST_F(MainSceneTest, AnEntryWithoutAnswerIsTriedAgain) {
  server.Ignore(1003);
  LogIn();
  Run(15s);
  EXPECT_TRUE(Sees("takes long to answer"));
  server.TakeOrder("allow 1003");
  Tap("btn_ok");
  Run(4s);
  EXPECT_EQ(server.Count(1597), 1);
  EXPECT_GE(server.Count(1004), 1);  // the clock runs
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
}

TEST_F(MainSceneTest, AConnectionLostBeforeTheEntryIsToldAtOnce) {
  server.Ignore(1003);
  LogIn();
  Run(15s);
  server.game.Cut();
  Run(1s);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_TRUE(Sees("The connection is gone"));
  server.TakeOrder("allow 1003");
  Tap("btn_ok");
  Run(4s);
  EXPECT_EQ(server.Count(1597), 1);
}

TEST_F(MainSceneTest, TheGuideComesFirst) {
  Enter();
  EXPECT_EQ(StartAtThirdStep(), 0);
  auto& guide = The<YRNewUserGuideManager::Progress>();
  EXPECT_EQ(guide.step, 3);
  guide.step = 100;  // from here on both go on
  EXPECT_GT(StartAtThirdStep(), 0);
}

TEST_F(MainSceneTest, AMissingGuideHoldsNobodyUp) {
  Enter();
  The<YRNewUserGuideManager::Progress>().show = nullptr;
  EXPECT_GT(StartAtThirdStep(), 0);
}

TEST_F(MainSceneTest, AfterACutEverythingLivesAgain) {
  for (const bool isDuringTheStart : {true, false}) {
    SCOPED_TRACE(isDuringTheStart);
    if (isDuringTheStart) {
      server.Ignore(1165);
      Enter();
      EXPECT_EQ(server.Count(1597), 0);
    }
    server.game.Cut();
    server.chat.Cut();
    Run(5500ms);
    EXPECT_NE(YRUtils::GetDisConnectionLogic(), nullptr);
    server.TakeOrder("allow 1165");
    const int clockBefore = server.Count(1004), awardBefore = server.Count(1597);
    Tap("btn_ok");
    Run(8s);
    EXPECT_EQ(YRUtils::GetDisConnectionLogic(), nullptr);
    EXPECT_EQ(server.Count(1597), awardBefore + 1);
    EXPECT_GT(server.Count(1004), clockBefore);
    EXPECT_EQ(server.Count(500), isDuringTheStart ? 1 : 2) << "the chat lives too";
  }
}

// Buildings and buttons.

TEST_F(MainSceneTest, BuildingsOpenWithTheLevel) {
  Enter(8);
  EXPECT_FALSE(Find<CZAVSprite>("btn_build_promotion").GetIsGrey());
  struct Locked {
    const char *building, *notice;
  };
  for (const auto& [building, notice] : {Locked{"btn_build_rumor", "level 13"},
                                         {"spt_scramble_t", "level 14"},
                                         {"spt_mansion", "level 18"},
                                         {"btn_build_marriage", "level 25"}}) {
    Run(3s);
    Tap(building);
    EXPECT_TRUE(Sees(std::string("That opens at ") + notice));
  }
  EXPECT_TRUE(Sees("From level 13"));
  Role().UpdateLvNum(13);
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  Run(100ms);
  EXPECT_FALSE(Sees("From level 13"));
  EXPECT_FALSE(Find<CZAVSprite>("btn_build_rumor").GetIsGrey());
  Tap("btn_build_rumor");
  EXPECT_NE(LogicManager::FindLogic("YRTravelSelectLogic"), nullptr);
}

TEST_F(MainSceneTest, TheStoryGoesOnWhereItStopped) {
  Enter();
  YRCacheManager::GetStageTaskCacheModel().UpdateChapterCompleteData({{9999, 1, 1, 0, 0}});
  Tap("spt_stage_t");
  EXPECT_TRUE(IsOpen("YRWatchActingLogic"));
}

TEST_F(MainSceneTest, TheLetterIsTheFirstUnansweredProposal) {
  Enter();
  EXPECT_THROW(Tap("btn_proposal_letter"), CannotDo);
  Role().SetMarriageProposalCount(1);
  Raise(YRDefine::Event::update_proposal_num_event);
  const auto proposal = [](int record, int state, int initiative) {
    return Practice::Bytes{I32(record),   I16(1100), I32(0), Text("Be mine"), U8(state), Text("Lord Wen"),
                           U8(1),         I16(30),   I32(9), Text(""),        U8(0),     I32(7),
                           U8(initiative)};
  };
  server.Answer(1270, I32(1), I16(30000), I32(1), List32({proposal(2, 1, 0)}));
  Tap("btn_proposal_letter");
  Run(500ms);
  EXPECT_FALSE(IsOpen("YRMarriageProposalBookLogic")) << "none waits for an answer any more";

  Role().SetMarriageProposalCount(1);
  Raise(YRDefine::Event::update_proposal_num_event);
  Run(50ms);
  server.Answer(1270, I32(1), I16(30000), I32(1),
                List32({proposal(1, 0, 1), proposal(2, 1, 0), proposal(3, 0, 0), proposal(4, 0, 0)}));
  Tap("btn_proposal_letter");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRMarriageProposalBookLogic"));
  Run(2s);
  server.Answer(1271, I32(3), U8(2));
  Tap("btn_refuse");
  Run(200ms);
  ASSERT_TRUE(server.Last(1271));
  EXPECT_EQ(server.Last(1271)->body, (Practice::Bytes{I32(3), U8(2)}));

  Role().SetMarriageProposalCount(2);
  Raise(YRDefine::Event::update_proposal_num_event);
  Run(50ms);
  Tap("btn_proposal_letter");
  Run(200ms);
  EXPECT_TRUE(IsOpen("YRMarriageRootLogic") && Sees("Somebody asks for your hand"));
}

TEST_F(MainSceneTest, OnlyWhoPlaysOnTrialIsRemindedToBindAnAccount) {
  const auto isReminded = [this](int level, bool hasAccount) {
    Role().UpdateLvNum(level);
    hasAccount ? YRUtils::SetLoginByAcc() : YRUtils::SetLoginByIden();
    Raise(YRDefine::Event::remind_bind_acc_event);
    Run(200ms);
    const bool isOpen = LogicManager::FindLogic("YRAccBindTipLogic") != nullptr;
    CloseWindows();
    return isOpen;
  };
  Enter();
  EXPECT_FALSE(isReminded(40, true));
  EXPECT_FALSE(isReminded(29, false));
  EXPECT_TRUE(isReminded(30, false));
}

// Timers.

TEST_F(MainSceneTest, AnAwardForBeingOnline) {
  server.Answer(1597, I32(65), Text("A_500"));
  Enter();
  EXPECT_TRUE(Sees("00:01:"));
  Tap("btn_onlineaward");  // only shows it
  CloseWindows();
  Run(65s);
  server.Answer(1596, Text("A_500"), I32(0), Text("A_600"));
  for (const int taken : {1, 2}) {  // the next one may be ready at once
    Tap("btn_onlineaward");
    Run(200ms);
    EXPECT_EQ(server.Count(1596), taken);
    CloseWindows();
  }
  server.Push(1597, I32(-1), Text(""));
  Run(200ms);
  EXPECT_THROW(Tap("btn_onlineaward"), CannotDo);
}

TEST_F(MainSceneTest, TheAwardLandsInThePurse) {
  Enter();
  Run(65s);
  const std::int64_t before = Role().GetYinliangNum();
  Tap("btn_onlineaward");
  Run(400ms);
  EXPECT_EQ(Role().GetYinliangNum(), before + 500);
}

TEST_F(MainSceneTest, IdlingIsReportedWhileTheHonourLasts) {
  Enter();
  Role().table.attr.honour = 15;
  Raise(YRDefine::Event::start_hook_event);
  Run(61s);
  EXPECT_EQ(server.Last(1234)->body, U8(1));
  Role().table.attr.honour = 14;
  Run(60s);
  EXPECT_EQ(server.Last(1234)->body, U8(0));
  Run(120s);
  EXPECT_EQ(server.Count(1234), 2);

  Role().table.attr.honour = 15;
  server.Refuse(1234, 5504);
  Raise(YRDefine::Event::start_hook_event);
  Run(200s);
  EXPECT_EQ(server.Count(1234), 3);
}

TEST_F(MainSceneTest, TheBanquetCountsDownToItsEnd) {
  Enter();
  const std::int64_t end = YRUtils::GetCurrServerTime() / 1000 + 90;
  server.Push(1283, U8(14), I32(end));
  Run(1100ms);
  EXPECT_TRUE(Sees("00:01:29") || Sees("00:01:28"));
  Run(91s);
  EXPECT_THROW(Tap("btn_guanquan"), CannotDo);
  server.Push(1283, U8(13), I32(end + 900));  // another event
  Run(1100ms);
  EXPECT_THROW(Tap("btn_guanquan"), CannotDo);
}

TEST_F(MainSceneTest, PracticeIsCollectedWhenItIsDue) {
  Enter();
  const std::int64_t due = YRUtils::GetCurrServerTime() / 1000 + 20;
  Scene()->startPractice(1, due);
  Run(18s);
  EXPECT_EQ(server.Count(1228), 0);
  server.Answer(1228, U8(1), I32(due + 30));
  Run(3s);
  EXPECT_EQ(server.Last(1228)->body, I32(due));
  server.Answer(1228, U8(1), I32(0));
  Run(60s);
  EXPECT_EQ(server.Count(1228), 2);
  EXPECT_FALSE(Role().table.practice_islearning);
}

TEST_F(MainSceneTest, APracticeToldBeforeTheSceneIsCollectedToo) {
  const auto tell = [this] {
    server.Push(3063, List32({{U8(1), U8(1), I32(Role().GetLoginTime() + 20), I16(0), I32(0), I32(0)}}));
    Run(100ms);
  };
  server.Ignore(1003);
  LogIn();
  tell();
  server.Push(1003);
  server.Answer(1225);
  Run(3s);
  tell();
  Run(20s);
  EXPECT_EQ(server.Count(1228), 1);
}

TEST_F(MainSceneTest, PhoneCreditShowsWithinItsTime) {
  Enter();
  const auto now = static_cast<std::int32_t>(YRUtils::GetCurrServerTime() / 1000);
  server.Push(3094, I32(1), I32(now + 10), I32(now + 20));
  Run(8s);
  EXPECT_THROW(Tap("btn_fare_activity"), CannotDo);
  Run(5s);
  EXPECT_NO_THROW(Tap("btn_fare_activity"));
  Run(10s);
  EXPECT_THROW(Tap("btn_fare_activity"), CannotDo);
}

}  // namespace
