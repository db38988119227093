/*
 * Sends the pushes about the family, the marriage and the princes, then checks the caches they
 * fill and the screens they open or close. The rows of a test share its caches and run in order,
 * so later rows rely on earlier ones. FakeBottomBar counts taps on the family button, which shows
 * whether the client led a player without a family to that screen.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/family/FamilyScreen.h"
#include "module/mainscene/BottomBar.h"
#include "platform/texts/XMLManager.h"
#include "tests/session/pushes/PushTest.h"
#include "util/Fight.h"

using YRCacheManager::GetLeagueCacheModel, YRCacheManager::GetMarriageCacheModel,
    YRCacheManager::GetPrinceInfoCacheModel;

namespace {

struct FakeBottomBar final : ZAVUILogicExtend, BottomBar {
  int taps = 0;
  void OnBtnLeagueClicked() override { ++taps; }
  void OnSptHaremClick() override {}
};

using FamilyPushesTest = PushTest;

TEST_F(FamilyPushesTest, TellOfTheFamily) {
  // A reference to the cache itself, so each check sees what the push before it has just changed.
  const auto& family = GetLeagueCacheModel();
  Expect({
      {3040,
       {I32(12), Text("Plum"), U8(4), Text("Welcome"), U8(2), I32(5), I32(6), Text("secret"), U8(2)},
       "",
       [&] {
         EXPECT_EQ(family.GetLeagueName() + family.GetLeaguePassword(), "Plumsecret");
         EXPECT_EQ(family.GetDelegateState(), 2);
       }},
      {3033,
       {I32(9), I32(7)},
       "updateRoleDonationInfoEvent",
       [&] {
         // One push has to reach two caches. It carries 9 as the total and 7 as the remainder, so
         // the difference is 2 for the family and for the role.
         EXPECT_EQ(family.GetContributionTotal() - family.GetContributionRemain(), 2);
         EXPECT_EQ(Role().GetLeagueAllDonation() - Role().GetLeagueCurrDonation(), 2);
       }},
      {3039, List8({{U8(3), U8(8)}}), "", [&] { EXPECT_EQ(family.GetLeaguePracticeLevel(3), 8); }},
      {3043, List8({{U8(5), U8(1), I32(900)}}), "",
       [&] { EXPECT_EQ(family.GetBuildBufs().at(5).building_final_time, 900); }},
      {3050, I32(3), "updateapplynumber", [&] { EXPECT_EQ(family.GetLeagueApplyNumber(), 3); }},
      {3085, U8(2), "", [&] { EXPECT_EQ(family.GetVoteStatus(), 2); }},
      {3090, I32(4), "", [&] { EXPECT_EQ(family.GetLeagueDelegateCount(), 4); }},
      {3213, I32(77), "", [&] { EXPECT_EQ(family.GetLeagueWarValue(), 77); }},
      {1354, {U8(1), Text("Mei")}, "", {}},
  });
}

TEST_F(FamilyPushesTest, WhoLosesTheFamilyIsLedToAnother) {
  const auto bar = OpenFake<FakeBottomBar>(YRDefine::Logic::common_bottom);
  // The body of 3044: what happened, the new post, and a number and a name that these cases leave
  // blank.
  const auto change = [](int kind, int post) { return Bytes{U8(kind), U8(post), I32(0), Text("")}; };
  const auto& family = GetLeagueCacheModel();
  GetLeagueCacheModel().SetLeagueId(12);
  Run(20ms);
  // Kind 3 sets the post to 1. The unknown kind 9 changes nothing, although it carries post 4.
  // Kind 4 clears the family but taps no button: the sum is 0 because both parts are.
  Expect({
      {3044, change(3, 1), "", [&] { EXPECT_EQ(family.GetLeaguePost(), 1); }},
      {3044, change(9, 4), "", [&] { EXPECT_EQ(family.GetLeaguePost(), 1); }},
      {3044, change(4, 0), "", [&] { EXPECT_EQ(family.GetLeagueId() + bar->taps, 0); }},
  });
  // Being a FamilyScreen is what marks this screen for closing when the family is lost.
  struct Hall : ZAVUILogicExtend, FamilyScreen {};
  const auto hall = OpenFake<Hall>("YRLeagueRootLogic");
  GetLeagueCacheModel().SetLeagueId(12);
  YRUtils::SetFightState(true);  // as while the family fights
  // Unlike kind 4 above, kind 2 also ends the fight, closes the hall and taps the family button
  // once, which opens the screen checked below.
  Push(change(2, 0), 3044);
  EXPECT_FALSE(YRUtils::GetFightState());
  EXPECT_EQ(family.GetLeagueId(), 0);
  EXPECT_EQ(bar->taps, 1);
  EXPECT_TRUE(hall->GetWaitForDestroy());
  Run(500ms);  // it slides in
  EXPECT_TRUE(Sees(XMLManager::GetString("K_league_leagueinfo2")));
}

TEST_F(FamilyPushesTest, TellOfTheMarriage) {
  const auto& marriage = GetMarriageCacheModel();
  // One fighter in the lists at the end of 3038 and 3037. Just the id varies, so the checks can
  // tell the fighters apart.
  const auto fighter = [](int id) {
    return Bytes{I32(id), Text("An"), I16(9), U8(1), I32(1), I32(2), I32(3), Text(""), U8(0), U8(1)};
  };
  const std::string event = "updateMarriageInfoEvent";
  // 3041 brings both names first and both role ids last, so a field read wrongly in between would
  // spoil the wife's id 9. 3042 sends the intimacy as the text "60", which is kept as a number.
  // 3087 then replaces Bo with Bao.
  Expect({
      {3041,
       {Text("Bo"), Text("Lan Yue"), I32(50), U8(1), I16(3), U8(0), Text(""), U8(0), Text(""), U8(0), I32(8),
        I32(9)},
       event,
       [&] {
         EXPECT_EQ(marriage.GetMyCouple(), "Bo");
         EXPECT_EQ(marriage.GetMarriageInfo().wife_role_id, 9);
       }},
      {3042, {U8(1), Text("60")}, event, [&] { EXPECT_EQ(marriage.GetMyIntimacy(), 60); }},
      {3087, {U8(1), Text("Bao")}, "", [&] { EXPECT_EQ(marriage.GetMyCouple(), "Bao"); }},
      {3038,
       {Text("Mei"), I16(9), U8(0), Text(""), U8(0), I32(21), U8(99), U8(1), I32(800),
        List32({fighter(31), fighter(32)})},
       "",
       [&] { EXPECT_EQ(marriage.GetMarriageRobLimit(1, 10).rows.size(), 2u); }},
      {3037,
       {Text("An"), I16(9), U8(1), Text(""), U8(0), I32(21), U8(1), Text("Mei"), I16(9), U8(0), Text(""),
        U8(0), I32(22), U8(1), I32(5), List32({fighter(33)})},
       "",
       [&] { EXPECT_EQ(marriage.GetUndermineLoversInfo().undermine_tbl.at(0).role_id, 33); }},
  });
}

TEST_F(FamilyPushesTest, PrincesGrowUp) {
  const auto& princes = GetPrinceInfoCacheModel();
  const auto prince = [](int id) {
    Bytes bytes{I64(id), Text("Yu"), I32(4), I32(3), I32(2), I32(1), I16(7), I32(0), U8(1)};
    // Appends fourteen numbers, 10 to 23, by wrapping the bytes so far together with the next one.
    // The paint is the last of them, hence the 23 below.
    for (int value = 10; value < 24; ++value) bytes = {bytes, I32(value)};
    return bytes;
  };
  // 3208 must come first, since the later rows add courses and clothes to its princes 61 and 62.
  // The empty 1651 still lets the start go on.
  Expect({
      {3208, List32({prince(61), prince(62)}), "PostSocketLiner, PrinceInfoChanged",
       [&] {
         EXPECT_EQ(princes.GetPrinceInfoById(61)->princePaint, 23);
         EXPECT_EQ(princes.GetPrinceLvById(62), 7);
       }},
      {3209, List32({{I64(61), List32({{U8(1), U8(2), I16(3), I32(900)}})}, {I64(62), List32({})}}),
       "PostSocketLiner, PrinceClassInfoChanged",
       [&] { EXPECT_EQ(princes.GetPrinceCourseDataById(61).at(0).princeClassOverTime, 900); }},
      {3210, List32({{I64(61), List32({I16(5), I16(6)})}}), "PostSocketLiner, prince_cloth_change_event",
       [&] { EXPECT_EQ(princes.GetPrinceClothDataById(61).size(), 2u); }},
      {3211, List32({I64(61), I64(99)}), "PrinceInfoChanged",
       [&] {
         // Of the two ids in 3211 only 61 is known, so one prince of two remains. His clothes go
         // with him, but his course stays in the cache.
         EXPECT_EQ(princes.GetOwnPrinceNum(), 1);
         EXPECT_TRUE(princes.GetPrinceClothDataById(61).empty());
         EXPECT_EQ(princes.GetPrinceCourseDataById(61).size(), 1u);
       }},
      {3212,
       {U8(1), I32(2'000'000'000), U8(0)},
       "prince_bear_info_change_event",
       [&] { EXPECT_EQ(princes.GetBearInfo_status(), 1); }},
      {1651, {}, "PostSocketLiner", {}},
  });
}

}  // namespace
