#pragma once

#include <cstdint>
#include <string_view>

#include "common/Params.h"

/// How far a prince has come on the hunt: the reply to message 1667, in wire order.
struct PrinceHuntRecord {
  std::int16_t max_test_num = 0, now_test_num = 0;  // stages ever cleared, and on this hunt
  std::int32_t use_pass_num = 0;                    // hunts used
  std::uint8_t prince_pass_state = 0;               // 1 while it goes on
};
struct PrinceHunt : PrinceHuntRecord {
  int pass = 0;  // what the entry screen makes of it, 1 to 6; 0 until then
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PrinceHunt> prince_tab_hunt_info{"prince_tab_hunt_info"};
}  // namespace YRDefine::Param

/// What others call on the hunt's entry screen, "YRPrinceHuntMain".
struct PrinceHuntEntry {
  virtual ~PrinceHuntEntry() = default;
  virtual void RequestData(std::int64_t princeId) = 0;
  /// Shows the stored record.
  virtual void RefreshViewStatusInfo() = 0;
};
/// And on the result of a sweep, "YRPrinceHuntFightAllResult".
struct PrinceSweepResult {
  virtual ~PrinceSweepResult() = default;
  virtual void SetAwardResult(std::string_view awards, int stages) = 0;
};
