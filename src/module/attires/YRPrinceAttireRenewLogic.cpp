/*
 * Renews one attire for a chosen number of days. The attire is the one that the list of owned
 * attires holds as selected when this window is built; the arrows move through its offers, and
 * OnRenew asks for confirmation before the request goes out. The reply is handled in
 * YRPrinceCurrentAttireLogic, which stores the new end time and closes this window.
 */
#include "data/cache/YRVipCacheModel.h"
#include "module/attires/AttireOffers.h"
#include "module/attires/PrinceWardrobe.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"

/// An attire whose time runs out is kept for longer.
class YRPrinceAttireRenewLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  // Built from prince, and offers from this in turn, so these members must stay in this order.
  const PrinceFashionRow& attire = AttireInHisSize(SelectedAttire(), prince);
  AttireOffers offers{attire};

  static int SelectedAttire() {
    const auto* const list = FindLogic<PrinceAttireList>();
    // Without the list the id is 0.
    return list ? list->GetSelectedAttire().dressId : 0;
  }

  void RegisterCallback() override {
    OnClick("btn_left", [this] { Choose(-1); });
    OnClick("btn_right", [this] { Choose(1); });
    OnClick("btn_renew", &YRPrinceAttireRenewLogic::OnRenew);
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRPrinceAttireRenewLogic::ShowPurse);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    ShowAttire(*GetView(), attire);
    offers.Show(*GetView());
  }
  void ShowPurse() { ::ShowPurse(*GetView()); }

  void Choose(int step) {
    offers.Move(step);
    offers.Show(*GetView());
  }

  void OnRenew() {
    if (offers.GetDays() <= 0) return;
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text = TextWith(offers.IsForSilver() ? "prince_tips_4" : "prince_tips_5", offers.GetPrice()),
         .note =
             [this] {
               const bool isFree = attire.IsFreeFor(YRCacheManager::GetVipCacheModel().GetVIPLevel());
               return std::string(isFree ? XMLManager::GetString("attire_free_anew") : "");
             },
         .answer = [this] { Ask(YRBridge::SendAttireRenewal_1659, prince, attire.ncid, offers.GetDays()); }});
  }
};
REGISTER_LOGIC(YRPrinceAttireRenewLogic);
