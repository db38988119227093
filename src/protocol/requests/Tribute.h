#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "data/cache/RoleRecords.h"
#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The tasks of the palace tribute. Cells count from 1 to 9.
namespace YRBridge {

struct TributeEntry {
  std::uint8_t idx;
  std::int32_t taskId;
  std::string stillToDo;
  std::uint8_t taskStatus;
  std::uint8_t picId;
};
/// By cell.
inline std::map<int, TributeTask> TributeTasks(const Counted<std::int32_t, TributeEntry>& entries) {
  std::map<int, TributeTask> tasks;
  for (const TributeEntry& entry : entries)
    tasks[entry.idx] = {entry.idx, entry.taskId, entry.stillToDo.empty(), entry.taskStatus, entry.picId};
  return tasks;
}

inline constexpr QueryRequest<1326> SendTributeQuery_1326;
struct TributeState_1326 {
  Counted<std::int32_t, TributeEntry> entries;
};

/// Accepts the task of a cell.
inline constexpr Request<1322, std::uint8_t> SendTributeTask_1322;
/// Takes another one in its place.
inline constexpr PaidRequest<1325, std::uint8_t> SendTributeTaskChange_1325;
/// The reply to both.
struct TributeTaskGiven {
  std::uint8_t cell;
  std::int32_t taskId;
};

/// Reports a task as done.
inline constexpr Request<1323, std::uint8_t> SendTributeTaskDone_1323;
struct TributeTaskDone_1323 {
  std::uint8_t cell;
  std::uint8_t allDone;
};

/// Turns the card of a task that was done.
inline constexpr Request<1324, std::uint8_t> SendTributeCard_1324;
struct TributeCard_1324 {
  std::uint8_t cell;
  std::uint8_t picture;
  std::uint8_t hasExtraAward;
  std::uint8_t levelUp;
};

/// Finishes all tasks at once; the reply has the awards.
inline constexpr PaidRequest<1327> SendTributeFinish_1327;

}  // namespace YRBridge
