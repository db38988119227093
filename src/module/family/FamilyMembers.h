#pragma once

#include <string_view>

#include "common/Params.h"
#include "protocol/requests/FamilyLists.h"

namespace YRDefine::Param {
/// Who gets another post.
inline constexpr ::ParamKey<YRBridge::FamilyMember> roleinfo_grant_job{"roleinfo_grant_job"};
/// "A": the leader changes posts; "B": she hands the family over to her deputy.
inline constexpr ::ParamKey<std::string_view> btn_click{"btn_click"};
/// The tab on which the delegates' hall opens.
inline constexpr ::ParamKey<int> def_selected_idx_hanliyuan{"def_selected_idx_hanliyuan"};
}  // namespace YRDefine::Param

/// The members' screen as the list of applicants calls it, "YRLeagueMemberRootLogic".
struct FamilyMembersScreen {
  virtual ~FamilyMembersScreen() = default;
  // The list loads anew when its tab is next shown.
  virtual void SetMemberListDataDirty(bool dirty) = 0;
  virtual void SetRecordListDataDirty(bool dirty) = 0;
};
