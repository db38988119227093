/*
 * Sells the attires that were tried on but are not owned. The list turns the outfit passed to the
 * window into rows, each with its own offer and tick, and works out bill and orders from them on
 * demand. Every change of a row runs whenChanged, through which the window shows the bill again.
 * On a confirmed purchase the window joins the ticked rows with the owned pieces kept by
 * PrinceWardrobe and sends them as one request; the wardrobe's logic handles the answer.
 */
#include "data/cache/YRVipCacheModel.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "module/attires/AttireOffers.h"
#include "module/attires/PrinceWardrobe.h"
#include "module/princes/PrinceOf.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"

namespace {

/// An attire that he has tried on, and for how long he may get it.
struct AttireOnSale {
  const PrinceFashionRow& attire;
  // Initialised from the member above, so attire has to be declared first. As attire is a
  // reference, a row can be constructed or moved into the vector but not assigned, which rules out
  // sorting or erasing rows in place.
  AttireOffers offers{attire};
  bool isTicked = true;

  bool IsFree() const { return attire.IsFreeFor(YRCacheManager::GetVipCacheModel().GetVIPLevel()); }
};

struct AttireBill {
  std::int64_t silver = 0, yuanbao = 0;
};

/// Silver, yuanbao, both or nothing.
std::string QuestionFor(const AttireBill& bill) {
  // Both sums have to be tested first, or a mixed bill would ask about its silver only. A bill of
  // 200 and 0 gives "prince_tips_1", one of 0 and 0 "attire_free".
  if (bill.silver > 0 && bill.yuanbao > 0) return TextWith("prince_tips_6", bill.silver, bill.yuanbao);
  if (bill.silver > 0) return TextWith("prince_tips_1", bill.silver);
  return bill.yuanbao > 0 ? TextWith("prince_tips_2", bill.yuanbao)
                          : std::string(XMLManager::GetString("attire_free"));
}

}  // namespace

/// The attires of the outfit that the prince does not own. Ticked rows are bought.
class YRPrinceBuyListLogic final : public RowList<std::size_t> {
  std::vector<AttireOnSale> goods;  // a row is one of them

 public:
  // Has to be set before the first click on a row, since calling an empty std::function throws.
  // The window sets it while it initializes.
  std::function<void()> whenChanged;

  YRPrinceBuyListLogic() {
    const std::int64_t prince = PrinceOf(*this);
    for (const PrinceOutfitPiece& piece : YRUtils::Given(*this, Param::YRPrinceClothRoomLogic))
      goods.push_back({AttireInHisSize(piece.dressId, prince)});
  }

  AttireBill GetBill() const {
    AttireBill bill;
    // Each price goes to the sum of its own currency. Ticked rows of 200 silver, 30 yuanbao and a
    // free one give 200 and 30; the free row still counts as ticked and is ordered.
    for (const AttireOnSale& good : goods)
      if (good.isTicked && !good.IsFree())
        (good.offers.IsForSilver() ? bill.silver : bill.yuanbao) += good.offers.GetPrice();
    return bill;
  }
  std::vector<YRBridge::PrinceAttireOrder> GetTicked() const {
    std::vector<YRBridge::PrinceAttireOrder> orders;
    for (const AttireOnSale& good : goods)
      if (good.isTicked)
        orders.push_back({static_cast<std::int16_t>(good.attire.ncid), good.offers.GetDays()});
    return orders;
  }
  bool IsAllTicked() const { return std::ranges::all_of(goods, &AttireOnSale::isTicked); }
  void TickAll(bool tick) {
    for (AttireOnSale& good : goods) good.isTicked = tick;
    // The ticks in goods are already set; this brings the existing cells into line without filling
    // them again.
    ForEachCell(
        [tick](CZAVDataGrid& cell, std::size_t) { PartOf<CZAVCheckBox>(cell, "btn_check")->Select(tick); });
  }

 private:
  void RegisterCallback() override {
    OnRowClick("btn_left", &YRPrinceBuyListLogic::OnLeft);
    OnRowClick("btn_right", &YRPrinceBuyListLogic::OnRight);
    OnRowClick("btn_check", &YRPrinceBuyListLogic::OnTick);
  }

