#pragma once

#include <concepts>
#include <optional>
#include <utility>

#include "common/Params.h"
#include "define/Views.h"
#include "util/screens/Jumps.h"

namespace YRDefine::Param {
/// The promotion's first page, one of `PromotionPage`.
inline constexpr ::ParamKey<int> def_selected_idx{"def_selected_idx"};
/// Whether the challenge for the next rank was won; nothing when none was fought.
inline constexpr ::ParamKey<std::optional<bool>> promotion_result_iden{"promotion_result_iden"};
}  // namespace YRDefine::Param

namespace PromotionPage {
inline constexpr int ladder = 0, rank = 1, powers = 2;
}

/// The promotion hall with that page in front. Further values are for the hall or its pages.
template <std::same_as<ParamValue>... Values>
void OpenPromotion(int page = PromotionPage::ladder, Values... values) {
  YRUtils::Open(YRDefine::UIView::UIPromotion, YRDefine::Param::def_selected_idx(page), std::move(values)...);
}

/// The promotion as its pages call it, `YRDefine::Logic::YRPromotionMultiplexLogic`.
struct PromotionHub {
  virtual ~PromotionHub() = default;
  virtual int GetPageIndex() const = 0;
  virtual int GetCanChallengeNumHandler() const = 0;  // challenges left
  /// Tells how the last challenge ended, if one did.
  virtual void InitView() = 0;
};
