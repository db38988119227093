/*
 * Starts real-money purchases, looks up recharge products and VIP experience, and opens the
 * related screens. A purchase goes one of three ways: to the channel SDK as an event, to the app
 * store plug-in, or to the web server as a request for an order id. The SDK way leaves no order
 * behind; the other two record one, which blocks further purchases until ClearOrderInfo() drops
 * it. The receipt flag is kept beside the order but is independent of it.
 */
#include "util/payment/Payment.h"

#include <fmt/format.h>

#include <optional>

#include "common/Notices.h"
#include "common/Platform.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "define/Platforms.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "module/mall/BuyNumber.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/PluginManager.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "protocol/YRHttpBridge.h"
#include "util/screens/Jumps.h"

namespace {

struct Purchases {
  std::optional<ZAVProxyParams> order;  // in progress
  bool receiptUnderWay = false;
};

}  // namespace

namespace YRUtils {

// Nothing is started while an order is in progress, without a game proxy or for an unknown
// product. These checks come before anything is recorded, so a refused call leaves no order that
// would block the next.
void PayFor(int productId, int units) {
  Purchases& purchases = The<Purchases>();
  if (purchases.order) return WriteLog("Has order is Process...");
  if (!GameProxyManager::GetGameProxy()) return;
  WriteLog(fmt::format("==> YRUtils:PayFor id = {}, num = {}", productId, units));
  const RechargeRow* product = GetChargeModelByID(productId);
  if (!product) return;

  const int yuanbao = product->money * units;
  // Ten yuanbao cost one unit of money: a product of 60 bought twice gives 120 yuanbao and a price
  // of 12. Dividing by 10.0 keeps the tenths.
  const double price = yuanbao / 10.0;
  const std::string id = std::to_string(productId), quantity = std::to_string(units);
  if (IsUseThirdSDKPay())
    return ZAVProxyUtil::OnGameToProxyEvent("event_pay",
                                            {{"iap_product_price_yuanbao", std::to_string(yuanbao)},
                                             {"iap_product_price_rmb", ShownValue(price).text},
                                             {"iap_product_id", id},
                                             {"iap_product_quantity", quantity},
                                             {"iap_product_name", product->name}});

  // Recorded before either way below is taken, so a second call meets the check at the top.
  purchases.order = {{"iap_product_order_serial", ""},
                     {"iap_product_id", id},
                     {"iap_product_quantity", quantity},
                     {"iap_product_price", ShownValue(price).text},
                     {"iap_product_name", product->name},
                     {"iap_server_id", YRCacheManager::GetAccountInfoModel().GetServerId()},
                     {"iap_role_id", std::to_string(YRCacheManager::GetRoleInfoModel().GetRoleID())}};
  if (GetPlatformIden() == YRDefine::PlatformType::appstore) {
    if (CZAVIAPPlugin* store = PluginManager::GetAppstoreIAPPlugin()) {
      store->PayForProduct({{"iap_product_id", id}, {"iap_product_quantity", quantity}});
      // Once the plug-in has the purchase, the order is dropped and no longer holds up another
      // one.
      ClearOrderInfo();
    }
    return;
  }
  // The order stays recorded while the web server is asked, and CallPaymentByThirdSdk() relies on
  // finding it.
  ShowLoadingAnimation(TimeOut_Http);
  YRHttpBridge::GetRechargeOrderId(price, yuanbao, id, units);
}

// Ends the wait for an order id: it logs the id and releases the recorded order. Without a
// recorded order it only logs that.
void CallPaymentByThirdSdk(std::string_view orderId) {
  if (!GameProxyManager::GetGameProxy()) return;
  if (!The<Purchases>().order) return WriteLog("========= m_currRechargeOrderInfo Not Found !");
  WriteLog(fmt::format("======== YRUtils:CallPaymentByThirdSdk. orderId : {}", orderId));
  ClearOrderInfo();
}

void ClearOrderInfo() { The<Purchases>().order.reset(); }

void SetIsAppStorePay(bool isUnderWay) { The<Purchases>().receiptUnderWay = isUnderWay; }
bool GetIsAppStorePay() { return The<Purchases>().receiptUnderWay; }

// Products.

const RechargeRow* GetChargeModelByID(int id) {
  return ModelManager::GetJsonModel(YRDefine::JSON::money_item).GetModelByID(id);
}

// Sums the steps from 1 up to and including the level; a level without a row adds nothing, and
// level 0 or less gives 0. Steps of 10, 20 and 30 make 30 for level 2.
std::int64_t GetRequiredTotalExpByVipLevel(int level) {
  const YRVipConfigModel& levels = ModelManager::GetJsonModel(YRDefine::JSON::vip_config);
  std::int64_t total = 0;
  for (int step = 1; step <= level; ++step)
    if (const VipRow* row = levels.GetVipConfigModelByLevel(step)) total += row->exp;
  return total;
}

// Screens.

void OpenChargeWinHandler(ZAVLogicExtend* parent) {
  if (GetPlatformIden() == YRDefine::PlatformType::kelvaro) return ShowNotice("pay_not_open");
  if (!parent) {
    // The way back comes first, so that the recharge screen opens over the main scene and not
    // under other screens.
    BackToMainLogic();
    parent = GetMainLogic();
  }
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::charge, parent);
}

void OpenVIPWinHandler() {
  // Pages are numbered from 1 but the parameter is an index from 0, hence the subtraction.
  OpenFromMainScene(YRDefine::UIView::mall, YRDefine::Param::mallLogic_openby_pageIndex,
                    YRDefine::mallPage::vip - 1);
}

void ShowShare(const Share& share) {
  ZAVProxyUtil::OnGameToProxyEvent("event_share", {{"share_key", share.key},
                                                   {"share_secret", share.secret},
                                                   {"share_name", share.name},
                                                   {"share_content", share.content},
                                                   {"share_image_path", share.imagePath},
                                                   {"share_url", share.url}});
}

}  // namespace YRUtils
