/*
 * Shows one player from the leaderboard with her owner, her price and her servants, and lets the
 * viewer buy her or one of them. The screen asks with message 1085; Show writes the reply into the
 * labels and hands the servants on to the list, which asks for nothing itself. Both ways to buy go
 * through AskToBuyServant with a function for the price and one that sends message 1080. After a
 * purchase the screen asks for the standing again.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/servants/BuyServant.h"
#include "module/servants/ServantCard.h"
#include "module/servants/ServantTrade.h"
#include "protocol/requests/Servants.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"

namespace {

/// Only friends can be bought away from here.
bool IsFriend(std::string_view roleName) {
  return YRCacheManager::GetFriendsAndEnemiesCacheModel().GetFriendsInfoByName(roleName) != nullptr;
}
std::string_view InWords(bool isAtWork) {
  return XMLManager::GetString(isAtWork ? "str_tips_26" : "str_tips_25");
}

}  // namespace

/// The servants of the player who is looked at. They come with the reply to the screen.
class YRScanSlaveListLogic final : public PagedList<OtherServant> {
 public:
  // The reply holds all the servants at once, so there is one known page and they go in as page 0.
  // A later call replaces that page.
  void Show(std::vector<OtherServant> servants) {
    SetKnownPages(1);
    ShowPage(0, std::move(servants));
  }

 private:
  void RegisterCallback() override { OnRowClick("btn_buy", &YRScanSlaveListLogic::OnBuy); }
  // Has nothing to fetch, since the rows come from the screen through Show.
  void AskPage(int /*page*/) override {}

  // The name identifies a row, as it does in the purchase and in PriceOf.
  RowKey KeyOf(const OtherServant& servant) const override { return servant.roleName; }
  void FillCell(CZAVDataGrid& cell, const OtherServant& servant) override {
    const bool isAtWork = servant.slaveInteractype == 1;
    SetText(cell, "lbl_current_price_value", servant.rolePrice);
    SetText(cell, "lbl_current_status_value", InWords(isAtWork));
    // Offered only for a servant who is at rest and is also the viewer's friend.
    PartOf(cell, "btn_buy")->SetVisibleAndRespondTouchRecur(!isAtWork && IsFriend(servant.roleName));
    YRUIUtils::ShowServant(*PartOf(cell, "datagrid_card_small"), servant);
  }

  void OnBuy(const OtherServant& servant) {
    if (servant.roleName.empty()) return;
    // The name is copied into both functions, because the row it comes from may be replaced by a
    // new reply while the question is open.
    AskToBuyServant(
        *this, servant.roleName, [this, name = servant.roleName] { return PriceOf(name); },
        [this, name = servant.roleName] { Ask(YRBridge::SendServantPurchase_1080, name); });
  }
  // Looks the price up in the rows as they are now. Once the servant is no longer among them the
  // result is empty, so no old price is passed off as the present one.
  std::optional<int> PriceOf(std::string_view name) const {
    for (const ModelPtr& row : GetPageDataContainer().GetPageDataAtPageIndex(0))
      if (const OtherServant& servant = RowOf(*row); servant.roleName == name) return servant.rolePrice;
    return {};
  }
};
REGISTER_LOGIC(YRScanSlaveListLogic);

/// Somebody from the leaderboard of servants: whom she works for, what she costs, and who works for her.
class YRScanSlaveLogic final : public ZAVUILogicExtend {
  // The reply to message 1085 in wire order, so the fields must keep their order and widths. The
  // servants come last, behind a count of one byte.
  struct Standing {
    std::string hostname;  // "" for a free player
    std::uint8_t status = 0;
    std::int32_t value = 0;
    Counted<std::uint8_t, OtherServant> slaveTab;
  };

  HiddenTaskIcon taskIcon{*this};
  const RankedServant userinfo = YRUtils::Given(*this, YRDefine::Param::YRRankScrollLogictoScanSlave);
  // Refers into userinfo, which is constant and lives as long as the screen, so the name does not
  // change between requests.
  const std::string& username = userinfo.role_name;
  std::optional<Standing> standing;
  // Tied to standing, which is empty until Show or ShowNothing fills it.
  Need known{*this, standing, [this] { Ask(YRBridge::SendPlayerServantsQuery_1085, username); }};
  int value = 0;  // as she has read it last

  Child<CZAVLabel> owner{*this, "lbl_host_name"}, status{*this, "lbl_current_status_value"},
      price{*this, "lbl_current_price_value"};
  Child<CZAVBtn> buy{*this, "btn_buy"};

  void RegisterCallback() override {
    OnClick("btn_buy", &YRScanSlaveLogic::OnBuy);
    OnReply(YRBridge::SendServantPurchase_1080, &YRScanSlaveLogic::OnBought);
    OnReply(YRBridge::SendPlayerServantsQuery_1085, &YRScanSlaveLogic::Show, &YRScanSlaveLogic::ShowNothing);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto write = [&](const char* label, std::string_view ending) {
      Child<CZAVLabel>(*this, label)->SetString(fmt::format("{}{}", username, XMLManager::GetString(ending)));
    };
    write("lbl_user_slave", "str_tips_28");
    write("lbl_user_name", "str_tips_36");
    YRUIUtils::ShowPlayer(*Child<CZAVNode>(*this, "datagrid_card_small"), PlayerOf(userinfo));
    buy->SetVisibleAndRespondTouchRecur(false);  // until it is known that she is for sale
  }

  void Show(const Standing& told) {
    standing = told;
    // A player without an owner counts as idle whatever her status says: an empty hostname with
    // status 1 still gives false.
    const bool isFree = told.hostname.empty(), isAtWork = !isFree && told.status == 1;
    const bool isOwn = told.hostname == YRCacheManager::GetRoleInfoModel().GetRoleName();
    value = told.value;
    owner->SetString(isFree ? XMLManager::GetString("s_0005") : told.hostname);
    status->SetString(InWords(isAtWork));
    price->SetString(std::to_string(value));
    // Three things must hold: she is not at work, does not already belong to the viewer, and is a
    // friend.
    buy->SetVisibleAndRespondTouchRecur(!isAtWork && !isOwn && IsFriend(username));
    if (auto* list = FindLogic<YRScanSlaveListLogic>()) list->Show(told.slaveTab);
  }

  void ShowNothing(int code) {
    // Other codes leave standing empty and the labels as they are.
    if (!The<Refusals>().IsReason(code)) return;  // it may come yet
    // An empty standing is still a value, so the question counts as answered although there is
    // nothing to show.
    standing = Standing{};
    for (CZAVLabel* const fact : {&*owner, &*status, &*price})
      fact->SetString(XMLManager::GetString("str_tips_13"));
    if (auto* list = FindLogic<YRScanSlaveListLogic>()) list->Show({});
  }

  void OnBuy() {
    if (username.empty()) return;
    // Unlike a row's price, this one is a field of the screen, which the function reads when it is
    // called and which Show renews with each reply.
    AskToBuyServant(
        *this, username, [this] { return value; },
        [this] { Ask(YRBridge::SendServantPurchase_1080, username); });
  }
  void OnBought() {
    YRUtils::ShowNotice("mall_buy_success");
    // The purchase changes the owner and perhaps more, so the new standing comes from the server
    // and runs through Show again.
    Ask(YRBridge::SendPlayerServantsQuery_1085, username);
  }
};
REGISTER_LOGIC(YRScanSlaveLogic);
