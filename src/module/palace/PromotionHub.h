#pragma once

#include <functional>
#include <string_view>

#include "framework/View.h"
#include "common/Params.h"

namespace YRDefine::Param {
/// The promotion's first page, from 0.
inline constexpr ::ParamKey<int> def_selected_idx{"def_selected_idx"};
/// Whether the challenge for the next rank was won.
inline constexpr ::ParamKey<bool> promotion_result_iden{"promotion_result_iden"};
inline constexpr ::ParamKey<YRDefine::View> open_ui_info{"open_ui_info"};
}  // namespace YRDefine::Param

/// What its pages call on the promotion, `YRDefine::Logic::YRPromotionMultiplexLogic`.
struct PromotionHub {
  virtual ~PromotionHub() = default;
  virtual int GetPageIndex() const = 0;
  virtual int GetCanChallengeNumHandler() const = 0;  // challenges left
  /// Tells how the last challenge ended, if one did.
  virtual void InitView() = 0;
  /// Called when it has closed.
  virtual void AddCallbackFn(std::function<void()> action) = 0;
  virtual void CloseLogicHandler() = 0;
};
