/*
 * Sends a purchase in yuanbao or in silver, and works out from the caches what a good costs and
 * how many of it are left. `Buy` checks the purse with `CanPay`, then goes through `Send`, which
 * lets the request out only while the price is still the one first read. The awards go to the
 * buyer's screen if it is still there when the reply comes, else a notice names the item.
 */
#include "module/mall/Purchase.h"

#include <algorithm>

#include "common/Numbers.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "protocol/requests/Mall.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Prices.h"

namespace {

template <class Request>
void Send(const Request& request, ZAVUILogicExtend& buyer, const MallRow& good, int count,
          std::function<void(const std::string&)> bought) {
  const Price read = YRUIUtils::PriceOf(good);  // she may have to consent once more, which takes its time
  // Holds the buyer weakly, as the reply may come after her screen has gone; `bought` may point
  // into that screen, so it runs only while the screen lives.
  const auto take = [buyer = buyer.weak_from_this(), item = good.id,
                     bought = std::move(bought)](ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::MallYuanbaoBuyMessage_1161>(pack);
    const auto live = buyer.lock();
    if (live && !live->GetWaitForDestroy()) return bought(reply->cardInfo);
    YRUtils::ShowNotice("mall_late_answer", YRUtils::GetItemNameByID(item));
  };
  const std::string paidGood = std::to_string(good.id);
  // `request` and `good` are captured by reference and may be read after `Send` has returned, so
  // pass rows of the config, not temporaries.
  The<ReplyWait>().Pay(buyer, Request::id, paidGood, [&request, &good, count, read, paidGood, take] {
    if (YRUIUtils::IsStill(read, YRUIUtils::PriceOf(good)))
      The<ReplyWait>().Send({.hasSpinner = true, .paidGood = paidGood, .hear = take},
                            [&] { request(good.id, count); });
  });
}

}  // namespace

namespace Mall {

void Buy(ZAVUILogicExtend& buyer, const MallRow& good, int count,
         std::function<void(const std::string& awards)> bought) {
  if (!CanPay(good, count)) return;
  if (good.type == YRUtils::Currency::yuanbao)
    Send(YRBridge::SendMallYuanbaoBuy_1161, buyer, good, count, std::move(bought));
  else
    Send(YRBridge::SendMallYinliangBuy_1162, buyer, good, count, std::move(bought));
}

bool CanPay(const MallRow& good, int count) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const bool inYuanbao = good.type == YRUtils::Currency::yuanbao;
  const std::int64_t purse = inYuanbao ? role.GetYuanbaoNum() : role.GetYinliangNum();
  if (purse >= YRUIUtils::PriceOf(good).ToPay() * count) return true;
  YRUtils::ShowNotice(inYuanbao ? "mall_buy_yb_too_little" : "mall_buy_yl_too_little");
  return false;
}

std::string PriceInWords(const MallRow& good) {
  const bool inYuanbao = good.type == YRUtils::Currency::yuanbao;
  return std::to_string(YRUIUtils::PriceOf(good).ToPay()) + (inYuanbao ? "yb" : "yl");
}

std::optional<int> LeftToBuy(const MallRow& good) {
  // A limit of 0 counts as no limit too, not as sold out.
  if (good.limit <= 0) return {};
  const auto& purchases = YRCacheManager::GetMallCacheModel().GetLimitInfo();
  const auto record = std::ranges::find(purchases, good.id, &MallLimitItem::prop_id);
  const int bought = record == purchases.end() ? 0 : record->prop_has_buy;
  // The VIP level adds its own number unless `extend` is "-1": a limit of 5 with 2 of the VIP
  // level and 3 bought is reckoned as 7 against 3.
  const int ofVip =
      good.extend == "-1" ? 0 : YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().count;
  return YRUtils::Remaining(good.limit + ofVip, bought);
}

}  // namespace Mall
