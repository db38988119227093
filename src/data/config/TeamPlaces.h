#pragma once

#include "platform/tables/Table.h"

/// A place in the team beyond those that the role's level brings, and what it asks for.
struct PosConfigRow {
  int a;     // how many extra places there are with this one
  int lv;    // role level
  int rank;  // official rank
};

class YRPosConfigModel : public Table<PosConfigRow> {
 public:
  const PosConfigRow* GetPosConfigModelByCount(int count) const { return Find(count); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRPosConfigModel> posconfig{"posconfig"};
}  // namespace YRDefine::JSON
