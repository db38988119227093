/*
 * Sells the pack of a VIP level on behalf of the screen that owns this object. Buying opens a
 * confirmation, its answer sends the request, and the reply marks the level as bought and plays
 * the award. The level awaited is kept between request and reply, and -1 means that none is.
 */
#include "module/vip/VipPack.h"

#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "protocol/requests/Payment.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Prices.h"

namespace {

/// Once; the one of level 0, which who has all others is offered, again and again.
bool IsOnOffer(int level) {
  return level == 0 || !YRCacheManager::GetVipCacheModel().CheckHasBoughtVipPack(level);
}

}  // namespace

VipPack::VipPack(ZAVUILogicExtend& screen) : screen(screen) {
  screen.OnReply(YRBridge::SendRecvVipPackage,
                 [this](const YRBridge::RecvVipPackage& reply) { OnBought(reply.package_content); });
}

void VipPack::Buy(int level) {
  // One id leads to both the price in the mall's table and the name in the item table.
  const int pack = YRDefine::tb_vip_prop(level);
  const MallRow& good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[pack];
  YRUtils::OpenConfirmBuyLogic(
      screen,
      {.text =
           [&good] { return TextWith("conform_buy_vipprivilege", YRUIUtils::PriceOfVipPack(good).ToPay()); },
       .note = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[pack].name,
       .stands = [level] { return IsOnOffer(level); },
       .answer =
           [this, level, pack] {
             // Set before the request, since OnBought ignores a reply while this is negative.
             asked = level;
             screen.Ask(YRBridge::SendRecvVipPackage, pack);
           }});
}

void VipPack::OnBought(const std::string& awards) {
  if (asked < 0) return;  // another screen has bought
  // Records the level and clears it in one step: 3 is inserted and -1 stays behind, so a further
  // reply is not counted twice.
  YRCacheManager::GetVipCacheModel().table.giftReceivedLevelTable.insert(std::exchange(asked, -1));
  YRUtils::PlayAcquireAwardHandler(screen.GetRootLogic(), awards);
}
