/*
 * Checks the farm cache and the tables behind it: which seed stands on which plot, the order of
 * the message board, and whether the plots, lands and seeds in the configuration fit together.
 */
#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/config/Farm.h"
#include "tests/data/StateTest.h"

namespace {

struct FarmTest : StateTest {
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();

  std::vector<int> Seeds() const {
    std::vector<int> seeds;
    for (const FarmPlotPtr& plot : farm.GetMansionFarmTable()) seeds.push_back(plot->seedId);
    return seeds;
  }
};

TEST_F(FarmTest, ChangedPlotsAreTakenOverWhereTheyAreOpen) {
  farm.SetMansionFarmTable({{.farmId = 3, .seedId = 33}, {.farmId = 1, .seedId = 11}});
  // Plots are kept in the order of farmId, not as they arrive; a plot that is not open gives null.
  EXPECT_EQ(Seeds(), (std::vector{11, 33}));
  EXPECT_EQ(farm.GetMansionFarmTableByID(2), nullptr);

  farm.SetMansionOneFarmTable({{.farmId = 3, .seedId = 7101}, {.farmId = 1, .seedId = 7102}});
  // The changes are handed over first and taken over by this call. They are matched by farmId, so
  // 7101 goes to plot 3 although it came first.
  farm.SetMansionRefreshFarmTable();
  EXPECT_EQ(Seeds(), (std::vector{7102, 7101}));

  // Neither an empty list nor a change to plot 2, which is not open, may alter or add anything.
  for (const std::vector<FarmPlot>& changed : {std::vector<FarmPlot>{}, {{.farmId = 2}}}) {
    farm.SetMansionOneFarmTable(changed);
    farm.SetMansionRefreshFarmTable();
    EXPECT_EQ(Seeds(), (std::vector{7102, 7101}));
  }
}

TEST_F(FarmTest, TheBoardBeginsWithItsOldestMessage) {
  // The first number of a message is what sorts the board: 10, 20, 30.
  farm.SetMansionFarmMessageTable({{30, "Wen", 1, "late"}, {10, "Lin", 1, "early"}, {20, "", 2, "1009#60"}});
  EXPECT_EQ(farm.GetMansionFarmMessageTable().front().info, "early");
  EXPECT_EQ(farm.GetMansionFarmMessageTable().back().info, "late");
}

TEST_F(FarmTest, EveryPlotHasLandAndEverySeedWantsSomeThatExists) {
  const auto& fields = ModelManager::GetJsonModel(YRDefine::JSON::mansion_field);
  const auto& lands = ModelManager::GetJsonModel(YRDefine::JSON::mansion_fieldv);
  EXPECT_EQ(fields.Size(), 12U);
  // A level that does not exist gives an empty row instead of failing, so the test compares the
  // row's own level with the one it asked for.
  for (const FarmFieldRow& field : fields) EXPECT_EQ(lands.GetModelTypeByLevel(1, field.b).a, field.b);
  for (const FarmSeedRow& seed : ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed))
    EXPECT_TRUE(seed.b == 0 || lands.GetModelTypeByLevel(1, seed.b).a == seed.b) << seed.a;
  EXPECT_EQ(lands.GetModelNotTypeByLevel(2, 1).size(), 2U);
  EXPECT_EQ(lands.GetModelTypeByLevel(99, 1).c, "");
  const auto& secrets = ModelManager::GetJsonModel(YRDefine::JSON::mansion_secret);
  // Compares addresses: both lookups must lead to the table's own row, not to copies.
  EXPECT_EQ(secrets.GetListByType(3).front(), &secrets.GetInfoById(301));
}

}  // namespace
