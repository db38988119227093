/*
 * Sends forms to two web servers and judges their replies. Account requests go to pages whose
 * address is built from the build's identifiers; role requests go to a page under the address in
 * the login info model, which therefore has to be filled before them. Both pass through PostForm,
 * which adds the common fields and posts without waiting. The reply text is later given to
 * checkMsgCode, which yields the result or tells the player of the failure.
 */
#include "protocol/YRHttpBridge.h"

#include <fmt/format.h>

#include "common/Notices.h"
#include "common/Platform.h"
#include "common/Texts.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Platforms.h"
#include "define/WebRequests.h"
#include "engine/base/Log.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/JsonText.h"
#include "platform/http/CZAVHttpHelpler.h"
#include "platform/proxy/CZAVGameProxy.h"

namespace {

namespace ServerCode = YRDefine::ServerCode;

// `try_emplace` keeps a pModel or pExt that the caller has put in, whereas pVer and pChannel are
// overwritten. Without a game proxy pVer stays as the caller left it, perhaps missing.
void PostForm(std::string_view request, const std::string& url, Form form) {
  form.try_emplace("pModel", YRUtils::GetDeviceModelParamHandler());
  form.try_emplace("pExt", "");
  if (const auto* proxy = GameProxyManager::GetGameProxy()) form["pVer"] = proxy->GetAPPVersion();
  form["pChannel"] = YRUtils::GetChannelIden();
  WriteLog("request url:" + url);  // never the form: it carries passwords
  CZAVHttpHelpler::PostStringAsync(request, url, EncodeForm(form));
}

// For "login" on pc the domain is followed by "/rest", the game code, the platform and "login.do".
// On other platforms "/rest" is left out.
std::string AccountServerUrl(std::string_view page) {
  const std::string& platform = YRUtils::GetPlatformIden();
  return fmt::format("{}{}/{}/{}/{}.do", YRUtils::GetHttpInterfaceDomain(),
                     platform == YRDefine::PlatformType::pc ? "/rest" : "", YRUtils::GetGameCode(), platform,
                     page);
}
std::string RolePageUrl() { return YRHttpBridge::GetGameWebServerUrl() + "/game/interface/role.do"; }

}  // namespace

namespace YRHttpBridge {

void registerAccountHandler(Form form) {
  PostForm(ServerCode::requestRegisterMsg, AccountServerUrl("register"), std::move(form));
}
void loginGameServerHandler(Form form) {
  YRUtils::ShowLoadingAnimation(TimeOut_Http);
  PostForm(ServerCode::loginWebServerMsg, AccountServerUrl("login"), std::move(form));
}
void tryPlayGameHandler(Form form) {
  YRUtils::ShowLoadingAnimation(TimeOut_Http);
  PostForm(ServerCode::tryPlayGameMsg, AccountServerUrl("trial"), std::move(form));
}
void bindOldAccountHandler(Form form) {
  PostForm(ServerCode::bindOldAccMsg, AccountServerUrl("trialBind"), std::move(form));
}
void registerAndBindNewAccountHandler(Form form) {
  PostForm(ServerCode::registerAndBindNewAccMsg, AccountServerUrl("trialRegAndBind"), std::move(form));
}

// The order is made from the login, account and role models as they stand, so they have to be
// filled first. `cash` goes as the text that ShownValue makes of it, `money` as plain digits.
void GetRechargeOrderId(double cash, int money, std::string_view item, int itemnum) {
  const auto& login = YRCacheManager::GetLoginInfoModel();
  const auto& role = YRCacheManager::GetRoleInfoModel();
  PostForm(ServerCode::getRechargeOrderId, AccountServerUrl("proxy"),
           {{"ext", ""},
            {"m", "createOrder"},
            {"pOPR", YRUtils::GetOprId()},
            {"pSID", YRCacheManager::GetAccountInfoModel().GetServerId()},
            {"roleid", std::to_string(role.table.accountInfo.roleId)},
            {"rolename", role.GetRoleName()},
            {"passport", login.GetPassport()},
            {"oprId", login.GetOperatorId()},
            {"platform", YRUtils::GetOprId()},
            {"channel", YRUtils::GetChannelIden()},
            {"cash", ShownValue(cash).text},
            {"money", std::to_string(money)},
            {"item", std::string(item)},
            {"itemnum", std::to_string(itemnum)},
            {"device", ZAVPlatformUtil::GetDeviceID()},
            {"mac", ZAVPlatformUtil::GetDeviceMac()},
            {"model", YRUtils::GetDeviceModelParamHandler()}});
}

void getRandomRoleNameHandler(Form form) {
  PostForm(ServerCode::getRandomRoleNameMsg, RolePageUrl(), std::move(form));
}
void createGameRoleHandler(Form form) {
  PostForm(ServerCode::createGameRoleMsg, RolePageUrl(), std::move(form));
}

std::string GetGameWebServerUrl() {
  const std::string& address = YRCacheManager::GetLoginInfoModel().GetConnWebServerUrl();
  const bool isComplete = address.starts_with("http://") || address.starts_with("https://");
  return isComplete ? address : "http://" + address;
}

std::optional<nlohmann::json> checkMsgCode(std::string_view reply) {
  // This bare word is not JSON, so it is caught before parsing and has a notice of its own.
  if (reply == "fail") {
    YRUtils::ShowNotice("network_exception");
    return std::nullopt;
  }
  const auto content = ParseJson(reply);
  if (!content.is_object()) {
    constexpr std::string_view problem = "HTTP server error!";
    WriteLog(problem);
    YRUtils::ShowNotificationNormal(problem);
    return std::nullopt;
  }
  // A missing field reads as null, so a success without "obj" still returns a filled optional, one
  // that holds null.
  const auto field = [&](const char* name) {
    const auto found = content.find(name);
    return found == content.end() ? nlohmann::json() : *found;
  };
  // The code has to be the text "0"; a JSON number 0 does not equal it and counts as a failure.
  if (field("code") == "0") return field("obj");
  const nlohmann::json message = field("msg");
  // `get<std::string>` throws on other types, so a msg that is missing or no text becomes an empty
  // string.
  const std::string text = message.is_string() ? message.get<std::string>() : "";
  WriteLog("HTTP request error:" + text);
  YRUtils::ShowNotificationNormal(text);
  return std::nullopt;
}

}  // namespace YRHttpBridge
