#pragma once

#include <string_view>

class ZAVLogicExtend;

/// Fetches the operator's activities from the content server: their menu, then the archive with a file for
/// each. When all is there, the event `openActivityWin` says so. It is a part of the main scene that is
/// never seen, found as `ActivityLoader::name`.
struct ActivityLoader {
  static constexpr std::string_view name = "YRActivityLoaderLogic";
  virtual ~ActivityLoader() = default;
  /// Everything.
  virtual void LoadPloyMenuHandler() = 0;
  /// The archive alone.
  virtual void LoadPloyZipHandler() = 0;
};

/// The main scene calls this once.
void AddActivityLoader(ZAVLogicExtend& scene);
