/*
 * Holds the names of three story events; PlotBrowser turns back and on at two of them.
 */
#pragma once

#include <string_view>

namespace YRDefine::Event {
inline constexpr std::string_view showChapterRoundCompleteEvent{"showChapterRoundCompleteEvent"};
inline constexpr std::string_view showNextStepDialogEvent{"showNextStepDialogEvent"};
inline constexpr std::string_view showPreStepDialogEvent{"showPreStepDialogEvent"};
}  // namespace YRDefine::Event
