/*
 * Shows the goods of a flash sale, keeps their hours and stock fresh, and sells them. The reply to
 * 1593 is cut down to the goods whose days include today, sorted and kept as shared objects, which
 * the cells use too. Stock and purchase replies write their counts into those objects, and a tick
 * redraws the cells from them. Buying opens a window that looks the good up again by its id
 * through OfferOf and then sends 1595 with the chosen count.
 */
#include <algorithm>

#include "common/ServerTime.h"
#include "module/activity_hub/ActivityMalls.h"
#include "module/activity_hub/HubRequests.h"
#include "module/activity_hub/MallGoods.h"
#include "module/mall/BuyNumber.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

/// Counts on from one visit to the next, so that nobody asks more often by coming again.
struct StockPolls {
  int ticks = 0;
};

/// From the first minute of its first day to the last one of its last.
bool CheckNeedShow(const YRBridge::SpikeGood& good) {
  const std::int64_t now = YRUtils::GetCurrServerTime();
  // Rounded out to whole days, so that a good is listed before its hours begin and after they end:
  // one on sale from 14:00 to 16:00 is on the page from 00:00:00 to 23:59:59 of that day. Whether
  // it can be bought is decided by HoursOf.
  return now >= YRUtils::GetTimeByDate(YRUtils::FormatDate(good.time_start, "%Y-%m-%d 00:00:00")) &&
         now <= YRUtils::GetTimeByDate(YRUtils::FormatDate(good.time_end, "%Y-%m-%d 23:59:59"));
}

}  // namespace

using SpikeGoodPtr = std::shared_ptr<YRBridge::SpikeGood>;

/// The goods of the flash sale: each has its own hours, and a stock from which everybody buys.
class YRPriceSpikeMallVerListLogic final : public PagedList<SpikeGoodPtr> {
  using Self = YRPriceSpikeMallVerListLogic;

  const int ployId = YRUtils::Given(*this, Param::price_spike_mall_ploy_id);
  std::vector<SpikeGoodPtr> goods;  // those too far down for a cell, too
  // The hours of the whole sale, by which HoursOf bounds those of each good.
  Period sale;

