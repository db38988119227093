/*
 * Lists gifts that can each be taken only during their own period of the day. The rows are built
 * from the configuration when the server answers. What the button and the waiting label show
 * depends on the clock and on when the last gift was taken, so ShowState works it out anew for the
 * cells in place, at each call of the countdown and after each gift.
 */
#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "module/activities/ActivityList.h"
#include "module/activities/HoursOfDay.h"
#include "protocol/requests/Activities.h"
#include "util/ui/AwardCells.h"

namespace {

struct HourlyGift {
  int id;
  std::string time;  // of day
  std::string awards;
};

}  // namespace

/// Gifts by the hour: each waits for its time of day, and is gone after it.
class YRWholePointAwardActivityLogic final : public ActivityList<HourlyGift> {
  using Self = YRWholePointAwardActivityLogic;

  // One moment serves all rows: a gift counts as taken when this lies within its period. The 0 at
  // the start lies in no period of today.
  std::int64_t lastTime = 0;  // when she has taken the last one
  // Kept from the click until the answer, whose handler plays these awards.
  std::string taking;         // the awards that were asked for
  // Counts to the end of the activity, but its calls also keep the waiting times of the single
  // rows going.
  Countdown untilEnd{*this, [this](std::int64_t) { ShowStates(); }, [this] { ShowStates(); }};

  void RegisterCallback() override {
    OnRowClick("btn_receive", &Self::OnReceiveClickHandler);
    OnReply(YRBridge::SendHourlyAwardQuery_1153, [this](const YRBridge::HourlyAwardState_1153& taken) {
      // Brought to milliseconds, the unit in which the periods are compared.
      lastTime = YRUtils::InMilliseconds(taken.last_time);
      ShowRows(Gifts());
      untilEnd.To(activity.menu.hours.end);
    });
    OnReply(YRBridge::SendHourlyAward_1154, [this](const YRBridge::HourlyAward_1154& taken) {
      // Must be set before ShowStates, or the button would still offer the gift just taken.
      lastTime = YRUtils::InMilliseconds(taken.last_time);
      ShowStates();
      YRUtils::PlayAcquireAwardHandler(this, taking);
    });
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendHourlyAwardQuery_1153, activity.menu.ployId); }

  std::vector<HourlyGift> Gifts() const {
    std::vector<HourlyGift> gifts;
    for (const XmlObject& item : activity.contents.ployItemList)
      gifts.push_back(
          {static_cast<int>(YRUtils::ToNumber(item["a"])), std::string(item["c"]), std::string(item["r"])});
    return gifts;
  }

  RowKey KeyOf(const HourlyGift& gift) const override { return gift.id; }
  void FillCell(CZAVDataGrid& cell, const HourlyGift& gift) override {
    SetText(cell, "lbl_text", fmt::format("{}{}", gift.time, XMLManager::GetString("can_receive_str")));
    YRUIUtils::ShowAwards(cell, "datagrid_award_", gift.awards, 4);
    ShowState(cell, gift);
  }

  void ShowStates() {
    ForEachCell([this](CZAVDataGrid& cell, const HourlyGift& gift) { ShowState(cell, gift); });
  }
  void ShowState(CZAVDataGrid& cell, const HourlyGift& gift) const {
    // Limited to the activity's own hours, so that a gift does not look open before the activity
    // starts or after it ends.
    const Period time = HoursToday(gift.time).Within(activity.menu.hours);
    const bool isAhead = time.IsAhead(), isOver = time.IsOver(), isTaken = time.Holds(lastTime);
    const auto button = PartOf<CZAVBtn>(cell, "btn_receive");
    // Being over goes before being taken: a gift that she took reads as taken until its period
    // ends, and as timed out from then on.
    YRUtils::UpdateButtonText(*button, XMLManager::GetString(isOver    ? "activity_time_out"
                                                             : isTaken ? "already_received"
                                                                       : "receive_str"));
    // A gift that is still ahead shows the time left to its start in place of the button.
    button->SetVisible(!isAhead);
    button->Enable(!isAhead && !isOver && !isTaken);
    PartOf(cell, "node_wait")->SetVisible(isAhead);
    if (isAhead) SetText(cell, "lbl_wait", YRUtils::GetCDTimeStr(time.start - YRUtils::GetCurrServerTime()));
  }

  void OnReceiveClickHandler(const HourlyGift& gift) {
    taking = gift.awards;
    Ask(YRBridge::SendHourlyAward_1154, activity.menu.ployId, gift.id);
  }
};
REGISTER_LOGIC(YRWholePointAwardActivityLogic);
