#pragma once

#include <string_view>

#include "engine/nodes/RichText.h"

struct NotificationOverlay;

/// Seconds that the spinner waits for a web server.
inline constexpr double TimeOut_Http = 60;

/// Short words to the player, and the spinner while an answer is awaited. All of them do nothing before the
/// notification overlay is there.
namespace YRUtils {

void ShowNotificationNormal(std::string_view text, double seconds = 2);
/// The same with a text of the string table, by its key.
void ShowNotice(std::string_view key);
void ShowNotificationFormat(const RichText& text, double seconds = 2);
/// Slides in from the top edge and out again.
void ShowStringTip(std::string_view text);

/// A screen that asks the game server says `Ask` instead, which hides the spinner with the reply.
void ShowLoadingAnimation(double seconds = 30);
void HideLoadingAnimation();
bool IsShowLoadingAnimation();

NotificationOverlay* GetNotificationLogic();

}  // namespace YRUtils
