#pragma once

#include <cstdint>

#include "common/Params.h"

/// Which winners the window "UICommonHistoryRecord" lists.
struct HistoryRecordInfo {
  int msgCode = 0;  // of the request that gives them: 1411, the lucky wheel of a family
  std::int32_t leagueId = 0;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<HistoryRecordInfo> common_history_record_pop_info{
    "common_history_record_pop_info"};
}  // namespace YRDefine::Param
