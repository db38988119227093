/*
 * Plays the daily care for the children: meals, presents, the tick for battle, the pages from
 * child to child, visits to friends and the choice of a child for a box. Care opens the screen on
 * which most of it happens. What a test changes in jun or the bag before that is known from the
 * start; later changes need a push, mostly through TellChildren. Several tests check the bytes
 * sent as well, to be sure that the action is meant for the child in view.
 */
#include "data/cache/YRMansionFarmCacheModel.h"
#include "engine/nodes/CZAVBtn.h"
#include "module/bag/Doors.h"
#include "module/princes/Doors.h"
#include "module/princes/PrinceBedroom.h"
#include "module/princes/Views.h"
#include "tests/module/princes/PrinceTest.h"
#include "util/screens/Jumps.h"
#include "util/server/Connections.h"
#include "util/things/UseOnPrince.h"

namespace {

struct CareTest : PrinceTest {
  void Care() { Open(YRDefine::UIView::UIPrinceActivity); }
  // The child is added through a Reply, so the client hears of it without a call of TellChildren.
  void AddChild(std::string name) {
    server.Do([&](Practice::Reply& reply) { Practice::AddChild(reply, std::move(name), 0); });
    Run(50ms);
  }
};

TEST_F(CareTest, AMealIsUsedOnThePrinceInView) {
  server.world.Get<Practice::Items>().all.push_back({90, 4201, 2});
  Care();
  Tap("btn_feed");
  Run(200ms);
  Tap("btn_item");
  Run(200ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1031), (Bytes{I16(90), I16(1), Text("501")}));
  EXPECT_TRUE(Sees("80/140"));
  // The two gains float up one after the other. After 300 ms only the experience is there, and the
  // +20 follows within the next 700 ms.
  EXPECT_TRUE(Sees("+5")) << "the experience comes first";
  EXPECT_FALSE(Sees("+20"));
  EXPECT_FALSE(Sees("Rice Milk"));
  Run(700ms);
  EXPECT_TRUE(Sees("+20"));
}

TEST_F(CareTest, NobodyBuysMoreMealsThanHeCanEat) {
  Care();
  for (const char* button : {"btn_feed", "btn_item", "btn_buy_max"}) TapAndWait(button);
  // The meal in the test above led to 80/140 with +20, so he begins at 60. The missing 80 take
  // four meals of 20.
  EXPECT_EQ(Find<CZAVNode>("tfd_num").GetShownText(), "4");
  TapAndWait("btn_buy_and_use");
  EXPECT_TRUE(Sees("140/140"));
}

TEST_F(CareTest, NobodyBuysMorePresentsThanPleaseHim) {
  jun.likesFather = 2053;  // his highest level begins at 2100
  Care();
  for (const char* button : {"spt_interact", "btn_gift", "btn_gift", "btn_buy_max"}) TapAndWait(button);
  // 47 points are missing to 2100. Four presents of 10 would end at 2093, so it takes five, which
  // lead to 2103.
  EXPECT_EQ(Find<CZAVNode>("tfd_num").GetShownText(), "5");
  TapAndWait("btn_buy_and_use");
  EXPECT_TRUE(Sees("2103"));
  for (const char* button : {"btn_gift", "btn_buy_and_use"}) TapAndWait(button);
  EXPECT_TRUE(Sees("could not love you more") && Sees("2103"));
}

TEST_F(CareTest, HeIsStillTheOneAfterANewConnection) {
  Care();
  YRUtils::TryReconnect();
  Run(10s);
  EXPECT_EQ(Label("lbl_name"), "Little Jun");
  Tap("btn_battle");
  Run(200ms);
  // The name alone could be left over from before the break. The id 501 in the request shows that
  // the button still acts for him.
  EXPECT_EQ(Sent(1664), (Bytes{I64(501), U8(1)}));
  EXPECT_TRUE(Find<CZAVBtn>("btn_battle").GetIsSelected());
  Picture("prince-reconnected");
}

TEST_F(CareTest, ThePagesFollowTheChildren) {
  Care();
  AddChild("Plum");
  EXPECT_EQ(Label("lbl_name"), "Plum");
  Tap("btn_right");
  Run(1s);
  EXPECT_EQ(Label("lbl_name"), "Little Jun");
  // The same children are told again, which must not turn the page back to the first one.
  TellChildren();
  EXPECT_EQ(Label("lbl_name"), "Little Jun") << "nobody has come or gone";
  // This takes Little Jun away while his page is open, so the view has to move to the child who is
  // left.
  server.Push(3211, List32({I64(501)}));
  Run(100ms);
  EXPECT_EQ(Label("lbl_name"), "Plum");
}

TEST_F(CareTest, ARefusalPutsTheTickBack) {
  Care();
  // The counterpart of the tick after a new connection: the request is the same, but the refusal
  // must leave the button unselected.
  server.Refuse(1664, 102);
  Tap("btn_battle");
  Run(200ms);
  EXPECT_EQ(Sent(1664), (Bytes{I64(501), U8(1)}));
  EXPECT_FALSE(Find<CZAVBtn>("btn_battle").GetIsSelected());
}

