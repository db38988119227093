#pragma once

#include <functional>
#include <map>
#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// "host:port" or "[::1]:port" taken apart. Without a port from 1 to 65535 nobody can connect, and `port` is
/// 0.
struct ServerAddress {
  std::string host;
  int port = 0;

  explicit ServerAddress(std::string_view text);
};

/// What the account's web server answered to the login: where the game lives, the session, and which
/// versions of the activity files are the newest.
class YRLoginCacheModel : public ZAVModelBase {
 public:
  static constexpr bool survivesLogin = true;

  /// Takes over every value of the answer; what it lacks stays as it was.
  void UpdateData(const nlohmann::json& obj);
  void UpdatePloyVersion(std::string_view version) { table["version_ploy"] = version; }

  const std::string& GetCDNUrl() const { return Get("cdn_url"); }
  ServerAddress GetChatServerIPAndPort() const;
  const std::string& GetConnGameServerUrl() const { return Get("conn_gs"); }
  const std::string& GetConnWebServerUrl() const { return Get("conn_web"); }
  const std::string& GetOperatorId() const { return Get("g_operator"); }
  const std::string& GetPassport() const { return Get("g_passport"); }
  /// Whether the account already has a role on the chosen server.
  bool GetRoleFlag() const { return Get("g_role_flag") == "1"; }
  const std::string& GetServerId() const { return Get("g_serverid"); }
  const std::string& GetLoginSession() const { return Get("g_session"); }
  const std::string& GetNotifyUrl() const { return Get("notify_url"); }
  const std::string& GetQzoneID() const { return Get("qzoneid"); }
  const std::string& GetPloyVersion() const { return Get("version_ploy"); }
  const std::string& GetPloyPageVersion() const { return Get("version_ploy_page"); }

  /// Any value of the answer by its name; "" when it never came.
  const std::string& Get(std::string_view name) const;

 private:
  std::map<std::string, std::string, std::less<>> table;
};

namespace YRCacheManager {
YRLoginCacheModel& GetLoginInfoModel();
}  // namespace YRCacheManager
