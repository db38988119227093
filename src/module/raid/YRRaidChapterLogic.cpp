/*
 * Serves the raid's root screen: it draws the purse and handles the two buttons that concern all
 * chapters. A sweep has to pass the VIP level first and then the raid cache's own check, and the
 * first one that fails ends the tap with its message. The full reset sends the same request as a
 * single one, with 0 in place of the chapter's id.
 */
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "module/raid/RaidPurse.h"
#include "module/raid/Views.h"
#include "protocol/requests/Raid.h"
#include "util/payment/Payment.h"
#include "util/payment/Spend.h"
#include "util/Screen.h"

/// The raid's home: all chapters, and what serves them together, the reset and the sweep.
class YRRaidChapterLogic final : public ZAVUILogicExtend {
  static constexpr std::int16_t allChapters = 0;
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_fast", &YRRaidChapterLogic::OnFastClick);
    OnClick("btn_refresh", &YRRaidChapterLogic::OnRefreshClick);
    Follow(&YRRaidChapterLogic::ShowPurse);
  }

  void ShowPurse() { ShowRaidPurse(*this); }

  void OnFastClick() {
    // Asked now and handed on as the condition under which the offer stands. Level 3 gets the
    // offer, level 4 passes.
    const auto isNoVip = [] {
      constexpr int sweepingVipLevel = 4;
      return YRCacheManager::GetVipCacheModel().GetVIPLevel() < sweepingVipLevel;
    };
    if (isNoVip())
      return YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("rolecloth_format_no_vip"),
                                                  .okTitle = XMLManager::GetString("mall_btn_title"),
                                                  .stands = isNoVip,
                                                  .answer = [] { YRUtils::OpenChargeWinHandler(); }});
    // An empty text means that nothing stands in the way. Otherwise it is the reason, ready to be
    // shown.
    const std::string_view whyNot = YRCacheManager::GetRaidModel().CheckCanbeFastRaid();
    if (!whyNot.empty()) return YRUtils::ShowNotificationNormal(whyNot);
    YRUtils::OpenOver(*this, YRDefine::UIView::raid_fast);
  }

  void OnRefreshClick() {
    const auto cost = [] { return YRCacheManager::GetRaidModel().GetResetAllCost(); };
    if (cost() == 0) return YRUtils::ShowNotice("no_raid_refresh");
    YRUtils::Spend(
        *this,
        {.price = cost, .text = "raid_confirm_to_refresh_all", .stands = [cost] { return cost() > 0; }},
        YRBridge::SendResetRaid_1193, allChapters);
  }
};
REGISTER_LOGIC(YRRaidChapterLogic);
