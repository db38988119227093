/*
 * Runs a market whose prices come from the server. YRMansionTradeLogic asks for them, counts down
 * to the next change and hands each answer to the list, which joins every good with its configured
 * row. A tap on buy or sell opens a window for the count, and the chosen count comes back through
 * a callback that sends the trade only if the prices are still those the player saw. The reply to
 * a trade carries the prices anew and takes the same path as the answer to a query.
 */
#include <algorithm>
#include <limits>

#include "common/Countdown.h"
#include "common/Numbers.h"
#include "common/WhileOpen.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Market.h"
#include "data/config/Messages.h"
#include "define/Features.h"
#include "module/trade/MarketTrade.h"
#include "module/trade/Views.h"
#include "protocol/requests/Market.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Meters.h"

namespace {

constexpr int keeperSells = 1, keeperBuys = 2, forSilver = 3;  // types of goods

/// A good with its price of the moment.
struct MarketStall {
  YRBridge::MarketPrices::Good now;
  // Points into the configuration table and is never null in the list, because Rows leaves out
  // goods without a row.
  const MarketGoodRow* row;

  int GetItem() const {
    const Fields award{row->reward, "_"};
    return static_cast<int>(award.Number(1));
  }
  int CountHeld() const { return YRCacheManager::GetItemBagDataModel().GetItemCount(GetItem()); }
  // Works on the numbers copied with the price, so it changes only when new prices arrive; the bag
  // in CountHeld is read afresh at each call.
  int CountLeft() const { return YRUtils::Remaining(row->num, now.traded); }
  bool IsForSilver() const { return row->type == forSilver; }
  bool CanBuy() const { return row->type != keeperBuys && CountLeft() > 0; }
  // Doesn't look at the bag: selling stays enabled with nothing held, and OnSell then explains why
  // it can't be done.
  bool CanSell() const { return IsForSilver() || (row->type == keeperBuys && CountLeft() > 0); }
  /// A sale for silver is limited only by the bag.
  int MostOf(bool isSale) const {
    // With 12 in the bag and 5 left to trade, a purchase allows 5, a sale for silver 12 and any
    // other sale 5.
    const int most = !isSale ? CountLeft() : IsForSilver() ? CountHeld() : std::min(CountHeld(), CountLeft());
    // Keeps the count within 16 bits: of 40000 held, 32767 are offered at once.
    return std::min<int>(most, std::numeric_limits<std::int16_t>::max());
  }
};

std::string_view TrendPicture(int trend) {
  constexpr std::string_view pictures[]{"mansion_icon_balance.png", "mansion_icon_rise.png",
                                        "mansion_icon_fall.png"};
  // 0 stands for balance, 1 for a rise and 2 for a fall; a number from 3 on gives an empty name.
  return trend < std::ssize(pictures) ? pictures[trend] : std::string_view();
}

}  // namespace

/// The goods of the market. A price holds until the server thinks of others, or until something is traded.
class YRMansionTradeVerLogic final : public RowList<MarketStall> {
  YRBridge::MarketPrices prices;
  // Goes up with each real change of the goods. A trade window remembers the number it was opened
  // at, and AskHowMany compares the two before it trades.
  int timesChanged = 0;
  MarkedRow marked{*this, "spt_bg_selected"};

 public:
  void ShowPrices(const YRBridge::MarketPrices& now) {
    // Equal goods change nothing: the marked row stays marked, and a trade window that is open
    // stays valid.
    if (now.goods == prices.goods) return;
    prices = now;
    ++timesChanged;
    marked.Forget();
  }

 private:
  void RegisterCallback() override {
    OnRowClick("datagrid_mansion_trade_item", &YRMansionTradeVerLogic::OnChosen);
    OnRowClick("btn_buy", &YRMansionTradeVerLogic::OnBuy);
    OnRowClick("btn_sale", &YRMansionTradeVerLogic::OnSell);
    OnClick("spt_prop", [this](CZAVNode& picture, const Touch& touch) {
      // The picture has no good of its own, so the cell around it is looked up; outside a cell the
      // tap is ignored.
      if (const CZAVDataGrid* cell = CZAVDataGrid::Around(picture))
        YRUtils::ShowPopupTipByPropId(RowOf(*cell->GetModel()).GetItem(), touch, GetRootLogic());
    });
  }

