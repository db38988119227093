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
    const int enough = FindShortestThatDoes();
    if (enough <= chosen.Get())
      return Ask(YRBridge::SendFamilyUpgradeHaste_1379, spans.at(static_cast<std::size_t>(chosen.Get())));
    chosen.Choose(enough);
    YRUtils::ShowNotice("family_rest_enough", spans.at(static_cast<std::size_t>(enough)));
  }

  /// Nobody pays for hours that the builders no longer rest. Its place among the spans: 0, the longest, when
  /// no single one is enough, or when the rest is over, which the server then says.
  static int FindShortestThatDoes() {
    const std::int64_t end = YRCacheManager::GetLeagueCacheModel().GetLeagueArriveTime(),
                       left = YRUtils::InMilliseconds(end) - YRUtils::GetCurrServerTime();
    const auto isEnough = [left](int hours) { return hours * std::int64_t{3'600'000} >= left; };
    return left <= 0 ? 0 : std::max(0, static_cast<int>(std::ranges::count_if(spans, isEnough)) - 1);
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
