/*
 * Tells which build runs and what its configuration says by asking the game proxy, and decides
 * from that whether the store's SDK handles payment, login and logout. Texts go through one helper
 * and the configuration through one lookup, both of which cope with a missing proxy. The SDK
 * decisions compare the platform's identifier with short lists of exceptions; the one for login
 * also depends on the version number of the build.
 */
#include "common/Platform.h"

#include <fmt/format.h>

#include "define/Platforms.h"
#include "engine/base/Log.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"

namespace {

const std::string& AskProxy(const std::string& (CZAVGameProxy::*question)() const) {
  // Static, since a reference to it is handed out and must outlive the call.
  static const std::string none;
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  return proxy ? (proxy->*question)() : none;
}

bool IsAnyOf(std::initializer_list<std::string_view> platforms) {
  const std::string_view own = YRUtils::GetPlatformIden();
  return std::find(platforms.begin(), platforms.end(), own) != platforms.end();
}

}  // namespace

namespace YRUtils {

const std::string& GetPlatformIden() { return AskProxy(&CZAVGameProxy::GetPC); }
const std::string& GetOprId() { return AskProxy(&CZAVGameProxy::GetOPR); }
const std::string& GetGameCode() { return AskProxy(&CZAVGameProxy::GetProductCode); }

const std::string& GetChannelIden() {
  CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  // An empty channel is filled with the operator's id and kept in the proxy, so whoever asks the
  // proxy afterwards finds it as well.
  if (proxy && proxy->GetChannelId().empty()) proxy->SetChannelId(proxy->GetOPR());
  return AskProxy(&CZAVGameProxy::GetChannelId);
}

bool GetIsAndroid() { return ZAVPlatformUtil::GetDeviceType() == "android"; }
std::string GetDeviceModelParamHandler() {
  return fmt::format("{}|{}{}", ZAVPlatformUtil::GetDeviceModel(), ZAVPlatformUtil::GetDeviceType(),
                     ZAVPlatformUtil::GetSystemVersion());
}

CZAVGameConfigModel* Get_GameConfigModel() {
  CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  return proxy ? proxy->GetGameConfigModel() : nullptr;
}
std::string GetHttpInterfaceDomain() {
  const auto* config = Get_GameConfigModel();
  return config ? config->GetProxyDomain() : "";
}
std::string GetKefuUrl() {
  const auto* config = Get_GameConfigModel();
  return config ? config->GetKefuUrl() : "";
}
bool GetFuncOpen() {
  const auto* config = Get_GameConfigModel();
  return config && config->GetFuncOpen();
}

// Needs a build whose version text sorts after the configured one: with "1.2.0" configured,
// "1.3.0" can be under review and "1.2.0" cannot.
bool CheckIsInReViewStatus() {
  const auto* config = Get_GameConfigModel();
  // Compared as texts, as the store banner does.
  return config && config->GetIsInReview() &&
         config->GetAppVersion().VersionToString() < AskProxy(&CZAVGameProxy::GetAPPVersion);
}

namespace Platforms = YRDefine::PlatformType;

bool IsUseThirdSDKPay() {
  return !IsAnyOf({Platforms::pc, Platforms::kelvaro, Platforms::appstore, Platforms::tunsa});
}

bool IsUseThirdSDKLogin() {
  // When no version number is to be had, the build is treated as one with the newer login, so only
  // a known lower number reaches the older rule below.
  const int version = Platforms::GetAppVersionNumber().value_or(Platforms::versionWithSdkLogin);
  if (version >= Platforms::versionWithSdkLogin)
    return !IsAnyOf({Platforms::pc, Platforms::appstore}) && ZAVProxyUtil::GetIsSDKLogin();
  WriteLog(fmt::format("==> currAppVer : {}", version));
  return !IsAnyOf({Platforms::pc, Platforms::kelvaro, Platforms::appstore}) &&
         !Platforms::IsIn("StoresWithoutSdkLogin", GetPlatformIden());
}

bool IsSupportSDKLogout() { return !IsAnyOf({Platforms::pc, Platforms::kelvaro, Platforms::appstore}); }

}  // namespace YRUtils
