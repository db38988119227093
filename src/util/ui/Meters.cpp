#include "util/ui/Meters.h"

#include <fmt/format.h>

#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/PartOf.h"

namespace {

float PercentOf(std::int64_t value, std::int64_t maximum) {
  return maximum == 0 ? 0 : static_cast<float>(100.0 * static_cast<double>(value) / static_cast<double>(maximum));
}

}  // namespace

namespace YRUIUtils {

void UpdateCommonDataGridValue(CZAVNode& cell, std::string_view value) {
  PartOf<CZAVLabel>(cell, "lbl")->SetString(value);
}

void UpdateCommonDataGridValue(CZAVNode& cell, std::int64_t value) {
  UpdateCommonDataGridValue(cell, std::to_string(value));
}

void UpdateProgressValue(CZAVNode& cell, std::int64_t value, std::int64_t maximum) {
  PartOf<CZAVProgressBar>(cell, "progress")->ChangeTo(PercentOf(value, maximum));
  PartOf<CZAVLabel>(cell, "lbl")->SetString(fmt::format("{}/{}", value, maximum));
}

}  // namespace YRUIUtils
