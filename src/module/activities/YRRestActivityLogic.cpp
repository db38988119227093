/*
 * Shows one screen where the player may rest once in each of the day's periods. BeginDay reads the
 * periods from the activity's configuration and asks the server when she last rested. Show derives
 * the whole screen from these two and the clock, so no state of the button or texts is kept. It
 * runs again from the countdown, which starts with the server's first answer, and after each rest.
 */
#include <algorithm>

#include "common/Calendar.h"
#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "module/activities/ActivityPage.h"
#include "module/activities/HoursOfDay.h"
#include "protocol/requests/Activities.h"
#include "util/Screen.h"

/// The napping hour: at some times of day the player may take a rest, once each time.
class YRRestActivityLogic final : public ZAVUILogicExtend {
  const ShownActivity activity = GetShownActivity();
  std::vector<Period> times;             // of this day
  std::optional<std::int64_t> lastRest;  // once the server has told
  // An activity that is off counts as settled without any answer, so nothing is asked for it.
  Need rests{*this, [this] { return lastRest || !activity.IsOn(); }, [this] { BeginDay(); }};

  Child<CZAVNode> enabledText{*this, "lbl_enabled"}, disabledText{*this, "lbl_disabled"};
  Child<CZAVLabel> whyNot{*this, "lbl_why_not"}, untilNext{*this, "lbl_timecounting"};
  Child<CZAVSprite> bed{*this, "spt_bed"};
  Child<CZAVBtn> button{*this, "btn_rest"};
  Countdown untilEnd{*this, [this](std::int64_t) { Show(); }, [this] { Show(); }};

  void BeginDay() {
    // Emptied first, or a second run would add the same periods again.
    times.clear();
    if (!activity.contents.ployItemList.empty())
      for (const std::string_view time : YRUtils::split(activity.contents.ployItemList.front()["c"], ","))
        times.push_back(HoursToday(time));
    Ask(YRBridge::SendActivityRestQuery_1118, activity.menu.ployId);
  }

  void RegisterCallback() override {
    OnClick("btn_rest", [this] { Ask(YRBridge::SendActivityRest_1117, activity.menu.ployId); });
    // Nothing is drawn here: the drawing is left to the two callbacks of the countdown.
    OnReply(YRBridge::SendActivityRestQuery_1118, [this](const YRBridge::ActivityRestState_1118& rest) {
      lastRest = rest.last_time;
      untilEnd.To(activity.menu.hours.end);
    });
    OnReply(YRBridge::SendActivityRest_1117, [this](const YRBridge::ActivityRest_1117& rest) {
      YRUtils::ShowNotificationNormal(XMLManager::GetString("rest_succeed"), 1);
      lastRest = rest.last_time;
      Show();
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    // Stays off until Show has worked out canRest, so that no rest can be asked for before
    // lastRest is known.
    button->Enable(false);
    if (!activity.IsOn()) Show();  // the server may have no answer any more
  }

  void Show() {
    const bool isOn = activity.IsOn();
    const auto open = std::ranges::find_if(times, &Period::IsOn);
    // Without an answer 0 stands for the last rest, a moment long before any period of today. One
    // time is enough to tell a rest in the open period from an earlier one.
    const bool isOpen = isOn && open != times.end(), hasRested = isOpen && open->Holds(lastRest.value_or(0)),
               canRest = isOpen && !hasRested;
    YRUtils::UpdateButtonText(
        *button, XMLManager::GetString(hasRested ? "activity_rest_come_later" : "activity_rest"));
    button->Enable(canRest);
    enabledText->SetVisible(canRest);
    disabledText->SetVisible(!canRest);
    whyNot->SetString(XMLManager::GetString(isOn ? "activity_rest_closed" : "activity_rests_over"));
    // The sleeper means that she has rested in the open period. The bed is free when she can rest
    // or the activity is off, and taken between two periods.
    bed->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/activity/rest/{}.png", hasRested          ? "bed_sleeper"
                                                                : canRest || !isOn ? "bed_free"
                                                                                   : "bed_taken"));
    const std::int64_t next = NextStart();
    untilNext->SetString(
        activity.menu.hours.Holds(next)
            ? TextWith("activity_next_rest", YRUtils::GetCDTimeStr(next - YRUtils::GetCurrServerTime()))
            : "");
  }

  // Takes the first period that is still ahead, so the periods must be configured in ascending
  // order. With periods from 12 to 14 and from 18 to 20, it gives 18 o'clock at 15 and tomorrow's
  // 12 o'clock at 21. Show leaves the label empty when that start lies outside the activity's
  // hours.
  std::int64_t NextStart() const {
    const auto next = std::ranges::find_if(times, &Period::IsAhead);
    if (next != times.end()) return next->start;
    return times.empty() ? Period::never : YRUtils::DaysLater(times.front().start, 1);
  }
};
REGISTER_LOGIC(YRRestActivityLogic);
