#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A task of the palace tribute.
struct TributeTaskRow {
  int tid;
  std::string tip;        // what is to be done
  std::string condition;  // where: a letter and up to two numbers, joined by "_"
  int vc;                 // the price for another task in its place
};

class YRDailyTaskJsonModel : public Table<TributeTaskRow> {
 public:
  const TributeTaskRow* GetDialyTaskById(int tid) const { return Find(tid); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRDailyTaskJsonModel> dailyTask{"dailyTask"};
}  // namespace YRDefine::JSON
