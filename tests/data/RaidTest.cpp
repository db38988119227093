/*
 * Checks the progress through the raid chapters, the sweep, the price of a reset and the screen
 * that leads to raids or travel. UpdateInfo sets a chapter's last gate of this run, the furthest
 * gate ever, whether it was ever completed, and a count that raises the reset price. The states,
 * refusals and prices are all worked out from these, so the tests send an update and then ask. The
 * last test needs real screens and drives them by taps.
 */
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Logics.h"
#include "module/raid/Doors.h"
#include "platform/texts/XMLManager.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

namespace {

class RaidTest : public GameTest {
 protected:
  YRRaidCacheModel& raid = YRCacheManager::GetRaidModel();

  /// The state of each gate, then the chapter's: locked, can be beaten again, succeeded, current.
  std::string Gates(int chapter) const {
    std::string states;
    // A state is used as an index into "lbsc", so the letters must stand in the order of the
    // enum's values. Gate 2 of chapter 1001 has the id 100102.
    for (int gate = 1; gate <= 5; ++gate) states += "lbsc"[raid.GetGateState(chapter, chapter * 100 + gate)];
    return states + " " + "lbsc"[raid.GetRaidState(chapter)];
  }
};

TEST_F(RaidTest, GatesOpenOneAfterTheOther) {
  EXPECT_EQ(Gates(1001), "cllll c");
  EXPECT_EQ(Gates(1003), "cllll l");
  const struct {
    int now, ever;
    const char* states;
  } cases[]{{0, 0, "cllll c"}, {2, 2, "sscll c"}, {5, 5, "sssss s"},
            {0, 5, "cbbbb c"}, {2, 5, "sscbb c"}, {1, 3, "scbll c"}};
  // Gates up to "now" have succeeded and the next is current; those after it up to "ever" can be
  // beaten again and the rest are locked. With 1 and 3 this gives "scbll". The chapter succeeds
  // only with its fifth gate.
  for (const auto& [now, ever, states] : cases) {
    const auto gate = [](int index) { return index ? 100300 + index : 0; };
    raid.UpdateInfo(1003, gate(now), gate(ever), ever == 5, 0);
    EXPECT_EQ(Gates(1003), states) << now << " of " << ever;
  }
  EXPECT_EQ(Gates(1001), "cllll c");
  // Counts gates, not chapters: the last case left 3 as the furthest gate.
  EXPECT_EQ(raid.GetRaidPassedInHistoryCount(), 3);
}

TEST_F(RaidTest, OnlyAResetChapterCanBeSwept) {
  const auto refusal = [this] { return raid.CheckCanbeFastRaid(); };
  EXPECT_EQ(refusal(), XMLManager::GetString("s_5404"));
  // Chapter 1001 was completed but not reset, and 1002 was reset but never completed, so neither
  // can be swept. An empty refusal means that the sweep is allowed.
  raid.UpdateInfo(1001, 100105, 100105, true, 0);
  raid.UpdateInfo(1002, 0, 100202, false, 2);
  EXPECT_EQ(refusal(), XMLManager::GetString("s_5405"));
  raid.UpdateInfo(1001, 0, 100105, true, 1);
  EXPECT_EQ(refusal(), "");
}

TEST_F(RaidTest, AResetIsOnlySoldWhereAGateWasPassed) {
  const auto costOf = [this](int chapter) {
    return raid.GetResetCost(*YRRaidCacheModel::GetChapterInfoByChapterID(chapter));
  };
  raid.UpdateInfo(1001, 0, 100105, true, 1);
  raid.UpdateInfo(1002, 0, 100202, false, 2);
  // No gate was passed since the last reset, so there is nothing to sell and the prices are 0.
  EXPECT_EQ(costOf(1001) + costOf(1002) + costOf(1003) + raid.GetResetAllCost(), 0);

  // One passed gate is enough. The numbers fit a base price of 35 plus 25 for each of the 2
  // counted; chapter 1001 gives 30 + 25.
  raid.UpdateInfo(1002, 100201, 100202, false, 2);
  raid.UpdateInfo(1999, 0, 0, false, 9);  // no chapter of the table
  EXPECT_EQ(costOf(1002), 35 + 50);
  EXPECT_EQ(raid.GetResetAllCost(), (30 + 25) + (35 + 50)) << "the server resets both, and charges so";
}

TEST_F(RaidTest, TheTravelBuildingLeadsBelowTheRaidsLevelToTravelAlone) {
  const auto scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  const auto open = [&](int level) {
    YRCacheManager::GetRoleInfoModel().table.attr.lv = static_cast<std::int16_t>(level);
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UITravelSelect, scene.get());
    Run(20ms);
  };
  // Taken from the constant, so the test follows when the level changes.
  const int raidLevel = YRDefine::FunctionsOpenedByLevel::YR_Raid;
  open(raidLevel - 1);
  EXPECT_TRUE(Sees("From level " + std::to_string(raidLevel)));
  EXPECT_FALSE(Find("spt_copy").GetIsRespondTouch());
  // Choosing travel closes the selection, which is why it is opened anew below.
  Tap("spt_travel");
  EXPECT_FALSE(LogicManager::FindLogic("YRTravelSelectLogic"));
  EXPECT_TRUE(IsOpen("YRTravelLogic"));

  open(raidLevel);
  EXPECT_FALSE(Sees("From level"));
  Tap("spt_copy");
  EXPECT_TRUE(LogicManager::FindLogic(YRDefine::Logic::raid_chapter));
}

}  // namespace
