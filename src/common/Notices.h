#pragma once

#include <string_view>

#include "common/Texts.h"
#include "engine/nodes/RichText.h"

struct NotificationOverlay;

/// Seconds that the spinner waits for a web server.
inline constexpr double TimeOut_Http = 60;

/// Short words to the player, and the spinner while an answer is awaited. All of them do nothing before the
/// notification overlay is there.
namespace YRUtils {

void ShowNotificationNormal(std::string_view text, double seconds = 2);
/// The same with a text of the string table, by its key, and the values for its marks.
void ShowNotice(std::string_view key);
template <class Value, class... More>
void ShowNotice(std::string_view key, const Value& value, const More&... more) {
  ShowNotificationNormal(TextWith(key, value, more...));
}
void ShowNotificationFormat(const RichText& text, double seconds = 2);
/// Slides in from the top edge and out again.
void ShowStringTip(std::string_view text);

/// A screen that asks the game server says `Ask` instead, which hides the spinner with the reply.
void ShowLoadingAnimation(double seconds = 30);
void HideLoadingAnimation();
bool IsShowLoadingAnimation();

NotificationOverlay* GetNotificationLogic();

}  // namespace YRUtils
