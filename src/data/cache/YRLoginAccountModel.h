#pragma once

#include <string>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The account and the server that the player chose on the login screen.
class YRLoginAccountModel : public ZAVModelBase {
 public:
  static constexpr bool survivesLogin = true;

  struct Account {
    std::string account;
    std::string password;  // in memory only; what is remembered lies in the device's protected storage
    bool recordPwdBool = false;
    std::string serverId, serverName;  // "" until one is chosen
  };
  Account table;

  const std::string& GetServerId() const { return table.serverId; }
  const std::string& GetServerName() const { return table.serverName; }

  void ClearAllData() { table = {}; }
};

namespace YRCacheManager {
YRLoginAccountModel& GetAccountInfoModel();
}  // namespace YRCacheManager
