/*
 * Feeds the guide small tables written by the tests and checks how it ends: at its last step, for
 * want of a target, by the way-out button or with the connection. Play swaps the shared table,
 * enters the palace and starts at step 100, so a test with another first step has to set it
 * itself. The tests of FirstStepsTest run the delivered table instead.
 */
#include <filesystem>
#include <fstream>

#include "data/cache/YRItemBagCacheModel.h"
#include "define/Sounds.h"
#include "engine/audio/Audio.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "module/guide/GuideScreens.h"
#include "module/guide/YRNewUserGuideManager.h"
#include "platform/tables/TableReader.h"
#include "tests/module/guide/GuidedTest.h"
#include "util/screens/Dialogs.h"

namespace {

/// The guide with steps of the test's own, from 100 on, and with what may go wrong on its way.
struct GuideStepsTest : GuidedTest {
  using GuideTable = Table<GuideStepRow>;
  // A copy, made before a test can change the table. The destructor writes it back, since the
  // table is shared and the test's steps would otherwise still be there for the next test.
  const GuideTable delivered = ModelManager::GetJsonModel(YRDefine::JSON::new_user_guide);
  // The cast gives write access to the very rows the guide reads; changing a copy would have no
  // effect on it.
  GuideTable& table = const_cast<GuideTable&>(ModelManager::GetJsonModel(YRDefine::JSON::new_user_guide));

  GuideStepsTest() {
    server.world.Get<Practice::Player>().isNew = false;  // nobody offers her the opening
  }
  ~GuideStepsTest() override { table = delivered; }

  void Play(std::string_view records) {
    // The process id keeps test processes that run side by side from reading each other's records.
    const auto file = std::filesystem::temp_directory_path() / fmt::format("guide-{}.json", getpid());
    std::ofstream(file) << records;
    table = {};
    table.Load(file);
    std::filesystem::remove(file);
    Enter();
    YRNewUserGuideManager::SetCurStep(100);
    YRNewUserGuideManager::StartGuide();
  }
  // The patience goes into ndelay and counts in seconds.
  static std::string Record(int id, int type, std::string_view ext, int rollback = 0, int patience = 0) {
    return fmt::format(
        R"({{"id": {}, "guide_type": {}, "ext": "{}", "content": "", "ndelay": {}, "rollback": {}}})", id,
        type, ext, patience, rollback);
  }
  static std::string One(int type, std::string_view ext) { return "[" + Record(100, type, ext, 9999) + "]"; }

  void ExpectFree() {
    EXPECT_FALSE(IsGuided());
    EXPECT_FALSE(IsOpen("YRNewUserGuideLogic"));
    EXPECT_TRUE(CanTap("btn_bag"));
  }
  // The step is part of the bytes compared, so this fits only a guide that gives up at step 100.
  // One that is played to its end sends 0 as the last byte.
  bool HasFailed() const { return Sent(1092) == Bytes{I16(100), U8(1)}; }
};

TEST_F(GuideStepsTest, WhoFindsNoTargetLetsThePlayerGo) {
  // The cases name windows or nodes that cannot be found or used, and numbers just outside the
  // menu: 8 and -1 fail here, while 7 and 0 get through in the next test.
  const struct {
    int type;
    const char* ext;
  } cases[]{{1, "YRNowhereLogic&btn_x&d"},
            {1, "YRMainSceneLogic&btn_x&d"},
            {1, "YRMainSceneLogic&spt_black_mask&d"},
            {5, "YRNowhereLogic&0&d"},
            {6, "YRNowhereLogic&btn_x"},
            {7, "YRNowhereLogic&a&0&d"},
            {8, "YRNowhereLogic&0"},
            {11, "YRMainSceneMeneLogic&8"},
            {11, "YRMainSceneMeneLogic&-1"},
            {12, "YRMainSceneMeneLogic&8"},
            {12, "YRMainSceneMeneLogic&-1"}};
  for (const auto& [type, ext] : cases) {
    SCOPED_TRACE(fmt::format("{} {}", type, ext));
    Play(One(type, ext));
    Run(500ms);
    EXPECT_TRUE(HasFailed());
    ExpectFree();
  }
}

TEST_F(GuideStepsTest, EveryStepButTheLastLeadsOn) {
  // Step 100 is over within 100 ms, while step 101 moves the list and takes longer. Step 102 waits
  // for a click event that carries "a", the second field of its ext, and step 103 ends with a tap
  // on the dialog.
  Play(fmt::format("[{}, {}, {}, {}]", Record(100, 12, "YRMainSceneMeneLogic&7"),
                   Record(101, 11, "YRMainSceneMeneLogic&0"),
                   Record(102, 9, "YRMainSceneLogic&a&sprite_main_bg"), Record(103, 2, "1004&Pip", 9999)));
  Run(100ms);
  EXPECT_EQ(Step(), 101) << "the jump ends at once";
  Run(400ms);
  EXPECT_EQ(Step(), 102);
  EXPECT_EQ(FindLogic<ZAVListLogicExtend>("YRMainSceneMeneLogic")->GetMoveView().GetOffset(), 0);
  ZAVAppUtil::CreateAndSendUserDefinedEvent("msg_btn_click", std::string("a"));
  Run(100ms);
  EXPECT_TRUE(Sees("Pip"));
  EXPECT_FALSE(CanTap("btn_bag")) << "everything else has to wait";
  Tap("node_dialog");
  Run(100ms);
  EXPECT_FALSE(HasFailed());
  ExpectFree();
}

TEST_F(GuideStepsTest, WhoHasHadEnoughIsOfferedAWayOut) {
  Play("[" + Record(100, 99, "", 9999, 3) + "]");  // of a kind that never ends
  // With a patience of 3 the button must still be out of reach after 2.9 seconds, and it is tapped
  // after 3.3.
  Run(2900ms);
  EXPECT_TRUE(player.Tappable().empty() || !CanTap("btn_quit_guide"));
  Run(400ms);
  Picture("guide-way-out");
  Tap("btn_quit_guide");
  Run(100ms);
  EXPECT_TRUE(HasFailed());
  ExpectFree();
}

TEST_F(GuideStepsTest, WhoLeavesTheFirstJourneyHasGivenAFlowerAway) {
  Play("[" + Record(905, 99, "", 9999, 1) + "]");
  // Two flowers are given, so leaving once has to leave one and leaving again none.
  server.TakeOrder("give D_1025_2");
  for (const int left : {1, 0}) {
    // Play has started at step 100, and leaving ends the guide, so both rounds set step 905 and
    // start anew.
    YRNewUserGuideManager::SetCurStep(905);
    YRNewUserGuideManager::StartGuide();
    Run(1500ms);
    Tap("btn_quit_guide");
    Run(100ms);
    EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(1025), left);
  }
  EXPECT_FALSE(YRCacheManager::GetItemBagDataModel().GetItemIndexById(1025)) << "no empty place stays";
}

