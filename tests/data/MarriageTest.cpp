/*
 * Checks the marriage record and the changes to it, the pages of suitors, the levels of intimacy
 * and the prices and awards of interactions. Marry puts in a whole record, while Change sends one
 * coded event that touches only a part of it. The last tests read the configuration tables and
 * compare with their rows, so most expected values follow the tables. The player is a woman named
 * Wen, and the tests rely on this when they marry Li to Wen.
 */
#include "common/ServerTime.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Marriage.h"
#include "tests/data/StateTest.h"

using namespace Practice;  // NOLINT: tests only

/// The player is Lady Wen.
class MarriageTest : public StateTest {
 protected:
  MarriageTest() {
    auto& role = YRCacheManager::GetRoleInfoModel();
    role.table.accountInfo.roleName = "Wen";
    role.table.attr.gender = 0;
  }

  void Marry(const char* husband, const char* wife) {
    MarriageRecord record;
    record.husband_role_name = husband;
    record.wife_role_name = wife;
    // 150 lies in the second intimacy level of the table; the test of the levels counts on it.
    record.intimate_val = 150;
    model.UpdateMarriageInfo(record);
  }
  void Change(int type, const char* value = "") {
    model.UpdateMarriageChangedInfo({static_cast<std::uint8_t>(type), value});
  }

  YRMarriageCacheModel& model = YRCacheManager::GetMarriageCacheModel();
};

TEST_F(MarriageTest, ADivorceLeavesTheRecordWithoutACouple) {
  // A record with empty names means that there is no marriage.
  Marry("", "");
  EXPECT_TRUE(model.IsSingle());
  Marry("Li", "Wen");
  EXPECT_EQ(model.GetMyCouple(), "Li");
  EXPECT_TRUE(model.IsMyHusband());
  EXPECT_EQ(model.GetCoupleSexByName("Li"), 1);
  EXPECT_EQ(model.GetCoupleSexByName("Wen"), 0);
  // The player is the wife, so the couple's name goes to the husband's field and her own to the
  // wife's.
  model.SetCoupleName("Lu");
  model.SetMyName("Wan");
  EXPECT_EQ(model.GetMarriageInfo().husband_role_name, "Lu");
  EXPECT_EQ(model.GetMarriageInfo().wife_role_name, "Wan");

  // Throws away the events raised so far, so that the next check sees only those of the divorce.
  Events();
  Change(3);
  EXPECT_THAT(Events(), testing::ElementsAre("updateMarriageInfoEvent"));
  EXPECT_TRUE(model.IsSingle());
  EXPECT_EQ(model.GetMyCouple(), "");
  EXPECT_FALSE(model.IsMyHusband());
  EXPECT_EQ(model.GetMyIntimacy(), 0);
  // After the divorce both names are empty. An empty name would equal them, yet must not count as
  // found.
  EXPECT_FALSE(model.BeFoundInMarriageInfo(""));
}

TEST_F(MarriageTest, ContestsAndRivalriesOutliveTheRecord) {
  YRUtils::UpdateCurrServerTime(100'000'000);
  // These come before the record, and Marry must not wipe them. The contest's text ends with its
  // start in seconds, while the server's clock is set in milliseconds: second 100,000 is now.
  Change(4, "2_100000");
  Change(5, "Lady Hua");
  Change(6, "Bo_Mei");
  Marry("Li", "Wen");
  EXPECT_TRUE(model.IsZhaoqining());
  EXPECT_TRUE(model.IsRobing());
  EXPECT_EQ(model.GetMarriageInfo().rob_info, "Lady Hua");
  EXPECT_TRUE(model.IsUndermining());
  EXPECT_EQ(model.GetMarriageInfo().undermine_info.wife, "Mei");

  // The contest lasts 10,800 seconds: 100,000 + 10,800 = 110,800. Half a second earlier it still
  // runs, at that second it is over.
  YRUtils::UpdateCurrServerTime(110'799'500);
  EXPECT_TRUE(model.IsZhaoqining());
  YRUtils::UpdateCurrServerTime(110'800'000);
  EXPECT_FALSE(model.IsZhaoqining());
  Change(7);
  Change(8);
  EXPECT_FALSE(model.IsRobing());
  EXPECT_FALSE(model.IsUndermining());
}

