/*
 * Fills one page of the shop from the config and handles buying and using in its rows. On the page
 * of goods, `OnBuy` opens the window that asks for a number; on the others it asks for consent and
 * buys one through `Mall::Buy`. After a purchase the page on show asks for the limits again.
 * `OnUse` remembers the good and sends the use, and the reply is shown by `OnItemUsed`. The three
 * pages are one class registered under three names, which differ by their page number.
 */
#include <fmt/format.h>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Items.h"
#include "module/bag/BagRoom.h"
#include "module/mall/Purchase.h"
#include "module/marriage/MarriageNotice.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Marriage.h"
#include "util/payment/BuyChecks.h"
#include "util/payment/FreeVisits.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/ItemUse.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

namespace {

constexpr int lotteryTicket = 1010, goodSelection = 2015;

const ItemRow& ItemOf(const MallRow& good) {
  return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good.id];
}
int HeldOf(const MallRow& good) { return YRCacheManager::GetItemBagDataModel().GetItemCount(good.id); }

}  // namespace

/// One page of the shop: its goods in their order. Boxes and packs are bought one by one; of the other goods
/// the player says how many, and uses here what she has.
class YRMallDataListLogicEx : public RowList<const MallRow*> {
 protected:
  explicit YRMallDataListLogicEx(int mallPage) : mallPage(mallPage) {}

 private:
  const int mallPage;
  // Reads `mallPage`, so it must stay declared after it.
  const bool sellsGoods = mallPage == YRDefine::mallPage::prop;
  // Read once when the page is made, so the name is still at hand in `OnItemUsed` after a letter
  // of parting has been used.
  const std::string partner = YRCacheManager::GetMarriageCacheModel().GetMyCouple();
  MarkedRow chosen{*this, "spt9_bg_select"};
  // The good whose use she last asked for, null before the first. `OnSeekingPublished` takes its
  // text from here and not from the message.
  const MallRow* used = nullptr;

  void RegisterCallback() override {
    OnRowClick("btn_buy", &YRMallDataListLogicEx::OnBuy);
    OnRowClick("btn_use", &YRMallDataListLogicEx::OnUse);
    OnRowClick("node_bg", &YRMallDataListLogicEx::Choose);
    // Any purchase may have lowered the number that is left.
    OnMessage(YRBridge::SendMallYuanbaoBuy_1161, &YRMallDataListLogicEx::AskForLimits);
    OnMessage(YRBridge::SendMallYinliangBuy_1162, &YRMallDataListLogicEx::AskForLimits);
    // Only the page of goods shows what using brought; the others have nothing held to use.
    if (!sellsGoods) return;
    OnReply(YRBridge::SendPropUse_1031, &YRMallDataListLogicEx::OnItemUsed);
    OnMessage(YRBridge::SendMarriageSeeking_1261, &YRMallDataListLogicEx::OnSeekingPublished);
  }

  // Rows.