TEST_F(CareTest, AnUnwellChildNeedsNoClothes) {
  jun.health = 30;
  Care();
  Tap("btn_wardrobe");
  Run(100ms);
  EXPECT_TRUE(Sees("Not today."));
}

TEST_F(CareTest, TheHuntIsToldOfOnceWhenAPrinceIsJustBigEnough) {
  Care();
  const auto grow = [this](std::int16_t level) {
    jun.level = level;
    TellChildren();
    Run(300ms);
    return IsOpen("YRNewFuncOpenedLogic");
  };
  // Only level 5 itself brings the news. Level 6 is tried before it, because once the news has
  // been told, silence at 6 would prove nothing.
  EXPECT_FALSE(grow(4));
  EXPECT_FALSE(grow(6)) << "it is no news for an older one";
  EXPECT_TRUE(grow(5));
  // The window has to be closed first, since grow reports whether it is open and not whether it
  // has just appeared.
  ZAVLogicUtil::CloseLogic(LogicManager::FindLogic("YRNewFuncOpenedLogic"));
  Run(100ms);
  EXPECT_FALSE(grow(5));
}

TEST_F(CareTest, APresentPleasesOnlyWhenHisHeartHasGrown) {
  Care();
  Tap("spt_interact");
  Run(300ms);
  Tap("btn_gift");
  Run(300ms);
  jun.likesFather = 10;
  TellChildren();
  EXPECT_TRUE(Sees("10"));
  EXPECT_FALSE(Sees("beams at you"));
  jun.likesFather = 110;
  TellChildren();
  Run(300ms);
  EXPECT_TRUE(Sees("Your boy beams at you."));
}

TEST_F(CareTest, AtAFriendsOnlyThePrinceIsAtHome) {
  Enter();
  YRUtils::Open(YRDefine::UIView::UIBedroom,
                YRDefine::Param::prince_visit_bedroom(VisitedPrince{"Little Drum", 7, 1, {{{101}, {201}}}}));
  Run(300ms);
  EXPECT_TRUE(Sees("Little Drum"));
  EXPECT_FALSE(Sees("Parents"));
  Picture("prince-visited");
}

TEST_F(CareTest, AFriendMayHaveNoChildren) {
  Enter();
  auto& farm = YRCacheManager::GetMansionFarmCacheModel();
  // The visit is set up in the cache before the mansion opens, and the reply without children has
  // to be there before the tap on btn_room.
  farm.SetMansionFarmOpenType(1);
  farm.SetMansionFarmFriendName("Lady Wen");
  Open(YRDefine::UIView::UIMansion);
  server.Answer(1666, Text(""), I16(0), U8(0), List32({}));
  TapAndWait("btn_room");
  EXPECT_TRUE(Sees("Lady Wen has no children yet."));
  EXPECT_TRUE(IsOpen("YRMansionLogic")) << "the visit goes on";
}

TEST_F(CareTest, OnlyTheParentIsShownAsAParent) {
  Marry();
  Open(YRDefine::UIView::UIPrinceAttribute);
  EXPECT_TRUE(Sees("Lord He"));
  // The details of another player arrive while the page of the parents is open. They must not
  // replace the husband.
  server.Push(1071, Text("Lady Wen"), U8(0), I16(35), U8(4), Text(""), U8(2), U8(1), U8(1), I32(0), I32(0),
              I32(1), I32(1), U8(5), U8(0), Text(""), I32(10'003), Text(""), Text(""), I32(0), Text(""),
              Text(""), I32(0), I32(0));
  Run(100ms);
  EXPECT_TRUE(Sees("Lord He"));
  Picture("prince-parents");
}

TEST_F(CareTest, ABoxGoesToTheChildThatIsTicked) {
  Enter();
  AddChild("Plum");
  ZAVUILogicExtend& asker = Open(YRDefine::UIView::bag);
  // The callback writes here by reference when the choice is confirmed, so this has to outlive the
  // chooser.
  std::pair<std::int64_t, int> chosen;
  YRUtils::OpenUseItemFashionClothboxs(4401, asker,
                                       [&](std::int64_t prince, int box) { chosen = {prince, box}; });
  Run(200ms);
  Tap("btn_ok");
  EXPECT_TRUE(IsOpen("YRPrinceSelectTipsLogic"));
  Run(500ms);
  // Before this, btn_ok without a tick left the chooser open. Now both rows are ticked in turn,
  // and the second tick replaces the first: the result is 501 alone.
  Tap("btn_check", 1);
  Run(500ms);
  Tap("btn_check", 2);
  Run(500ms);
  Picture("prince-chooser");
  Tap("btn_ok");
  Run(200ms);
  EXPECT_EQ(chosen, std::pair(std::int64_t{501}, 4401));
  EXPECT_FALSE(IsOpen("YRPrinceSelectTipsLogic"));
}

}  // namespace