TEST_F(MarriageTest, SuitorsComeInPages) {
  std::vector<Bytes> suitors;
  for (int i = 1; i <= 23; ++i) {
    // Wen stands among the suitors at place 5, so that the search below can find the player's own
    // row.
    const std::string name = i == 5 ? "Wen" : "Suitor " + std::to_string(i);
    suitors.push_back({I32(i), Practice::Text(name), I16(30), U8(1), I32(100), I32(200), I32(i * 10),
                       Practice::Text("s_1"), U8(2), U8(1)});
  }
  model.UpdateMarriageRobInfo(Body({Practice::Text("Lady Hua"), I16(40), U8(0), Practice::Text(""), U8(3),
                                    I32(77), U8(9), U8(2), I32(100'000), List32(suitors)})
                                  .Get<MarriageRob>());
  // 23 suitors by ten make pages of 10, 10 and 3. A page past the end has no rows and reports page
  // 3; page 0 has none and reports page 1.
  const struct {
    int asked;
    std::size_t rows;
    int page;
  } cases[]{{1, 10, 1}, {3, 3, 3}, {4, 0, 3}, {0, 0, 1}};
  for (const auto& [asked, rows, page] : cases) {
    const auto shown = model.GetMarriageRobLimit(asked, 10);
    EXPECT_EQ(shown.rows.size(), rows) << asked;
    EXPECT_EQ(shown.page, page) << asked;
    EXPECT_EQ(shown.pageCount, 3) << asked;
  }
  // The third row of page 3 is suitor 23, whose luck was written as 23 * 10.
  EXPECT_EQ(model.GetMarriageRobLimit(3, 10).rows[2].lotluck, 230);
  // A search gives the player's own row first and then the match, which keeps its place among all
  // suitors. Whoever searches for herself gets one row, not two.
  const auto found = model.GetMarriageRobLimit(1, 10, "Suitor 20");
  ASSERT_EQ(found.rows.size(), 2u);
  EXPECT_EQ(found.rows[0].role_name, "Wen");
  EXPECT_EQ(found.rows[1].place, 20) << "among all";
  EXPECT_EQ(model.GetMarriageRobLimit(1, 10, "Wen").rows.size(), 1u);
  model.DeleteMarriageRobInfo();
  EXPECT_EQ(model.GetMarriageRobLimit(1, 10).page, 0);
}

TEST_F(MarriageTest, IntimacyGrowsInLevels) {
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy);
  const IntimacyRow &first = *levels.GetAllItems()[0], &second = *levels.GetAllItems()[1],
                    &third = *levels.GetAllItems()[2], &last = *levels.GetAllItems().back();
  // A level begins exactly at its own threshold; one point less still belongs to the level before.
  EXPECT_EQ(levels.GetProgressInfo(second.intimacy - 1).name, first.name);
  EXPECT_EQ(levels.GetProgressInfo(second.intimacy).name, second.name);
  // The ratio is the intimacy over the next level's threshold, counted from 0 and not from the
  // start of the current level. Half of the third threshold is thus 0.5.
  EXPECT_EQ(levels.GetProgressInfo(third.intimacy / 2).ratio, 0.5);
  // The last level has no next threshold, so 999,999,999 stands in for it. Its percent is 100 all
  // the same.
  EXPECT_EQ(levels.GetProgressInfo(last.intimacy).ratio, last.intimacy / 999'999'999.0);
  EXPECT_EQ(levels.GetProgressInfo(-5).ratio, 0);
  EXPECT_EQ(levels.GetProgressInfo(0).GetPercent(), 0);
  EXPECT_EQ(levels.GetProgressInfo(last.intimacy).GetPercent(), 100);

  Marry("Li", "Wen");
  EXPECT_EQ(model.GetMyExtent(), second.name);
  // A buff of 20 is shown as 2%, so it counts in tenths of a percent. The two equal buffs come out
  // as one text.
  EXPECT_EQ(second.buff, "M20,N20");
  EXPECT_EQ(model.GetMyAdditionCombine(), "Bonus 2%");
}

TEST_F(MarriageTest, InteractionsCostAndEarn) {
  const auto& interactions = ModelManager::GetJsonModel(YRDefine::JSON::marriage_interact);
  // Interaction 2 is priced in vc and interaction 3 in money, which isYuanbao tells apart. An
  // unknown id has no price at all.
  EXPECT_FALSE(interactions.GetPriceById(2)->isYuanbao);
  EXPECT_EQ(interactions.GetPriceById(2)->amount, interactions[2].vc);
  EXPECT_TRUE(interactions.GetPriceById(3)->isYuanbao);
  EXPECT_EQ(interactions.GetPriceById(3)->amount, interactions[3].money);
  EXPECT_FALSE(interactions.GetPriceById(99));

  const InteractAward both = interactions.ParseAwardByStr("B_20,I_5,I_7");
  EXPECT_EQ(both.intimacy, "5");
  EXPECT_EQ(both.experience, "20");
  EXPECT_EQ(interactions.ParseAwardByStr("I_5").experience, "0");
  EXPECT_EQ(interactions.ParseAwardByStr("I_,B_20").intimacy, "0");
}