  std::vector<MarketStall> Rows() override {
    std::vector<MarketStall> stalls;
    // A good that the table doesn't know is skipped, so the list can be shorter than the server's
    // answer.
    for (const auto& good : prices.goods)
      if (const auto* row = ModelManager::GetJsonModel(YRDefine::JSON::mansionMall).Find(good.id))
        stalls.push_back({good, row});
    return stalls;
  }

  RowKey KeyOf(const MarketStall& stall) const override { return stall.row->id; }
  void FillCell(CZAVDataGrid& cell, const MarketStall& stall) override {
    const int type = stall.row->type;
    marked.Show(cell);
    ShownThing thing = YRUIUtils::ShownAward(stall.row->reward);
    YRUIUtils::ShowThing(cell, thing, {.picture = "spt_prop"});
    SetText(cell, "lbl_bag_num", stall.CountHeld());

    // Goods for yuanbao show their limit and goods for silver show what remains; one of the two
    // nodes is visible at a time.
    PartOf(cell, "node_limit")->SetVisible(!stall.IsForSilver());
    PartOf<CZAVSprite>(cell, "spt_limit")
        ->SetSpriteNameUsingBatch(type == keeperSells ? "mansion_sale_tip.png" : "mansion_buy_tip.png");
    SetText(cell, "lbl_limit", stall.row->num);
    PartOf(cell, "node_remain")->SetVisible(stall.IsForSilver());
    SetText(cell, "lbl_remain", stall.CountLeft());

    PartOf<CZAVSprite>(cell, "spt_coin")
        ->SetSpriteNameUsingBatch(stall.IsForSilver() ? "money.png" : "yuanbao.png");
    SetText(cell, "lbl_price", stall.now.price);
    PartOf<CZAVSprite>(cell, "spt_trend")->SetSpriteNameUsingBatch(TrendPicture(stall.now.trend));

    const auto stamp = PartOf<CZAVSprite>(cell, "spt_stamp");
    // Marks goods for yuanbao whose limit is used up. Goods for silver get no stamp, since they
    // can still be sold.
    stamp->SetVisible(!stall.IsForSilver() && stall.CountLeft() < 1);
    stamp->SetSpriteNameUsingBatch(type == keeperSells ? "mansion_has_sold.png" : "mansion_has_bought.png");
    const auto buy = PartOf<CZAVBtn>(cell, "btn_buy"), sell = PartOf<CZAVBtn>(cell, "btn_sale");
    // What the keeper sells has just the buy button, what he buys just the sell button, and goods
    // for silver have both.
    buy->SetVisible(type != keeperBuys);
    buy->Enable(stall.CanBuy());
    sell->SetVisible(type != keeperSells);
    sell->Enable(stall.CanSell());
  }

  void OnChosen(const MarketStall& /*stall*/, CZAVDataGrid& cell) { marked.Mark(cell); }

  // Trading.

  void OnBuy(const MarketStall& stall) { AskHowMany(stall, false); }
  void OnSell(const MarketStall& stall) {
    if (stall.CountHeld() > 0) return AskHowMany(stall, true);
    const ShownThing thing = YRUIUtils::ShownAward(stall.row->reward);
    YRUtils::ShowNotice("bag_num_not_enough", thing.name);
  }

  void AskHowMany(const MarketStall& stall, bool isSale) {
    // Keeps its own copy of the stall, since the list may be filled anew while the window is open.
    // If it was opened at change 3 and the count is now 4, the player is told that the prices have
    // changed and nothing is sent.
    const std::function<void(int)> trade = [this, stall, isSale, seen = timesChanged](int count) {
      if (seen == timesChanged) return Trade(stall, isSale, count);
      YRUtils::OpenCommonTipsLogic(
          GetRootLogic(), nullptr,
          XMLManager::GetString(isSale ? "trade_need_refresh_sale" : "trade_need_refresh_buy"), "");
    };
    // The most is handed over as a function, so a sale follows the bag while the window is open.
    // The trade uses this list, hence it is tied to the list being open.
    YRUtils::OpenOver(*this, UIView::UIMansionTradePopwin,
                      Param::mansion_trade_info({.isSale = isSale,
                                                 .thing = YRUIUtils::ShownAward(stall.row->reward),
                                                 .price = stall.now.price,
                                                 .inYuanbao = !stall.IsForSilver(),
                                                 .most = [stall, isSale] { return stall.MostOf(isSale); },
                                                 .trade = WhileOpen(*this, trade)}));
  }

