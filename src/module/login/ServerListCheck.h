#pragma once

#include <string_view>

#include "core/YRCommonTipsLogic.h"
#include "framework/ZAVUILogicExtend.h"

/// The login screen's part that sees to it that there is a list of game servers: it fetches the list when the
/// content server has a newer one or the player has none, and asks the player when that fails.
class ServerListCheck : public ZAVUILogicExtend, public CommonTipsOpener {
 public:
  ServerListCheck();
  bool OnCommonTipsLoigcClosed(std::string_view key) override;

 protected:
  /// Whether the file is known to be good.
  bool IsServerListReady() const { return isReady; }
  /// Ends in `SelectedServer` once it is.
  void ValidServerListHandler();
  /// Asks the player to have the list fetched anew.
  void ShowServerListFault(std::string_view text);
  virtual void SelectedServer() = 0;

 private:
  bool isReady = false;

  void UpdateServerListFile();
  void OnUpdateServerListComplete(std::string_view result);
  void Accept();
};