  std::vector<std::size_t> Rows() override {
    std::vector<std::size_t> rows(goods.size());
    for (std::size_t i = 0; i < rows.size(); ++i) rows[i] = i;
    return rows;
  }
  void FillCell(CZAVDataGrid& cell, const std::size_t& row) override {
    const AttireOnSale& good = goods[row];
    ShowAttire(cell, good.attire);
    good.offers.Show(cell);
    PartOf<CZAVCheckBox>(cell, "btn_check")->Select(good.isTicked);

    const auto vip = PartOf<CZAVSprite>(cell, "spt_vip");
    // "-1" means no badge. Any other value is part of the picture's name, so "3" shows
    // vip_prince_buy_limit_3.png.
    vip->SetVisible(good.attire.sfree != "-1");
    if (vip->GetIsVisible())
      vip->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/misc_new/spt/vip_prince_buy_limit_{}.png", good.attire.sfree));
    for (const std::string_view part : {"btn_left", "btn_right", "lbl_days"})
      PartOf(cell, part)->SetVisible(!good.IsFree());
    // A free row shows 0 in place of the price of its offer, and has no arrows to choose the days
    // with.
    if (good.IsFree()) SetText(cell, "lbl_price", 0);
  }

  void OnLeft(const std::size_t& row, CZAVDataGrid& cell) { Choose(row, cell, -1); }
  void OnRight(const std::size_t& row, CZAVDataGrid& cell) { Choose(row, cell, 1); }
  void Choose(std::size_t row, CZAVDataGrid& cell, int step) {
    goods[row].offers.Move(step);
    goods[row].offers.Show(cell);
    whenChanged();
  }
  void OnTick(const std::size_t& row, CZAVDataGrid& cell) {
    goods[row].isTicked = PartOf<CZAVCheckBox>(cell, "btn_check")->GetIsSelected();
    whenChanged();
  }
};
REGISTER_LOGIC(YRPrinceBuyListLogic);

/// The player pays for what her prince has tried on.
class YRPrinceBuyLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  Child<CZAVCheckBox> all{*this, "btn_all"};

  void RegisterCallback() override {
    OnClick("btn_all", [this] {
      List().TickAll(all->GetIsSelected());
      ShowBill();
    });
    OnClick("btn_buy", &YRPrinceBuyLogic::OnBuy);
    OnClick("btn_recharge", [this] { YRUtils::OpenChargeWinHandler(this); });
    Follow(&YRPrinceBuyLogic::ShowPurse);
    Follow(&YRPrinceBuyLogic::ShowBill);  // some attires are free for VIPs, and she may recharge from here
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    List().whenChanged = [this] { ShowBill(); };
  }

  YRPrinceBuyListLogic& List() { return *FindLogic<YRPrinceBuyListLogic>(); }
  void ShowPurse() { ::ShowPurse(*GetView()); }
  void ShowBill() {
    const AttireBill bill = List().GetBill();
    SetText(*GetView(), "lbl_silver", bill.silver);
    SetText(*GetView(), "lbl_yuanbao", bill.yuanbao);
    // Keeps the common box true to the rows: unticking a single row clears it, and ticking the
    // last one sets it again.
    all->Select(List().IsAllTicked());
  }

  void OnBuy() {
    if (List().GetTicked().empty()) return YRUtils::ShowNotice("prince_tips_for_buy_fashion");
    YRUtils::OpenConfirmBuyLogic(*this, {.text = [this] { return QuestionFor(List().GetBill()); },
                                         .answer =
                                             [this] {
                                               // Worked out afresh when the player agrees, because
                                               // her VIP level decides what is free. If nothing
                                               // costs anything, the attires go out as a request to
                                               // wear them instead of a purchase.
                                               const AttireBill bill = List().GetBill();
                                               const bool costs = bill.silver > 0 || bill.yuanbao > 0;
                                               costs ? Buy(YRBridge::SendAttirePurchase_1660)
                                                     : Buy(YRBridge::SendAttireWear_1660);
                                             }});
  }

  /// He puts it on at once, with what he owns of the outfit.
  template <class Request>
  void Buy(const Request& request) {
    const auto chosen = List().GetTicked();
    auto* const room = FindLogic<PrinceWardrobe>();
    if (!room) return;
    // Must be set before the request: OnDressed in the wardrobe reads it to choose the notice and
    // to close this window.
    room->SetBuyType(1);
    Counted<std::uint8_t, YRBridge::PrinceAttireOrder> orders(chosen.begin(), chosen.end());
    // The owned pieces come from the last save and carry 0 days, as they are only to be worn. Two
    // ticked rows and one owned piece make three orders.
    for (const YRBridge::PrinceAttireOrder& owned : room->GetHaveTab()) orders.push_back(owned);
    Ask(request, prince, orders);
  }
};
REGISTER_LOGIC(YRPrinceBuyLogic);
