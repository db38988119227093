/*
 * Checks the two caches of a family: its own affairs, such as posts, tasks, buildings and the
 * quiz, and its war. Some tests hand over finished records, others write a reply byte by byte and
 * read it back through ReadReply, so the order and width of the fields are tried as well. The
 * fixture only refers to the caches that YRCacheManager owns.
 */
#include "common/ServerTime.h"
#include "data/cache/YRFamilyBattleCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "framework/Handlers.h"
#include "tests/data/StateTest.h"

using namespace Practice;  // NOLINT: tests only

class FamilyTest : public StateTest {
 protected:
  YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
  YRFamilyBattleCacheModel& war = YRCacheManager::GetFamilyBattleCacheModel();

  /// The first question that many times, always with that status.
  static std::string Answers(int count, int status) {
    std::string answers;
    while (count-- > 0) answers += "1_" + std::to_string(status) + (count > 0 ? "," : "");
    return answers;
  }
  template <class Record>
  static Record ReadReply(const Bytes& bytes) {
    ZAVByteArray pack = Body(bytes);
    Record record;
    ReadMessage(pack, record);
    return record;
  }
};

TEST_F(FamilyTest, PostsHaveTheirPowers) {
  using namespace YRFamilyUitls;  // NOLINT
  EXPECT_TRUE(CheckHasThePower(FamilyPost::leader_1, FamilyPower::rename));
  EXPECT_FALSE(CheckHasThePower(FamilyPost::leader_1, 1));  // which 13 and 17 only contain
  EXPECT_FALSE(CheckHasThePower(FamilyPost::normal, FamilyPower::upgrade));
  EXPECT_FALSE(CheckHasThePower(5, FamilyPower::upgrade));

  // Leader_2 may move others to a post below its own, but neither to its own nor to a higher one.
  EXPECT_TRUE(HasPowerToPromotionOrDemotionTo(FamilyPost::leader_2, FamilyPost::lineal));
  EXPECT_FALSE(HasPowerToPromotionOrDemotionTo(FamilyPost::leader_2, FamilyPost::leader_2));
  EXPECT_FALSE(HasPowerToPromotionOrDemotionTo(FamilyPost::leader_2, FamilyPost::leader_1));
  EXPECT_FALSE(HasPowerToPromotionOrDemotionTo(FamilyPost::lineal, FamilyPost::normal));
}

TEST_F(FamilyTest, KeepsItsValues) {
  family.UpdateData({.league_id = 7, .league_name = "Cranes", .league_level = 9, .league_camp = 2});
  EXPECT_FALSE(family.GetIsMaxLevel());
  family.SetLeagueLevel(10);
  EXPECT_TRUE(family.GetIsMaxLevel());
  // The post was not sent, so this is the value a record starts with.
  EXPECT_EQ(family.GetLeaguePost(), 9);

  family.UpdateAssignmentData({{301, "i_500", 0}});
  // Updates reach only tasks that were listed before: 301 changes, while 302 is ignored and not
  // added.
  family.UpdateSingleAssignmentData(301, 2);
  family.UpdateSingleAssignmentData(302, 2);
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(301)->task_state, 2);
  EXPECT_EQ(family.GetBuildEnActiveInfoByAssignmentID(302), nullptr);

  // Unlike a task, a building that was not listed before is taken in.
  family.UpdateSingleBuildInfo({3, 1, 1000});
  EXPECT_EQ(family.GetBuildEnActiveInfoByBuildID(3)->building_final_time, 1000);
  family.UpdateSinglePracticeInfo({12, 4});  // not learnt
  EXPECT_EQ(family.GetLeaguePracticeLevel(12), 0);
  family.UpdatePracticeData({{12, 1}});
  family.UpdateSinglePracticeInfo({12, 4});
  EXPECT_EQ(family.GetLeaguePracticeLevel(12), 4);

  family.ClearWhenExitLeague();
  // Leaving resets the id and the contribution and empties the buffs, but the name stays and the
  // wish tree keeps its three limits.
  EXPECT_EQ(family.GetLeagueId(), 0);
  EXPECT_EQ(family.GetLeagueName(), "Cranes");
  EXPECT_EQ(family.GetContributionRemain(), 0);
  EXPECT_TRUE(family.GetBuildBufs().empty());
  EXPECT_EQ(family.GetWishTreeLimit().size(), 3u);
}

