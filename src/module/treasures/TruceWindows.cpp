/*
 * Offers the truce item for sale and for use, and counts down the time that the truce still lasts.
 * The base class holds the buying, the using and the labels common to both windows, and leaves
 * ShowTimes to them. Its Follow calls register the methods that redraw times, item and price. The
 * first window adds a second countdown for the treasure being composed, the second a line of
 * advice that depends on whether the item is held.
 */
#include "common/Countdown.h"
#include "common/Texts.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "module/mall/Purchase.h"
#include "protocol/requests/Items.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/Prices.h"

/// Sells and uses the item that brings a truce. Two windows do; they are reached by name only, since
/// `YRUtils::OpenTruceItems` offers the same to the other screens.
class TruceWindow : public ZAVUILogicExtend {
  static constexpr int truceItem = 1005;
  // Null if the mall has no such item; ShowPrice and OnBuy then do nothing, while using a held one
  // still works.
  const MallRow* const good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Find(truceItem);
  Price price;  // as she reads it

  void RegisterCallback() override {
    OnClick("btn_buy", &TruceWindow::OnBuy);
    OnClick("btn_use", &TruceWindow::OnUse);
    OnReply(YRBridge::SendPropUse_1031, &TruceWindow::OnUsed);
    Follow(&TruceWindow::ShowTimes);
    Follow(&TruceWindow::ShowItem);
    Follow(&TruceWindow::ShowPrice);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    PartOf<CZAVSprite>(*GetView(), "spt_prop_icon")
        ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(YRUtils::GetPropIconById(truceItem)));
  }
  void ShowPrice() {
    if (!good) return;
    price = YRUIUtils::PriceOf(*good);
    YRUIUtils::ShowPrice(*GetView(), price, {.coin = "spt_price_type"});
  }

  void OnBuy() {
    if (!good) return;
    // The price on screen is kept, then worked out and shown anew. If the two differ, the purchase
    // stops here, so she pays only a price that she has seen and must press again for the new one.
    const Price read = price;
    ShowPrice();
    if (!YRUIUtils::IsStill(read, price)) return;
    if (!YRUtils::CheckBuyHandler(price.ToPay(), good->type)) return;
    Mall::Buy(*this, *good, 1, [](const std::string&) { YRUtils::ShowNotice("buy_prop_succ"); });
  }

  void OnUse() {
    // The item has to be in the bag before its index there can be looked up for the request.
    if (GetHeld() < 1) return YRUtils::ShowNotice("buy_after_use");
    Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(truceItem), 1);
  }
  void OnUsed() { YRUtils::ShowNotice("use_prop_succ"); }

 protected:
  static int GetHeld() { return YRCacheManager::GetItemBagDataModel().GetItemCount(truceItem); }
  static const std::string& GetItemName() {
    return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[truceItem].name;
  }
  /// In milliseconds of the server's clock, 0 without one.
  static std::int64_t TruceEnd() {
    const CDInfo truce = YRCacheManager::GetRoleInfoModel().GetCDInfoByType(YRDefine::CDType::truce);
    // The time comes in seconds. It is widened before the multiplication, so that the product is
    // formed in 64 bits: 90 becomes 90000.
    return std::int64_t{truce.ctime} * 1000;
  }

  virtual void ShowItem() {
    SetText(*GetView(), "lbl_prop_num", GetHeld());
    SetText(*GetView(), "lbl_name", GetItemName());
  }
  virtual void ShowTimes() = 0;
  void ShowTime(std::string_view label, std::int64_t left) const {
    SetText(*GetView(), label, YRUtils::GetCDTimeStr(left));
  }
};

/// For a treasure that is being composed: also says when it will be ready.
class YRTreasureComposePopLogic final : public TruceWindow {
  // Handed over in seconds, while the countdown is given milliseconds, as with TruceEnd.
  const std::int64_t readyAt = YRUtils::Given(*this, Param::compose_cd_time) * 1000;
  Countdown untilReady{*this, [this](std::int64_t left) { ShowTime("lbl_cd_1", left); }};
  Countdown untilTruceEnds{*this, [this](std::int64_t left) { ShowTime("lbl_cd_2", left); },
                           [this] { SetText(*GetView(), "lbl_cd_2", "-"); }};

  void ShowTimes() override {
    untilReady.To(readyAt);
    untilTruceEnds.To(TruceEnd());
  }
};
REGISTER_LOGIC(YRTreasureComposePopLogic);

/// Tells what the item is for.
class YRUseNoBattlePropLogic final : public TruceWindow {
  Countdown untilTruceEnds{*this, [this](std::int64_t left) { ShowTime("lbl_cd", left); },
                           [this] { ShowTime("lbl_cd", 0); }};

  void ShowItem() override {
    TruceWindow::ShowItem();
    // Follows the number held, so the advice changes along with the count that the base class has
    // just written.
    SetText(*GetView(), "lab_des",
            TextWith(GetHeld() > 0 ? "use_prop_tip_2" : "use_prop_tip_1", GetItemName()));
  }
  void ShowTimes() override {
    // An end of 0 means that there is no truce, and then no countdown is started.
    if (TruceEnd() > 0) untilTruceEnds.To(TruceEnd());
  }
};
REGISTER_LOGIC(YRUseNoBattlePropLogic);
