#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A kind of timed practice.
struct PracticeRow {
  int a;          // the kind, from 1 to 3
  int e;          // minutes that it takes
  int f;          // how often a day, for those that cost an item
  std::string g;  // its name
  std::string h;  // its picture
};
using YRPracticeJsonModel = Table<PracticeRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRPracticeJsonModel> dic_practice{"dic_practice"};
}  // namespace YRDefine::JSON
