#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A main-line task.
struct TaskDefineRow {
  int id;
  std::string name, desc;
  std::string award;          // award codes
  std::string jump;           // the screen of its goal: view&configuration, and for some &page
  std::string donecondition;  // a letter for the kind of goal, ..., and the target: "A_10"
};

class YRTaskDefineJsonModel : public Table<TaskDefineRow> {
 public:
  const TaskDefineRow* GetTaskInfoById(int id) const { return Find(id); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRTaskDefineJsonModel> taskdefine{"taskdefine"};
}  // namespace YRDefine::JSON