  void Trade(const MarketStall& stall, bool isSale, int count) {
    // The price goes along with the count; it is the one that the window showed.
    Ask(YRBridge::SendMarketTrade_1406, stall.row->id, isSale ? YRBridge::marketSells : YRBridge::marketBuys,
        stall.now.price, count);
  }
};
REGISTER_LOGIC(YRMansionTradeVerLogic);

/// The trade market: its keeper, what he says, and when he changes his prices.
class YRMansionTradeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the first button
  BottomBarHere bar{*this};
  Child<CZAVLabel> remark{*this, "lbl_npc_msg"}, time{*this, "lbl_cd"};
  Child<CZAVNode> silver{*this, "datagrid_yl_own"}, yuanbao{*this, "datagrid_yb_own"};
  Countdown untilNewPrices{*this, [this](std::int64_t left) { time->SetString(YRUtils::GetCDTimeStr(left)); },
                           [this] {
                             // Cleared before asking, so that the old remark doesn't pass for one
                             // about the coming prices.
                             remarked.reset();
                             AskPrices();
                           }};
  std::optional<int> remarked;  // by the keeper, about the prices that hold now
  Need prices{*this, remarked, [this] { AskPrices(); }};

  void RegisterCallback() override {
    OnClick("btn_return", &YRMansionTradeLogic::OnReturn);
    OnReply(YRBridge::SendMarketQuery_1405, &YRMansionTradeLogic::Show);
    OnReply(YRBridge::SendMarketTrade_1406, &YRMansionTradeLogic::OnTraded);
    Follow(&YRMansionTradeLogic::ShowPurse);
  }
  /// The market lies in the mansion, but the palace has a door to it for those who have no mansion yet.
  void OnReturn() {
    const int level = YRCacheManager::GetRoleInfoModel().GetRoleLv();
    if (level < YRDefine::FunctionsOpenedByLevel::YR_Mansion) return ZAVLogicUtil::CloseLogic(this);
    YRUtils::LeaveFor(*this, UIView::UIMansion);
  }

  void AskPrices() {
    // Shows zero until the answer starts the countdown again.
    time->SetString(YRUtils::GetCDTimeStr(0));
    Ask(YRBridge::SendMarketQuery_1405);
  }

  void Show(const YRBridge::MarketPrices& now) {
    constexpr std::int64_t patience = 5000;  // where the server names a moment that has passed
    // The later of the two moments counts. At a server time of 100000, a change named for 98000 is
    // awaited until 105000; without this the countdown would be over at once and ask again without
    // pause. A change due in 2000 is put off to 5000 as well.
    untilNewPrices.To(
        std::max(YRUtils::InMilliseconds(now.nextPrices), YRUtils::GetExactServerTime() + patience));
    remarked = now.remark;
    remark->SetString(ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(now.remark));
    // The list may not be there, and then the keeper's remark and the clock are still brought up
    // to date.
    if (auto* goods = FindLogic<YRMansionTradeVerLogic>()) goods->ShowPrices(now);
  }

  void OnTraded(ZAVByteArray& reply) {
    const auto* now = ReplyOf<YRBridge::MarketPrices>(reply);
    // A reply without prices brings neither the notice of success nor a repaint.
    if (!now) return;
    YRUtils::ShowNotice(reply.GetExt() == YRBridge::marketSells ? "trade_action_succ_2"
                                                                : "trade_action_succ_1");
    // The new prices come with the reply, so no further query is needed. If the goods differ,
    // trade windows opened earlier become outdated.
    Show(*now);
  }

  void ShowPurse() {
    const auto& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, std::int64_t{role.GetYuanbaoNum()});
  }
};
REGISTER_LOGIC(YRMansionTradeLogic);
