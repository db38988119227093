#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"
#include "platform/bytes/Wire.h"

/// A main-line task of the player, in wire order.
struct TaskRecord {
  /// While it runs, once it awaits its award, and when there is nothing to show.
  enum State : std::uint8_t { Running = 1, Done, Over };

  std::int32_t task_id = 0;      // in `taskdefine`
  std::string task_processinfo;  // "", or a letter for the kind of goal, ..., and how far it is: "A_4"
  std::uint8_t task_state = 0;   // a `State`

  bool IsShown() const { return task_state != Over; }
};

/// The main-line tasks. The player sees the first one: in the hint, on the main scene and on the floating
/// task icon.
class YRTaskCacheModel : public ZAVModelBase {
 public:
  /// The server's list takes the place of the last one.
  void UpdateCache(ZAVByteArray& pack);

  /// The task on show, or nothing.
  const TaskRecord* GetTaskData() const;
  /// Whether the task with that id, on show or not, awaits its award.
  bool CheckTaskDone(int taskId) const;
  bool GetHasTask() const { return bHasTask; }
  /// The hint takes it back once the last award is claimed.
  void SetHasTask(bool hasTask) { bHasTask = hasTask; }

 private:
  std::vector<TaskRecord> task_datas;
  bool bHasTask = false;
};

namespace YRCacheManager {
YRTaskCacheModel& GetTaskCacheModel();
}  // namespace YRCacheManager
