#include <algorithm>
#include <array>

#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyHall.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"
#include "util/ui/OneOf.h"

/// The builders rest after an upgrade; here the rest is made shorter, by one of four numbers of hours.
class YRLeagueClearUpgradeCDLogic final : public ZAVUILogicExtend {
  static constexpr std::array spans{72, 24, 6, 1};

  HiddenTaskIcon taskIcon{*this};
  OneOf chosen{*this, {"node_chk_72", "node_chk_24", "node_chk_6", "node_chk_1"}};

  void RegisterCallback() override {
    OnClick("btn_ok", &YRLeagueClearUpgradeCDLogic::OnOkClicked);
    OnReply(YRBridge::SendFamilyUpgradeHaste_1379, &YRLeagueClearUpgradeCDLogic::OnShortened,
            &YRLeagueClearUpgradeCDLogic::OnRefused);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr int pricePerHour = 60;
    for (const int hours : spans) {
      SetText(*GetView(), fmt::format("lbl_hours_{}", hours),
              fmt::format("{}{}", hours, XMLManager::GetString("s_tip_9012")));
      SetText(*GetView(), fmt::format("lbl_price_{}", hours), hours * pricePerHour);
    }
  }

  void OnOkClicked() {
    if (chosen.Get() < 0) return YRUtils::ShowNotice("s_tip_9013");
    const std::int64_t left = HoursLeft();
    const int hours = spans.at(static_cast<std::size_t>(chosen.Get()));
    // When the rest is over the server says so.
    if (hours <= left || left <= 0) return Ask(YRBridge::SendFamilyUpgradeHaste_1379, hours);
    const auto* const longest = std::ranges::find_if(spans, [left](int span) { return span <= left; });
    chosen.Choose(static_cast<int>(longest - spans.begin()));
    YRUtils::ShowNotice("family_rest_enough", left, *longest);
  }

  /// The last one may have begun. Nobody pays for hours that the builders no longer rest.
  static std::int64_t HoursLeft() {
    constexpr std::int64_t hour = 3'600'000;
    const std::int64_t end = YRCacheManager::GetLeagueCacheModel().GetLeagueArriveTime();
    return (YRUtils::InMilliseconds(end) - YRUtils::GetCurrServerTime() + hour - 1) / hour;
  }

  void OnShortened(const YRBridge::FamilyUpgradeHaste_1379& rest) {
    if (YRUtils::GetCurrServerTime() < YRUtils::InMilliseconds(rest.league_upgrade_time))
      return YRUtils::ShowNotice("s_tip_9014");
    ZAVLogicUtil::CloseLogic(this);
  }

  /// The hall has shown a rest that was over.
  bool OnRefused(int code) {
    constexpr int nothingLeft = 3372;
    if (code != nothingLeft) return false;
    ZAVLogicUtil::CloseLogic(this);
    if (auto* hall = FindLogic<FamilyHall>()) hall->InitView();
    return true;
  }
};
REGISTER_LOGIC(YRLeagueClearUpgradeCDLogic);
