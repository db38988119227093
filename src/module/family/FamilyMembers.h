#pragma once

#include <cstdint>
#include <string_view>

#include "common/Params.h"
#include "protocol/requests/FamilyDelegates.h"
#include "protocol/requests/FamilyLists.h"

namespace YRDefine::Param {
/// Who gets another post.
inline constexpr ::ParamKey<YRBridge::FamilyMember> roleinfo_grant_job{"roleinfo_grant_job"};
/// "A": the leader changes posts; "B": she hands the family over to her deputy.
inline constexpr ::ParamKey<std::string_view> btn_click{"btn_click"};
/// The tab on which the delegates' hall opens.
inline constexpr ::ParamKey<int> def_selected_idx_hanliyuan{"def_selected_idx_hanliyuan"};
}  // namespace YRDefine::Param

/// What its lists call on the members' screen, "YRLeagueMemberRootLogic".
struct FamilyMembersScreen {
  virtual ~FamilyMembersScreen() = default;
  // The list loads anew when its tab is next shown.
  virtual void SetMemberListDataDirty(bool dirty) = 0;
  virtual void SetRecordListDataDirty(bool dirty) = 0;
};
/// And what it calls on the list of applicants, "YRLeagueApplyInfoListLogic".
struct FamilyApplicants {
  virtual ~FamilyApplicants() = default;
  virtual void Reload() = 0;
};
/// What the delegates' hall and its own list call on the review of applications,
/// "YRLeagueDelegateCheckRootLogic".
struct DelegateReview {
  virtual ~DelegateReview() = default;
  virtual void SetMetaData(const YRBridge::Message_1419& applications) = 0;
  virtual void SetCount(int pending) = 0;
};
/// What the lists of an election call on their windows, "YRLeaderVoteLogic" and "YRLeaderVoteResultLogic".
struct ElectionWindow {
  virtual ~ElectionWindow() = default;
  virtual void StartTimeCounting(std::int64_t end) = 0;  // server seconds
};
