/*
 * Starts the channel SDK and links it with the game in both directions. InitSDKProxy only looks
 * for the channel file and schedules StartSdk, which hands over the build's details and the
 * callbacks, then the plug-in parameters. From then on web requests arrive in AnswerWebRequest and
 * events in OnSdkEvent; both look up the screens they need at that moment, since these come and
 * go. The game proxy has to exist before InitSDKProxy is called, because its platform id names the
 * file.
 */
#include "core/ChannelSdkStart.h"

#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "core/YRNotificationLogic.h"
#include "core/YRUpdateLogic.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/ScheduleManager.h"
#include "module/login/LoginScreen.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"

namespace {

std::string ChannelFile() { return "core/proxy/" + GameProxyManager::GetGameProxy()->GetPC(); }

ZAVProxyParams ReadChannelParameters() {
  ZAVProxyParams parameters;
  const std::string file = FileUtil::GetFileData(FileUtil::RelativePathToFullPath(ChannelFile()));
  // With exceptions turned off, a broken text gives a value that is no object and ends in the log
  // line below. Entries that are not texts are left out.
  const auto table = nlohmann::json::parse(file, nullptr, false);
  if (!table.is_object()) WriteLog("the channel file cannot be read: " + ChannelFile());
  for (const auto& [key, value] : table.items())
    if (value.is_string()) parameters.emplace(key, value);
  return parameters;
}

/// The SDK's web requests go through the game. Neither parameters nor replies are logged: they hold
/// passwords.
std::string AnswerWebRequest(std::string_view connection, std::string_view address) {
  if (LogicManager::FindLogic("YRUpdateLogic")) return "";  // the game has not begun
  const std::size_t mark = address.find('?');
  // Exactly one question mark is accepted, as it parts the address from the form: "login?a=1&b=2"
  // posts "a=1&b=2" to "login".
  if (mark == std::string_view::npos || address.find('?', mark + 1) != std::string_view::npos) {
    WriteLog(fmt::format("the SDK's request {} has no parameters", connection));
    return "";
  }
  const std::string url(address.substr(0, mark));
  const std::string_view form = address.substr(mark + 1);
  WriteLog(fmt::format("the SDK's request {}: {}", connection, url));
  // Other requests are posted synchronously and their reply goes straight back to the SDK. The
  // login is posted without waiting, so the SDK gets an empty text for it.
  if (connection != "conn_http_login") return CZAVHttpHelpler::PostStringSync(url, form);

  // The login screen hears the reply.
  if (auto* overlay = FindLogic<NotificationOverlay>()) overlay->ShowLoadingAnimation(60);
  CZAVHttpHelpler::PostStringAsync(connection, url, form);
  return "";
}

void OnSdkReady() {
  if (auto* screen = FindLogic<UpdateScreen>())
    screen->CheckIsNeedUpdate();
  else
    WriteLog("the channel SDK is ready, but nobody waits for it");
}

/// The game hears it as an event of the same name. After a logout the server logic restarts the game.
void OnSdkEvent(std::string_view event) {
  if (event == "event_init_finish") return OnSdkReady();
  if (event == "event_logout_finish") {
    // While one of these screens is open the logout ends here; passed on, it would restart a game
    // that has not begun.
    for (const char* screen : {"YRUpdateLogic", "YRLoadingLogic", "YRLoginLogic"})
      if (LogicManager::FindLogic(screen)) return WriteLog("nobody was logged in");
  }
  // The login screen is called directly, before the event goes out to the rest of the game.
  if (auto* login = FindLogic<LoginScreen>(); login && event == "event_login_finish")
    login->OnSdkLoginFinishEvent();
  ZAVAppUtil::CreateAndSendUserDefinedEvent(event);
}

void StartSdk() {
  // Takes itself off the schedule first, so that the SDK is started once and not at every turn.
  ScheduleManager::UnSchedule(StartSdk);
  CZAVGameProxy& proxy = *GameProxyManager::GetGameProxy();
  std::string domain = proxy.GetDomain();
  // Seven characters are the length of this prefix; a domain without it stays as it is.
  if (domain.starts_with("http://")) domain.erase(0, 7);

  // For hooks the game does not serve: the log gets the hook's name, not the text passed to it.
  const auto logOnly = [](const char* hook) { return [hook](std::string_view) { WriteLog(hook); }; };
  ZAVProxyUtil::SetDebugMode(false);
  ZAVProxyUtil::InitProxy(
      {.domain = domain,
       .productCode = proxy.GetProductCode(),
       .platform = proxy.GetPC(),
       .operatorId = proxy.GetOPR(),
       .deviceId = ZAVPlatformUtil::GetDeviceID(),
       .deviceMac = ZAVPlatformUtil::GetDeviceMac(),
       .deviceModel = ZAVPlatformUtil::GetDeviceModel(),
       .appVersion = proxy.GetAPPVersion(),
       .channel = proxy.GetChannelId(),
       .plugins = proxy.GetPluginListString(),
       .getStringSync = AnswerWebRequest,
       .getStringAsync = logOnly("m_GetStringAsyncFn"),
       .showNotification = logOnly("m_ShowNotificationFn"),
       .showErrorBox = logOnly("m_ShowErrorBoxFn"),
       .log = [](std::string_view line) { WriteLog(line); },
       .onProxyToGameEvent = [](std::string_view event, const ZAVProxyParams&) { OnSdkEvent(event); }});
  // Comes after InitProxy, so that the callbacks are in place for whatever the plug-ins report as
  // they start.
  ZAVProxyUtil::InitPlugins(ReadChannelParameters());
  if (proxy.GetPC() == "appstore") OnSdkReady();  // its plug-ins never say so
}

}  // namespace

bool InitSDKProxy() {
  if (!FileUtil::CheckFileExistWithRelativePath(ChannelFile())) {
    WriteLog("this build has no channel SDK: " + ChannelFile());
    return false;
  }
  WriteLog("the channel SDK starts");
  // Left to the scheduler, so that the caller has its answer before the SDK begins.
  ScheduleManager::Schedule(StartSdk, 1.0 / 30);
  return true;
}
