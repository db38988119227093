#pragma once

#include "util/screens/Jumps.h"

/// What a screen can say about the way back, beside `LeaveFor` and `GoBack`.
namespace YRUtils {

/// The player has chosen something here, such as a tab: when she comes back to this screen, it opens with
/// that value.
void ComeBackWith(ZAVLogicExtend& screen, ParamValue value);

ZAVUILogicExtend* ReplaceWith(ZAVLogicExtend& screen, const YRDefine::View& view,
                              std::vector<ParamValue> values);
/// Closes this screen, then opens another in its place, such as the result of what was done here: `GoBack`
/// leads from there where it would have led from here.
template <std::same_as<ParamValue>... Values>
void ReplaceBy(ZAVLogicExtend& screen, const YRDefine::View& view, Values... values) {
  ReplaceWith(screen, view, {std::move(values)...});
}

}  // namespace YRUtils
