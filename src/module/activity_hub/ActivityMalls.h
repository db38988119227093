#pragma once

#include "common/Params.h"
#include "common/Period.h"

namespace YRDefine::Param {
inline constexpr ::ParamKey<int> time_limit_mall_ploy_id{"time_limit_mall_ploy_id"};
inline constexpr ::ParamKey<int> price_spike_mall_ploy_id{"price_spike_mall_ploy_id"};
}  // namespace YRDefine::Param

/// Either mall as its list calls it, "YRTimeLimitMallActivityLogic" and "YRPriceSpikeMallActivityLogic".
struct ActivityMall {
  virtual ~ActivityMall() = default;
  virtual void StartCountDownTimer(const Period& sale) = 0;
};
