#pragma once

#include "common/Params.h"
#include "protocol/requests/FamilyDelegates.h"

namespace YRDefine::Param {
/// Who wants to be a delegate, for the review.
inline constexpr ::ParamKey<YRBridge::DelegateApplicants_1419> delegate_applications{"delegate_applications"};
}  // namespace YRDefine::Param
