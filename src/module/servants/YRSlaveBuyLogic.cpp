/*
 * Shows the market for servants page by page and buys from it. The screen asks with message 1079,
 * stores the offers in the model and then tells the list to draw them. A purchase goes from the
 * list to the home, which sends it, and its message comes back to OnBought here. When the screen
 * closes after a purchase, it has the home ask for its servants again.
 */
#include "common/Numbers.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/servants/BuyServant.h"
#include "module/servants/ServantCard.h"
#include "module/servants/ServantTrade.h"
#include "protocol/requests/Servants.h"
#include "util/Screen.h"
#include "util/ui/Pager.h"
#include "util/ui/rows/RankPlace.h"

namespace {

// Serves both the request and the places in the list, which would be wrong if the two differed.
constexpr std::int16_t offersPerPage = 5;

YRFriendsAndEnemiesCacheModel& Offers() { return YRCacheManager::GetFriendsAndEnemiesCacheModel(); }

}  // namespace

/// The players for sale on the market's current page. The home of the trade does the buying.
class YRSlaveBuyListLogic final : public RowList<MarketRow> {
  // Counted from 0, like the pager's, while the server counts from 1.
  int page = 0;

 public:
  void Show(int shownPage) {
    page = shownPage;
    ReloadFromStart();
  }

 private:
  void RegisterCallback() override { OnRowClick("btn_buy", &YRSlaveBuyListLogic::OnBuy); }

  std::vector<MarketRow> Rows() override { return Offers().GetBuySlaveTab(); }

  RowKey KeyOf(const MarketRow& row) const override { return row.roleName; }
  void FillCell(CZAVDataGrid& cell, const MarketRow& row) override {
    // The index counts within the page: index 3 on page 2 gives 3 + 2 * 5 = 13. The sum is made in
    // 64 bits, so a large page does not overflow it.
    YRUIUtils::ShowRankPlace(cell, YRUtils::ToInt(row.index + std::int64_t{page} * offersPerPage));
    SetText(cell, "label_roleAss", row.rolePrice);
    SetText(cell, "label_employerName",
            row.employerName.empty() ? XMLManager::GetString("str_tips_13") : row.employerName);
    YRUIUtils::ShowServant(*PartOf(cell, "datagrid_card_small"), row);
  }

  void OnBuy(const MarketRow& row) {
    // Searches the present offers by name and gives nothing once the player is no longer for sale.
    const auto price = [name = row.roleName]() -> std::optional<int> {
      const auto& offers = Offers().GetBuySlaveTab();
      const auto offer = std::ranges::find(offers, name, &MarketRow::roleName);
      return offer == offers.end() ? std::nullopt : std::optional(offer->rolePrice);
    };
    AskToBuyServant(*this, row.roleName, price, [name = row.roleName] {
      // Without the home there is nobody to send the purchase, and the answer has no effect.
      if (auto* trade = FindLogic<ServantTrade>()) trade->Buy(name);
    });
  }
};
REGISTER_LOGIC(YRSlaveBuyListLogic);

/// The market, where players find new servants.
class YRSlaveBuyLogic final : public ZAVUILogicExtend {
  struct MarketPage {
    std::int32_t roleAss = 0;  // shown as it comes
    std::int32_t pageNum = 1;
    std::int16_t perPage = offersPerPage;
    std::int32_t pageTotalNum = 1;
    Counted<std::int16_t, MarketRecord> offers;
  };

  Child<CZAVLabel> purse{*this, "label_roleAss"};
  Pager pages{*this, [this](int wanted) { AskForPage(wanted); }};
  std::optional<int> shownPage;
  // Asks for the page that the pager stands on, so a renewed request does not throw the player
  // back to the first.
  Need market{
      *this, [this, isTold = ToldBy(YRBridge::SendServantMarketQuery_1079)] { return shownPage && isTold(); },
      [this] { AskForPage(pages.GetPage()); }};
  bool isBuy = false;  // somebody was bought here

  void RegisterCallback() override {
    OnReply(YRBridge::SendServantMarketQuery_1079, &YRSlaveBuyLogic::ShowMarket);
    OnMessage(YRBridge::SendServantPurchase_1080, &YRSlaveBuyLogic::OnBought);
  }

  void CustomInitializeAfterDataAndResLoaded() override { pages.Show(0, 1); }

  /// The home of the trade learns of its new servants.
  void OnDestroy() override {
    // Without a purchase, or with the home closed, there is nothing to renew.
    auto* const home = FindLogic<ZAVUILogicExtend>("YRFriendsTradeLogic");
    if (!home || !isBuy) return;
    Outdate(YRBridge::SendServantsQuery_1078);
    home->AskQuietly(YRBridge::SendServantsQuery_1078);
  }

  // Turns the pager's number into the server's: page 0 is asked for as 1.
  void AskForPage(int page) { Ask(YRBridge::SendServantMarketQuery_1079, page + 1, offersPerPage); }

  void ShowMarket(const MarketPage& market) {
    shownPage = market.pageNum;
    purse->SetString(std::to_string(market.roleAss));
    const bool isEmpty = market.offers.empty();
    // Limited to pages after the first: an empty first page would otherwise ask for itself without
    // end.
    if (isEmpty && market.pageNum > 1) return AskForPage(0);  // its last one was sold; others may be before
    if (isEmpty) YRUtils::ShowNotice("str_tips_30");
    // Has to come before ShowOffers, which takes the page from the pager. An empty market still
    // counts as one page.
    pages.Show(market.pageNum - 1, isEmpty ? 1 : market.pageTotalNum);
    Offers().SetBuySlaveTab(market.offers);
    ShowOffers();
  }

  void ShowOffers() {
    if (auto* list = FindLogic<YRSlaveBuyListLogic>()) list->Show(pages.GetPage());
  }

  // Takes the bought player out of the stored offers at once, then asks for the same page so that
  // the server can fill the gap. If that page comes back empty, ShowMarket goes to the first.
  void OnBought(std::string_view roleName) {
    isBuy = true;
    Offers().RemoveBuySlave(roleName);
    ShowOffers();
    YRUtils::ShowNotice("mall_buy_success");
    AskForPage(pages.GetPage());
  }
};
REGISTER_LOGIC(YRSlaveBuyLogic);
