/*
 * Checks the kitchen from the order to the eaten meal: the queue on the stove, the recipes, the
 * guide's own dish and the meals in the bag. In the queue the first dish carries the time it is
 * done, and those behind it wait without one. When that time is up the client takes the dish off
 * by sending 1514, while 1513 pays to finish it early. The kitchen member is the server's own
 * state, so after a change to the queue PushState(3093) has to tell the client.
 */
#include "common/ServerTime.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/kitchen/Doors.h"
#include "module/kitchen/Views.h"
#include "practice/kitchen/Kitchen.h"
#include "practice/player/Meters.h"
#include "tests/PalaceTest.h"

namespace {

namespace UIView = YRDefine::UIView;

struct KitchenTest : PalaceTest {
  Practice::Kitchen& kitchen = server.world.Get<Practice::Kitchen>();

  static std::int64_t Now() { return YRUtils::GetCurrServerTime() / 1000; }
  static Bytes Recipe(int id, int level, int exp, int times, std::string_view progress) {
    return {I16(id), U8(level), I32(exp), I32(times), Text(progress)};
  }
  void OpenMeals() {
    Open(UIView::UIKitchenCookMain);
    Tap("btn_tab_1");
    Run(100ms);
  }
  void Cook(std::string_view button) {
    Tap(button);
    Run(100ms);
    Tap("btn_ok");
    Run(300ms);
  }
};

TEST_F(KitchenTest, TheFireBurnsWhileSomethingCooks) {
  Open(UIView::UIKitchenMain);
  EXPECT_EQ(player.Find("spt_flame_1"), nullptr);
  server.Push(3093, List8({{I16(101), U8(1), I32(Now() + 300)}}));
  Run(100ms);
  EXPECT_NE(player.Find("spt_flame_1"), nullptr);
  Picture("kitchen");
}

TEST_F(KitchenTest, NobodyPaysForTheDishAfterTheOneAskedAbout) {
  OpenMeals();
  Cook("btn_use_1");  // five minutes
  Tap("btn_continue");
  Run(100ms);
  Cook("btn_use_2");
  // She is asked about dish 101, which is done five minutes later, and 102 moves up. Had the
  // question stayed open, btn_ok would now pay for 102, about which nobody asked her.
  Tap("btn_complete");
  Run(5min);
  EXPECT_EQ(Sent(1514), I16(101));
  EXPECT_EQ(player.Find("btn_ok"), nullptr) << "the question was about a dish that is done";

  Tap("btn_complete");
  Run(100ms);
  Tap("btn_ok");
  Run(300ms);
  // A new question, asked while 102 is cooking, is what pays for it.
  EXPECT_EQ(Sent(1513), I16(102));
  EXPECT_TRUE(Sees("The fire is out"));
}

TEST_F(KitchenTest, NobodyPaysForTheLastDishOnceItIsDone) {
  OpenMeals();
  Cook("btn_use_1");
  Tap("btn_complete");
  // The dish takes five minutes, so it is done while the question is open, and no other dish
  // follows that could be paid for.
  Run(6min);
  EXPECT_EQ(player.Find("btn_ok"), nullptr);
  EXPECT_EQ(server.Count(1514), 1);
}

TEST_F(KitchenTest, ADishIsTakenOffTheFireWhileSheLooksFurtherDown) {
  Enter();
  // One dish is done after 60 seconds and the next takes five minutes, so exactly one falls into
  // the two minutes below.
  kitchen.queue = {{101, Now() + 60}, {101}, {101}, {101}, {101}};
  server.PushState(3093);
  Open(UIView::UIKitchenCookTask);
  // The dish on the fire is in the first row. Moving to the fifth shows that taking it off does
  // not depend on that row being in view.
  FindLogic<ZAVDataListLogicExtend>("YRKitchenCookTaskListLogic")->MoveToItemAtIndex(4);
  Run(2min);
  EXPECT_EQ(server.Count(1514), 1);
}

TEST_F(KitchenTest, ADishThatWasDoneBeforeIsTakenOffTheFireOnce) {
  Enter();
  kitchen.queue = {{101, Now() - 60}};
  server.PushState(3093);
  server.Refuse(1514, 102);
  Open(UIView::UIKitchenCookTask);
  EXPECT_EQ(Sent(1514), I16(101));
  EXPECT_EQ(player.Find("btn_complete"), nullptr) << "it is done, and nothing is left to pay for";
  Run(1min);
  // The first request went out when the window opened, so at most one more may follow within this
  // minute.
  EXPECT_LE(server.Count(1514), 2) << "a refusal is no reason to ask all the time";
  server.TakeOrder("allow 1514");
  Run(1min);
  EXPECT_TRUE(kitchen.queue.empty()) << "nor to leave it there for good";
}

TEST_F(KitchenTest, RecipesOpenByLevelAndByPractice) {
  Open(UIView::UIKitchenCookMain);
  // Recipe 201 has reached its last level, while the progress "4" of 205 is not yet empty.
  server.Push(3075, List32({Recipe(201, 8, 70, 90, ""), Recipe(205, 1, 0, 0, "4")}));
  Run(200ms);
  EXPECT_TRUE(Sees("--/--")) << "the last level has nothing above it";
  EXPECT_TRUE(Sees("From cook level 3"));
  // This raises her cook level to 3, exactly what the recipe asks for, so the level named is
  // already enough.
  server.Push(3029, U8(13), Text("3_0"));
  Run(200ms);
  EXPECT_FALSE(Sees("From cook level 3"));

  auto* recipes = FindLogic<ZAVDataListLogicExtend>("YRKitchenCookingIncreaseListLogic");
  recipes->MoveToItemAtIndex(4);
  Run(200ms);
  EXPECT_TRUE(Sees("Find the recipe first"));
  // With an empty progress the recipes are open, and the list has to show it without being opened
  // again.
  server.Push(3075, List32({Recipe(205, 1, 0, 0, ""), Recipe(206, 1, 0, 0, "")}));
  Run(200ms);
  EXPECT_FALSE(Sees("Find the recipe first"));
}

TEST_F(KitchenTest, CookingNeedsIngredientsAndAPot) {
  OpenMeals();
  Cook("btn_use_3");
  EXPECT_TRUE(Sees("You need more material for that."));
  EXPECT_EQ(server.Count(1512), 0);
  // Five dishes fill the stove. The first recipe, which could be cooked in the tests above, now
  // fails for want of a pot alone.
  kitchen.queue = {{101, Now() + 900}, {101}, {101}, {101}, {101}};
  server.PushState(3093);
  Run(100ms);
  Tap("btn_use_1");
  Run(100ms);
  EXPECT_TRUE(Sees("Five pots are on the stove already."));
}

TEST_F(KitchenTest, TheGuideHasADishOfItsOwn) {
  OpenMeals();
  // Set by hand in a shared object, not in the fixture, which is why the test takes it back at its
  // end.
  The<YRNewUserGuideManager::Progress>().isInGuide = true;
  // The recipe that lacks material in the test above goes through here, as request 1516 instead of
  // 1512.
  Cook("btn_use_3");
  EXPECT_EQ(server.Count(1516), 1) << "whatever ingredients she has";
  EXPECT_EQ(server.Count(1512), 0);
  EXPECT_EQ(player.Find("btn_complete"), nullptr);
  Run(5s);
  // The guide's dish is taken off within five seconds, and the cooking window closes with it.
  EXPECT_EQ(Sent(1514), I16(101));
  EXPECT_EQ(LogicManager::FindLogic("YRkitchenCookingRootLogic"), nullptr);
  The<YRNewUserGuideManager::Progress>().isInGuide = false;
}

TEST_F(KitchenTest, AMealIsEatenWhereverItLiesInTheBagByThen) {
  server.world.Get<Practice::Items>().all.push_back({60, 7701, 2});
  Enter();
  server.Do([](Practice::Reply& reply) {
    EXPECT_TRUE(Practice::Spend(reply, Practice::Meter::Strength, 10)) << "who is full eats nothing";
  });
  Open(UIView::UIKitchenHouse);
  Tap("btn_use");
  Run(100ms);
  EXPECT_TRUE(Sees("Today you had 0 of 4"));
  // Between question and answer the meal moves from place 60 to 61, here on the server and by the
  // two pushes in the client's bag. A place remembered from the question would be empty by now, so
  // the request has to name 61.
  server.world.Get<Practice::Items>().all.back().bagIndex = 61;
  server.Push(3011, I16(60), I16(0));
  server.Push(3010, I16(61), I16(7701), I16(2));
  Run(100ms);
  Tap("btn_ok");
  Run(300ms);
  EXPECT_EQ(Sent(1031), (Bytes{I16(61), I16(1), Text("nil")}));
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(7701), 1);
  // One of the two meals is eaten, and the day's count goes from 0 to 1.
  EXPECT_EQ(YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(50).lnum, 1);
}

}  // namespace
