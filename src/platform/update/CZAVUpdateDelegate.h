#pragma once

#include <cstdint>
#include <string_view>

#include "platform/files/Obstacle.h"

/// What the update manager tells the update screen. After a problem it waits until it is started again.
class CZAVUpdateDelegate {
 public:
  virtual ~CZAVUpdateDelegate() = default;

  virtual void UpdateContent(std::string_view /*text*/) {}
  virtual void UpdateProgress(int /*percent*/) {}
  /// All patches are in place and in use.
  virtual void OnUpdateRouteResult(bool /*anythingNew*/) {}
  /// Whether the player is asked before every download, not only where it costs money.
  virtual bool CheckIsNotifyDownload() { return false; }
  virtual void UpdateLocalResVersion(int /*version*/) {}
  virtual void UpdateLocalMaxResVersion(int /*version*/) {}
  /// The download goes on after `CZAVUpdateManager::WifiNotifyShown`.
  virtual void OnShowWifi(std::int64_t /*sizeInKB*/) {}
  virtual void OnShowCheckPatchesError() {}
  virtual void OnShowDownloadError() {}
  virtual void OnShowUnzipError() {}
  /// A download or an unpacking has failed, or would, since the device itself stands in the way.
  virtual void OnShowObstacle(Obstacle) {}
};