  std::vector<const MallRow*> Rows() override {
    // Points at the rows of the config themselves, so `Choose` can tell goods apart by their
    // address.
    return ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).GetItemsByPage(mallPage);
  }

  void FillCell(CZAVDataGrid& cell, const MallRow* const& good) override {
    const ItemRow& item = ItemOf(*good);
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_head", .frame = "spt_cover", .name = "lbl_title"});
    SetText(cell, "lbl_desc", item.desc);
    const Price price = YRUIUtils::PriceOf(*good);
    YRUIUtils::ShowPrice(cell, price);
    // An offer goes before "hot": a good with both shows only the rebate mark.
    PartOf(cell, "spt_mall_rebate")->SetVisible(price.offer.has_value());
    PartOf(cell, "spt_mall_hot")->SetVisible(!price.offer && good->hot == 1);
    chosen.Show(cell);
    ShowState(cell, *good);
  }

  /// What changes while the shop is open.
  void ShowState(CZAVNode& cell, const MallRow& good) const {
    // Boxes and packs count as 0 held, which hides both their number and the button for use.
    const int held = sellsGoods ? HeldOf(good) : 0;
    constexpr int onlyShown = 1;
    PartOf(cell, "node_prop_num")->SetVisible(held > 0);
    SetText(cell, "lbl_prop_num", held);
    PartOf(cell, "btn_use")->SetVisible(held > 0 && ItemOf(good).state != onlyShown);

    const std::optional<int> left = Mall::LeftToBuy(good);
    PartOf(cell, "node_limit")->SetVisible(left.has_value());
    SetText(cell, "lbl_limit_num", left.value_or(0));
    // A good without limit has an empty `left`, which is not equal to 0, so its button stays
    // enabled; only a limit used up disables it.
    PartOf<CZAVBtn>(cell, "btn_buy")->Enable(left != 0);

    const bool isFirst = YRCacheManager::GetRoleInfoModel().table.isFirstXuanxiu5Stars;
    PartOf(cell, "spt_first_lottery")->SetVisible(good.id == goodSelection && isFirst);
  }

  // Rows without a cell at the moment are passed over.
  void Choose(const MallRow* const& good) {
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(i); cell && RowOf(*cell->GetModel()) == good)
        chosen.Mark(*cell);
  }

  // Buying.

  void OnBuy(const MallRow* const& good) {
    Choose(good);
    // A row whose own id is 0 means that the config lacks the item; the purchase ends here, before
    // anything is asked or paid.
    if (ItemOf(*good).id == 0)
      return WriteLog(fmt::format("item {} not found in config json file ....", good->id));
    // Room in the bag is looked at before the price is put to her, so she does not pay for cards
    // that have no place. An `hlimit` of 0 needs none.
    if (const int cards = ItemOf(*good).hlimit; cards > 0 && !BagRoom::IsThereFor(cards))
      return BagRoom::AskForMore(*this);
    if (sellsGoods) return YRUtils::OpenBuyLogic(good->id, GetRootLogic());
    const std::string page(XMLManager::GetString("mallpage_" + std::to_string(mallPage)));
    // The texts and the condition are functions that reckon price and limit whenever they are
    // called, so they follow a change while the question is open.
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text = [good, page] { return TextWith("confirm_buy", Mall::PriceInWords(*good), "", page); },
         .note =
             [good] {
               const std::string& name = ItemOf(*good).name;
               return YRUtils::IsFreeInSelection(good->id) ? TextWith("mall_free_in_selection", name) : name;
             },
         .stands = [good] { return Mall::LeftToBuy(*good) != 0; },
         .answer =
             [this, good] {
               // The page may be gone when the awards come; `Mall::Buy` then leaves this callback
               // out, so `this` can be used in it.
               Mall::Buy(*this, *good, 1, [this, good](const std::string& awards) { Show(*good, awards); });
             }});
  }

  void Show(const MallRow& good, const std::string& awards) {
    if (good.type == YRUtils::Currency::yuanbao && good.picture == 1)
      YRUtils::PlayAcquireCardHandler(awards, GetRootLogic());
    else
      YRUtils::PlayAcquireAwardHandler(GetRootLogic(), awards);
  }

  void AskForLimits() {
    // The pages that are not on show hear of the purchase as well; without this each of them would
    // send the query too.
    if (!IsShown()) return;
    // The limits at hand are from before the purchase, so they are declared stale before new ones
    // are asked for.
    Outdate(YRBridge::SendMallLimitsQuery_1164);
    Ask(YRBridge::SendMallLimitsQuery_1164);
  }

  // Using what she has.

  void OnUse(const MallRow* const& good) {
    Choose(good);
    used = good;
    if (good->id == lotteryTicket) return;
    // The place in the bag is looked up when the use is sent, not when she taps, as the bag may
    // have changed if `UseSpecialItem` runs this later.
    const auto use = [this, id = good->id] {
      Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(id), 1);
    };
    // True means that the special handling has taken the item over, and sending the use here too
    // would be one too many.
    if (!YRUtils::UseSpecialItem(*this, good->id, use)) use();
  }

  void OnItemUsed(const YRBridge::PropUseMessage_1031& use) {
    if (!IsShown()) return;  // another screen has used something
    if (use.rewards_get.empty())
      YRUtils::ShowNotice("mall_use_succeed");
    else
      YRUtils::PlayAcquireAwardHandler(GetRootLogic(), use.rewards_get);
    if (use.prop_id == YRUtils::letterOfParting)
      YRUtils::TellOfParting(partner, static_cast<ZAVUILogicExtend&>(*GetRootLogic()));
  }

  void OnSeekingPublished(const YRBridge::MarriageSeeking_1261& /*published*/) {
    // Without a use on this page `used` is null, and there is no item whose text could be shown.
    if (!IsShown() || !used) return;
    YRUtils::ShowNotificationNormal(std::string(XMLManager::GetString("mall_use_succeed")) +
                                    ItemOf(*used).desc);
  }
};

// The last argument becomes `mallPage`, which picks the rows and, for the page of goods alone,
// switches on holding and using.
REGISTER_LOGIC_AS(YRMallDataListLogicEx, YRMallBoxListLogic, YRDefine::mallPage::box);
REGISTER_LOGIC_AS(YRMallDataListLogicEx, YRMallBagListLogic, YRDefine::mallPage::bag);
REGISTER_LOGIC_AS(YRMallDataListLogicEx, YRMallPropListLogic, YRDefine::mallPage::prop);
