/*
 * Follows a child from the wish through the wait to its birth and its name, along with the tea
 * that ends the wait and the grounds on which a wish is refused. Expect sets the time of birth on
 * the server and tells the client, and Evening opens the wedding screen. The button btn_stop has
 * two meanings: before the birth it offers the tea, and once the child is due it leads on to the
 * birth and the naming.
 */
#include "module/marriage/Views.h"
#include "module/princes/Doors.h"
#include "module/princes/Views.h"
#include "tests/module/princes/PrinceTest.h"

namespace {

struct BirthTest : PrinceTest {
  // The birth is kept as a point in time, so Run brings it nearer. A negative number puts it in
  // the past: with -1 the child is due at once.
  void Expect(int secondsUntilBirth) {
    children.unborn = {true, The<Clock>().DateSeconds() + secondsUntilBirth, 0};
    server.PushState(3212);
    Run(200ms);
  }
  void Evening() {
    Open(YRDefine::UIView::UIWedding);
    Run(500ms);
  }
};

TEST_F(BirthTest, AChildIsWishedForBornAndNamed) {
  Marry();
  Evening();
  Tap("btn_conceive");
  Run(500ms);
  EXPECT_TRUE(Sees("Is it time for a second child?"));
  Tap("btn_ok");
  Run(500ms);
  EXPECT_TRUE(Sees("Good news: it will be a girl!"));
  // Only hours and minutes are compared, since the seconds are already running.
  EXPECT_TRUE(Sees("00:01:"));
  const int before = server.Count(1651);
  // With the half second before it this makes two full minutes. The birth is then asked for
  // exactly once.
  Run(119'500ms);
  EXPECT_EQ(server.Count(1651), before + 1);
  EXPECT_TRUE(Sees("It's a girl! Now it needs a name."));
  Tap("btn_stop");
  Run(500ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_TRUE(Sees("Every child needs a name."));
  Type("tfd_name", "Plum");
  Tap("btn_ok");
  Run(500ms);
  EXPECT_FALSE(IsOpen("YRPrinceWeddingLogic"));
  EXPECT_EQ(Princes().GetPrinceNameById(Princes().GetNewbornPrinceId()), "Plum");
}

TEST_F(BirthTest, AFailedBirthShowsNoChild) {
  Marry();
  Expect(5);
  Evening();
  server.Refuse(1651, 102);
  // At its end at least 5.7 seconds have passed since the birth was set 5 seconds ahead, so 1651
  // has been asked for and refused.
  Run(5s);
  EXPECT_FALSE(Sees("needs a name"));
  EXPECT_TRUE(Sees("00:00:00"));
  server.Answer(1651);
  Tap("btn_stop");  // which asks again: a child that is due can't be given up
  Run(500ms);
  EXPECT_TRUE(Sees("needs a name"));
}

TEST_F(BirthTest, TheQuietTeaIsSoldUntilTheBirth) {
  Marry();
  Evening();
  // The offer closes for two different reasons: in the first round because she buys, in the second
  // because 12 seconds outlast the 10 until the birth. The count of 1652 stays at 1, as the second
  // round buys nothing.
  for (const bool buys : {true, false}) {
    Expect(10);
    Tap("btn_stop");
    Run(300ms);
    EXPECT_TRUE(IsOpen("YRConfirmBuyAndUseLogic"));
    if (buys) Tap("btn_ok");
    Run(buys ? 500ms : 12s);
    EXPECT_FALSE(IsOpen("YRConfirmBuyAndUseLogic"));
    EXPECT_FALSE(Sees("no longer needed")) << "she has just bought it";
    EXPECT_EQ(server.Count(1652), 1);
  }
  EXPECT_TRUE(Sees("needs a name"));
}

TEST_F(BirthTest, WhatThePurchaseChangesMayBeKnownBeforeItsReply) {
  Marry();
  Evening();
  Expect(60);
  TapAndWait("btn_stop");
  // The reply is held back, so that the news of the ended wait overtakes it. The offer must take
  // that as its own doing and not as a reason to complain.
  server.Ignore(1652);
  TapAndWait("btn_ok");
  children.unborn = {};
  server.PushState(3212);
  Run(300ms);
  EXPECT_FALSE(Sees("no longer needed")) << "she is just buying it";
  server.Push(1652);
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRConfirmBuyAndUseLogic"));
}

TEST_F(BirthTest, ForWhomTheWishIsRefused) {
  // The order of the cases shows which ground comes first. All three apply to the first case, and
  // each later case drops the one that was just named.
  struct {
    int intimacy, children;
    bool isExpecting;
    const char* refusal;
  } cases[]{{20, 3, true, "You two hardly know each other yet."},
            {300, 3, true, "A child is on the way."},
            {300, 3, false, "Three children fill the house already."}};
  for (const auto& one : cases) {
    Marry(one.intimacy);
    // Little Jun is 501, so new ids begin at 502. The first case adds 502 and 503; after that
    // there are three children and nothing is added.
    for (std::int64_t id = 502; std::ssize(children.all) < one.children; ++id)
      children.all.push_back({.id = id});
    server.PushState(3208);
    // The cases share one player, so the client still knows of the unborn child from the case
    // before until an empty 3212 takes it back.
    if (one.isExpecting)
      Expect(60);
    else
      server.Push(3212, U8(0), I32(0), U8(0));
    Evening();
    Tap("btn_conceive");
    Run(300ms);
    EXPECT_TRUE(Sees(one.refusal));
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(BirthTest, TheLastBedIsKeptForTheUnborn) {
  Marry();
  // Two children and one unborn make three, the number at which the house is full, so the adoption
  // isn't even sent.
  children.all.push_back({.id = 502});
  server.PushState(3208);
  Expect(60);
  Open(YRDefine::UIView::marriage_gueryuan);
  Run(300ms);
  TapAndWait("btn_lingyang");
  EXPECT_TRUE(Sees("The last bed waits for your own little one."));
  EXPECT_EQ(server.Count(1673), 0);
}

TEST_F(BirthTest, AChildIsNamedAfterADivorceToo) {
  Enter();
  Expect(-1);
  Open(YRDefine::UIView::UIPrinceActivity);
  TapAndWait("spt_loving");
  EXPECT_TRUE(Sees("needs a name"));
  Picture("prince-outlasts-marriage");
  TapAndWait("btn_stop");
  Type("tfd_name", "Plum");
  TapAndWait("btn_ok");
  EXPECT_EQ(Princes().GetOwnPrinceNum(), 2);
}

TEST_F(BirthTest, FromTheNurseryTheWayLeadsOnToTheChild) {
  Marry();
  // Little Jun has to go on both sides: here on the server, and by 3211 at the client. Plum is
  // then the only child the nursery can lead to.
  children.all.clear();
  server.Push(3211, List32({I64(501)}));
  Expect(-1);
  Open(YRDefine::UIView::UIBedroom);
  Run(500ms);
  Tap("btn_stop");
  Run(500ms);
  Type("tfd_name", "Plum");
  Tap("btn_ok");
  Run(500ms);
  EXPECT_TRUE(IsOpen("YRPrinceClothMainLogic"));
  EXPECT_FALSE(IsOpen("YRPrinceMainLogic"));
  EXPECT_EQ(Label("lbl_name"), "Plum");
}

TEST_F(BirthTest, TheNurseryOpensWhenTheChildIsToldOfLate) {
  Enter();
  // Only the client loses the child here. The server still has him, so TellChildren brings him
  // back while the empty nursery is open.
  server.Push(3211, List32({I64(501)}));
  Open(YRDefine::UIView::UIBedroom);
  EXPECT_TRUE(IsOpen("YRPrinceMainLogic"));
  TellChildren();
  Run(300ms);
  EXPECT_TRUE(IsOpen("YRPrinceClothMainLogic"));
  EXPECT_FALSE(IsOpen("YRPrinceMainLogic"));
}

TEST_F(BirthTest, AnItemTurnsTheAnswerRound) {
  Marry();
  // She has already entered, so the item is put into the server's bag and told to the client by
  // 3010 with the same three numbers.
  server.world.Get<Practice::Items>().all.push_back({90, 4113, 1});
  server.Push(3010, I16(90), I16(4113), I16(1));
  Expect(60);
  Evening();
  EXPECT_TRUE(Sees("A girl"));
  Tap("btn_change_sex");
  Run(500ms);
  Tap("btn_change_sex");
  Run(500ms);
  Tap("btn_ok");
  Run(500ms);
  EXPECT_TRUE(Sees("A boy"));
  EXPECT_TRUE(Sees("A little magic"));
}

}  // namespace
