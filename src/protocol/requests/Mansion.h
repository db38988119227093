#pragma once

#include <string_view>

#include "net/Request.h"

namespace YRBridge {

/// Which prince lives at that friend's? The reply is a `VisitedPrince`.
inline constexpr QueryRequest<1666, std::string_view> SendVisitedPrinceQuery_1666;

}  // namespace YRBridge
