/*
 * Names the views of the activity pages and of the windows that belong to them. Each constant
 * bears the same name as its first string, so a renamed view has to change in both places, and all
 * of them share the second string. Being inline constexpr, they can be included in many source
 * files without a second definition.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
inline constexpr View UICDKeyExchange{"UICDKeyExchange", "activities"};
inline constexpr View UIExchangeActivity{"UIExchangeActivity", "activities"};
inline constexpr View UIGongDou2Activity{"UIGongDou2Activity", "activities"};
inline constexpr View UIGongDouActivity{"UIGongDouActivity", "activities"};
inline constexpr View UIInvestFundActivity{"UIInvestFundActivity", "activities"};
inline constexpr View UIMallDiscountActivity{"UIMallDiscountActivity", "activities"};
inline constexpr View UIReceivePhoneFee{"UIReceivePhoneFee", "activities"};
inline constexpr View UIReceivePhoneFeeResult{"UIReceivePhoneFeeResult", "activities"};
inline constexpr View UIRegainStrengthActivity{"UIRegainStrengthActivity", "activities"};
inline constexpr View UIReturnPhoneFeeActivity{"UIReturnPhoneFeeActivity", "activities"};
inline constexpr View UISharingActivity{"UISharingActivity", "activities"};
inline constexpr View UISingleRechargeActivity{"UISingleRechargeActivity", "activities"};
inline constexpr View UIWholePointAwardActivity{"UIWholePointAwardActivity", "activities"};
}  // namespace YRDefine::UIView
