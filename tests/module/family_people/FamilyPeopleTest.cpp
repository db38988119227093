/*
 * Tests the screens about a family's people: members and applicants, posts, the vote for a head,
 * and delegates. The practice server's house holds the members, and SetPost changes the player's
 * post there and pushes it, so an open screen has to follow. Offers tells whether a button is
 * there at all, which is how most rights show. Many tests note a request count first and compare
 * it after acting, to see whether a list was asked for again.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/family/FamilyMembers.h"
#include "module/family_people/Doors.h"
#include "practice/family/House.h"
#include "practice/Now.h"
#include "tests/PalaceTest.h"
#include "util/screens/Jumps.h"

namespace {

struct FamilyPeopleTest : PalaceTest {
  Practice::House& house = server.world.Get<Practice::House>();

  // Changing the house alone would leave the screen as it was. The push tells the client, and the
  // short run lets it redraw.
  void SetPost(std::uint8_t post) {
    house.Herself().post = post;
    server.PushState(3040);
    Run(100ms);
  }
  // Asks for the first node of that name and takes its absence as an answer, not as a failure.
  bool Offers(std::string_view button) const { return player.Find(button, 1) != nullptr; }
};

TEST_F(FamilyPeopleTest, WhatAMemberMayDoFollowsHerPost) {
  Open(YRDefine::UIView::league_member);
  EXPECT_TRUE(Offers("btn_post"));
  EXPECT_TRUE(Offers("btn_expel"));
  EXPECT_TRUE(Offers("btn_leave"));
  EXPECT_FALSE(Offers("btn_password")) << "that is the head's";
  EXPECT_TRUE(Sees("Delegate for"));
  Picture("family-members");

  // The applicants' tab is open when the post is lost. It has to close along with its button, or
  // she could still accept people without the right to.
  TapAndWait("btn_apply");
  EXPECT_TRUE(Offers("btn_agree"));
  SetPost(9);
  EXPECT_FALSE(Offers("btn_apply"));
  EXPECT_FALSE(Offers("btn_agree")) << "the applicants' tab has closed";
  EXPECT_FALSE(Offers("btn_post"));
  EXPECT_TRUE(Offers("btn_leave"));
}

TEST_F(FamilyPeopleTest, AReplyThatNamesNoPageEndsTheWaiting) {
  const Bytes member{I32(7), Text("Mei"), I16(9), U8(0),  U8(9),    I32(0),
                     I32(0), I32(0),      U8(0),  I32(0), Text(""), U8(0)};
  // The reply holds one member, but under page 0 or page 4, neither of which fits what was asked.
  // The member isn't shown, and the list must still say that nobody is there instead of waiting
  // on.
  for (const int page : {0, 4}) {
    server.Answer(1363, I32(page), I16(5), I32(3), List8({member}));
    Open(YRDefine::UIView::league_member);
    EXPECT_TRUE(Sees("Nobody is at home")) << page;
    // Left each time, so that the second round opens the list anew with its own reply.
    YRUtils::BackToMainLogic();
    Run(1s);
  }
}

TEST_F(FamilyPeopleTest, APostIsGiven) {
  Open(YRDefine::UIView::league_member);
  // Opening the list has asked already, so only requests after this point count.
  const int asked = server.Count(1363);
  TapAndWait("btn_post");
  EXPECT_TRUE(Sees("Plum Rain is First Line now"));
  TapAndWait("btn_set");
  EXPECT_TRUE(Sees("Give Plum Rain this post: Side Line?"));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1371), (Bytes{U8(4), Text("Plum Rain")}));
  EXPECT_FALSE(IsOpen("YRFamilyPostLogic"));
  EXPECT_GT(server.Count(1363), asked) << "the members are shown anew";
  // The screen shows what was agreed; this checks that the practice server has really changed the
  // post to 4.
  EXPECT_EQ(house.Find("Plum Rain")->post, 4);
}

TEST_F(FamilyPeopleTest, WhoHasHandedTheFamilyOverMayLeaveIt) {
  // The posts are set so that the player is head and Lady Wen second. Both have to be in place
  // before the list opens.
  house.Find("Lady Wen")->post = 2;
  house.Herself().post = 1;
  Open(YRDefine::UIView::league_member);
  TapAndWait("btn_leave");
  EXPECT_TRUE(Sees("Hand the family over first"));
  const int asked = server.Count(1363);
  TapAndWait("btn_post");
  TapAndWait("btn_set");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1371), (Bytes{U8(1), Text("Lady Wen")}));
  EXPECT_EQ(server.Count(1363), asked) << "the list stays where it is";
  // The rights go at once with the post although the list isn't loaded again.
  EXPECT_FALSE(Offers("btn_post") || Offers("btn_expel") || Offers("btn_password"));
  // The same button that refused her as head now asks the plain question.
  TapAndWait("btn_leave");
  EXPECT_TRUE(Sees("for good?"));
}

TEST_F(FamilyPeopleTest, NobodyGivesHerFamilyAwayByASlip) {
  house.Find("Lady Wen")->post = 2;
  house.Herself().post = 1;
  Enter();
  YRUtils::Open(YRDefine::UIView::league_newmembers, YRDefine::Param::btn_click("B"));
  Run(500ms);
  // Handing over can't be undone by the one who did it, so this tap only asks. The count of 0
  // proves that nothing has gone out before the confirmation.
  TapAndWait("btn_turnto");
  EXPECT_TRUE(Sees("Give Lady Wen this post: Head of the Family?"));
  EXPECT_EQ(server.Count(1371), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1371), (Bytes{U8(1), Text("Lady Wen")}));
}

TEST_F(FamilyPeopleTest, WhoIsWelcomedStandsAmongTheMembers) {
  Open(YRDefine::UIView::league_member);
  TapAndWait("btn_apply");
  const int before = server.Count(1363);
  TapAndWait("btn_agree");
  EXPECT_EQ(Sent(1354), (Bytes{U8(1), Text("Little Crane")}));
  EXPECT_FALSE(Sees("Little Crane"));
  // Going back to the first tab must ask for the members again, since the list loaded earlier
  // doesn't hold the newcomer.
  TapAndWait("btn_tab_0");
  EXPECT_GT(server.Count(1363), before);

  // An answer that the server refuses shows who is left as well.
  TapAndWait("btn_apply");
  const int asked = server.Count(1378);
  server.Refuse(1354, 102);
  TapAndWait("btn_refuse");
  // The refusal means that her list of applicants may be out of date, so it is asked for once
  // more.
  EXPECT_EQ(server.Count(1378), asked + 1);
  EXPECT_TRUE(Sees("Captain Rong"));
}

TEST_F(FamilyPeopleTest, TheWorldIsCalledEveryTenMinutes) {
  Open(YRDefine::UIView::league_member);
  TapAndWait("btn_add_member");
  EXPECT_EQ(server.Count(1377), 1);
  // Just under the 600 seconds, so the second call has to be held back by the client. Four seconds
  // more take it past the limit.
  Run(598s);
  TapAndWait("btn_add_member");
  EXPECT_EQ(server.Count(1377), 1);
  Run(4s);
  TapAndWait("btn_add_member");
  EXPECT_EQ(server.Count(1377), 2);
}

TEST_F(FamilyPeopleTest, AVoteNeedsACandidate) {
  Open(YRDefine::UIView::UILeaderVote);
  TapAndWait("btn_vote");
  EXPECT_TRUE(Sees("Choose somebody first"));
  Run(3s);
  // Rows count from 0 or 1 as the grid has it; what matters is that this one is Plum Rain, as the
  // message below shows.
  TapAndWait("datagrid_family_vote", 3);
  // After a refusal the screen stays open with the choice still made, which the next part needs.
  server.Refuse(1387, 102);
  TapAndWait("btn_vote");
  EXPECT_EQ(Sent(1387), Text("Plum Rain"));
  EXPECT_TRUE(IsOpen("YRLeaderVoteLogic"));

  auto& members = house.members;
  // The chosen candidate leaves while the connection is down, so the client can't hear of it until
  // it is back.
  std::erase_if(members, [](const Practice::Member& member) { return member.name == "Plum Rain"; });
  SleepWithoutConnection();
  TapAndWait("btn_vote");
  // The new list lacks her, so the old choice must be dropped. If it were kept, a vote would go
  // out for somebody who is gone.
  EXPECT_TRUE(Sees("Choose somebody first")) << "who has left gets no vote";
  EXPECT_EQ(server.Count(1387), 1);
}

TEST_F(FamilyPeopleTest, AnElectionHasThreePhases) {
  const auto& family = YRCacheManager::GetLeagueCacheModel();
  Open(YRDefine::UIView::UILeaderVote);
  Run(200ms);
  EXPECT_EQ(family.GetVoteStatus(), 1);
  // The practice server moves the election on by time: past six minutes it is in phase 2, past ten
  // in phase 3. The screen isn't touched meanwhile, so the client has to notice the change by
  // itself.
  Run(6min);
  EXPECT_EQ(family.GetVoteStatus(), 2);
  Run(4min);
  EXPECT_EQ(family.GetVoteStatus(), 3);
  Open(YRDefine::UIView::UIConfirmVote);
  TapAndWait("btn_ok");
  EXPECT_FALSE(IsOpen("YRConfirmVoteLogic"));
  // Confirming ends the election, and the phase goes back to 0.
  EXPECT_EQ(family.GetVoteStatus(), 0);
}

TEST_F(FamilyPeopleTest, WithoutVotesThereIsNoBar) {
  const auto candidate = [](const char* name, int votes) {
    return Bytes{I32(7), Text(name), I16(30), U8(1),      U8(0),  Text(""),
                 U8(0),  U8(3),      U8(2),   I16(votes), I32(0), I32(0)};
  };
  // One candidate has no votes and one has two, so both ways of drawing a row occur. The times are
  // 0 and lie in the past, which leaves nothing to count down.
  server.Answer(1388, I16(0), I32(0), I32(0), List8({candidate("Mei", 0), candidate("Su Min", 2)}));
  Open(YRDefine::UIView::UILeaderVoteResult);
  EXPECT_TRUE(Sees("Su Min"));
  EXPECT_TRUE(Offers("spt_no_vote"));
  EXPECT_FALSE(Offers("node_time")) << "its end has passed";
}

TEST_F(FamilyPeopleTest, ADelegateIsAccepted) {
  Open(YRDefine::UIView::UILeagueDelegate);
  TapAndWait("btn_ok");
  // The second tap finds the application already under way. One request in all shows that it
  // wasn't sent twice.
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1418), 1);
  EXPECT_TRUE(Sees("Under review"));
  EXPECT_FALSE(Find<CZAVBtn>("btn_ok").IsEnabled());

  TapAndWait("btn_check");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Waiting for a decision: 3"));
  // Mei's application is accepted, and the number waiting falls from 3 to 2.
  TapAndWait("btn_pass");
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1420), (Bytes{U8(1), Text("Mei")}));
  EXPECT_TRUE(Sees("Waiting for a decision: 2"));
  TapAndWait("btn_return");
  EXPECT_TRUE(IsOpen("YRLeagueDelegateRootLogic"));
  EXPECT_TRUE(Sees("The heads of the family decide"));
}

TEST_F(FamilyPeopleTest, ADelegatesPlateGoesWithHerTime) {
  // The end of her time is set before the list opens and lies 30 seconds ahead, so it passes while
  // the list is on show.
  house.Herself().delegateUntil = Practice::NowInSeconds() + 30;
  Open(YRDefine::UIView::league_member);
  // Read anew at each call, since the picture is expected to change between them.
  const auto plate = [this] { return Find<CZAVSprite>("spt_post", 2).GetPicturePath(); };
  EXPECT_TRUE(plate().ends_with("spt_league_logo.png"));
  // No message is pushed here: the plate has to change by the clock alone.
  Run(31s);
  EXPECT_FALSE(plate().ends_with("spt_league_logo.png"));
}

}  // namespace
