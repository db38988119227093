/*
 * Covers snatching a treasure fragment from another player: the list of holders, the preview of
 * what is at stake, and the battle. OpenHolders names the wanted fragment in a parameter and
 * OpenPreview hands over a rival, and without these parameters the screens do not open. A tap on
 * spt_plunder leads from the list to the preview, and its btn_battle asks the server for the
 * battle and sets the fight state at once. So the tests also check that a refusal or an early exit
 * clears that state again.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "module/treasures/Snatch.h"
#include "module/treasures/Views.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"

namespace {

namespace Param = YRDefine::Param;
using testing::ElementsAre;

/// The player, of level 30, wants the last fragment of a tea bowl.
struct SnatchTest : PalaceTest {
  static constexpr int fragment = 6303;

  void OpenHolders() {
    Enter();
    YRUtils::AddParam(Param::fragment_prop_id, fragment);
    Open(YRDefine::UIView::rob_treasure_player_list);
    Run(300ms);
  }
  // Skips the list and gives the rival straight to the preview, so a test can choose any level,
  // strength or record.
  void OpenPreview(const SnatchRival& rival) {
    Enter();
    YRUtils::AddParam(Param::vs_preview_info, rival);
    Open(YRDefine::UIView::UIVSResultPreview);
  }
  // Builds one row of answer 1181. Name, level and the closing flag vary, and the other values are
  // the same for everyone, so the order in the list depends on those three.
  static Bytes Holder(std::string_view name, int level, bool isHopeless = false) {
    return {Text(name), I16(level), U8(0), I32(4000), I32(10), I32(20),       Text(""),
            U8(0),      I32(7),     U8(1), I32(3),    I32(1),  U8(isHopeless)};
  }
  std::vector<std::string> ShownOf(std::initializer_list<std::string_view> labels) {
    std::vector<std::string> texts;
    for (const std::string_view label : labels) texts.push_back(Find(label).GetShownText());
    return texts;
  }
  // Reads the client's bag, so a fragment counts when the news of it has arrived there.
  static int Held() { return YRCacheManager::GetItemBagDataModel().GetItemCount(fragment); }
};

TEST_F(SnatchTest, TheStrongComeFirstAndTheHopelessLast) {
  // The rows come in mixed order. Lady Z has the highest level, but her flag puts her last. Levels
  // 9 and 10 show that numbers are compared, since as texts "9" would come before "10".
  server.Answer(
      1181, I16(fragment),
      List8({Holder("Lady Z", 90, true), Holder("Lady C", 9), Holder("Lady B", 10), Holder("Lady A", 51)}));
  OpenHolders();
  EXPECT_EQ(Sent(1181), I16(fragment));
  // Collects names and ratings in the order of the screen. The ratings are checked without regard
  // to order, then dropped, and what remains must be the exact order of the names.
  std::vector<std::string> shown;
  for (const std::string& text : player.TextsInView())
    if (text.starts_with("Lady ") || text.ends_with(" spoils")) shown.push_back(text);
  EXPECT_THAT(shown, testing::IsSupersetOf({"Rich spoils", "Fair spoils", "Small spoils", "No real spoils"}));
  std::erase_if(shown, [](const std::string& text) { return !text.starts_with("Lady "); });
  EXPECT_THAT(shown, ElementsAre("Lady A", "Lady B", "Lady C", "Lady Z"));
}

TEST_F(SnatchTest, AHolderIsLookedForByNameOnce) {
  OpenHolders();
  // The spaces around the name must be gone both from the request and from the field.
  Type("txf_player_name", " Lady Qiu ");
  TapAndWait("btn_query");
  EXPECT_EQ(Sent(1181), (Bytes{I16(fragment), Text("Lady Qiu")}));
  EXPECT_EQ(Find("txf_player_name").GetShownText(), "Lady Qiu");
  // A search leaves a last row that asks for the whole list again, this time without a name in the
  // request.
  TapAndWait("datagrid_player_item", 2);
  EXPECT_EQ(Sent(1181), I16(fragment)) << "the last row looks for others";
  server.Refuse(1181, 101);
  Type("txf_player_name", "");
  TapAndWait("btn_query");
  EXPECT_EQ(Sent(1181), (Bytes{I16(fragment), Text("")}));
  EXPECT_NE(player.Find("datagrid_player_item"), nullptr) << "the way to the others stays";
}

TEST_F(SnatchTest, OnlyAWonBattleWithLuckBringsTheFragment) {
  // The first two battles bring nothing and leave her at the list. The third, again with Lady Wen,
  // brings the fragment and leads back to the treasure.
  const struct {
    std::string_view holder;
    int held;
    bool returns;
  } battles[]{{"Lady Zhao", 0, false}, {"Lady Wen", 0, false}, {"Lady Wen", 1, true}};
  for (const auto& battle : battles) {
    SCOPED_TRACE(battle.holder);
    // The list is still open after a battle without gain, so it is opened for the first round and
    // then reused.
    if (!IsOpen("YRRobTreasurePlayerListLogic")) OpenHolders();
    Type("txf_player_name", battle.holder);
    // The search narrows the list to the named holder, so that the next tap on spt_plunder meets
    // her and nobody else.
    TapAndWait("btn_query");
    TapAndWait("spt_plunder");
    TapAndWait("btn_battle");
    EXPECT_FALSE(IsOpen("YRVSResultPreviewLogic"));
    Run(60s);
    EXPECT_EQ(Held(), battle.held);
    TapAndWait("btn_close_fight");
    EXPECT_EQ(IsOpen("YRRobTreasurePlayerListLogic"), !battle.returns);
    EXPECT_EQ(IsOpen("YRRobTreasureLogic"), battle.returns);
  }
}

TEST_F(SnatchTest, APlayerUnderATruceIsAskedFirst) {
  OpenHolders();
  // The server's time is in milliseconds, while the push wants seconds, so it is divided before a
  // minute is added.
  server.Push(3019, List8({{I16(4), I32(YRUtils::GetCurrServerTime() / 1000 + 60), U8(1), Text("")}}));
  Run(50ms);
  TapAndWait("spt_plunder");
  EXPECT_TRUE(Sees("under a truce"));
  TapAndWait("btn_cancel");
  EXPECT_FALSE(IsOpen("YRVSResultPreviewLogic"));
  TapAndWait("spt_plunder");
  TapAndWait("btn_ok");
  EXPECT_TRUE(IsOpen("YRVSResultPreviewLogic"));
}

TEST_F(SnatchTest, ThePreviewCountsWhatIsAtStake) {
  // Level 30 gives +130 for a victory, and a rival of level 999 gives nothing. B and C are equally
  // strong, but 900 victories raise the second stake to 8750 and 40 defeats lower it to 490.
  const struct {
    SnatchRival rival;
    std::vector<std::string> stakes;
  } cases[]{
      {{.roleName = "A", .roleLv = 30, .vc = 1001, .win_count = 10, .lose_count = 2},
       {"+130", "+600", "+97"}},
      {{.roleName = "B", .roleLv = 30, .vc = 1'000'000, .win_count = 900}, {"+130", "+8750", "+97"}},
      {{.roleName = "C", .roleLv = 30, .vc = 1'000'000, .lose_count = 40}, {"+130", "+490", "+97"}},
      {{.roleName = "D", .roleLv = 999, .vc = 1000}, {"+0", "+0", "+0"}},
  };
  for (const auto& one : cases) {
    OpenPreview(one.rival);
    EXPECT_EQ(ShownOf({"lbl_win_exp", "lbl_win_yl", "lbl_lose_exp"}), one.stakes) << one.rival.roleName;
    EXPECT_EQ(player.Find("spt_res"), nullptr) << "no fragment is named";
    TapAndWait("btn_close_");
  }
  // The preview counts with the client's copy of the silver, so the change on the server is pushed
  // first. Of 10 silver she can lose 3.
  server.world.Get<Practice::Player>().silver = 10;
  server.PushState(3014);
  Run(50ms);
  OpenPreview(cases[0].rival);
  EXPECT_EQ(Find("lbl_lose_yl").GetShownText(), "-3");
}

TEST_F(SnatchTest, ARefusedBattleCanBeAskedForAgain) {
  server.Refuse(1182, 101);
  OpenPreview({.roleName = "Lady Wen", .roleLv = 30, .propId = fragment});
  TapAndWait("btn_battle");
  EXPECT_TRUE(IsOpen("YRVSResultPreviewLogic"));
  // The tap had set the fight state. If the refusal left it standing, the second tap could not be
  // told from one during a battle.
  EXPECT_FALSE(YRUtils::GetFightState());
  TapAndWait("btn_battle");
  EXPECT_EQ(server.Count(1182), 2);
  EXPECT_EQ(Sent(1182), (Bytes{Text("Lady Wen"), I16(fragment)}));
}

TEST_F(SnatchTest, WhoLeavesBeforeTheBattleComesIsNotFightingAnyMore) {
  OpenPreview({.roleName = "Lady Wen", .roleLv = 30, .propId = fragment});
  // Uses Tap without waiting, so that she leaves while the answer is still on its way. The request
  // has gone out, but the battle that comes back must not open.
  Tap("btn_battle");
  ASSERT_TRUE(YRUtils::GetFightState());
  YRUtils::BackToMainLogic();
  Run(500ms);
  EXPECT_EQ(server.Count(1182), 1);
  EXPECT_FALSE(IsOpen("YRFightLogic"));
  EXPECT_FALSE(YRUtils::GetFightState());
}

TEST_F(SnatchTest, TheGuideHasAHolderOfItsOwn) {
  Enter();
  // Set after Enter and before the list opens, since the list decides at its opening whether the
  // guide is on.
  The<YRNewUserGuideManager::Progress>() = {.isInGuide = true, .step = 58};
  OpenHolders();
  EXPECT_TRUE(Sees("Lady Thistle") && Sees("Fair spoils"));
  EXPECT_FALSE(Sees("Look for others"));
  TapAndWait("spt_plunder");
  TapAndWait("btn_battle");
  // In the guide neither the list nor the battle uses its usual request. The holder appears
  // without 1181, and the battle is asked for with 1186.
  EXPECT_EQ(server.Count(1181) + server.Count(1182), 0);
  EXPECT_EQ(server.Count(1186), 1);
}

TEST_F(SnatchTest, NothingOpensForNobody) {
  const struct {
    YRDefine::View view;
    std::string_view logic;
  } screens[]{{YRDefine::UIView::rob_treasure_player_list, "YRRobTreasurePlayerListLogic"},
              {YRDefine::UIView::UIVSResultPreview, "YRVSResultPreviewLogic"}};
  Enter();
  for (const auto& screen : screens) {
    // No parameter was added, so both screens have to give up by themselves, the list even before
    // it asks the server.
    ZAVLogicUtil::OpenLogic(screen.view, YRUtils::GetMainLogic());
    Run(300ms);
    EXPECT_FALSE(IsOpen(screen.logic)) << screen.logic;
  }
  EXPECT_EQ(server.Count(1181), 0);
}

TEST_F(SnatchTest, WhoWasMetCanBeFoughtAgain) {
  Enter();
  // Two parameters are needed here, the rival for the stakes and the result preview for the kind
  // of meeting. This kind sends 1171 with the name alone instead of 1182 with a fragment.
  YRUtils::AddParam(Param::vs_preview_info, SnatchRival{.roleName = "Lady Wen", .roleLv = 40});
  YRUtils::AddParam(Param::rob_treasure_result_preview,
                    {.preview_type = "from_gongdou", .roleName = "Lady Wen"});
  Open({"UIRobTreasureResult", "UIVSResultPreview"});
  Picture("snatch-again");
  EXPECT_THAT(ShownOf({"lbl_win_exp", "lbl_win_yl", "lbl_lose_exp", "lbl_lose_yl"}),
              ElementsAre("+140", "+0", "+26", "-30000"));
  TapAndWait("btn_battle");
  EXPECT_EQ(Sent(1171), Text("Lady Wen"));
  EXPECT_FALSE(IsOpen("YRRobTreasureResultLogic"));
}

}  // namespace
