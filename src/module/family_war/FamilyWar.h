#pragma once

#include <algorithm>
#include <initializer_list>
#include <string_view>

#include "common/Notices.h"
#include "common/Params.h"
#include "data/cache/YRFamilyBattleCacheModel.h"
#include "util/screens/Subject.h"

namespace YRDefine::Param {
/// The page on which the family war opens.
inline constexpr ::ParamKey<int> family_war_curr_page_index{"family_war_curr_page_index"};
/// The stronghold that it is about, 1 to 3; none for the family's army at large.
inline constexpr ::ParamKey<int> judianID{"judianID"};
}  // namespace YRDefine::Param

enum WarPage { WarOverview, OrderOfBattle, Strongholds };

/// The family war as its pages call it, "YRFamilyRootLogic".
struct FamilyWar {
  virtual ~FamilyWar() = default;
  virtual void SetReportNum(int members) = 0;
  virtual void ShowPage(WarPage page) = 0;
};

/// The window is of use only while she can sign up, or choose how to fight.
inline void StayOpenInWarHours(ZAVLogicExtend& window) {
  const auto isOn = [] {
    const YRFamilyBattleCacheModel& war = YRCacheManager::GetFamilyBattleCacheModel();
    return war.reportEndTime == 0 || war.IsInWindow();  // or nobody has told yet
  };
  YRUtils::StayOpenWhile(window, isOn, "family_report_tishi_3");
}

/// Why the player can't do something now.
struct Hindrance {
  bool isThere;
  std::string_view notice;
};
/// The notice of the first one that is there, "" when there is none.
inline std::string_view FirstOf(std::initializer_list<Hindrance> hindrances) {
  const auto* const first = std::ranges::find(hindrances, true, &Hindrance::isThere);
  return first == hindrances.end() ? "" : first->notice;
}
/// True when one of them is there; she is told of the first.
inline bool IsHindered(std::initializer_list<Hindrance> hindrances) {
  const std::string_view notice = FirstOf(hindrances);
  if (!notice.empty()) YRUtils::ShowNotice(notice);
  return !notice.empty();
}
