#include "common/Fields.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "platform/proxy/PluginManager.h"
#include "session/Pushes.h"

/// Recharging, and what the player has left to buy in the mall.
namespace YRServerBridge {
namespace {

void ReceivedSocketMsg_3078(const std::string& forbiddenCountries) {
  The<CSingleT_CZAVChargeManager_>().setForbiddenPayCountryList(forbiddenCountries);
}

void ReceivedSocketMsg_3080() {
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::ChargeCompleteEvent);
}

void ReceivedSocketMsg_3081(const std::string& rechargedProducts) {
  const Fields products{rechargedProducts, "#"};
  YRCacheManager::GetRoleInfoModel().SetChargeInfo({products.begin(), products.end()});
}

void ReceivedSocketMsg_1164(const Counted<std::int32_t, MallLimitItem>& purchases) {
  YRCacheManager::GetMallCacheModel().SetLimitInfo(purchases);
}

void ReceivedSocketMsg_1165(const Counted<std::int32_t, MallRebate>& rebates) {
  YRCacheManager::GetMallCacheModel().SetRebateInfo(rebates);
}

const Pushes shopPushes{
    {3078, ReceivedSocketMsg_3078},
    {3080, ReceivedSocketMsg_3080},
    {3081, ReceivedSocketMsg_3081},
    {1164, ReceivedSocketMsg_1164, {.startupStep = true, .hidesSpinner = true}},
    {1165, ReceivedSocketMsg_1165, {.startupStep = true, .hidesSpinner = true}},
};

}  // namespace
}  // namespace YRServerBridge
