/*
 * Lists trades of goods for goods and carries them out. The trades come from the activity's
 * contents, but how often each was made comes from the server, so rows are built only when that
 * reply arrives. A tap asks for confirmation, and the condition is tested again against the rows
 * of that moment. The reply to a trade then updates the counts of its row.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "module/activities/ActivityList.h"
#include "module/activities/TradedGoods.h"
#include "protocol/requests/Activities.h"
#include "util/ui/AwardCells.h"

namespace {

/// Up to four goods: some of them for the others.
struct OfferedTrade {
  int id = 0;
  std::string given, received;  // awards
  Period offered;
  std::int64_t order = 0;        // the smallest first
  // Zero-filled, and 0 of 0 leaves nothing to exchange, so a trade that the server left out is
  // shown with its button disabled.
  YRBridge::TradeCount count{};  // what the server does not list is used up

  explicit OfferedTrade(const XmlObject& item)
      : id(static_cast<int>(YRUtils::ToNumber(item["a"]))),
        given(item["c"]),
        received(item["b"]),
        order(YRUtils::ToNumber(item["t"])) {
    const Fields dates{item["r"], ","};
    constexpr int second = 1000;  // the last one belongs to it
    // Without the added 1000 ms, a trade ending at 23:59:59 would stop at the start of that
    // second.
    offered = {YRUtils::GetTimeByDate(dates[0]), YRUtils::GetTimeByDate(dates[1]) + second};
  }
  // A total of -1 stands for no limit. With a total of 5, a trade is left at 4 exchanges and used
  // up at 5.
  bool IsLimited() const { return count.total != -1; }
  bool IsLeft() const { return !IsLimited() || count.exchanged < count.total; }
};

}  // namespace

/// The exchange activity: its trades, with how often each was made and may be made.
class YRExchangeActivityLogic final : public ActivityList<OfferedTrade> {
  using Self = YRExchangeActivityLogic;

  void RegisterCallback() override {
    OnRowClick("btn_exchange", &Self::OnExchangeHandler);
    OnReply(YRBridge::SendActivityTradesQuery_1119, &Self::OnTrades);
    OnReply(YRBridge::SendActivityTrade_1114, [this](const YRBridge::ActivityTrade_1114& traded) {
      // The detail id is the same id that KeyOf gives, which is how the row is found. The server
      // sends new totals, so they replace the old ones and are not added up.
      ChangeRow(traded.detail_id, [&](OfferedTrade& trade) {
        trade.count.total = traded.total_exchange_count;
        trade.count.exchanged = traded.exchanged_count;
      });
      ShowTaken(traded.exchanged_goods);
    });
  }
  // The page number is ignored because one reply covers the whole activity.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendActivityTradesQuery_1119, activity.menu.ployId); }

  void OnTrades(const YRBridge::ActivityTrades_1119& counts) {
    std::vector<OfferedTrade> trades;
    for (const XmlObject& item : activity.contents.ployItemList) {
      OfferedTrade trade{item};
      // Judged when the reply comes: a trade outside its own dates gets no row, even while the
      // activity runs.
      if (!trade.offered.IsOn()) continue;
      const auto count = std::ranges::find(counts.trades, trade.id, &YRBridge::TradeCount::id);
      if (count != counts.trades.end()) trade.count = *count;
      trades.push_back(std::move(trade));
    }
    // Stable, so trades with an equal order keep their sequence from the contents.
    std::ranges::stable_sort(trades, {}, &OfferedTrade::order);
    ShowRows(std::move(trades));
  }

  RowKey KeyOf(const OfferedTrade& trade) const override { return trade.id; }
  void FillCell(CZAVDataGrid& cell, const OfferedTrade& trade) override {
    SetText(cell, "lbl_count",
            trade.IsLimited() ? TextWith("can_exchange_num_des", trade.count.exchanged, trade.count.total)
                              : std::string(XMLManager::GetString("exchange_not_limit")));
    const Fields given{trade.given, ","}, received{trade.received, ","};
    // Given goods fill the first slots and received goods follow. Two given and one received take
    // slots 1 and 2, then 3, and the signs are placed by the same two counts.
    YRUIUtils::ShowAwards(cell, "datagrid_award_", fmt::format("{},{}", trade.given, trade.received), 4);
    YRUIUtils::ShowSigns(cell, static_cast<int>(given.size()), static_cast<int>(received.size()));
    bool hasAll = true;
    // Does not stop at the first missing good, so that every lacking one turns grey. Index i leads
    // to slot i + 1, which holds only while the given goods stand first.
    for (std::size_t i = 0; i < given.size(); ++i) {
      if (HasGoodsToTrade(given[i])) continue;
      hasAll = false;
      const auto slot = PartOf(cell, fmt::format("datagrid_award_{}", i + 1));
      for (const char* part : {"spt_icon", "spt_border"}) PartOf<CZAVSprite>(*slot, part)->SetIsGrey(true);
    }
    // The text depends on the count alone, while the button also needs the dates and the goods. A
    // trade can therefore read as available and still be disabled.
    const auto button = PartOf<CZAVBtn>(cell, "btn_exchange");
    YRUtils::UpdateButtonText(*button,
                              XMLManager::GetString(trade.IsLeft() ? "can_exchange" : "already_exchange"));
    button->Enable(IsOnOffer(trade) && hasAll);
  }
  bool IsOnOffer(const OfferedTrade& trade) const {
    return activity.IsOn() && trade.offered.IsOn() && trade.IsLeft();
  }

  // Searches the present rows by id instead of trusting the tapped one, since a reply may have
  // replaced them while the question was open. A trade that is gone counts as not on offer.
  bool CanTrade(int id) {
    return std::ranges::any_of(GetPageDataContainer().GetPageDataAtPageIndex(0),
                               [this, id](const ModelPtr& model) {
                                 const OfferedTrade& trade = RowOf(*model);
                                 return trade.id == id && IsOnOffer(trade);
                               });
  }
  void OnExchangeHandler(const OfferedTrade& trade) {
    // The callbacks copy the id and not the reference, because the row may be replaced before the
    // player answers.
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("confirm_exchange"),
                                       .stands = [this, id = trade.id] { return CanTrade(id); },
                                       .overNotice = "activity_not_on_offer",
                                       .answer =
                                           [this, id = trade.id] {
                                             Ask(YRBridge::SendActivityTrade_1114, id, activity.menu.ployId);
                                           }});
  }
};
REGISTER_LOGIC(YRExchangeActivityLogic);
