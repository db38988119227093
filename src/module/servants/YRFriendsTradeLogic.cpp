/*
 * Shows the player's standing in the servant trade and sends the requests that change it. The
 * answer to message 1078 reaches the model, whose two events lead to OnStanding and OnServants;
 * both write the labels from the model's record. Lists inside the home or opened above it reach it
 * as a ServantTrade, to release a servant or to buy one. Releases and the ransom are confirmed
 * first, while a purchase has been confirmed by the market before it gets here.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/config/Servants.h"
#include "module/servants/ServantCard.h"
#include "module/servants/ServantTrade.h"
#include "module/servants/Views.h"
#include "protocol/requests/Servants.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

/// The home of the trade with servants: what the player is worth and to whom she belongs, her own servants,
/// and the ways to the market and the records.
class YRFriendsTradeLogic final : public ZAVUILogicExtend, public ServantTrade {
  HiddenTaskIcon taskIcon{*this};
  BottomBarHere bar{*this};
  Child<CZAVLabel> price{*this, "label_num1"}, owner{*this, "label_name"}, level{*this, "label_level"},
      work{*this, "label_num3"}, count{*this, "label_slave_num"};
  Child<CZAVNode> ownCard{*this, "datagrid_card_small"};
  Child<CZAVBtn> collect{*this, "btn_receive"};
  bool hasAnswer = false;  // which is pushed right before the reply or behind it
  // Met once the reply has come and ToldBy reports the data as well. The two can arrive in either
  // order, so one of them alone is not enough.
  Need standing{*this,
                [this, isTold = ToldBy(YRBridge::SendServantsQuery_1078)] { return hasAnswer && isTold(); },
                [this] { Ask(YRBridge::SendServantsQuery_1078); }};

 public:
  void AskRelease(std::string_view roleName) override {
    // The dialog's functions run after this call has returned, when the caller's view may be gone,
    // so they carry their own copy of the name.
    const std::string name(roleName);
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = XMLManager::GetString("str_tips_20"),
                                .names = {name},
                                .stands = [name] { return FindServant(name) != nullptr; },
                                .answer = [this, name] { Ask(YRBridge::SendServantRelease_1081, name); }});
  }
  void Buy(std::string_view roleName) override { Ask(YRBridge::SendServantPurchase_1080, roleName); }

 private:
  static YRFriendsAndEnemiesCacheModel& Trade() { return YRCacheManager::GetFriendsAndEnemiesCacheModel(); }

  void RegisterCallback() override {
    OnClick("btn_ransom", &YRFriendsTradeLogic::OnRansom);
    OnClick("btn_receive", &YRFriendsTradeLogic::OnCollect);
    OnClick("btn_record", [this] { OpenAbove(YRDefine::UIView::UIFriendsRecord); });
    OnClick("btn_buy", [this] { OpenAbove(YRDefine::UIView::UISlaveBuy); });
    OnClick("btn_look", [this] { OpenAbove(YRDefine::UIView::UIFriendsTradeLevel); });
    OnClick("btn_return", [] { YRUtils::OpenFromMainScene(YRDefine::UIView::friends); });
    OnEvent(YRDefine::Event::RoleTradeInfoChanged, &YRFriendsTradeLogic::OnStanding);
    OnEvent(YRDefine::Event::RoleTradeSlaveInfoChanged, &YRFriendsTradeLogic::OnServants);
    OnReply(YRBridge::SendServantsQuery_1078, [this] { hasAnswer = true; });
    OnReply(YRBridge::SendFreedomPurchase_1082, &YRFriendsTradeLogic::OnFree);
    OnReply(YRBridge::SendServantAward_1086, &YRFriendsTradeLogic::OnCollected);
  }

  // Starts at 0 of 5 with the collect button off, until the server's numbers are there.
  void CustomInitializeAfterDataAndResLoaded() override { ShowCount(0); }

  void OpenAbove(const YRDefine::View& view) { YRUtils::OpenOver(*this, view); }

  // What the server tells.

  void OnStanding() {
    ShowStanding();
    // With 3 servants the method ends here and OnServants writes the count later. With 0 there is
    // nothing to wait for, so the old list is emptied and the count set at once.
    if (Trade().GetRoleTradeInfoTab().roleSlaveNum > 0) return;  // they come next
    Trade().SetSlaveTab({});
    ShowCount(0);
  }
  void OnServants() {
    ShowStanding();
    ShowCount(Trade().GetRoleTradeInfoTab().roleSlaveNum);
  }

  void ShowStanding() {
    const RoleTradeInfo& own = Trade().GetRoleTradeInfoTab();
    const std::string_view nothing = XMLManager::GetString("str_tips_13");
    // Null for a level that the table does not have; the label then shows the same text as for a
    // missing owner.
    const auto* reached = ModelManager::GetJsonModel(YRDefine::JSON::friendTradeLv).Find(own.tradeLevel);
    price->SetString(std::to_string(own.rolePrice));
    owner->SetString(own.roleEmployerName.empty() ? nothing : own.roleEmployerName);
    level->SetString(reached ? reached->sname : nothing);
    work->SetString(XMLManager::GetString(own.roleType == 1 ? "str_tips_26" : "str_tips_25"));
    YRUIUtils::ShowServant(*ownCard, own);
  }

  // With 3 servants the label ends in "3/5". The button to collect works from the first servant
  // on.
  void ShowCount(int servants) {
    constexpr int most = 5;
    count->SetString(fmt::format("{}{}/{}", XMLManager::GetString("str_tips_31"), servants, most));
    collect->Enable(servants > 0);
  }

  // Her freedom.

  void OnRansom() {
    // Reads the record afresh at each call, so the dialog's price and its check follow the model
    // and not the moment of the click.
    const auto own = []() -> const RoleTradeInfo& { return Trade().GetRoleTradeInfoTab(); };
    // Without an owner there is nothing to buy back. The dialog repeats this check in its stands,
    // as she may become free while it is open.
    if (own().roleEmployerName.empty()) return YRUtils::ShowNotice("str_tips_16");
    YRUtils::OpenWormTipsLogic(*this, {.text = [own] { return TextWith("str_tips_15", own().rolePrice); },
                                       .stands = [own] { return !own().roleEmployerName.empty(); },
                                       .answer = [this] { Ask(YRBridge::SendFreedomPurchase_1082); }});
  }
  // Writes the same text that ShowStanding uses for an empty owner's name, without waiting for the
  // next standing.
  void OnFree() {
    YRUtils::ShowNotice("str_tips_17");
    owner->SetString(XMLManager::GetString("str_tips_13"));
  }

  // What the servants have earned.

  void OnCollect() {
    // The kind of collection for all servants together; the list sends 1 for a single one.
    constexpr int ofAll = 2;
    // Spares the server a request that could bring nothing.
    if (Trade().GetSlaveTab().empty()) return YRUtils::ShowNotice("str_tips_33");
    Ask(YRBridge::SendServantAward_1086, ofAll, "");
  }
  // The reply carries the awards in coded form, which are put into words for the notification.
  void OnCollected(std::string_view awards) {
    YRUtils::ShowNotificationNormal(YRUtils::GetAwardStringByAward(awards));
  }
};
REGISTER_LOGIC(YRFriendsTradeLogic);