TEST_F(GuideStepsTest, AnUnforeseenWindowCanBeClosed) {
  Play(One(1, "YRCommonBottomLogic&btn_team&d"));
  Run(400ms);
  EXPECT_FALSE(CanTap("btn_bag"));
  // No step has opened this window. The guide has to take its arrow away and let btn_ok through,
  // then point again once the window is closed, because the step still waits for btn_team.
  YRUtils::OpenCommonTipsLogic(YRUtils::GetMainLogic(), nullptr, "The soup is cold.", "");
  Run(200ms);
  Picture("guide-unforeseen");
  EXPECT_EQ(player.Find("node_introduction"), nullptr) << "it points at nothing that lies below";
  Tap("btn_ok");
  Run(200ms);
  EXPECT_NE(player.Find("node_introduction"), nullptr);
  Tap("btn_team");
  Run(200ms);
  EXPECT_FALSE(IsGuided());
}

TEST_F(GuideStepsTest, ALostConnectionEndsIt) {
  Play(One(2, "1004&Pip"));
  Run(100ms);
  server.game.Cut();
  // A guide that went on after the cut would hold back the taps that the window about the lost
  // connection needs.
  Run(6s);
  EXPECT_FALSE(IsGuided());
  EXPECT_NE(YRUtils::GetDisConnectionLogic(), nullptr);
  EXPECT_FALSE(player.Tappable().empty());
}

// A fixture of its own, because GuideStepsTest clears isNew and so takes away the opening that
// these tests begin with.
struct FirstStepsTest : GuidedTest {};

TEST_F(FirstStepsTest, WhoLeavesTheOpeningHasAWholePalace) {
  Begin();
  EXPECT_TRUE(The<Audio>().GetMusic().ends_with(YRDefine::MusicType::main_scene)) << "from the beginning";
  // The start request 1006 is held back during the opening and goes out after the guide has been
  // left.
  EXPECT_EQ(server.Count(1006), 0);
  YRNewUserGuideManager::ExitWithException();
  Run(1s);
  EXPECT_GT(server.Count(1006), 0);
  EXPECT_TRUE(CanTap("btn_bag"));
}

TEST_F(FirstStepsTest, ABreakLeadsBackToWhereTheStepMakesSense) {
  Begin();
  while (Step() < 6) FollowGuide();  // she looks at her team
  server.game.Cut();
  Run(6s);
  EXPECT_FALSE(IsGuided());
  Tap("btn_ok");  // connects again
  Run(3s);
  // Step 6 needs the team's window, which is not open after the new connection. So the guide goes
  // back to step 4, where btn_team can be tapped to open it again.
  EXPECT_EQ(Step(), 4);
  EXPECT_TRUE(IsGuided() && CanTap("btn_team"));
}

}  // namespace
