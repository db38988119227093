#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

/// The parameters of an event between the game and the channel SDK. A plain value: where the SDK's own
/// library has `NewZAVProxyParams` and `ReleaseZAVProxyParams`, the map here ends with its scope.
using ZAVProxyParams = std::map<std::string, std::string, std::less<>>;

/// What the SDK learns at its start, and how it reaches the game.
struct ProxyStart {
  std::string domain, productCode, platform, operatorId;
  std::string deviceId, deviceMac, deviceModel;
  std::string appVersion, channel, plugins;

  std::function<std::string(std::string_view connection, std::string_view address)> getStringSync;
  std::function<void(std::string_view text)> getStringAsync, showNotification, showErrorBox, log;
  std::function<void(std::string_view event, const ZAVProxyParams&)> onProxyToGameEvent;
};

/// The SDK of the store or publisher through which some builds log in and pay. A channel's own code listens
/// here, and so does a test. A build without a channel has none, and what the game tells it goes nowhere.
struct ChannelSdk {
  std::function<void(std::string_view event, const ZAVProxyParams&)> onGameEvent;
  bool handlesLogin = false;
  std::string pluginList;

  // What the game has told it.
  bool isDebugMode = false;
  ProxyStart start;
  ZAVProxyParams pluginParams;
  ZAVProxyParams facts;  // who plays, and where: "role_name", "server_id"
};

namespace ZAVProxyUtil {

std::string GetOperator();
/// The plug-ins of the build as one text.
std::string GetPlugins();
bool GetIsSDKLogin();

void SetDebugMode(bool on);
void InitProxy(ProxyStart start);
void InitPlugins(ZAVProxyParams params);
void OnGameToProxyEvent(std::string_view event, const ZAVProxyParams& params = {});
/// The player has logged out.
void Reset();

void SetNotifyUrl(std::string_view address);
void SetQzoneID(std::string_view id);
void SetRoleName(std::string_view name);
void SetRoleID(std::string_view id);
void SetOprID(std::string_view id);
void SetServerID(std::string_view id);
void SetPassport(std::string_view passport);

}  // namespace ZAVProxyUtil
