/*
 * Runs an activity whose days each pay out gifts or phone credit. AskPage queries it by the id in
 * the activity cache, OnActivity keeps the reply, and ShowActivity draws it as a single row.
 * TakeGifts and TakeCredit first open a window, then look the day up again through DayOf before
 * they send the claim; the reply marks that day as taken. The end comes from the countdown or from
 * an error code, and both lead to End, which clears the activity here and in the cache.
 */
#include <algorithm>
#include <array>

#include "common/Countdown.h"
#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRActivityCacheModel.h"
#include "module/activity_hub/FareRequests.h"
#include "module/activity_hub/Views.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/AwardCells.h"

/// Recharging for three days: gifts or phone credit for each.
class YRReceiveFareActivityMainLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};

  /// The main scene looks whether its button is still of use.
  void OnDestroy() override {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::ReceiveFare_Activity_Event_Change);
  }
};
REGISTER_LOGIC(YRReceiveFareActivityMainLogic);

using FareActivity = YRBridge::FareState_1598;

/// Its only row is the activity.
class YRReceiveFareActivityMainVerListLogic final : public PagedList<FareActivity> {
  using Self = YRReceiveFareActivityMainVerListLogic;
  // Goes out with the claim and is read back from reply.mode, by which OnAwardTaken tells a gift
  // from credit.
  enum Mode : std::uint8_t { Gifts = 1, Credit = 2 };

  // Empty until the first reply and again after End, so whoever reads it has to test it first.
  std::optional<FareActivity> activity;
  // The first callback redraws only the time, the second ends the activity on this screen without
  // waiting for the server to say so.
  Countdown untilEnd{*this, [this](std::int64_t) { ShowTime(); }, [this] { End(); }};

  void RegisterCallback() override {
    OnClick("btn_charge", [] { YRUtils::OpenChargeWinHandler(); });
    for (std::size_t day = 0; day < slots.size(); ++day) {
      // SetEveryDayAwardInfo gives the buttons these names. The names count from 1 and the
      // captured day from 0: btn_receive_item_1 takes the gifts of day 0 in the table.
      OnClick(fmt::format("btn_receive_item_{}", day + 1), [this, day] { TakeGifts(day); });
      OnClick(fmt::format("btn_receive_fare_{}", day + 1), [this, day] { TakeCredit(day); });
    }
    // EndsWith is handed the code for the query and for the claims alike, so either one can
    // discover that the activity is over.
    OnReply(YRBridge::SendFareQuery_1598, &Self::OnActivity, &Self::EndsWith);
    OnReply(YRBridge::SendFareAward_1599, &Self::OnAwardTaken, &Self::EndsWith);
    // The server decides which days a payment opens, so the state is asked for again and not
    // worked out here.
    OnEvent(YRDefine::Event::ChargeCompleteEvent, [this] { Reload(); });
    OnEvent(YRDefine::Event::ReceiveFare_Activity_Event_Change, &Self::OnTold);
  }
  static int ToldId() { return YRCacheManager::GetActivityModel().GetActivityReceiveInfoTable().activity_ID; }
  // 0 stands for no activity, here as well as in AskPage.
  int ShownId() const { return activity ? activity->activity_ID : 0; }
  /// After a new login the one that is on may be told late; it is that on show until then.
  void AskPage(int /*page*/) override {
    const int id = ToldId() != 0 ? ToldId() : ShownId();
    if (id == 0) return ShowPage(0, {});
    Ask(YRBridge::SendFareQuery_1598, id);
  }
  void OnTold() {
    // The event may concern the activity already on show; equal ids then save a query.
    if (ToldId() != ShownId()) Reload();
  }

  void OnActivity(const FareActivity& reply) {
    activity = reply;
    // The position in this table is both the slot on the screen and the index the buttons carry,
    // so the days have to be in order before anything is drawn or claimed.
    std::ranges::stable_sort(activity->every_award_info_table, {}, &YRBridge::FareDay::activity_day_num);
    ShowActivity();
  }
  void ShowActivity() {
    SetKnownPages(1);
    ShowPage(0, activity ? std::vector{*activity} : std::vector<FareActivity>());
    // Without a positive end time no countdown is set, and TimeOf leaves the label empty.
    if (activity && activity->activity_over_time > 0)
      untilEnd.To(YRUtils::InMilliseconds(activity->activity_over_time));
  }

  // Its end.

  bool EndsWith(int code) {
    constexpr int isOver = 3975;
    if (code == isOver) End();
    // True only for the code dealt with here; for others it returns false and does nothing.
    return code == isOver;
  }
  void End() {
    untilEnd.Stop();
    // Has to be reset before ShowActivity, which then shows an empty page. The cache is cleared as
    // well, so that a later AskPage does not take the ended activity from there.
    activity.reset();
    YRCacheManager::GetActivityModel().SetActivityReceiveInfoTable({});
    YRUtils::ShowNotice("money_fare_Receive_award_over");
    ShowActivity();
  }
  /// Until it begins, and then until it ends.
  static std::string TimeOf(const FareActivity& shown) {
    if (shown.activity_over_time <= 0) return "";
    const std::int64_t now = YRUtils::GetExactServerTime(),
                       begin = YRUtils::InMilliseconds(shown.activity_begin_time),
                       end = YRUtils::InMilliseconds(shown.activity_over_time);
    // For an activity from 10:00 to 12:00, 9:30 gives half an hour until it begins; at 10:00 sharp
    // it no longer counts as ahead, and two hours until the end are shown.
    const bool isAhead = now < begin;
    return fmt::format("{}{}",
                       XMLManager::GetString(isAhead ? "money_fare_Receive_award_remain_begin"
                                                     : "money_fare_Receive_award_remain_over"),
                       YRUtils::GetTimeStr((isAhead ? begin : end) - now));
  }
  void ShowTime() {
    // Changes the label alone, so the rewards and buttons are not set up again with each step of
    // the countdown.
    ForEachCell(
        [](CZAVDataGrid& cell, const FareActivity& shown) { SetText(cell, "lbl_time", TimeOf(shown)); });
  }

