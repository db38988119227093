#pragma once

#include <cstddef>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/proxy/CZAVGameConfigModel.h"

/// Stands between the game and its content server: which build this is, where the servers are, and what the
/// server says about both. The update screen makes it as the first thing of a run.
class CZAVGameProxy {
 public:
  virtual ~CZAVGameProxy() = default;

  // The build.
  const std::string& GetPC() const { return platform; }
  void SetPC(std::string_view id) { platform = id; }
  const std::string& GetOPR() const { return operatorId; }
  void SetOPR(std::string_view id) { operatorId = id; }
  const std::string& GetChannelId() const { return channel; }
  void SetChannelId(std::string_view id) { channel = id; }
  const std::string& GetPluginListString() const { return plugins; }
  void SetPluginListString(std::string_view list) { plugins = list; }
  const std::string& GetAPPVersion() const;
  const std::string& GetProductCode() const;
  const std::string& GetProductID() const;
  bool GetIsInner() const;

  // The player.
  const std::string& GetSID() const { return serverId; }
  void SetSID(std::string_view id) { serverId = id; }
  const std::string& GetPassport() const { return passport; }
  void SetPassport(std::string_view name) { passport = name; }

  // The content server: one domain of the list at a time.
  const std::string& GetDomain();
  /// Moves on to the next domain. After the last one it gives "" once and is back at the first.
  const std::string& UpdateCDNDomain();

  /// Asks for the client configuration; the reply comes as the HTTP event "proxy_w001".
  void SendW001Message();
  void ReceiveW001Message(std::string_view reply) { config.emplace(reply); }
  /// Nothing before the first reply.
  CZAVGameConfigModel* GetGameConfigModel() { return config ? &*config : nullptr; }
  const std::string& GetDynConfDomain() const;
  /// The web page with the announcement.
  const std::string& GetBulletinUrl() const;

  /// Tells the content server how far the start-up has come. Nobody waits for its answer.
  void SendRecordDownloadInfoMessage(std::string_view step);

  // The list of game servers.
  bool GetIsUpdateServerList() const;
  /// Ends in the HTTP event "http_update_server_list".
  void UpdateServerListAsync(const std::string& fullPath);
  /// The list on this device is the newest one now.
  void UpdateLocalServerListVersion();

 protected:
  /// The resource file with the domains, a JSON array of addresses.
  virtual std::string GetCDNConfigFileRelativePath() const { return ""; }

 private:
  std::string platform, operatorId, channel, plugins, serverId, passport;
  std::vector<std::string> domains;  // read on first use
  std::size_t domain = 0;
  std::optional<CZAVGameConfigModel> config;
};

/// What the game's own proxy derives from.
using ZAVGameProxyExtend = CZAVGameProxy;

namespace GameProxyManager {

/// Nothing before the update screen has set it.
CZAVGameProxy* GetGameProxy();
void SetGameProxy(std::unique_ptr<CZAVGameProxy> proxy);

}  // namespace GameProxyManager
