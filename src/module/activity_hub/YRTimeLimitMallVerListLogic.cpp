/*
 * Lists the goods of a limited sale and lets the player buy them. A query fills goods and sale in
 * OnSale; the cells, the buy window and the purchase reply then work on the same shared entries. A
 * purchase goes from the row's button through the buy window to the request, and its reply changes
 * the count in the entry and redraws that cell. The sale's period decides both whether a button is
 * enabled and whether an offer still stands.
 */
#include <algorithm>

#include "module/activity_hub/ActivityMalls.h"
#include "module/activity_hub/HubRequests.h"
#include "module/activity_hub/MallGoods.h"
#include "module/mall/BuyNumber.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/MarkedRow.h"

using SaleGoodPtr = std::shared_ptr<YRBridge::SaleGood>;  // the row and its cell hold the same one

/// The goods of the mall that is open for some days.
class YRTimeLimitMallVerListLogic final : public PagedList<SaleGoodPtr> {
  using Self = YRTimeLimitMallVerListLogic;

  const int ployId = YRUtils::Given(*this, Param::time_limit_mall_ploy_id);
  MarkedRow marked{*this, "spt9_bg_select"};
  std::vector<SaleGoodPtr> goods;
  Period sale;

  void RegisterCallback() override {
    OnRowClick("node_bg", &Self::OnDataGridClickHandler);
    OnRowClick("btn_buy", &Self::OnBuyClickHandler);
    OnReply(YRBridge::SendSaleQuery_1591, &Self::OnSale);
    OnReply(YRBridge::SendSalePurchase_1592, &Self::OnBought);
  }
  // The page number is ignored because one reply brings the whole mall; OnSale therefore declares
  // a single page and shows it as page 0.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendSaleQuery_1591, ployId); }

  void OnSale(const YRBridge::Sale_1591& mall) {
    goods.clear();
    for (const YRBridge::SaleGood& good : mall.ployItems)
      goods.push_back(std::make_shared<YRBridge::SaleGood>(good));
    // The sort is stable, so goods with an equal idx keep the order in which the server sent them.
    std::ranges::stable_sort(goods, {}, [](const SaleGoodPtr& good) { return good->idx; });
    sale = MallGoods::SaleUntil(*this, mall.endTime);
    SetKnownPages(1);
    ShowPage(0, goods);
  }

  RowKey KeyOf(const SaleGoodPtr& good) const override { return good->ployItemId; }
  void FillCell(CZAVDataGrid& cell, const SaleGoodPtr& good) override {
    MallGoods::Show(cell, good->goods, good->isHot == 1, good->vipLimit);
    YRUIUtils::ShowPrice(cell, MallGoods::PriceOf(good->price));
    marked.Show(cell);
    ShowRest(cell, *good);
  }
  void ShowRest(CZAVDataGrid& cell, const YRBridge::SaleGood& good) const {
    // Left may give no number at all. An empty optional is unequal to 0, so such a good keeps its
    // button as long as the sale is on; only a real 0 disables it.
    const std::optional<int> left = MallGoods::Left(good.maxBuyNum, good.hasBuyNum);
    MallGoods::ShowLeft(cell, "node_limit", "lbl_limit_num", left);
    PartOf<CZAVBtn>(cell, "btn_buy")->Enable(left != 0 && sale.IsOn());
  }

  void OnDataGridClickHandler(const SaleGoodPtr& /*good*/, CZAVDataGrid& cell) { marked.Mark(cell); }

  void OnBuyClickHandler(const SaleGoodPtr& good, CZAVDataGrid& cell) {
    OnDataGridClickHandler(good, cell);
    // The limits are tested again at the click, before a window opens, since the button's state
    // dates from the last time the cell was drawn.
    if (!MallGoods::MayBuy(good->vipLimit) || MallGoods::Left(good->maxBuyNum, good->hasBuyNum) == 0) return;
    // The window gets the good's id and not the row: OnSale rebuilds goods, so the offer has to be
    // looked up afresh when it is asked for.
    YRUtils::OpenBuyLogicByPloy([this, id = good->ployItemId] { return OfferOf(id); },
                                [this, id = good->ployItemId](int count) {
                                  MallGoods::CloseAmountWindow();
                                  Ask(YRBridge::SendSalePurchase_1592, id, ployId, count);
                                },
                                GetRootLogic());
  }

  std::optional<SaleEntry> OfferOf(int id) const {
    const auto good = std::ranges::find(goods, id, [](const SaleGoodPtr& one) { return one->ployItemId; });
    // A good that has left the list and a sale that is not on both give an empty offer.
    if (good == goods.end() || !sale.IsOn()) return {};
    return SaleEntry{.goods = (*good)->goods,
                     .price = (*good)->price,
                     .price_spike = "",
                     .maxBuyNum = (*good)->maxBuyNum,
                     .hasBuyNum = (*good)->hasBuyNum};
  }

  void OnBought(const YRBridge::SalePurchase_1592& bought) {
    ForEachCell([this, &bought](CZAVDataGrid& cell, const SaleGoodPtr& good) {
      if (good->ployItemId != bought.ployItemId) return;
      // Writing through the shared pointer changes the entry in goods too, so OfferOf and the next
      // click count with the new number.
      good->hasBuyNum = bought.hasBuyNum;
      ShowRest(cell, *good);
    });
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), bought.award);
  }
};
REGISTER_LOGIC(YRTimeLimitMallVerListLogic);
