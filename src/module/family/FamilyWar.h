#pragma once

#include "common/Params.h"

namespace YRDefine::Param {
/// The page on which the family war opens.
inline constexpr ::ParamKey<int> family_war_curr_page_index{"family_war_curr_page_index"};
/// The stronghold that it is about, 1 to 3; none for the family's army at large.
inline constexpr ::ParamKey<int> judianID{"judianID"};
}  // namespace YRDefine::Param

/// What its pages call on the family war, "YRFamilyRootLogic".
struct FamilyWar {
  virtual ~FamilyWar() = default;
  virtual void SetReportNum(int members) = 0;
  virtual void ShowInfo(bool show) = 0;
};
