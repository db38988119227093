#pragma once

#include <string_view>

/// What its lists ask the record of a lottery, "YRSlotHistoryRecordLogic" and
/// "YRChristmasHistoryRecordLogic".
struct LotteryRecord {
  virtual ~LotteryRecord() = default;
  virtual int GetPloyId() const = 0;
  virtual void SetLblJifen(std::string_view) {}  // the second one's points
};
