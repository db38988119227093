/*
 * Plays the trade in servants: the market and its pages, the look at somebody else's servants, and
 * the records. 1079 fetches a market page, 1080 buys a person by name, 1085 looks at a player,
 * 1084 fetches the records, and 1078 loads the player's own servants again after a purchase. The
 * practice world answers unless a test puts Answer, Refuse or Ignore in its place; the order
 * "allow" hands the request back to the world.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/servants/Doors.h"
#include "module/servants/ServantTrade.h"
#include "module/servants/Views.h"
#include "practice/servants/Trade.h"
#include "tests/PalaceTest.h"
#include "util/Screen.h"

namespace {

namespace UIView = YRDefine::UIView;

struct MarketTest : PalaceTest {
  void OpenMarket() {
    Open(UIView::UIFriendsTrade1);
    Tap("btn_buy");
    Run(300ms);
  }
  // The place of the top row, which tells the page: with five rows to a page, page 3 begins at (3
  // - 1) * 5 + 1 = 11.
  std::string FirstPlace() { return Find("atlas_label_rank_nums").GetShownText(); }

  static Bytes Offer(std::string_view name) {
    return {Text(name), I32(7), Text(""), U8(0), I16(20), U8(1), U8(3), I32(0), Text(""), I32(900)};
  }
  // Nothing ties the page, the number of pages and the offers to one another, so a test can also
  // answer with page 3 of 2 and no offers.
  void AnswerMarket(int page, int pages, const std::vector<Bytes>& offers) {
    server.Answer(1079, I32(0), I32(page), I16(5), I32(pages), List16(offers));
  }
};

TEST_F(MarketTest, PagesCountOnAndEndWhereTheMarketEnds) {
  OpenMarket();
  EXPECT_EQ(Sent(1079), (Bytes{I32(1), I16(5)}));
  EXPECT_EQ(FirstPlace(), "1");
  EXPECT_FALSE(Find<CZAVBtn>("btn_arrow_left").GetIsEnabled());
  Picture("market-1");
  TapAndWait("btn_arrow_right");
  TapAndWait("btn_arrow_right");
  EXPECT_EQ(Sent(1079), (Bytes{I32(3), I16(5)}));
  EXPECT_EQ(FirstPlace(), "11");
  // Page 4 of 4 is the end, and the right arrow has to be disabled there.
  AnswerMarket(4, 4, {Offer("Wen")});
  TapAndWait("btn_arrow_right");
  EXPECT_FALSE(Find<CZAVBtn>("btn_arrow_right").GetIsEnabled());
  const int before = server.Count(1078);
  TapAndWait("btn_return");
  EXPECT_EQ(server.Count(1078), before) << "nothing was bought";
}

TEST_F(MarketTest, TheMarketIsNotCalledEmptyBeforeItsReply) {
  constexpr std::string_view empty = "The market square is empty";
  server.Refuse(1079, 101);
  OpenMarket();
  EXPECT_TRUE(Sees(empty));
  TapAndWait("btn_return");
  // Now no answer comes at all. The window was left and is opened anew, so the text from the
  // refused request cannot linger and spoil the check.
  server.Ignore(1079);
  TapAndWait("btn_buy");
  EXPECT_FALSE(Sees(empty));
}

TEST_F(MarketTest, WhoIsBoughtBecomesAServant) {
  OpenMarket();
  TapAndWait("btn_arrow_right");
  auto& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  // This has to be a copy: the purchase loads the page again, and front() is then somebody else.
  const MarketRow wanted = people.GetBuySlaveTab().front();
  const int silver = server.world.Get<Practice::Player>().silver;
  TapAndWait("btn_buy");
  EXPECT_TRUE(Sees(std::to_string(wanted.rolePrice)) && Sees(wanted.roleName));
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1080), Text(wanted.roleName));
  EXPECT_EQ(Sent(1079), (Bytes{I32(2), I16(5)})) << "the same page, with somebody else on it";
  EXPECT_NE(people.GetBuySlaveTab().front().roleName, wanted.roleName);
  EXPECT_EQ(server.world.Get<Practice::Player>().silver, silver - wanted.rolePrice);
  const int before = server.Count(1078);
  TapAndWait("btn_return");
  EXPECT_EQ(server.Count(1078), before + 1);
  EXPECT_TRUE(people.GetRoleNameByTab(wanted.roleName)) << "she works for the player now";
}

TEST_F(MarketTest, AServantBoughtAwayUnderAWindowIsGoneWhenItCloses) {
  OpenMarket();
  TapAndWait("btn_buy");
  TapAndWait("btn_ok");
  TapAndWait("btn_return");
  EXPECT_TRUE(Sees("Little Crane") && Sees("4/5"));
  // The records cover the servants while 180 s pass and Little Crane is bought away. The list
  // below must have changed from 4/5 to 3/5 when they close.
  TapAndWait("btn_record");
  Run(180s);
  TapAndWait("btn_close");
  EXPECT_TRUE(Sees("Mei") && Sees("3/5") && !Sees("Little Crane"));
  TapAndWait("btn_record");
  EXPECT_TRUE(Sees("Lady Shu bought Little Crane away from you."));
}

TEST_F(MarketTest, ARefusedPurchaseChangesNothing) {
  OpenMarket();
  server.Refuse(1080, 101);
  TapAndWait("btn_buy");
  TapAndWait("btn_ok");
  EXPECT_TRUE(Sees("Your purse is too light"));
  // Only the request from opening the market: a refused purchase does not load the page again.
  EXPECT_EQ(server.Count(1079), 1);
  EXPECT_EQ(FirstPlace(), "1");
}

TEST_F(MarketTest, APageThatIsSoldOutLeadsBackToTheFirst) {
  OpenMarket();
  TapAndWait("btn_arrow_right");
  // The player asks for page 3, but by then the market has only two pages left.
  AnswerMarket(3, 2, {});
  Tap("btn_arrow_right");
  // The wait is short on purpose. The client goes on to ask for page 1, and by then the fixed
  // answer must be gone, so that the practice world can reply with real offers.
  Run(20ms);
  server.TakeOrder("allow 1079");
  Run(300ms);
  EXPECT_EQ(Sent(1079), (Bytes{I32(1), I16(5)}));
  EXPECT_EQ(FirstPlace(), "1");

  AnswerMarket(1, 0, {});
  TapAndWait("btn_arrow_right");
  EXPECT_TRUE(Sees("Nobody is looking for a master right now."));
  // Even with 0 pages in the answer the page shown is 1.
  EXPECT_EQ(Find("lbl_page_count").GetShownText(), "1");
}

struct LookTest : MarketTest {
  void LookAt(std::string_view name) {
    Enter();
    // The window finds out from this parameter whom to show, so it is set before Open.
    YRUtils::AddParam(YRDefine::Param::YRRankScrollLogictoScanSlave, {.role_name = std::string(name)});
    Open({"UIScanSlave", "friends"});
  }
  // A row in the answer to 1085. It is not laid out like an Offer: there is one more byte before
  // the 20, and the flag for being at work comes after the price.
  static Bytes Servant(std::string_view name, int isAtWork) {
    return {Text(name), I32(7), Text(""), U8(0), U8(1), I16(20), U8(1), U8(3), I32(700), U8(isAtWork)};
  }
};

TEST_F(LookTest, OnlyFriendsWhoAreNotAtWorkCanBeBought) {
  constexpr std::string_view someone = "Lady Shu", aFriend = "Lady Wen";
  // A person is for sale if she is a friend, does not belong to the player, Lan Yue, already, and
  // is not at work for an owner. Status 1 without an owner counts as resting, as the third case
  // shows.
  const struct {
    std::string_view name, owner;
    int status;
    bool isForSale;
    std::string_view state;
  } cases[] = {{someone, "", 0, false, "Resting"},       {aFriend, "", 0, true, "Resting"},
               {aFriend, "", 1, true, "Resting"},        {aFriend, "Old Hu", 0, true, "Resting"},
               {aFriend, "Old Hu", 1, false, "At work"}, {aFriend, "Lan Yue", 0, false, "Resting"}};
  for (const auto& [name, owner, status, isForSale, state] : cases) {
    server.Answer(1085, Text(owner), U8(status), I32(1200), List8({}));
    LookAt(name);
    EXPECT_EQ(Find("lbl_current_status_value").GetShownText(), state) << name << owner << status;
    // Who is not for sale has no button at all, rather than a disabled one, hence the check for a
    // null pointer.
    EXPECT_EQ(player.Find("btn_buy") != nullptr, isForSale) << name << owner << status;
    TapAndWait("btn_close");
  }
}

TEST_F(LookTest, AfterASleepThePricesAreNewOnes) {
  LookAt("Lady Shu");
  EXPECT_TRUE(Sees("2900"));
  // The price changes without any push, so the new one can only show if the window asks again
  // after the sleep.
  server.world.Get<Practice::Trade>()["Old Hu"].price = 3100;
  SleepWithoutConnection();
  EXPECT_TRUE(Sees("3100"));
}

TEST_F(LookTest, AServantIsBoughtAwayFromAnother) {
  server.Answer(1085, Text(""), U8(0), I32(1200),
                List8({Servant("Old Hu", 1), Servant("Mei", 0), Servant("Plum Rain", 0)}));
  LookAt("Lady Shu");
  EXPECT_TRUE(Sees("Lady Shu's servants"));
  Picture("market-2-look");
  // From here on the practice world answers, so the look that is repeated after the purchase comes
  // from it. That makes two requests of 1085 in all.
  server.TakeOrder("allow 1085");
  TapAndWait("btn_buy");  // the only one: Old Hu is at work, and Mei no friend
  TapAndWait("btn_ok");
  EXPECT_EQ(Sent(1080), Text("Plum Rain"));
  EXPECT_EQ(server.Count(1085), 2);
  EXPECT_EQ(server.world.Get<Practice::Trade>()["Plum Rain"].owner, "Lan Yue");
}

TEST_F(LookTest, ARefusedLookDoesNotWaitForEver) {
  server.Refuse(1085, 101);
  LookAt("Lady Shu");
  EXPECT_TRUE(Sees("There are no servants to see here."));
  EXPECT_FALSE(Sees("This has not come yet"));
}

TEST_F(MarketTest, RecordsAreSystemMessagesAboutJobsAndPeople) {
  // Each record is a message number and its values, parted by #. The 3 after 7002 becomes the name
  // of a job, while the 3 of 7001 is a person's name and stays. Angle brackets in a name are shown
  // as wide ones, so that they do not act as markup.
  server.Answer(1084, List8({Text("7002#Mei#3"), Text("7001#3"), Text("7003#<b>Wen</b>#3 Monkeys")}));
  Open(UIView::UIFriendsRecord);
  EXPECT_TRUE(Sees("Mei finished the work: Sorts Buttons."));
  EXPECT_TRUE(Sees("3 is in your service now."));
  EXPECT_TRUE(Sees("＜b＞Wen＜/b＞ bought 3 Monkeys away from you."));
  Picture("market-3-records");
}

}  // namespace