TEST_F(FamilyTest, AQuizOfTwentyQuestionsIsDoneAtItsDeadline) {
  // The clock is set in milliseconds, while the deadline of a quiz is in seconds.
  YRUtils::UpdateCurrServerTime(2'000'000);
  family.UpdateCollageDatas({1000, Answers(19, CollageAnswer::Right)});
  // The deadline of 1000 is long past at second 2000, yet 19 answers are not enough. Each right
  // one brings 10 contribution and 5 of the other value: 190 and 95.
  EXPECT_FALSE(family.CheckCollageDone());
  EXPECT_EQ(family.GetCorrectAnswerNum(), 19);
  EXPECT_EQ(family.GetCollageContribution(), 190);
  EXPECT_EQ(family.GetCollageQuanShiValue(), 95);
  family.UpdateCollageDatas({2001, Answers(20, CollageAnswer::TimedOut)});
  EXPECT_FALSE(family.CheckCollageDone());
  // Twenty answers are in, and the quiz is done from the very second of its deadline, 2001.
  // Questions that timed out count as answered but earn nothing.
  YRUtils::UpdateCurrServerTime(2'001'000);
  EXPECT_TRUE(family.CheckCollageDone());
  EXPECT_EQ(family.GetCollageContribution(), 0);
  EXPECT_EQ(family.GetLastQuestion()->question_status, CollageAnswer::TimedOut);

  // The next day's series begins.
  family.UpdateCollageDatas(ReadReply<CollageSeries>({I32(0), Practice::Text("")}));
  EXPECT_FALSE(family.CheckCollageDone());
  EXPECT_EQ(family.GetLastQuestion(), nullptr);
}

TEST_F(FamilyTest, TheWarsRepliesReplaceTheirPart) {
  war.InitData(ReadReply<FamilyWarState>({U8(1), U8(0), U8(2), I32(3), U8(6), I32(1000), I32(2000)}));
  EXPECT_EQ(war.userIsReport, 1);
  EXPECT_EQ(war.zhanlingID, 2);
  EXPECT_EQ(war.reportEndTime, 2000);

  // Writes one fighter in the order the record is read. The four numbers from 400 down differ so
  // that a swapped pair would show.
  const auto fighter = [](const char* name) {
    return Bytes{I16(50),
                 Practice::Text("s_1"),
                 Practice::Text(name),
                 I32(9),
                 U8(0),
                 U8(3),
                 I32(400),
                 I32(300),
                 I32(200),
                 I32(100),
                 U8(2)};
  };
  using LineUp = Counted<std::int32_t, FamilyFighterRecord>;
  // List32 puts a 32-bit count before the entries, which Counted reads first.
  war.AddReportList(ReadReply<LineUp>(List32({fighter("Hua"), fighter("Mei")})));
  ASSERT_EQ(war.GetReportList().size(), 2u);
  const FamilyFighter& second = *war.GetReportList()[1];
  EXPECT_EQ(second.name, "Mei");
  EXPECT_EQ(second.forceMin, 300);
  EXPECT_EQ(second.zhiwei, 2);
  // The index is not sent: it follows the position in the list, counted from 1.
  EXPECT_EQ(second.sortIndex, 2);
  EXPECT_EQ(second.sortIndexCopy, 2);

  war.judianZhanlingInfo({{1, {1, 7, "Cranes"}}, {2, {2, 8, "Foxes"}}});
  EXPECT_EQ(war.GetjudianZhanlingList().at(2).LeagueName, "Foxes");
  EXPECT_EQ(war.GetStrongholdName(2), "Fox Pass");
  // An unknown stronghold has an empty name.
  EXPECT_EQ(war.GetStrongholdName(250), "");

  const Bytes line{I16(6001), Practice::Text("Cranes#Foxes")};
  const auto results = ReadReply<FamilyWarResults>(
      {List32({{U8(2), Practice::Text("Foxes")}}), List32({{U8(2), List32({line, line})}})});
  EXPECT_EQ(results.battleInfo[0].battleDetail[1].infoStr, "Cranes#Foxes");
  // With no results the reply ends after its first count, and reading must not ask for the second
  // list.
  EXPECT_TRUE(ReadReply<FamilyWarResults>(I32(0)).battleInfo.empty()) << "nothing follows";
}
