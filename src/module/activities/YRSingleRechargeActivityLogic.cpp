/*
 * Lists rewards for amounts of yuanbao, each with a count of how often it was claimed and a button
 * to claim it. The rows join two sources by id: condition, awards and allowed times come from the
 * configuration, the counts from the server. A click asks for one step, and the answer changes
 * just that row instead of loading the list again. The same class serves several kinds of
 * activity, which differ in the tip above the rows.
 */
#include <algorithm>

#include "module/activities/ActivityKinds.h"
#include "module/activities/ActivityList.h"
#include "protocol/requests/Activities.h"
#include "util/ui/AwardCells.h"

namespace {

struct StepToReach {
  int id;
  std::string condition;  // "kind_amount"
  std::string awards;
  std::string times;  // how often it may be reached
  // A step that the server does not mention keeps these zeros: it shows "0/3" if it may be reached
  // three times, and its button is off.
  YRBridge::StepState state{};
};

/// "" for a kind that nobody knows.
std::string DescribeCondition(std::string_view condition) {
  // The order matters, for the place of a text here is the number of its kind in the condition.
  // "1_500" takes the text multiple_recharge and puts 500 behind it.
  constexpr std::array<std::string_view, 3> kinds{"single_recharge_2", "multiple_recharge",
                                                  "multiple_consume"};
  const Fields fields{condition, "_"};
  for (std::size_t i = 0; i < kinds.size(); ++i)
    if (fields[0] == std::to_string(i))
      return fmt::format("{}{}", XMLManager::GetString(kinds[i]), fields[1]);
  return "";
}

}  // namespace

/// Rewards for yuanbao: recharged at once, recharged in all, or spent.
class YRSingleRechargeActivityLogic final : public ActivityList<StepToReach> {
  using Self = YRSingleRechargeActivityLogic;

  void RegisterCallback() override {
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
    OnReply(YRBridge::SendActivityStepsQuery_1112, &Self::OnSteps);
    OnReply(YRBridge::SendActivityStepAward_1113, [this](const YRBridge::ActivityStepAward_1113& taken) {
      ChangeRow(taken.step_id, [&](StepToReach& step) {
        // The server sends both counts as they now stand, so they replace the old ones and are not
        // added to them.
        step.state.claimable = taken.claimable;
        step.state.claimed = taken.claimed;
      });
      ShowTaken(taken.rewards_get);
    });
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendActivityStepsQuery_1112, activity.menu.ployId); }

  void OnSteps(const YRBridge::ActivitySteps_1112& reached) {
    std::vector<StepToReach> steps;
    for (const XmlObject& item : activity.contents.ployItemList) {
      // The reference holds only until the next element is added, so it must not be kept beyond
      // this round of the loop.
      StepToReach& step = steps.emplace_back(StepToReach{static_cast<int>(YRUtils::ToNumber(item["a"])),
                                                         std::string(item["c"]), std::string(item["r"]),
                                                         std::string(item["n"])});
      const auto state = std::ranges::find(reached.steps, step.id, &YRBridge::StepState::id);
      if (state != reached.steps.end()) step.state = *state;
    }
    // Each step carries an amount, and the highest is shown as the total: 100, 300 and 300 give
    // 300. Without steps it stays 0.
    std::int32_t amount = 0;
    for (const YRBridge::StepState& state : reached.steps) amount = std::max(amount, state.amount);
    UpdateYuanbaoTipHandler(amount);
    ShowRows(std::move(steps));
  }

  void UpdateYuanbaoTipHandler(int amount) {
    const int type = activity.menu.menuType;
    // Only the two kinds that add up over time have a total to tell; for any other the tip is
    // empty.
    ShowTip(type == ActivityKind::recharged ? TextWith("multiple_recharge_tip", amount)
            : type == ActivityKind::spent   ? TextWith("multiple_consume_tip", amount)
                                            : "");
  }

  RowKey KeyOf(const StepToReach& step) const override { return step.id; }
  void FillCell(CZAVDataGrid& cell, const StepToReach& step) override {
    SetText(cell, "lbl_condition", DescribeCondition(step.condition));
    SetText(cell, "lbl_count", fmt::format("{}/{}", step.state.claimed, step.times));
    YRUIUtils::ShowAwards(cell, "datagrid_award_", step.awards, 4);
    // Needs both a claim that is open and an activity that still gives rewards. The click itself
    // changes nothing on the row, which waits for the server's counts.
    PartOf<CZAVBtn>(cell, "btn_receive")->Enable(step.state.claimable > 0 && activity.GivesRewards());
  }

  void OnReceiveClickHandler(const StepToReach& step) {
    Ask(YRBridge::SendActivityStepAward_1113, activity.menu.ployId, step.id);
  }
};
REGISTER_LOGIC(YRSingleRechargeActivityLogic);
