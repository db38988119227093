#pragma once

#include <fmt/format.h>

#include <cstdint>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"

namespace YRUIUtils {

/// Days, hours, minutes and seconds in the labels "lbl_time_1" to "lbl_time_4", the style "time_left".
inline void ShowTimeLeft(CZAVNode& node, std::int64_t milliseconds) {
  const std::string time = YRUtils::GetCDTimeStr(milliseconds, YRUtils::CountdownForm::Days);
  const Fields parts{time, ":"};
  for (std::size_t i = 0; i < 4; ++i) SetText(node, fmt::format("lbl_time_{}", i + 1), parts[i]);
}

}  // namespace YRUIUtils