  void RegisterCallback() override {
    OnRowClick("btn_buy", &Self::OnBuyClickHandler);
    OnReply(YRBridge::SendFlashSaleQuery_1593, &Self::OnSale);
    OnReply(YRBridge::SendFlashSalePurchase_1595, &Self::OnBought);
    OnMessage(YRBridge::SendFlashSaleStockQuery_1594, &Self::OnStock);
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendFlashSaleQuery_1593, ployId); }

  void OnSale(const YRBridge::FlashSale_1593& mall) {
    goods.clear();
    // Copied, because the list goes on changing the counts long after this reply has been handled.
    for (const YRBridge::SpikeGood& good : mall.ployItems)
      if (CheckNeedShow(good)) goods.push_back(std::make_shared<YRBridge::SpikeGood>(good));
    std::ranges::stable_sort(goods, {}, [](const SpikeGoodPtr& good) { return good->idx; });
    // Has to be set before ShowPage: filling a cell leads to HoursOf, which reads it.
    sale = MallGoods::SaleUntil(*this, mall.endTime);
    SetKnownPages(1);
    ShowPage(0, goods);
    Every(0.3s, &Self::Tick);
  }

  void Tick() {
    // Six ticks of 0.3 s, so the stock is asked for about every 1.8 s, while the countdowns are
    // redrawn on each tick.
    constexpr int ticksToPoll = 6;
    ForEachCell([this](CZAVDataGrid& cell, const SpikeGoodPtr& good) { RefreshSingleNode(cell, *good); });
    // Held outside this logic: if the list closes at 4, the first tick of the next visit makes it
    // 5 and the second one sends the query.
    int& ticks = The<StockPolls>().ticks;
    if (++ticks < ticksToPoll) return;
    ticks = 0;
    YRBridge::SendFlashSaleStockQuery_1594(ployId);
  }

  /// A refusal is nothing to tell of: the next answer is on its way.
  void OnStock(ZAVByteArray& pack) {
    if (pack.GetErrCode() != 0) return;
    const auto* const stock = ReplyOf<YRBridge::FlashSaleStock_1594>(pack);
    if (!stock) return;
    // Goes through goods and not through the cells, so that a good without a cell is up to date
    // when it gets one. One that the reply leaves out keeps its count. Nothing is redrawn here, as
    // the next tick does that.
    for (const SpikeGoodPtr& good : goods) {
      const auto bought =
          std::ranges::find(stock->goods, good->ployItemId, &YRBridge::BoughtByAll::ployItemId);
      if (bought != stock->goods.end()) good->total_has_buy = bought->total_has_buy;
    }
  }

  // A row.

  RowKey KeyOf(const SpikeGoodPtr& good) const override { return good->ployItemId; }
  void FillCell(CZAVDataGrid& cell, const SpikeGoodPtr& good) override {
    MallGoods::Show(cell, good->goods, good->isHot == 1, good->vipLimit);
    const Price usual = MallGoods::PriceOf(good->price), now = MallGoods::PriceOf(good->price_spike);
    YRUIUtils::ShowPrice(cell, {.amount = usual.amount, .offer = now.amount, .inYuanbao = now.inYuanbao});
    PartOf<CZAVSprite>(cell, "spt_yb_or_yl")
        ->SetSpriteNameUsingBatch(usual.inYuanbao ? "yuanbao.png" : "money.png");
    // What changes with time or with a purchase is drawn there, since Tick and OnBought call it
    // without filling the whole cell again.
    RefreshSingleNode(cell, *good);
  }

  // Callers compare the result with 0. An empty optional is not equal to 0, so a good for which
  // Left gives none does not count as sold out; the same holds for LeftForHer.
  static std::optional<int> Stock(const YRBridge::SpikeGood& good) {
    return MallGoods::Left(good.total_buy_num, good.total_has_buy);
  }
  static std::optional<int> LeftForHer(const YRBridge::SpikeGood& good) {
    return MallGoods::Left(good.single_buy_num, good.single_has_buy);
  }

  Period HoursOf(const YRBridge::SpikeGood& good) const {
    return Period{YRUtils::InMilliseconds(good.time_start), YRUtils::InMilliseconds(good.time_end)}.Within(
        sale);
  }

  void RefreshSingleNode(CZAVDataGrid& cell, const YRBridge::SpikeGood& good) const {
    MallGoods::ShowLeft(cell, "node_can_buy", "lbl_can_buy", LeftForHer(good));
    MallGoods::ShowLeft(cell, "node_remain", "lbl_remain", Stock(good));

    const Period hours = HoursOf(good);
    const bool isAhead = hours.IsAhead(), isOver = hours.IsOver();
    PartOf(cell, "lbl_timeout")->SetVisible(isOver);
    PartOf(cell, "lbl_time")->SetVisible(!isOver);
    PartOf(cell, "lbl_time_counting")->SetVisible(!isOver);
    SetText(cell, "lbl_time", XMLManager::GetString(isAhead ? "str_time_to_start" : "str_time_to_end"));
    // Counts down to the start while that is ahead and to the end afterwards. Once the hours are
    // over the difference would be negative, so the label is hidden and left alone.
    if (!isOver)
      SetText(cell, "lbl_time_counting",
              YRUtils::GetCDTimeStr((isAhead ? hours.start : hours.end) - YRUtils::GetCurrServerTime()));

    // The button needs all three: running hours, stock, and something left of her own limit.
    const bool isOn = !isAhead && !isOver, isSoldOut = Stock(good) == 0, hasAll = LeftForHer(good) == 0;
    PartOf<CZAVBtn>(cell, "btn_buy")->Enable(isOn && !isSoldOut && !hasAll);
    const auto stamp = PartOf<CZAVSprite>(cell, "spt_sold_out");
    // The stamp is kept to the running hours, so a good with no stock shows none before its start.
    // If the stock is gone and her limit is used up as well, the sold-out picture wins.
    stamp->SetVisible(isOn && (isSoldOut || hasAll));
    stamp->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/misc_new/spt/{}.png", isSoldOut ? "spt_sold_out" : "spt_has_buy"));
  }

  // Buying.

  void OnBuyClickHandler(const SpikeGoodPtr& good) {
    if (!MallGoods::MayBuy(good->vipLimit)) return;
    // Her own limit comes before the stock, so a player who has used it up is told of that even if
    // the stock is gone too.
    if (LeftForHer(*good) == 0) return YRUtils::ShowNotice("str_singlebuy_is_max");
    if (Stock(*good) == 0) return YRUtils::ShowNotice("str_total_soldout");
    // The window is given the id and not the object: a new reply to 1593 clears goods and builds
    // new objects, and the id still finds the present one.
    YRUtils::OpenBuyLogicBySpikePloy([this, id = good->ployItemId] { return OfferOf(id); },
                                     [this, id = good->ployItemId](int count) {
                                       MallGoods::CloseAmountWindow();
                                       Ask(YRBridge::SendFlashSalePurchase_1595, id, ployId, count);
                                     },
                                     GetRootLogic());
  }

  /// Nothing once it is sold out or its hours are over.
  std::optional<SaleEntry> OfferOf(int id) const {
    const auto good = std::ranges::find(goods, id, [](const SpikeGoodPtr& one) { return one->ployItemId; });
    // The test for the end has to come first, because the other two dereference the iterator. An
    // id that a newer reply no longer lists also gives an empty offer.
    if (good == goods.end() || !HoursOf(**good).IsOn() || Stock(**good) == 0) return {};
    return SaleEntry{.goods = (*good)->goods,
                     .price = (*good)->price,
                     .price_spike = (*good)->price_spike,
                     .single_buy_num = (*good)->single_buy_num,
                     .single_has_buy = (*good)->single_has_buy};
  }

  void OnBought(const YRBridge::FlashSalePurchase_1595& bought) {
    ForEachCell([this, &bought](CZAVDataGrid& cell, const SpikeGoodPtr& good) {
      // Leaves only this call; the walk goes on to the next cell.
      if (good->ployItemId != bought.ployItemId) return;
      // Both counts are taken from the reply and not added up here, so purchases by others are
      // included. The object is shared with goods, which is thereby updated too.
      good->total_has_buy = bought.total_has_buy;
      good->single_has_buy = bought.single_has_buy;
      RefreshSingleNode(cell, *good);
    });
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), bought.award);
  }
};
REGISTER_LOGIC(YRPriceSpikeMallVerListLogic);
