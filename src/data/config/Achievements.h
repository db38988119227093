/*
 * Describes the rows of the achievement table and finds them by id or by type. A query by type
 * goes through all rows, and the count builds that whole selection just to take its size.
 */
#pragma once

#include <string>

#include "data/config/Selection.h"

struct AchievementRow {
  int aid;
  int type;  // 1 personal, 2 hero, 3 experience, 4 handbook
  int point;
  std::string title, tip;
};

class YRAchieveEventsJsonModel : public Table<AchievementRow> {
 public:
  const AchievementRow* GetItemByAid(int aid) const { return Find(aid); }
  Selection<AchievementRow> GetAllItemsByType(int type) const {
    return Select(*this, [type](const AchievementRow& row) { return row.type == type; });
  }
  int GetCountByType(int type) const { return static_cast<int>(GetAllItemsByType(type).size()); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRAchieveEventsJsonModel> achieve_events{"achieve_events"};
}  // namespace YRDefine::JSON
