#include <algorithm>

#include "common/NodeEffects.h"
#include "data/config/Rewards.h"
#include "protocol/requests/DailyRewards.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Things.h"

namespace {

struct DayOfMonth {
  int idx;  // from 1
  const RewardRow* reward;
};

}  // namespace

/// A month of signing in, for a layout that has it in place of the seven days: a row for each day, with a
/// button of its own.
class YRSignInVerLogic final : public RowList<DayOfMonth> {
  using Self = YRSignInVerLogic;

  MarkedRow marked{*this, "spt9_bg_select"};
  int asked = 0, taken = 0;  // the days whose button was pressed, and whose rewards are there

  void RegisterCallback() override {
    OnRowClick("node_bg", &Self::SelectedSignInDataGridHandler);
    OnRowClick("btn_signin", &Self::OnSignInHandler);
    OnReply(YRBridge::SendSignIn_1236, &Self::OnSignedIn);
  }

  LimitInfo SignedDays() const {
    constexpr int signIn = 6;
    LimitInfo days = YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(signIn);
    if (taken == days.lnum + 1)
      days = {.ltype = days.ltype, .lnum = taken, .ext = ""};  // the count comes after the reply
    return days;
  }

  /// Half a month to either side of today; near an end of the table, the 31 days there.
  std::vector<DayOfMonth> Rows() override {
    constexpr int month = 6, half = 15, longest = 31;
    Selection<RewardRow> all =
        ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllItemsByBigType(month);
    std::ranges::stable_sort(all, {}, [](const RewardRow* row) { return YRUtils::ToNumber(row->stype); });
    const int count = static_cast<int>(all.size()), today = SignedDays().lnum;
    int start = std::max(today - half, 1), end = std::min(today + half, count);
    if (end <= longest && start == 1) end = std::min(longest - 1, count);
    if (end == count) start = std::max(count - longest + 1, 1);

    std::vector<DayOfMonth> days;
    for (int day = start; day <= end; ++day) days.push_back({day, all[static_cast<std::size_t>(day - 1)]});
    return days;
  }

  RowKey KeyOf(const DayOfMonth& day) const override { return day.idx; }
  void FillCell(CZAVDataGrid& cell, const DayOfMonth& day) override {
    const AwardDisplay award = YRUtils::Get_Award_By_Config(day.reward->reward);
    YRUIUtils::ShowThing(cell, {.picture = award.picture, .frame = award.frame, .name = "", .count = ""},
                         {.name = "", .count = ""});
    SetText(cell, "lbl_day", day.reward->name);
    SetText(cell, "lbl_desc", day.reward->desc);
    marked.Show(cell);

    const LimitInfo signedDays = SignedDays();
    const auto button = PartOf<CZAVBtn>(cell, "btn_signin");
    const bool isPast = day.idx <= signedDays.lnum;
    const bool isOpen = !isPast && day.idx - 1 == signedDays.lnum && (day.idx == 1 || signedDays.ext == "1");
    button->SetVisible(isPast || isOpen);
    button->Enable(isOpen);
    if (isPast)
      YRUtils::UpdateButtonText(
          *button, XMLManager::GetString(day.idx == signedDays.lnum ? "hasSignIn" : "hasReceived"));
  }

  void SelectedSignInDataGridHandler(const DayOfMonth& /*day*/, CZAVDataGrid& cell) { marked.Mark(cell); }
  void OnSignInHandler(const DayOfMonth& day, CZAVDataGrid& cell) {
    SelectedSignInDataGridHandler(day, cell);
    asked = day.idx;
    Ask(YRBridge::SendSignIn_1236);
  }
  void OnSignedIn(const YRBridge::SignIn_1236& rewards) {
    taken = asked;
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), rewards.awards);
  }
};
REGISTER_LOGIC(YRSignInVerLogic);
