/*
 * Works out how many pieces of one item can be put to use at once. The gap between a meter and its
 * maximum comes first, from the player's caches or from the record of a prince, and that gap is
 * then divided by what a single piece restores. An item that fills no meter has no gap and so no
 * limit, which is expressed as the largest int.
 */
#include "util/things/HelpfulCount.h"

#include <algorithm>
#include <limits>
#include <optional>

#include "common/Fields.h"
#include "common/Numbers.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Princes.h"
#include "data/config/Titles.h"
#include "define/Values.h"

namespace {

/// What is missing to a full meter; nothing for an item that fills none.
std::optional<int> MissingTo(const ItemRow& item) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const auto& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();
  switch (item.atype) {
    case YRDefine::recoveryPropConfig::strength:
      return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[role.GetRoleLv()].strength -
             meters.GetCurStrength();
    case YRDefine::recoveryPropConfig::energy:
      return role.GetMaxEnergyValue() - meters.GetCurEnergy();
    case YRDefine::recoveryPropConfig::jingli:
      return role.GetMaxJingliValue() - meters.GetCurJingli();
    default:
      return {};
  }
}

// For a prince the item is sorted by `stype`, not by `atype` as for the player. Three of the
// maxima grow with his level, while the one for presents is the same at all levels.
std::optional<int> MissingTo(const ItemRow& item, const PrinceInfo& prince) {
  constexpr int food = 23, baths = 24, medicine = 25, presents = 28;
  const PrinceLevelRow& most = ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp)[prince.princeLevel];
  switch (item.stype) {
    case food:
      return most.nfullmax - prince.princeEat;
    case baths:
      return most.nclearmax - prince.princeWash;
    case medicine:
      return most.nhealthmax - prince.princeHealth;
    case presents:
      return ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetMostGoodFeeling() -
             YRPrinceInfoCacheModel::GetHeartForMe(prince);
    default:
      return {};
  }
}

}  // namespace

namespace YRUtils {

int HelpfulCount(const ItemRow& item, std::int64_t prince) {
  const PrinceInfo* const child = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceInfoById(prince);
  // Where the id finds no prince, the count falls back to the meters of the player herself.
  const std::optional<int> missing = child ? MissingTo(item, *child) : MissingTo(item);
  return missing ? CountToFill(item, *missing) : std::numeric_limits<int>::max();
}

int CountToFill(const ItemRow& item, int missing) {
  const std::int64_t each = ToNumber(item.base);
  // Rounds up: with 25 missing and 10 for each piece, (25 + 9) / 10 gives 3. A full meter gives 0,
  // which is raised to 1. The test for a positive `each` also keeps a base of 0 from becoming a
  // divisor.
  return each > 0 ? std::max(ToInt((missing + each - 1) / each), 1) : std::numeric_limits<int>::max();
}

}  // namespace YRUtils
