/*
 * Passes the server's messages about recharging and the mall to the charge manager, the role cache
 * and the mall cache. A finished recharge has no data, so it only raises an event; the others only
 * store and raise none.
 */
#include "common/Fields.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "platform/proxy/PluginManager.h"
#include "session/Pushes.h"

/// Recharging, and what the player has left to buy in the mall.
namespace YRServerBridge {
namespace {

void OnForbiddenCountries(const std::string& forbiddenCountries) {
  The<CSingleT_CZAVChargeManager_>().setForbiddenPayCountryList(forbiddenCountries);
}

void OnRecharged() { ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::ChargeCompleteEvent); }

// The products come as one text with # between them: a#b#c is stored as three entries.
void OnRechargedProducts(const std::string& rechargedProducts) {
  const Fields products{rechargedProducts, "#"};
  YRCacheManager::GetRoleInfoModel().SetChargeInfo({products.begin(), products.end()});
}

void OnMallLimits(const Counted<std::int32_t, MallLimitItem>& purchases) {
  YRCacheManager::GetMallCacheModel().SetLimitInfo(purchases);
}

void OnRebates(const Counted<std::int32_t, MallRebate>& rebates) {
  YRCacheManager::GetMallCacheModel().SetRebateInfo(rebates);
}

// The two mall messages count as startup steps and hide the spinner; the three about recharging
// have no such effects.
const Pushes shopPushes{
    {3078, OnForbiddenCountries},
    {3080, OnRecharged},
    {3081, OnRechargedProducts},
    {1164, OnMallLimits, {.startupStep = true, .hidesSpinner = true}},
    {1165, OnRebates, {.startupStep = true, .hidesSpinner = true}},
};

}  // namespace
}  // namespace YRServerBridge
