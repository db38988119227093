/*
 * Makes sure that a usable server list lies on the device before the login goes on.
 * `ValidServerListHandler` either accepts the file at hand or has it fetched; the HTTP event
 * brings the result back. A failure opens a message box, and closing that starts the next fetch,
 * so the loop ends only in `Accept`.
 */
#include "module/login/ServerListCheck.h"

#include <nlohmann/json.hpp>

#include "common/Notices.h"
#include "common/ServerList.h"
#include "core/StartupSteps.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/files/JsonText.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/texts/XMLManager.h"

ServerListCheck::ServerListCheck() {
  RegisterMessageFunc("http_update_server_list", MFT_HttpEventReceived,
                      &ServerListCheck::OnUpdateServerListComplete);
}

void ServerListCheck::ValidServerListHandler() {
  ReportStartupStep(14);
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  // Without a proxy both flags are false, and a list file that is not empty is accepted.
  const bool isDelivered = proxy && proxy->GetIsInner();
  const bool isOld = proxy && proxy->GetIsUpdateServerList();
  if (isDelivered || (!isOld && !FileUtil::GetFileData(YRUtils::GetServerListPath()).empty()))
    Accept();
  else
    UpdateServerListFile();
}

void ServerListCheck::Accept() {
  // Must come first: the login screen's `SelectedServer` goes back to `ValidServerListHandler`
  // while this is false.
  isReady = true;
  SelectedServer();
}

void ServerListCheck::UpdateServerListFile() {
  constexpr int patience = 30;
  if (!ZAVPlatformUtil::GetIsNetworkAvailable())
    return ShowMessageBox(this, this, XMLManager::GetString("network_exception"), "network_exception");
  YRUtils::ShowLoadingAnimation(patience);
  CZAVHttpHelpler::SetCurlTimeout(patience);
  if (CZAVGameProxy* proxy = GameProxyManager::GetGameProxy())
    proxy->UpdateServerListAsync(YRUtils::GetServerListPath());
}

void ServerListCheck::OnUpdateServerListComplete(std::string_view result) {
  YRUtils::HideLoadingAnimation();
  // `result` is either "fail" or the path of the fetched file, which must also parse as JSON.
  if (result == "fail" || ParseJson(FileUtil::GetFileData(result)).is_discarded())
    return ShowServerListFault("serverlist_update_failed");
  // Recorded only after the file has parsed, so a broken download does not count as the current
  // version.
  if (CZAVGameProxy* proxy = GameProxyManager::GetGameProxy()) proxy->UpdateLocalServerListVersion();
  Accept();
}

void ServerListCheck::ShowServerListFault(std::string_view text) {
  ShowMessageBox(this, this, XMLManager::GetString(text), "serverlist_update_failed");
}

bool ServerListCheck::OnCommonTipsLoigcClosed(std::string_view key) {
  // Both keys lead to a new try, which checks the network again. It starts a moment later, not
  // inside the closing of the box.
  if (key == "serverlist_update_failed" || key == "network_exception")
    After(Seconds{1.0 / 30}, &ServerListCheck::UpdateServerListFile);
  return false;
}
