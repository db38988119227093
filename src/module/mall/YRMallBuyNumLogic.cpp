/*
 * Asks for a number of one good and keeps price, limit and number true while the window stands
 * open. `Draw` fetches the sale again, reckons the price and then the bound on the number, in that
 * order, as each step reads the one before. Both buttons that accept go through `IsPossible`,
 * which draws once more and refuses if price or number have changed under her eyes. Then the
 * number goes to the callback of the request or, for a good of the mall without one, to
 * `Mall::Buy`.
 */
#include <algorithm>

#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "common/Numbers.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "module/mall/BuyNumber.h"
#include "module/mall/Purchase.h"
#include "module/windows/AmountField.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/things/HelpfulCount.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

namespace {

// Also stands in for "no bound" in the reckoning below, where there is no limit or no price.
constexpr int mostAtOnce = 99;

/// What one activity good costs: "E_20" is yuanbao, any other letter silver.
Price PriceIn(std::string_view text) {
  const Fields parts{text, "_"};
  return {.amount = parts.Number(1), .inYuanbao = parts[0] == "E"};
}

}  // namespace

/// How many? The window buys by itself, or tells the number to the screen that asked, which closes it.
class YRMallBuyNumLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const BuyNumberRequest request = YRUtils::Given(*this, YRDefine::Param::mall_buy_item);
  // An id of 0 means the good of an activity; this row then says nothing about it, so read it only
  // where the id is known not to be 0.
  const MallRow& good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[request.id];
  std::optional<SaleEntry> sale;  // as the activity sells it now
  Price price;                    // that stands there

  Child<CZAVBtn> ok{*this, "btn_ok"}, less{*this, "btn_buy_minus"}, more{*this, "btn_buy_plus"},
      most{*this, "btn_buy_max"};
  Child<CZAVNode> unitPrice{*this, "node_price"}, total{*this, "node_total"}, limit{*this, "node_limit"};
  Child<CZAVNode> buying{*this, "node_buy"}, buyingAndUsing{*this, "node_buy_and_use"};
  Child<CZAVLabel> totalPrice{*this, "lbl_price"}, left{*this, "lbl_limit_num"};
  Child<CZAVSprite> coin{*this, "spt_type"};
  Child<CZAVTextField> field{*this, "tfd_num"};
  AmountField amount{
      *this,
      [this] { OnAmountChanged(); },
      {.field = "tfd_num", .less = "btn_buy_minus", .more = "btn_buy_plus", .all = "btn_buy_max"}};

  void RegisterCallback() override {
    OnClick("btn_ok", &YRMallBuyNumLogic::OnOk);
    OnClick("btn_buy_and_use", &YRMallBuyNumLogic::OnBuyAndUse);
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    // Asks for 99 and leaves it to the bound to cut that down; `true` has her told if she cannot
    // afford even one.
    OnClick("btn_buy_max", [this] { SetAmount(mostAtOnce, true); });
    OnClick("sprite_head", [this](const Touch& touch) {
      if (request.id != 0) YRUtils::ShowPopupTipByPropId(request.id, touch, this);
    });
    // What she typed is clamped while it still has 64 bits, so a huge number becomes 99 and does
    // not wrap when it is made an int.
    RegisterMessageFunc("tfd_num", MFT_UnFocus, [this] {
      SetAmount(
          static_cast<int>(std::clamp<std::int64_t>(YRUtils::ToNumber(field->GetString()), 0, mostAtOnce)));
    });
    Follow(&YRMallBuyNumLogic::Draw);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Must come first: for the good of an activity, the award shown below is read from `sale`.
    TakeSale();
    auto shown =
        request.id != 0
            ? YRUIUtils::ShownItem(ModelManager::GetJsonModel(YRDefine::JSON::item_define)[request.id])
            : YRUIUtils::ShownAward(sale ? sale->goods : "");
    if (shown.count != "*1") shown.name += shown.count;  // the price is that of so many
    YRUIUtils::ShowThing(*GetView(), shown, {.picture = "sprite_head", .frame = "sprite_quality"});
    unitPrice->SetVisible(!request.isUse);
    total->SetVisible(!request.isUse);
    if (request.isUse) YRUtils::UpdateButtonText(*ok, XMLManager::GetString("s_tip_9100"));
    buying->SetVisibleAndRespondTouchRecur(!request.isBuyAndUse);
    buyingAndUsing->SetVisibleAndRespondTouchRecur(request.isBuyAndUse);
    SetAmount(1);
  }

  // What it says, which may change while it stands open.

  void TakeSale() {
    // `sale` is asked only while the opener lives and is not waiting to be destroyed; otherwise
    // the activity counts as no longer selling.
    const auto seller = request.parent_logic.lock();
    const bool isOpen = seller && !seller->GetWaitForDestroy();
    sale = isOpen && request.sale ? request.sale() : std::nullopt;
  }
  Price Reckon() const {
    if (request.id != 0) return YRUIUtils::PriceOf(good);
    return sale ? PriceIn(request.isSpike ? sale->price_spike : sale->price) : Price();
  }

  void Draw() {
    if (IsLeaving()) return;
    TakeSale();
    if (request.sale && !sale) {
      YRUtils::ShowNotice("mall_no_longer_sold");
      return ZAVLogicUtil::CloseLogic(this);
    }
    // Before `SetHeld`, because `GetCanBuyNum` divides the purse by this price.
    price = Reckon();
    YRUIUtils::ShowPrice(*unitPrice, price, {.amount = "lbl_unit_price"});
    coin->SetSpriteNameUsingBatch(price.inYuanbao ? "yuanbao.png" : "money.png");
    const std::optional<int> forSale = LeftForSale();
    limit->SetVisible(forSale.has_value());
    left->SetString(std::to_string(forSale.value_or(0)));
    amount.SetHeld(GetCanBuyNum());
    // Called here as well, since a new price changes the total even when the number stays the
    // same.
    OnAmountChanged();
  }

  /// Whether she has read what is true now; else it is there to be read.
  bool HasReadIt() {
    // Remembers what stood there before `Draw` overwrites it. If she read 5 at 20 and the price is
    // now 30, the pairs differ and she gets the notice; her next press compares with 30 and goes
    // through.
    const auto read = std::pair(price, amount.Get());
    Draw();
    if (IsLeaving()) return false;
    if (std::pair(price, amount.Get()) == read) return true;
    YRUtils::ShowNotice("question_changed");
    return false;
  }

  // How many there can be.

  /// Nothing without a limit.
  std::optional<int> LeftForSale() const {
    // Things from her own bag are not bought, so only the bag bounds them, in `GetCanBuyNum`.
    if (request.isUse) return {};
    if (request.id != 0) return Mall::LeftToBuy(good);
    // A sale that is over leaves 0, because an empty result would mean that there is no limit.
    if (!sale) return 0;
    const int most = request.isSpike ? sale->single_buy_num : sale->maxBuyNum;
    if (most == -1) return {};
    return YRUtils::Remaining(most, request.isSpike ? sale->single_has_buy : sale->hasBuyNum);
  }

  /// Not more than have an effect, where they are used at once.
  int GetHelpful() const {
    // Without use at once, the effect does not matter and only the 99 remains.
    if (!request.isUse && !request.isBuyAndUse) return mostAtOnce;
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[request.id];
    return std::min(mostAtOnce, YRUtils::HelpfulCount(item, request.prince));
  }

  // The smallest of what she can afford, what helps and what is left. With 250 in the purse, a
  // price of 20 and 5 left, that is the least of 12, 99 and 5, so 5. When she uses what she has,
  // the count in the bag takes the place of purse and limit.
  int GetCanBuyNum(bool tell = false) const {
    const int most = GetHelpful();
    if (request.isUse) return std::min(most, YRCacheManager::GetItemBagDataModel().GetItemCount(request.id));
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    const std::int64_t purse = price.inYuanbao ? role.GetYuanbaoNum() : role.GetYinliangNum();
    // A price of 0, as when there is no sale, must not be divided by.
    const std::int64_t affordable = price.ToPay() > 0 ? purse / price.ToPay() : mostAtOnce;
    if (affordable == 0 && tell) TellTooLittle();
    // Compared in 64 bits, since the purse divided by a small price may not fit an int; the result
    // does, as `most` is 99 at the highest.
    return static_cast<int>(std::min<std::int64_t>({affordable, most, LeftForSale().value_or(mostAtOnce)}));
  }
  void TellTooLittle() const {
    YRUtils::ShowNotice(price.inYuanbao ? "mall_buy_yb_too_little" : "mall_buy_yl_too_little");
  }

  void SetAmount(int wanted, bool tell = false) {
    // The bound is renewed first, as the number wanted may be far above it, such as the 99 of the
    // button.
    amount.SetHeld(GetCanBuyNum(tell));
    amount.Set(wanted);
  }

  void OnAmountChanged() {
    const int count = amount.Get();
    // With a number of 0 the total still shows the price of one: 20, not 0.
    totalPrice->SetString(std::to_string(std::max(count, 1) * price.ToPay()));
    ok->Enable(count > 0);
    most->Enable(count > 0);
    less->Enable(count > 1);
    more->Enable(count > 0 && count < GetCanBuyNum());
  }

  // What is done with them.

  bool IsPossible() {
    // Goes before the look at the number, because its `Draw` may lower the bound and with it the
    // number.
    if (!HasReadIt()) return false;
    if (amount.Get() == 0) TellTooLittle();
    return amount.Get() > 0;
  }

  void OnOk() {
    if (!IsPossible()) return;
    if (request.callbackFn) return request.callbackFn(amount.Get());
    // Using, and buying from an activity, are up to the callback; the window itself can buy only
    // goods of the mall.
    if (request.isUse || request.id == 0) return;
    // `this` may be captured, since `Mall::Buy` drops the call once the window has gone.
    Mall::Buy(*this, good, amount.Get(), [this](const std::string& awards) { OnBought(awards); });
  }
  void OnBuyAndUse() {
    if (IsPossible() && request.callbackFn) request.callbackFn(amount.Get());
  }

  void OnBought(const std::string& awards) {
    YRUtils::ShowNotice("mall_buy_success");
    const auto opener = request.parent_logic.lock();
    ZAVLogicUtil::CloseLogic(this);
    // Cards are played over the opener, as this window is closing; if the opener has gone too, the
    // notice is all she gets.
    if (good.type == YRUtils::Currency::yuanbao && good.picture == 1 && opener)
      YRUtils::PlayAcquireCardHandler(awards, opener.get());
  }
};
REGISTER_LOGIC(YRMallBuyNumLogic);
