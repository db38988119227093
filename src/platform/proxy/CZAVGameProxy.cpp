/*
 * Talks to the content server on behalf of this build: picks a domain, asks for the client
 * configuration, reports start-up steps and keeps the server list current. The platform, operator
 * and channel must be set before SendW001Message, which sends them. Its reply has to be handed to
 * ReceiveW001Message; until then the getters that depend on the configuration give "" or false.
 */
#include "platform/proxy/CZAVGameProxy.h"

#include <nlohmann/json.hpp>

#include "engine/base/Game.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/http/Form.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"
#include "platform/settings/Settings.h"

namespace {

// The getters return references, so the empty answer needs an object that outlives the call.
const std::string noText;
constexpr std::string_view serverListVersionKey = "server_list_version";

struct InstalledProxy {
  std::unique_ptr<CZAVGameProxy> proxy;
};

}  // namespace

const std::string& CZAVGameProxy::GetAPPVersion() const { return The<Build>().appVersion; }
const std::string& CZAVGameProxy::GetProductCode() const { return The<Build>().productCode; }
const std::string& CZAVGameProxy::GetProductID() const { return The<Build>().productId; }
bool CZAVGameProxy::GetIsInner() const { return The<Build>().isInner; }

const std::string& CZAVGameProxy::GetDynConfDomain() const {
  return config ? config->GetDynConfDomain() : noText;
}

const std::string& CZAVGameProxy::GetBulletinUrl() const {
  return config ? config->GetBulletinUrl() : noText;
}

// The content server.

const std::string& CZAVGameProxy::GetDomain() {
  if (domains.empty()) {
    // The build's own server goes in front of the delivered ones, so it is tried first.
    if (!The<Build>().contentServer.empty()) domains.push_back(The<Build>().contentServer);
    const std::string file = FileUtil::RelativePathToFullPath(GetCDNConfigFileRelativePath());
    // With exceptions turned off, a file that is no JSON adds no address. If the list is still
    // empty, the next call reads the file again.
    for (const auto& address : nlohmann::json::parse(FileUtil::GetFileData(file), nullptr, false))
      if (address.is_string()) domains.push_back(address);
  }
  return domain < domains.size() ? domains[domain] : noText;
}

const std::string& CZAVGameProxy::UpdateCDNDomain() {
  // With three domains the calls give the second, the third, then "" with the index back at 0.
  // Adding 1 on the left also covers an empty list, where size() - 1 would wrap around. The list
  // is filled by GetDomain, so before that the answer is "".
  if (domain + 1 >= domains.size()) {
    domain = 0;
    return noText;
  }
  ++domain;
  return GetDomain();
}

void CZAVGameProxy::SendW001Message() {
  const Form build{{"platform", platform},
                   {"operator", operatorId},
                   {"channel", channel},
                   {"product", GetProductCode()},
                   {"version", GetAPPVersion()}};
  CZAVHttpHelpler::PostStringAsync("proxy_w001", GetDomain() + "/clientConfig.do", EncodeForm(build));
}

void CZAVGameProxy::SendRecordDownloadInfoMessage(std::string_view step) {
  const Form record{{"step", std::string(step)},
                    {"device", ZAVPlatformUtil::GetDeviceID()},
                    {"platform", platform},
                    {"version", GetAPPVersion()}};
  The<HttpClient>().Post(GetDomain() + "/startupStep.do", EncodeForm(record), [](const std::string&) {});
}

// The list of game servers.

bool CZAVGameProxy::GetIsUpdateServerList() const {
  // A different version is enough; it need not be higher. Without a configuration there is nothing
  // to compare, so no update is asked for.
  return config && config->GetServerListVersion() != The<Settings>().GetString(serverListVersionKey);
}

void CZAVGameProxy::UpdateServerListAsync(const std::string& fullPath) {
  CZAVHttpHelpler::GetFileAsync("http_update_server_list", config ? config->GetServerListUrl() : noText,
                                fullPath);
}

void CZAVGameProxy::UpdateLocalServerListVersion() {
  if (!config) return;
  // Call this only once the new list is stored, because GetIsUpdateServerList goes by this
  // version. The Flush lets it outlast the run.
  The<Settings>().SetString(serverListVersionKey, config->GetServerListVersion());
  The<Settings>().Flush();
}

namespace GameProxyManager {

CZAVGameProxy* GetGameProxy() { return The<InstalledProxy>().proxy.get(); }
// The manager owns the proxy. Setting another destroys the former one, and pointers from
// GetGameProxy go with it.
void SetGameProxy(std::unique_ptr<CZAVGameProxy> proxy) { The<InstalledProxy>().proxy = std::move(proxy); }

}  // namespace GameProxyManager
