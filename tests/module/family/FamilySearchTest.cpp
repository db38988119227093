/*
 * Follows a player without a family through finding one, founding one and choosing a side of the
 * palace. The constructor takes her out of her family on the practice server before any screen
 * opens; tests then adjust her camp, VIP level or items there in the same way. List and card show
 * the same families, so several tests act on one and check the other. Where the client has to
 * refuse by itself, the proof is that the request was not sent.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/family/Doors.h"
#include "module/family/Views.h"
#include "practice/family/House.h"
#include "tests/PalaceTest.h"
#include "util/things/FamilyCards.h"

namespace {

/// A player without a family.
struct FamilySearchTest : PalaceTest {
  YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();

  // Has to happen before the first screen opens, or the client would start out with a family.
  FamilySearchTest() { server.world.Get<Practice::Player>().family = 0; }
  // Numbers count from 1, so with 2 it reads the button in the second row.
  std::string Title(std::string_view button, int number = 1) {
    return Find<CZAVBtn>(button, number).GetTitle();
  }
};

TEST_F(FamilySearchTest, SheAppliesFromTheListAndFromACard) {
  Open(YRDefine::UIView::league_select);
  EXPECT_EQ(Sent(1366), (Bytes{I32(1), I16(5), Practice::Text("")}));
  TapAndWait("btn_apply", 2);
  // The second row is family 103. The same number must come back when the application is withdrawn
  // through its card.
  EXPECT_EQ(Sent(1352), I32(103));
  EXPECT_EQ(Title("btn_apply", 2), "Take back");
  // Only the tapped row may change its button.
  EXPECT_EQ(Title("btn_apply", 1), "Apply");

  TapAndWait("spt_head", 2);
  // With the card open this tap meets the card's button and not one in the list. Because she has
  // applied, it takes the application back.
  TapAndWait("btn_apply");
  EXPECT_EQ(Sent(1353), I32(103));
  EXPECT_FALSE(IsOpen("YRLeagueInfoViewLogic"));
  EXPECT_EQ(Title("btn_apply", 2), "Apply") << "the list has heard it";
  EXPECT_TRUE(Sees("You took your application back"));
}

TEST_F(FamilySearchTest, EachSideOfThePalaceHasFamiliesOfItsOwn) {
  Open(YRDefine::UIView::league_select);
  EXPECT_TRUE(Sees("Lotus") && !Sees("Crane"));
  // The list is left first, so that it opens anew and asks for the families of the new camp.
  YRUtils::BackToMainLogic();
  server.world.Get<Practice::Player>().camp = 2;
  Open(YRDefine::UIView::league_select);
  EXPECT_TRUE(Sees("Crane") && !Sees("Lotus"));
}

TEST_F(FamilySearchTest, AFamilyTakesHerInWhileSheWaits) {
  Open(YRDefine::UIView::league_select);
  TapAndWait("btn_apply", 2);
  TapAndWait("spt_head", 1);
  // Long enough for the family to accept her. The hall has to wait while a card is open and comes
  // up once she closes it.
  Run(21s);
  EXPECT_TRUE(IsOpen("YRLeagueInfoViewLogic")) << "nothing is taken out of her hands";
  TapAndWait("btn_close");
  EXPECT_TRUE(IsOpen("YRLeagueRootLogic"));
  EXPECT_TRUE(Sees("Nine Bridges"));
}

TEST_F(FamilySearchTest, ANameIsSearchedFor) {
  Open(YRDefine::UIView::league_select);
  Type("txf_league_name", "Umb");
  TapAndWait("btn_search");
  EXPECT_TRUE(Sees("Wet Umbrella") && !Sees("Lotus"));
  // A reply with a total of 0 and an empty list, which must bring a notice and not just a bare
  // screen.
  server.Answer(1366, I32(1), I16(5), I32(0), Practice::Text(""), I16(0), List8({}));
  TapAndWait("btn_search");
  EXPECT_TRUE(Sees("There is no such family"));
}

TEST_F(FamilySearchTest, OnlySoundNamesAndPasswordsFoundAFamily) {
  struct Attempt {
    const char *name, *password, *notice;
  };
  constexpr const char *good = "梅花", *aboutName = "family name has", *aboutLength = "has 3 to 12 letters",
                       *aboutLetters = "only letters and digits";
  // Each line breaks one rule. Names fail with one sign, with six, and with a Latin letter among
  // them; two are enough. Passwords fail at 2 and at 13 letters, just outside 3 to 12, and with an
  // underscore or a space.
  const Attempt attempts[]{
      {"梅", "abc", aboutName},     {"梅花梅花梅花", "abc", aboutName},
      {"梅花x", "abc", aboutName},  {good, "", "write your password"},
      {good, "ab", aboutLength},    {good, "abcdefghijklm", aboutLength},
      {good, "ab_c", aboutLetters}, {good, "ab c", aboutLetters},
  };
  Open(YRDefine::UIView::league_create);
  for (const auto& [name, password, notice] : attempts) {
    Type("txf_name", name);
    Type("txf_password", password);
    TapAndWait("btn_create");
    EXPECT_TRUE(Sees(notice)) << name << " " << password;
    // The notice has to be gone before the next attempt, as several share the same words.
    Run(4s);
  }
  EXPECT_EQ(server.Count(1351), 0);
  // Twelve is the longest password allowed. The name field still holds the good name of the last
  // attempt.
  Type("txf_password", "123456789012");
  TapAndWait("btn_create");
  EXPECT_EQ(server.Count(1351), 1);
  EXPECT_TRUE(IsOpen("YRLeagueRootLogic"));
  // Who founds a family is its head, post 1.
  EXPECT_EQ(family.GetLeaguePost(), 1);
}

TEST_F(FamilySearchTest, OnlyFromVip2) {
  server.world.Get<Practice::Player>().vipLevel = 1;
  Open(YRDefine::UIView::league_select);
  TapAndWait("btn_create_league");
  // The confirmation can be given, but the level is checked before the form opens.
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("from VIP 2"));
  EXPECT_FALSE(IsOpen("YRLeagueCreateLogic"));
}

TEST_F(FamilySearchTest, ANewcomerChoosesHerSide) {
  server.world.Get<Practice::Player>().camp = 0;
  Open(YRDefine::UIView::camp_select);
  Picture("family-camps");
  TapAndWait("btn_chance");
  // Leaving the choice to chance is asked about first, and cancelling must send nothing.
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1007), 0);
  TapAndWait("btn_chance");
  TapAndWait("btn_ok");
  // The client sends 3 for chance and the server picks the side. So the camp kept afterwards is 2,
  // from the reply, and not the 3 that was sent.
  EXPECT_EQ(Sent(1007), U8(3));
  EXPECT_EQ(family.GetCampId(), 2);
  EXPECT_TRUE(Sees("Welcome to the west palace"));
  EXPECT_TRUE(IsOpen("YRLeagueSelectLogic"));
}

TEST_F(FamilySearchTest, LaterThereIsOnlyTheOtherSide) {
  // Changing sides later uses up an item, whose number 1117 goes out together with the new side.
  server.world.Get<Practice::Items>().all = {{1, 1117, 1}};
  Open(YRDefine::UIView::camp_select);
  EXPECT_TRUE(Sees("Your home") && !Sees("ferryman") && !Sees("East palace"));
  TapAndWait("btn_west");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1008), (Bytes{U8(2), I16(1117)}));
  Open(YRDefine::UIView::camp_select);
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRLeagueSelectLogic"));
}

TEST_F(FamilySearchTest, WhoHasAFamilyCanOnlyLookAtTheCard) {
  server.world.Get<Practice::Player>().family = 71;
  Enter();
  // The names hold percent signs on purpose: they must appear as written and not be taken for
  // places in a format text.
  YRUtils::OpenFamilyCard({.league_id = 7, .league_name = "%s%n", .league_level = 99, .league_leader = "Q%d"},
                          YRUtils::GetMainLogic());
  Run(300ms);
  EXPECT_TRUE(Sees("%s%n(Lv99)") && Sees("Head: Q%d"));
  // She belongs to a family already, so the card of another one can be read but not applied to.
  EXPECT_FALSE(Find<CZAVBtn>("btn_apply").IsEnabled());
}

}  // namespace
