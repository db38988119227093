/*
 * Passes what the game says to the channel SDK's shared state, where a channel's code can read it.
 * Facts about the player and server go into one map under fixed keys, while events go straight to
 * the listener.
 */
#include "platform/proxy/ZAVProxyUtil.h"

#include <utility>

#include "engine/base/Game.h"
#include "platform/proxy/Build.h"

namespace {
// A fact that is set again replaces the earlier value.
void SetFact(const char* name, std::string_view value) { The<ChannelSdk>().facts[name] = value; }
}  // namespace

namespace ZAVProxyUtil {

std::string GetOperator() { return The<Build>().operatorId; }
std::string GetPlugins() { return The<ChannelSdk>().pluginList; }
bool GetIsSDKLogin() { return The<ChannelSdk>().handlesLogin; }

void SetDebugMode(bool on) { The<ChannelSdk>().isDebugMode = on; }
void InitProxy(ProxyStart start) { The<ChannelSdk>().start = std::move(start); }
void InitPlugins(ZAVProxyParams params) { The<ChannelSdk>().pluginParams = std::move(params); }

void OnGameToProxyEvent(std::string_view event, const ZAVProxyParams& params) {
  // Calling an empty std::function would throw, and a build without a channel has no listener.
  if (const auto& listener = The<ChannelSdk>().onGameEvent) listener(event, params);
}

// Only the facts go; the start data and the plug-in parameters stay for the next login.
void Reset() { The<ChannelSdk>().facts.clear(); }

void SetNotifyUrl(std::string_view address) { SetFact("notify_url", address); }
void SetQzoneID(std::string_view id) { SetFact("qzone_id", id); }
void SetRoleName(std::string_view name) { SetFact("role_name", name); }
void SetRoleID(std::string_view id) { SetFact("role_id", id); }
void SetOprID(std::string_view id) { SetFact("opr_id", id); }
void SetServerID(std::string_view id) { SetFact("server_id", id); }
void SetPassport(std::string_view passport) { SetFact("passport", passport); }

}  // namespace ZAVProxyUtil