  // The row.

  static constexpr std::array<std::string_view, 3> slots{"datagrid_day_one", "datagrid_day_two",
                                                         "datagrid_day_three"};

  RowKey KeyOf(const FareActivity& shown) const override { return shown.activity_ID; }
  void FillCell(CZAVDataGrid& cell, const FareActivity& shown) override {
    SetText(cell, "lbl_time", TimeOf(shown));
    SetText(cell, "lbl_remain_num", YRUtils::Remaining(shown.limit_totle_num, shown.join_role_num));
    SetText(cell, "lbl_fare", shown.charge_totle_num);
    for (std::size_t day = 0; day < slots.size(); ++day) {
      const auto slot = PartOf(cell, slots[day]);
      // With two days in the table the third slot is hidden; days beyond the third have no slot
      // and are not drawn.
      slot->SetVisible(day < shown.every_award_info_table.size());
      if (day < shown.every_award_info_table.size())
        SetEveryDayAwardInfo(*slot, shown.every_award_info_table[day], day + 1);
    }
  }
  // A day with neither value shows its buttons, but disabled.
  static constexpr int open = 1, taken = 2;  // how a day stands
  // Accepts null, so that the result of DayOf can be passed straight in: a day that is gone is not
  // open.
  static bool IsOpen(const YRBridge::FareDay* day) { return day && day->award_status == open; }

  static void SetEveryDayAwardInfo(CZAVNode& slot, const YRBridge::FareDay& day, std::size_t number) {
    SetText(slot, "lbl_day_num", day.activity_day_num);
    SetText(slot, "lbl_fare",
            fmt::format("{}{}", day.fare_num, XMLManager::GetString("money_fare_Receive_award")));
    const Fields awards{day.award_info, ","};
    YRUIUtils::Set_ActityGridInfoByAward(*PartOf(slot, "datagrid_award_one"), awards[0]);
    YRUIUtils::Set_ActityGridInfoByAward(*PartOf(slot, "datagrid_award_two"), awards[1]);
    PartOf(slot, "spt_alreadly_reveice")->SetVisible(day.award_status == taken);
    for (const char* name : {"btn_receive_item", "btn_receive_fare"}) {
      const auto button = PartOf<CZAVBtn>(slot, name);
      button->Enable(IsOpen(&day));
      button->SetVisible(day.award_status != taken);
      button->SetNodeName(fmt::format("{}_{}", name, number));
    }
  }

  // Taking.

  /// Nothing once the activity is over.
  const YRBridge::FareDay* DayOf(std::size_t day) const {
    // Points into activity, so it holds only until the next reply or End. Callers fetch it at the
    // moment of use and do not keep it.
    return activity && day < activity->every_award_info_table.size() ? &activity->every_award_info_table[day]
                                                                     : nullptr;
  }
  void TakeGifts(std::size_t number) {
    // Keeps the index and not the day, since the table may be replaced or the activity may end
    // while the question is open.
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("money_fare_Receive_award_go"),
                                         .stands = [this, number] { return IsOpen(DayOf(number)); },
                                         .overNotice = "money_fare_Receive_award_over",
                                         .answer =
                                             [this, number] {
                                               // A day that is not null also proves that activity
                                               // is set, which makes the dereference below valid.
                                               if (const YRBridge::FareDay* const day = DayOf(number))
                                                 Ask(YRBridge::SendFareAward_1599, activity->activity_ID,
                                                     day->activity_detail_ID, day->activity_day_num, Gifts);
                                             }});
  }
  void TakeCredit(std::size_t number) {
    YRUtils::OpenOver(*this, UIView::UIReceiveFareAddPhoneNum,
                      Param::fare_phone_num({.stands = [this, number] { return IsOpen(DayOf(number)); },
                                             .send =
                                                 [this, number](const std::string& phone) {
                                                   // Runs when the number has been entered, perhaps
                                                   // long after the press, so the day is looked up once
                                                   // more and nothing is sent if it is gone.
                                                   if (const YRBridge::FareDay* const day = DayOf(number))
                                                     Ask(YRBridge::SendFareToPhone_1599,
                                                         activity->activity_ID, day->activity_detail_ID,
                                                         day->activity_day_num, Credit, phone);
                                                 }}));
  }

  void OnAwardTaken(const YRBridge::FareAward_1599& reply) {
    if (activity)  // it may have ended since she asked
      for (YRBridge::FareDay& day : activity->every_award_info_table)
        if (day.activity_detail_ID == reply.activity_detail_ID) day.award_status = taken;
    ShowActivity();
    if (reply.mode == Gifts)
      YRUtils::PlayAcquireAwardHandler(GetRootLogic(), reply.award);
    else
      YRUtils::ShowNotice("money_fare_Receive_award_now");
  }
};
REGISTER_LOGIC(YRReceiveFareActivityMainVerListLogic);
