/*
 * Opens the customer-service page in the layout's web view, with the player's identity and VIP
 * level added to the address as a query.
 */
#include "common/Platform.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/http/Form.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/web/CZAVWebView.h"
#include "util/screens/TaskIcon.h"

/// The customer-service page, a part of layouts. It learns who asks.
class YRWebServiceLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void CustomInitializeAfterDataAndResLoaded() override {
    if (auto* page = dynamic_cast<CZAVWebView*>(GetView()))
      page->CreateIfNotCreatedAndJumpToUrl(GetWebPageUrl());
  }

  static std::string GetWebPageUrl() {
    const std::string page = YRUtils::GetKefuUrl();
    // Without a page the facts alone would make a meaningless address, so it stays empty.
    if (page.empty()) return "";
    const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    const std::string vipLevel = std::to_string(YRCacheManager::GetVipCacheModel().GetVIPLevel());
    // Without a proxy `pid` is left empty and the address is still built. The VIP level goes out
    // under two keys, "vip" and "ext".
    const Form facts{{"pid", proxy ? proxy->GetProductID() : ""},
                     {"sid", YRCacheManager::GetLoginInfoModel().GetServerId()},
                     {"roleid", std::to_string(role.table.accountInfo.roleId)},
                     {"rolename", role.GetRoleName()},
                     {"mac", ZAVPlatformUtil::GetDeviceMac()},
                     {"vip", vipLevel},
                     {"ext", vipLevel}};
    // The "?" is added here, so the base address has to come without a query of its own.
    return page + "?" + EncodeForm(facts);
  }
};
REGISTER_LOGIC(YRWebServiceLogic);
