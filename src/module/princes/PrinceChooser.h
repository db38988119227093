#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "common/Params.h"

/// A prince who may get what is in a box.
struct PrinceForItem {
  std::int64_t princeID = 0;
  std::string princeName;
  int prop_id = 0;
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<std::vector<PrinceForItem>> prince_tab_use_item_box{"prince_tab_use_item_box"};
}  // namespace YRDefine::Param

/// The window in which the player chooses a prince as other screens call it, "YRPrinceSelectTipsLogic".
struct PrinceChooser {
  virtual ~PrinceChooser() = default;
  virtual void UpdateView(std::function<void(std::int64_t princeId, int itemId)> chosen) = 0;
};
