/*
 * Sells investment funds and hands out their daily awards. The funds on sale come from the
 * activity's contents, while those the player owns arrive in a push of their own, before or after
 * the reply to the query. Funds() joins the two each time rows are needed. Until a push confirms a
 * purchase, the fund's id is remembered here so that it cannot be bought twice. The one button of
 * a row buys a fund or takes the day's award, depending on whether it is owned.
 */
#include <algorithm>
#include <set>

#include "common/NodeEffects.h"
#include "common/ServerTime.h"
#include "module/activities/ActivityList.h"
#include "protocol/requests/Activities.h"
#include "util/payment/BuyChecks.h"
#include "util/ui/AwardCells.h"

namespace {

struct OfferedFund {
  int id;
  std::string name;
  std::int64_t price;  // in yuanbao
  int days;            // for which it runs
  std::string awards;  // of each day
  double dayWorth;
  // Empty for a fund that was not bought or has run out. The row's text, awards and button follow
  // from it.
  std::optional<YRBridge::OwnedFund> owned;

  bool IsTakenToday() const { return owned && YRUtils::CheckTimeIsToday(owned->last_claim); }
};

}  // namespace

/// The investment funds: paid once, they bring something every day until they run out.
class YRInvestFundActivityLogic final : public ActivityList<OfferedFund> {
  using Self = YRInvestFundActivityLogic;

  // As the last push listed them, including those that have run out; Funds() leaves these aside.
  std::vector<YRBridge::OwnedFund> ownedFunds;
  // Empty while no push has come since the query, false after one that could not be read, true
  // after a good one. Only false blocks buying by itself.
  std::optional<bool> isTold;  // by the push, since it was last asked for, which of them she owns
  // The purchase reply is handled without any data, so the id has to be remembered from the moment
  // of asking.
  int asked = 0;               // the fund that she pays for
  std::set<int> bought;        // and those that the push does not know yet

  void RegisterCallback() override {
    OnRowClick("btn_buy", &Self::OnBtnClickHandler);
    OnMessage(YRBridge::Push::funds, &Self::OnFunds);
    OnReply(
        YRBridge::SendFundsQuery_1126, [this] { ShowRows(Funds()); },
        [this] { return isTold.has_value(); });  // the push has said what there is to say
    OnReply(YRBridge::SendFundPurchase_1127, [this] {
      YRUtils::ShowNotice("mall_buy_success");
      // AskPage empties isTold, and an empty isTold does not block buying. This entry is what
      // keeps the fund off sale until the next readable push.
      bought.insert(asked);
      Reload();
    });
    OnReply(YRBridge::SendFundAward_1128,
            [this](const YRBridge::FundAward_1128& taken) { ShowTaken(taken.rewards_get); });
  }
  void AskPage(int /*page*/) override {
    isTold.reset();
    Ask(YRBridge::SendFundsQuery_1126, activity.menu.ployId);
  }

  /// It comes before the reply or after it.
  void OnFunds(ZAVByteArray& pack) {
    // Cleared before reading, so an unreadable push leaves no outdated ownership behind. isTold is
    // then false, which takes the funds off sale instead of offering one that may be owned.
    ownedFunds.clear();
    const auto* const push = ReplyOf<YRBridge::Funds_3056>(pack);
    isTold = push != nullptr;
    if (push) {
      ownedFunds.assign(push->funds.begin(), push->funds.end());
      // The push now knows these purchases, so the local notes are no longer needed.
      bought.clear();
    }
    // A readable push builds new rows. Otherwise the old ones are only drawn again, so that their
    // buttons follow isTold.
    push ? ShowRows(Funds()) : DrawRows();
  }

  std::vector<OfferedFund> Funds() const {
    // In milliseconds, whereas expiry is in seconds and is converted before the two are compared.
    const std::int64_t now = YRUtils::GetCurrServerTime();
    std::vector<OfferedFund> funds;
    for (const XmlObject& item : activity.contents.ployItemList) {
      OfferedFund& fund = funds.emplace_back(OfferedFund{
          .id = static_cast<int>(YRUtils::ToNumber(item["a"])),
          .name = std::string(item["n"]),
          .price = YRUtils::ToNumber(item["b"]),
          .days = static_cast<int>(YRUtils::ToNumber(item["t"])),
          .awards = std::string(item["r"]),
          .dayWorth = std::strtod(std::string(item["c"]).c_str(), nullptr),
          .owned = {},
      });
      const auto owned = std::ranges::find(ownedFunds, fund.id, &YRBridge::OwnedFund::id);
      // Past its expiry a fund counts as not owned and goes back on sale.
      if (owned != ownedFunds.end() && now <= YRUtils::InMilliseconds(owned->expiry)) fund.owned = *owned;
    }
    return funds;
  }

