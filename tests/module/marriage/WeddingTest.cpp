/*
 * Covers proposals, married life, parting and adoption in the marriage window, again by tapping
 * through the views and checking requests and words. The proposals fixture searches by name and
 * opens the letters tab; the wedding fixture adds a marriage written straight into the practice
 * world, and the orphans build on that. World state is set before the view opens, or is followed
 * by a push that tells the client. Names and letters with tags in them are used to check that they
 * appear as plain text.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "framework/TouchDispatcher.h"
#include "module/marriage/Doors.h"
#include "module/marriage/Views.h"
#include "practice/mail/Mailbox.h"
#include "practice/marriage/Wedding.h"
#include "tests/PalaceTest.h"

namespace {

struct ProposalsTest : PalaceTest {
  void Search(std::string_view name) {
    // The name is sent by the Enter key, not by a button; the half second after it leaves room for
    // the answer.
    Type("txf_player_name", name);
    TouchDispatcher().EditKey(EditKey::Enter, false, false);
    Run(500ms);
  }
  void OpenLetters() {
    Open(YRDefine::UIView::marriage);
    TapAndWait("btn_tab_1");
  }
};

struct WeddingTest : ProposalsTest {
  void OpenMarried(std::string_view partner = "Captain Rong") {
    // Replaces the whole wedding, so fields not named here fall back to their defaults. It must
    // come before the view opens. The intimacy of 100 is the base from which a deed worth 5 leads
    // to 105.
    server.world.Get<Practice::Wedding>() = {.partner = std::string(partner), .intimacy = 100};
    Open(YRDefine::UIView::marriage);
  }
};

}  // namespace

TEST_F(ProposalsTest, AProposalIsSentAndAccepted) {
  OpenLetters();
  Picture("marriage-suggested");
  TapAndWait("btn_tiqin");
  Type("tfd_content", "Tea? For ever?");
  Picture("marriage-proposal");
  TapAndWait("btn_do1");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1269), (Bytes{Text("Old Hu"), I16(1100), U8(1), Text("Tea? For ever?")}));
  Run(2s);
  EXPECT_TRUE(Sees("Old Hu:") && Sees("Tea? For ever?") && !Sees("Yes!"));
  Picture("marriage-letter-sent");
  TapAndWait("node_bg");
  EXPECT_TRUE(Sees("Waiting for an answer"));
  // One open letter blocks a second: while Old Hu has not answered, a search for somebody else
  // ends in a message instead of the writing window.
  Search("Captain Rong");
  EXPECT_TRUE(Sees("You still wait for an answer from Old Hu."));
  EXPECT_EQ(server.Count(1071), 1);
  // Long enough for the practice world to let Old Hu say yes. The marriage must then show in three
  // places: the model, the mailbox and the page, which changes from proposals to married life.
  Run(10s);
  EXPECT_EQ(YRCacheManager::GetMarriageCacheModel().GetMyCouple(), "Old Hu");
  EXPECT_EQ(server.world.Get<Practice::Mailbox>().letters.front().from, "Old Hu") << "who has said yes";
  EXPECT_TRUE(Sees("We two") && !Sees("Proposals"));
}

TEST_F(ProposalsTest, ANoIsSeenWhenTheTabIsOpenedAgain) {
  // The same letter each time, with another state: 0 still waits, while 3 and 2 are the two ways
  // in which it ended without a wedding.
  const auto answer = [this](int state) {
    server.Answer(1270, I32(1), I16(7), I32(1),
                  List32({{I32(4), I16(1100), I32(1), Text("Tea?"), U8(state), Text("Old Hu"), U8(1), I16(40),
                           I32(3), Text(""), U8(0), I32(7), U8(1)}}));
  };
  answer(0);
  OpenLetters();
  EXPECT_TRUE(Sees("Waiting for an answer"));
  for (const auto& [state, words] : {std::pair(3, "The letter of"), std::pair(2, "Your letter of")}) {
    // Nothing is pushed here, so the new state has to be in place before the tab is left and
    // opened again, which is when the client asks for it.
    answer(state);
    TapAndWait("btn_tab_2");
    TapAndWait("btn_tab_1");
    EXPECT_TRUE(Sees(words)) << state;
    Picture("marriage-letter-" + std::to_string(state));
  }
  Search("Captain Rong");
  EXPECT_TRUE(IsOpen("YRMarriageProposalLogic")) << "she is free to write again";
}

TEST_F(ProposalsTest, NotEverybodyCanBeAsked) {
  OpenLetters();
  // Each name fails for a different reason, and the last one is the player's own. The message
  // alone is not enough: the writing window must stay closed as well.
  const struct {
    std::string name;
    const char* says;
  } cases[]{{"Little Crane", "too young"}, {"Lord Shen", "they are married"}, {"Lan Yue", "marry yourself"}};
  for (const auto& one : cases) {
    Search(one.name);
    EXPECT_TRUE(Sees(one.says)) << one.name;
    EXPECT_FALSE(IsOpen("YRMarriageProposalLogic"));
    Run(3s);
  }
}

TEST_F(ProposalsTest, ALetterIsAnswered) {
  Enter();
  server.Do([](Practice::Reply& reply) { Practice::Propose(reply, "Captain Rong", "Marry <b>me</b>!"); });
  OpenLetters();
  // A letter waits for one day, and a few moments of it have already gone.
  EXPECT_TRUE(Sees("23:59:"));
  TapAndWait("btn_view");
  Run(2s);
  // The angle brackets of the letter are shown as full-width signs, so a tag typed by a player
  // stays text.
  EXPECT_TRUE(Sees("Marry ＜b＞me＜/b＞!"));
  Picture("marriage-letter");
  // A refused answer must not close the letter, or she would lose the chance to answer. When 1271
  // is allowed, the same button closes it.
  server.Refuse(1271, 102);
  TapAndWait("btn_agree");
  EXPECT_TRUE(IsOpen("YRMarriageProposalBookLogic")) << "she can still answer";
  server.TakeOrder("allow 1271");
  TapAndWait("btn_agree");
  EXPECT_FALSE(IsOpen("YRMarriageProposalBookLogic"));
  EXPECT_FALSE(Find("btn_tab_0").GetIsVisible() && Sees("Letters")) << "who is married writes no proposals";
}

TEST_F(ProposalsTest, ALetterThatComesKeepsHerFromNothing) {
  Open(YRDefine::UIView::marriage);
  // With 1270 left unanswered, a request sent because of the push would leave the loading
  // animation on screen, which is what the loop looks for on both tabs.
  server.Ignore(1270);
  for (const char* tab : {"btn_tab_0", "btn_tab_1"}) {
    TapAndWait(tab);
    Run(31s);  // whatever it has asked for itself
    server.Push(3059, I32(1));
    Run(100ms);
    EXPECT_FALSE(YRUtils::IsShowLoadingAnimation()) << tab;
  }
}

TEST_F(WeddingTest, WhatTheyDoTogetherBringsThemCloser) {
  OpenMarried();
  Picture("marriage-life");
  TapAndWait("btn_tymy");
  Run(1s);
  EXPECT_EQ(Sent(1260), U8(1));
  EXPECT_TRUE(Sees("You and Captain Rong counted the carp in the pond. Intimacy +5."));
  Picture("marriage-carp");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("105") && Sees("Shared Umbrella"));
  // This deed costs yuanbao and asks first; after cancel the count of 1260 is still the one from
  // the free deed.
  TapAndWait("btn_wsyy");
  EXPECT_TRUE(Sees("for 20 yuanbao?"));
  TapAndWait("btn_cancel");
  EXPECT_EQ(server.Count(1260), 1);
}

TEST_F(WeddingTest, ADeedMayBringNothing) {
  OpenMarried();
  server.Push(3042, U8(9), Text("0"));
  Run(100ms);
  EXPECT_TRUE(Sees("None yet")) << "the couple's place";
  Picture("marriage-no-place");
  // A reply with no gain and an empty text must still give a full sentence with zeros in it.
  server.Answer(1260, U8(1), I32(0), Text(""));
  TapAndWait("btn_tymy");
  Run(1s);
  EXPECT_TRUE(Sees("Intimacy +0. You gained 0 experience"));
}

TEST_F(WeddingTest, ACoupleThatIsFoundIsNotNobody) {
  OpenMarried();
  TapAndWait("btn_tab_2");
  Search("Lord Shen");
  EXPECT_TRUE(Sees("Lady Hua"));
  // The text about missing couples is for an empty list; a search that finds one must not bring it
  // up.
  EXPECT_FALSE(Sees("no other couples"));
}

TEST_F(WeddingTest, ADayHasItsEnd) {
  OpenMarried();
  // The client learns from this push that the day's measure is full, and then turns the tap down
  // itself without sending 1260.
  server.Push(3042, U8(2), Text("40"));
  Run(100ms);
  TapAndWait("btn_gcyb");
  EXPECT_TRUE(Sees("enough romance"));
  EXPECT_EQ(server.Count(1260), 0);
}

TEST_F(WeddingTest, NoPictureShowsWhatWasRefused) {
  OpenMarried();
  // The picture of the deed may open when the server has agreed, not already at the tap.
  server.Refuse(1260, 102);
  TapAndWait("btn_gcyb");
  EXPECT_TRUE(Sees("That cannot be done"));
  EXPECT_FALSE(IsOpen("YRMarriageLoversInteractionLogic"));
}

TEST_F(WeddingTest, ANameIsNoMarkup) {
  OpenMarried("μ<b>Wen");
  TapAndWait("btn_gcyb");
  Run(1s);
  EXPECT_TRUE(Sees("μ＜b＞Wen drew a moustache on your portrait, and μ＜b＞Wen is not sorry"));
}

TEST_F(WeddingTest, TheLetterOfPartingEndsIt) {
  // The page does not keep this order: the first button uses the item numbered 2, the letter of
  // parting, as the I16(2) in the request shows. The notice, 1007, stays disabled until she is
  // single, and then takes the first button.
  server.world.Get<Practice::Items>().all = {{1, 1007, 1}, {2, 1008, 1}};
  OpenMarried();
  TapAndWait("btn_right");
  EXPECT_TRUE(Find<CZAVBtn>("btn_use", 1).GetIsEnabled());
  EXPECT_FALSE(Find<CZAVBtn>("btn_use", 2).GetIsEnabled()) << "who is married seeks nobody";
  Picture("marriage-parting");
  TapAndWait("btn_use");
  EXPECT_TRUE(Sees("Use Letter of Parting now?"));
  TapAndWait("btn_ok");
  Run(1s);
  EXPECT_EQ(Sent(1031), (Bytes{I16(2), I16(1), Text("nil")}));
  EXPECT_TRUE(Sees("You and Captain Rong go separate ways"));
  Picture("marriage-parted");
  TapAndWait("btn_ok");
  TapAndWait("btn_use");  // now the notice is the one that can be used
  TapAndWait("btn_ok");
  TapAndWait("btn_all");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1261), (Bytes{U8(2), I16(1007)}));
  EXPECT_FALSE(IsOpen("YRMarriageZhaoqinbangSelectLogic"));
}

struct OrphansTest : WeddingTest {};

TEST_F(OrphansTest, AChildFindsAHome) {
  // Level 30 is too low for a single woman, who needs 100, but enough once she is married. The
  // same tap before and after the wedding shows the difference.
  server.world.Get<Practice::Player>().level = 30;
  Open(YRDefine::UIView::marriage_gueryuan);
  Picture("orphanage");
  TapAndWait("btn_lingyang");
  EXPECT_TRUE(Sees("from level 100")) << "alone";
  server.Do([](Practice::Reply& reply) { Practice::Marry(reply, "Captain Rong"); });
  Run(100ms);
  TapAndWait("btn_lingyang");
  EXPECT_TRUE(Sees("For 200 yuanbao, give the little prince Little Drum a home?"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1673), I64(9001));
  EXPECT_FALSE(Sees("Little Drum"));
  EXPECT_TRUE(Sees("1800"));
  // Writing to the world does not reach the client; the push of 3001 does. With 5 yuanbao the next
  // child, at 120, is out of reach, and the earlier price of 200 had left 1800 of 2000.
  server.world.Get<Practice::Player>().yuanbao = 5;
  server.PushState(3001);
  Run(500ms);
  TapAndWait("btn_lingyang");
  EXPECT_TRUE(Sees("You need 120 yuanbao"));
  TapAndWait("btn_cancel");
  server.Answer(1672, List32({}));
  TapAndWait("btn_tab_1");
  EXPECT_TRUE(Sees("No little princess is waiting"));
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRMarriageRootLogic"));
}
