#pragma once

#include <memory>
#include <string_view>

#include "engine/nodes/RichText.h"

class CZAVNode;

/// What the notification overlay does for all screens: toasts, the spinner, the tip at the top edge, the
/// task icon. It lies above every scene and lives as long as the run. The game's screens reach it through
/// `common/Notices.h`.
struct NotificationOverlay {
  virtual ~NotificationOverlay() = default;

  virtual void ShowNotification(std::string_view text, double seconds) = 0;
  virtual void ShowNotificationFormat(const RichText& text, double seconds) = 0;
  virtual void HideNotification() = 0;
  /// True until the last toast has faded and the tip is gone; after each of them this event is raised.
  virtual bool IsNotificationShown() = 0;
  static constexpr std::string_view notificationFaded = "notification_faded";
  /// Other news over all screens, which toasts cover last. Nothing when it is gone.
  virtual void SetOtherNews(const std::shared_ptr<CZAVNode>& news) = 0;

  /// While it shows, no screen takes touches. A second call keeps the first one's time-out, at which the
  /// event "net_connection_time_out" is raised.
  virtual void ShowLoadingAnimation(double seconds = 30) = 0;
  virtual void HideLoadingAnimation() = 0;
  virtual bool IsShowLoadingAnimation() const = 0;

  virtual void ShowTip(std::string_view text) = 0;
  virtual void HideTip() = 0;

  virtual void ShowTask(bool show) = 0;
  virtual void SetTaskDone(bool done) = 0;

  /// The store banner of builds under review; asked once the client configuration is there.
  virtual void InitIdfa() = 0;
};
