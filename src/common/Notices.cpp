/*
 * Passes messages and the spinner on to the notification overlay. Each function looks the overlay
 * up anew and keeps no pointer, so calls made before it exists are dropped, not stored for later.
 */
#include "common/Notices.h"

#include "core/YRNotificationLogic.h"
#include "define/Logics.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "platform/texts/XMLManager.h"

namespace YRUtils {

NotificationOverlay* GetNotificationLogic() { return FindLogic<NotificationOverlay>(); }

void ShowNotificationNormal(std::string_view text, double seconds) {
  // An empty text still shows something, so that the message does not go unnoticed.
  if (auto* overlay = GetNotificationLogic()) overlay->ShowNotification(text.empty() ? ":-(" : text, seconds);
}
void ShowNotice(std::string_view key) {
  const std::string_view text = XMLManager::GetString(key);
  // A key without a text goes to the log and the player sees nothing; the ":-(" is not reached
  // from here.
  if (text.empty()) return WriteLog("there is no text " + std::string(key));
  ShowNotificationNormal(text);
}
void ShowNotificationFormat(const RichText& text, double seconds) {
  if (auto* overlay = GetNotificationLogic()) overlay->ShowNotificationFormat(text, seconds);
}
void ShowStringTip(std::string_view text) {
  if (auto* overlay = GetNotificationLogic()) overlay->ShowTip(text);
}

void ShowLoadingAnimation(double seconds) {
  if (auto* overlay = GetNotificationLogic()) overlay->ShowLoadingAnimation(seconds);
}
void HideLoadingAnimation() {
  if (auto* overlay = GetNotificationLogic()) overlay->HideLoadingAnimation();
}
bool IsShowLoadingAnimation() {
  const auto* overlay = GetNotificationLogic();
  // Without an overlay the answer is false.
  return overlay && overlay->IsShowLoadingAnimation();
}

}  // namespace YRUtils
