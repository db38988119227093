/*
 * Lists the tasks of one sign and hands them in. Rows come from the config, progress from the
 * family cache by task id, and the task's field b says what is asked for. A click goes one of
 * three ways: a confirmation for silver or yuanbao, a confirmation that names the cards, or a
 * request at once. After the reply the list asks for all assignments again instead of marking the
 * task itself.
 */
#include "common/Fields.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Family.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/rows/FamilyRows.h"

/// The family's tasks under one sign: cards to hand over, silver or yuanbao to give, and deeds that the
/// server counts. Each brings contribution once.
class YRLeagueTaskListLogic : public RowList<const FamilyAssignmentRow*> {
 public:
  explicit YRLeagueTaskListLogic(int sign) : sign(sign) {}

 private:
  using TaskPtr = const FamilyAssignmentRow*;
  const int sign;
  // The task clicked last. Each click sets it before anything is sent, because the reply handler
  // takes the contribution in its notice from it.
  TaskPtr handedIn = nullptr;

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRLeagueTaskListLogic::OnAssignmentBtnClicked);
    OnReply(YRBridge::SendAssignment_1376, [this](const YRBridge::Assignment_1376&) {
      Ask(YRBridge::SendAssignmentsQuery_1374);
      YRUtils::ShowNotice("lbl_donation_number", handedIn->d);
    });
  }

  std::vector<TaskPtr> Rows() override {
    std::vector<TaskPtr> rows;
    // By reference, since the addresses kept must be those of the config's own rows.
    for (const FamilyAssignmentRow& task : ModelManager::GetJsonModel(YRDefine::JSON::league_assignment))
      if (task.e == sign) rows.push_back(&task);
    return rows;
  }

  void FillCell(CZAVDataGrid& cell, const TaskPtr& task) override {
    // Title and goal share one text: "Give cards#Hand over three" fills lbl_task with the first
    // part and lbl_reach_goals with the second.
    const Fields words{task->c, "#"};
    SetText(cell, "lbl_task", words[0]);
    SetText(cell, "lbl_reach_goals", words[1]);
    SetText(cell, "lbl_donation_award", TextWith("lbl_donation_number", task->d));
    PartOf<CZAVSprite>(cell, "sprite_head")->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(task->f));
    ShowProgressOf(cell, *task);
  }
  static const YRLeagueCacheModel& Family() { return YRCacheManager::GetLeagueCacheModel(); }
  static bool IsDone(const FamilyAssignmentRow& task) {
    constexpr int done = 2;
    const LeagueAssignment* const progress = Family().GetBuildEnActiveInfoByAssignmentID(task.a);
    // A task of which the cache has no record counts as not done.
    return progress && progress->task_state == done;
  }
  /// While nobody knows what has been paid, nothing is paid again.
  static bool IsOpen(const FamilyAssignmentRow& task) { return Family().KnowsAssignments() && !IsDone(task); }

  static void ShowProgressOf(CZAVDataGrid& cell, const FamilyAssignmentRow& task) {
    const bool isMet =
        YRUIUtils::SetFormatLabelConfigByLeagueTask(*PartOf<CZAVFormatLabel>(cell, "fb_need"), task.b,
                                                    Family().GetBuildEnActiveInfoByAssignmentID(task.a));
    PartOf(cell, "sprite_complete")->SetVisible(IsDone(task));
    const auto button = PartOf<CZAVBtn>(cell, "btn_right");
    button->SetVisible(!IsDone(task));
    // Needs both: the goal is met, and the assignments are known with this one not yet done.
    button->Enable(isMet && IsOpen(task));
  }

  // Handing in.

  void OnAssignmentBtnClicked(const TaskPtr& task) {
    handedIn = task;
    const Fields need{task->b, "_"};
    // The first part of b picks the way: "i_5000" asks for 5000 silver, "j_20" for 20 yuanbao, "k"
    // for cards. Whatever else it says is a deed that needs no confirmation.
    if (const bool isSilver = need[0] == "i"; isSilver || need[0] == "j")
      return YRUtils::OpenConfirmBuyLogic(
          *this, {.text = TextWith(isSilver ? "league_title_yl" : "league_title_yb", need[1]),
                  .stands = [task] { return IsOpen(*task); },
                  .canPay =
                      [isSilver, amount = need.Number(1)] {
                        // The amount was copied into the lambda because need is gone once this
                        // method returns, while the window may still ask.
                        return YRUtils::CheckBuyHandler(
                            amount, isSilver ? YRUtils::Currency::silver : YRUtils::Currency::yuanbao);
                      },
                  .answer = [this, task] { Ask(YRBridge::SendPaidAssignment_1376, task->a, IdList<>()); }});
    if (need[0] == "k") return AskForCards(task);
    Ask(YRBridge::SendAssignment_1376, task->a, IdList<>());
  }

  void AskForCards(const TaskPtr& task) {
    // Each of the three steps picks the cards anew, so that a bag that changes while the window is
    // open cannot leave an old choice behind. The pick has to come out the same for an unchanged
    // bag, or other cards would go than those named.
    YRUtils::OpenLargeWormTipsLogic(
        *this, {.text = XMLManager::GetString("league_title_cards"),
                .names = [task] { return std::vector{NamesOf(CardsFor(*task))}; },
                .stands = [task] { return IsOpen(*task) && !CardsFor(*task).empty(); },
                .answer = [this, task] { Ask(YRBridge::SendAssignment_1376, task->a, CardsFor(*task)); }});
  }

  /// As many as it needs, none of which stands in a team; none at all when there are too few.
  static IdList<> CardsFor(const FamilyAssignmentRow& task) {
    // With "k_2_7_3", 2 and 7 select the cards and 3 says how many: of five that fit the first
    // three go, and of two none.
    const Fields need{task.b, "_"};
    auto cards = YRCacheManager::GetBagDataModel().GetCanDropCardBytypeAndId(
        static_cast<int>(need.Number(1)), static_cast<int>(need.Number(2)));
    const std::int64_t count = need.Number(3);
    // Must come before resize, which would otherwise fill up a short list with zeros as card ids.
    if (std::ssize(cards) < count) return {};
    cards.resize(static_cast<std::size_t>(count));
    return cards;
  }
  static std::string NamesOf(const IdList<>& cards) {
    std::string names;
    for (const std::int64_t uuid : cards) {
      const CardPtr card = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(uuid);
      // The line break goes before each name but the first, so no empty line is left at either
      // end.
      names += fmt::format("{}{} ({})", names.empty() ? "" : "\n", card->GetCardConfig().cname,
                           TextWith("lbl_level_ji", card->GetCardLevel()));
    }
    return names;
  }
};
// One class under four names; the number is the sign that Rows compares with each task's e.
REGISTER_LOGIC_AS(YRLeagueTaskListLogic, YRLeagueDragonListLogic, 1);
REGISTER_LOGIC_AS(YRLeagueTaskListLogic, YRLeagueRosefinchListLogic, 2);
REGISTER_LOGIC_AS(YRLeagueTaskListLogic, YRLeagueTortoiseListLogic, 3);
REGISTER_LOGIC_AS(YRLeagueTaskListLogic, YRLeagueTigerListLogic, 4);
