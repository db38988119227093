/*
 * Shows up to six recharge products as tiles and starts a payment when one is tapped. The product
 * list is fixed when the window is built, and tile n stands for product n - 1 both in drawing and
 * in paying. The purse, the tiles and the panel below are each redrawn by a method of their own.
 * The panel shows either the gift for the first recharge or the next VIP pack, whose purchase goes
 * through VipPack.
 */
#include <fmt/format.h>

#include <array>

#include "common/Fields.h"
#include "common/Platform.h"
#include "common/ServerTime.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "define/Platforms.h"
#include "module/vip/VipPack.h"
#include "protocol/requests/Payment.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/VipRows.h"

namespace {

// The layout's tiles are named from "node_charge_1" to "node_charge_6".
constexpr std::size_t tiles = 6;

std::vector<const RechargeRow*> Products() {
  namespace Platform = YRDefine::PlatformType;
  const std::string_view own = YRUtils::GetPlatformIden();
  constexpr int onTile = 1;
  // The pc platform has no list of its own here and takes that of the appstore.
  auto products = ModelManager::GetJsonModel(YRDefine::JSON::money_item)
                      .GetTypeAllItems(own == Platform::pc ? Platform::appstore : own, onTile);
  // More products than tiles could not be shown; with fewer, ShowProducts hides the tiles left
  // over.
  if (products.size() > tiles) products.resize(tiles);
  return products;
}

std::string PriceOf(const RechargeRow& product) {
  // The table holds ten times the price: 60 becomes 6.0, written as "6.00" unless the store has
  // its own currency.
  const double price = product.money / 10.0;
  const bool inStoreMoney = YRDefine::PlatformType::IsIn("StoresWithOwnCurrency", YRUtils::GetPlatformIden());
  return inStoreMoney ? TextWith("charge_price_in_store_money", price)
                      : TextWith("charge_price", fmt::format("{:.2f}", price));
}

}  // namespace

/// Where the player buys yuanbao for real money. The payment runs outside; what it brings is pushed. Below
/// the recharges waits the gift for the first one, and later the next pack for VIPs.
class YRChargeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> purse{*this, "datagrid_yb_own"}, gift{*this, "node_first_charge"}, offer{*this, "node_vip"};
  VipPack pack{*this};
  // Constant, so a tap pays for the same product that its tile was drawn with.
  const std::vector<const RechargeRow*> products = Products();
  std::int64_t lastPayment = 0;  // on the server's clock

  void RegisterCallback() override {
    OnClick("node_charge_", &YRChargeLogic::OnRechargeHandler);
    OnClick("btn_get_reward", [this] { Ask(YRBridge::SendRecvFirstChargePackage); });
    // The level is worked out at the tap and not at registration, so it is the one that can be
    // bought at that moment.
    OnClick("btn_rush_to_purchase", [this] { pack.Buy(NextLevel()); });
    OnClick("spt_icon", [this](const Touch& touch) {
      YRUtils::ShowPopupTipByPropId(YRDefine::tb_vip_prop(NextLevel()), touch, this);
    });
    OnReply(YRBridge::SendRecvFirstChargePackage, [this](const YRBridge::RecvFirstChargePackage& received) {
      YRUtils::PlayAcquireAwardHandler(this, received.package_content);
    });
    Follow(&YRChargeLogic::ShowPurse);
    Follow(&YRChargeLogic::ShowProducts);
    Follow(&YRChargeLogic::ShowPanel);
  }

  void CustomInitializeAfterDataAndResLoaded() override { YRUIUtils::SetFirstChargeNodeInfo(*gift); }

  void ShowPurse() {
    YRUIUtils::UpdateCommonDataGridValue(*purse, YRCacheManager::GetRoleInfoModel().GetYuanbaoNum());
  }

  // Recharges.

  NodePtr Tile(std::size_t number) const { return FindNode(fmt::format("node_charge_{}", number)); }

  void ShowProducts() {
    for (std::size_t i = 0; i < tiles; ++i) {
      const NodePtr tile = Tile(i + 1);
      // A layout may lack some of the tiles; those are passed over.
      if (!tile) continue;
      tile->SetVisible(i < products.size());
      if (i >= products.size()) continue;
      const RechargeRow& product = *products[i];
      // Grows by 0.08 a tile, from 0.7 on the first to 1.1 on the sixth.
      PartOf(*tile, "spt_ingots")->SetScale(0.7F + 0.08F * static_cast<float>(i));  // the more, the larger
      SetText(*tile, "lbl_amount", product.money);
      SetText(*tile, "lbl_rmb", PriceOf(product));
      // The mark for a first recharge belongs to each product by its id, so buying one leaves it
      // on the others.
      const bool isFirst = !YRCacheManager::GetRoleInfoModel().CheckHasCharged(std::to_string(product.id));
      PartOf(*tile, "spt_flag_firstcharge")->SetVisible(isFirst);
    }
  }

  void OnRechargeHandler(CZAVNode& tile) {
    constexpr std::int64_t betweenPayments = 1200;
    const std::int64_t now = YRUtils::GetCurrServerTime();
    // Ignores a tap until more than 1200 has passed on the server's clock since the last one;
    // exactly 1200 is still too soon. The time is noted before paying, so it counts even if the
    // payment comes to nothing.
    if (now - lastPayment <= betweenPayments) return;
    lastPayment = now;
    LockTiles();
    // The steps last 0.1 + 4 * 0.067 = 0.368 seconds, well within the 0.8 for which the tiles are
    // locked, and end at scale 1, so no tap starts from a changed size.
    tile.RunAction(Sequence(ScaleTo(0.1, 0.87F), ScaleTo(0.067, 1.1F), ScaleTo(0.067, 0.95F),
                            ScaleTo(0.067, 1.05F), ScaleTo(0.067, 1)));
    // "node_charge_3" gives 3 and so products[2]. The range is checked because the list may be
    // shorter than the tiles; a negative number turns into a huge one in the cast and is refused
    // as well.
    const auto number = static_cast<std::size_t>(Fields{tile.GetNodeName(), "_"}.Number(2));
    if (number >= 1 && number <= products.size()) YRUtils::PayFor(products[number - 1]->id, 1);
  }

  void LockTiles() {
    LetTilesBeTouched(false);
    // Touch comes back by time alone and does not wait for the payment's outcome.
    After(0.8, &YRChargeLogic::UnlockTiles);
  }
  void UnlockTiles() { LetTilesBeTouched(true); }
  void LetTilesBeTouched(bool on) {
    for (std::size_t number = 1; number <= tiles; ++number)
      if (const NodePtr tile = Tile(number)) tile->SetIsRespondTouch(on);
  }

  // What else waits here.

  static int NextLevel() { return YRCacheManager::GetVipCacheModel().GetVipPrivilegePackCanBuy(); }

  void ShowPanel() {
    constexpr int isTaken = -1;
    // Anything but -1 keeps the gift in view, whether or not it can be taken yet. Gift and offer
    // share the place, so one is hidden when the other is seen; both are filled all the same.
    const bool hasGift = YRCacheManager::GetRoleInfoModel().GetFirstChargeIden() != isTaken;
    gift->SetVisible(hasGift);
    offer->SetVisible(!hasGift);
    YRUIUtils::SetFirstChargeBtnStatus(*gift);
    YRUIUtils::ShowVipPack(*offer, NextLevel());
  }
};
REGISTER_LOGIC(YRChargeLogic);