  RowKey KeyOf(const OfferedFund& fund) const override { return fund.id; }
  void FillCell(CZAVDataGrid& cell, const OfferedFund& fund) override {
    SetText(cell, "lbl_name", fund.name);
    SetText(cell, "lbl_about", fund.owned ? DescribeOwned(fund) : DescribeOffer(fund));
    YRUtils::ShrinkInto(*PartOf(cell, "lbl_about"), 400);  // the button stands beside it
    fund.owned ? ShowDay(cell, fund) : ShowPrice(cell, fund);

    const auto button = PartOf<CZAVBtn>(cell, "btn_buy");
    YRUtils::UpdateButtonText(*button, XMLManager::GetString(!fund.owned           ? "buy_str"
                                                             : fund.IsTakenToday() ? "receive_tomorrow_str"
                                                                                   : "receive_str"));
    // An award can be taken without asking whether the activity still runs; buying requires it to
    // be on.
    button->Enable(fund.owned ? !fund.IsTakenToday() : IsOnOffer(fund.id));
  }
  /// Nobody buys what she may own already.
  bool IsOnOffer(int id) const { return isTold.value_or(true) && !bought.contains(id) && activity.IsOn(); }
  // Joins the funds anew instead of using the tapped row, so a push that arrives while the
  // question is open can still refuse the purchase.
  bool CanBuy(int id) const {
    const std::vector<OfferedFund> funds = Funds();
    const auto fund = std::ranges::find(funds, id, &OfferedFund::id);
    return IsOnOffer(id) && fund != funds.end() && !fund->owned;
  }
  static std::string DescribeOwned(const OfferedFund& fund) {
    return TextWith("fund_owned", YRUtils::FormatDate(fund.owned->expiry, "%Y-%m-%d"),
                    fund.owned->claimed_days, fund.days);
  }
  static std::string DescribeOffer(const OfferedFund& fund) {
    // The cast cuts off the fraction, and a product of doubles may land just below the whole
    // number; 229.99999999999997 would otherwise be shown as 229.
    return TextWith("fund_offer", fund.dayWorth, fund.days,
                    static_cast<std::int64_t>(fund.dayWorth * fund.days + 1e-6));  // 2.3 a day is 230 in 100
  }

  static void ShowDay(CZAVDataGrid& cell, const OfferedFund& fund) {
    YRUIUtils::ShowAwards(cell, "datagrid_award_", fund.awards, 4);
    // Zero on the left side, as nothing is paid on the day of an award.
    YRUIUtils::ShowSigns(cell, 0, static_cast<int>(Fields{fund.awards, ","}.size()));
  }
  /// The price stands first: what it costs, "=", what it brings.
  static void ShowPrice(CZAVDataGrid& cell, const OfferedFund& fund) {
    constexpr int week = 7;
    // The placeholder takes slot 1, which is overwritten below, and the awards move to slots 2 to
    // 4. That leaves room for three of them beside the price.
    YRUIUtils::ShowAwards(cell, "datagrid_award_", "E_0," + fund.awards, 4);  // makes room for the price
    const auto price = PartOf(cell, "datagrid_award_1");
    // A fund of 7 days gets the zhouka picture, and one of another length gets yueka.
    YRUIUtils::Set_ActityGridInfoHandler(
        *price,
        fund.days == week ? "MIRELOT_M_RES/image/icon/zhouka.jpg" : "MIRELOT_M_RES/image/icon/yueka.jpg",
        fmt::format("{} {}", fund.price, XMLManager::GetString("award_E")));
    PartOf(*price, "spt_border")->SetVisible(false);
    YRUIUtils::ShowSigns(cell, 1, static_cast<int>(Fields{fund.awards, ","}.size()));
  }

  void OnBtnClickHandler(const OfferedFund& fund) {
    // An owned fund needs no confirmation, since taking the award costs nothing.
    if (fund.owned) return Ask(YRBridge::SendFundAward_1128, activity.menu.ployId, fund.id);
    // Holds a copy of the price, as the dialog calls it again later, when the row may be gone.
    const auto isPoor = [price = fund.price] {
      return YRCacheManager::GetRoleInfoModel().GetYuanbaoNum() < price;
    };
    // With too little yuanbao the purchase is not offered; the question leads to
    // YuanbaoPoorHandler instead, for as long as the balance stays below the price.
    if (isPoor())
      return YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("yuanbao_poor_2", fund.price),
                                                .stands = isPoor,
                                                .answer = [] { YRUtils::YuanbaoPoorHandler(); }});
    YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("buy_found_tip", fund.price),
                                       .stands = [this, id = fund.id] { return CanBuy(id); },
                                       .overNotice = "activity_not_on_offer",
                                       .answer =
                                           [this, id = fund.id] {
                                             // Set on the answer and not when the dialog opens, so
                                             // a question that is declined leaves no trace.
                                             asked = id;
                                             Ask(YRBridge::SendFundPurchase_1127, id, activity.menu.ployId);
                                           }});
  }
};
REGISTER_LOGIC(YRInvestFundActivityLogic);
