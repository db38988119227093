/*
 * Shows how long a limited sale still runs, beside the player's yuanbao and VIP level. The sale's
 * period comes in from outside through StartCountDownTimer, which keeps it, sets the two nodes and
 * starts the countdown. From then on the countdown redraws the time left, and at its end ShowEnd
 * swaps the time for the ended label. One class serves two registered logic names.
 */
#include "common/Countdown.h"
#include "data/cache/YRVipCacheModel.h"
#include "module/activity_hub/ActivityMalls.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"
#include "util/ui/TimeLeft.h"

/// A mall that is open for a time: how long still, and what the player can pay with. Its goods are the
/// list's.
class YRTimeLimitMallActivityLogic final : public ZAVUILogicExtend, public ActivityMall {
  using Self = YRTimeLimitMallActivityLogic;

  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Child<CZAVNode> yuanbao{*this, "datagrid_yb_own"};
  Child<CZAVLabel> vip{*this, "lbl_vip"};
  Child<CZAVNode> timeLeft{*this, "node_time"}, hasEnded{*this, "lbl_ended"};
  Countdown untilEnd{*this, [this](std::int64_t left) { YRUIUtils::ShowTimeLeft(*timeLeft, left); },
                     [this] { ShowEnd(); }};
  Period sale;

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
    OnClick("btn_charge", [] { YRUtils::OpenChargeWinHandler(); });
    Follow(&Self::ShowPurse);
  }
  void ShowPurse() {
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, YRCacheManager::GetRoleInfoModel().GetYuanbaoNum());
    vip->SetString(std::to_string(YRCacheManager::GetVipCacheModel().GetVIPLevel()));
  }
  void StartCountDownTimer(const Period& shown) override {
    sale = shown;
    // ShowEnd reads sale, so the period has to be stored before this call. It also brings the time
    // back when a new period follows one that was over.
    ShowEnd();
    untilEnd.To(sale.end);
  }
  void ShowEnd() {
    timeLeft->SetVisible(!sale.IsOver());
    hasEnded->SetVisible(sale.IsOver());
  }
};
REGISTER_LOGIC(YRTimeLimitMallActivityLogic);
REGISTER_LOGIC_AS(YRTimeLimitMallActivityLogic, YRPriceSpikeMallActivityLogic);
