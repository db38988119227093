#pragma once

#include <string>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"

/// What the tribute brings at the player's official rank.
namespace TributeAwards {

inline const OfficialRankRow& Rank() {
  return ModelManager::GetJsonModel(
      YRDefine::JSON::official_rank)[YRCacheManager::GetRoleInfoModel().GetOfficerRank()];
}

/// The amount of one kind among the awards, as "A_500,B_100" has them; "-" where there is none.
inline std::string Amount(std::string_view awards, std::string_view kind) {
  for (const std::string_view award : YRUtils::split(awards, ","))
    if (const Fields fields{award, "_"}; fields[0] == kind) return std::string(fields[1]);
  return "-";
}

/// Silver and renown for the task of a cell, 1 to 9.
struct OfTask {
  std::string silver, renown;
  explicit OfTask(int cell) {
    const std::string_view awards = Fields{Rank().reward, "#"}[static_cast<std::size_t>(cell - 1)];
    silver = Amount(awards, "A");
    renown = Amount(awards, "G");
  }
};

/// One of the two items for all nine tasks, 0 or 1.
struct OfAll {
  int itemId = 0;
  std::string count;
  explicit OfAll(std::size_t index) {
    const Fields item{Fields{Rank().rewardAll, ","}[index], "_"};
    itemId = static_cast<int>(item.Number(1));
    count = item[2];
  }
};

}  // namespace TributeAwards
