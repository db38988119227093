#include <algorithm>

#include "common/Calendar.h"
#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "module/activities/ActivityPage.h"
#include "module/activities/TimeOfDay.h"
#include "protocol/requests/Activities.h"
#include "util/Screen.h"

/// The napping hour: at some times of day the player may take a rest, once each time.
class YRRestActivityLogic final : public ZAVUILogicExtend {
  const ShownActivity activity = GetShownActivity();
  std::vector<TimeOfDay> times;          // of this day
  std::optional<std::int64_t> lastRest;  // once the server has told
  Need rests{*this, [this] { return lastRest.has_value(); }, [this] { BeginDay(); }};

  Child<CZAVNode> enabledText{*this, "lbl_enabled"}, disabledText{*this, "lbl_disabled"};
  Child<CZAVLabel> untilNext{*this, "lbl_timecounting"};
  Child<CZAVSprite> bed{*this, "spt_bed"};
  Child<CZAVBtn> button{*this, "btn_rest"};
  Countdown untilEnd{*this, [this](std::int64_t) { Show(); }, [this] { Show(); }};

  void BeginDay() {
    times.clear();
    if (!activity.contents.ployItemList.empty())
      for (const std::string_view time : YRUtils::split(activity.contents.ployItemList.front()["c"], ","))
        times.push_back(TimeOfDay::Today(time));
    Ask(YRBridge::SendActivityRestQuery_1118, activity.menu.ployId);
  }

  void RegisterCallback() override {
    OnClick("btn_rest", [this] { Ask(YRBridge::SendActivityRest_1117, activity.menu.ployId); });
    OnReply(YRBridge::SendActivityRestQuery_1118, [this](const YRBridge::ActivityRestState_1118& rest) {
      lastRest = rest.last_time;
      untilEnd.To(activity.menu.endDate);  // nothing changes any more when the activity is over
    });
    OnReply(YRBridge::SendActivityRest_1117, [this](const YRBridge::ActivityRest_1117& rest) {
      YRUtils::ShowNotificationNormal(XMLManager::GetString("rest_succeed"), 1);
      lastRest = rest.last_time;
      Show();
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override { button->Enable(false); }

  void Show() {
    const std::int64_t now = YRUtils::GetCurrServerTime();
    const auto open = std::ranges::find_if(times, [=](const TimeOfDay& time) { return time.Holds(now); });
    const bool isOpen = open != times.end(), hasRested = isOpen && open->Holds(lastRest.value_or(0));
    const bool canRest = isOpen && !hasRested;
    YRUtils::UpdateButtonText(
        *button, XMLManager::GetString(hasRested ? "activity_rest_come_later" : "activity_rest"));
    button->Enable(canRest);
    enabledText->SetVisible(canRest);
    disabledText->SetVisible(!canRest);
    bed->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/activity/rest/{}.png", hasRested ? "bed_sleeper"
                                                                : canRest ? "bed_free"
                                                                          : "bed_taken"));
    const std::int64_t next = NextAfter(now);
    untilNext->SetString(next == 0 ? "" : TextWith("activity_next_rest", YRUtils::GetCDTimeStr(next - now)));
  }

  /// When the next rest begins, 0 when the activity ends before.
  std::int64_t NextAfter(std::int64_t now) const {
    const auto next = std::ranges::find_if(times, [=](const TimeOfDay& time) { return time.start > now; });
    if (next != times.end()) return next->start;
    const std::int64_t tomorrow = times.empty() ? 0 : YRUtils::DaysLater(times.front().start, 1);
    return tomorrow <= activity.menu.endDate ? tomorrow : 0;
  }
};
REGISTER_LOGIC(YRRestActivityLogic);
