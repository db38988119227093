/*
 * Lets the player choose an amount of one item and sends it as a donation to the family.
 * RefreshUiByPorpId must name the item first; until then item is 0 and ShowHeld does nothing. The
 * buttons and the typed text work on one AmountField, and the reply to the donation closes the
 * window.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "module/family/FamilyHall.h"
#include "module/family/FamilyScreen.h"
#include "module/windows/AmountField.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "util/ui/Things.h"

/// How many of them does the player give to her family?
class YRLeagueBuyNumLogic final : public ZAVUILogicExtend, public DonationAmount, public FamilyScreen {
  Child<CZAVTextField> field{*this, "txf_num"};
  Child<CZAVBtn> ok{*this, "btn_ok"}, less{*this, "btn_reduce"}, more{*this, "btn_add"};
  AmountField amount{*this, [this] { ShowButtons(); }};
  int item = 0;

  void RegisterCallback() override {
    OnClick("btn_max", [this] { Take(GetMost()); });
    RegisterMessageFunc("txf_num", MFT_UnFocus, [this] {
      // Clamped in 64 bits before the cast, so a huge number cannot wrap: with 30 held, 5000000000
      // becomes 30.
      Take(static_cast<int>(std::clamp<std::int64_t>(YRUtils::ToNumber(field->GetString()), 0, GetMost())));
    });
    OnClick("btn_ok", [this] { Ask(YRBridge::SendFamilyDonation_1360, item, amount.Get()); });
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnReply(YRBridge::SendFamilyDonation_1360, [this](const YRBridge::FamilyDonation_1360&) {
      YRUtils::ShowNotice("success_for_donate");
      ZAVLogicUtil::CloseLogic(this);
    });
    Follow(&YRLeagueBuyNumLogic::ShowHeld);
  }
  void CustomInitializeAfterDataAndResLoaded() override { amount.Set(1); }

 public:
  void RefreshUiByPorpId(int itemId) override {
    item = itemId;
    YRUIUtils::ShowThing(*GetView(),
                         YRUIUtils::ShownItem(ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item]));
    ShowHeld();
    amount.Set(1);
  }

 private:
  void ShowHeld() {
    if (item == 0) return;
    SetText(*GetView(), "lbl_held", GetHeld());
    amount.SetHeld(GetMost());
    // A change in the stock moves GetMost, and with it btn_add, even when the amount stays the
    // same.
    ShowButtons();
  }
  int GetHeld() const { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }
  int GetMost() const {
    constexpr int mostAtOnce = 999;
    return std::min(GetHeld(), mostAtOnce);
  }

  void Take(int wanted) {
    // Only a notice, no way out: both callers then pass 0, as GetMost is 0 with nothing held.
    if (GetHeld() == 0) YRUtils::ShowNotice("lebgue_buy_too_little");
    amount.Set(wanted);
  }
  void ShowButtons() {
    ok->Enable(amount.Get() > 0);
    // The button stops at 1, though typing can reach 0, where btn_ok goes dead.
    less->Enable(amount.Get() > 1);
    more->Enable(amount.Get() < GetMost());
  }
};
REGISTER_LOGIC(YRLeagueBuyNumLogic);
