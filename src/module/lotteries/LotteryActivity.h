#pragma once

#include "common/NodeEffects.h"
#include "data/cache/YRActivityCacheModel.h"
#include "module/activities/ActivityEnd.h"
#include "module/activities/ActivityStrip.h"
#include "module/activities/Description.h"
#include "util/Screen.h"

/// The activity behind a lottery that opens over the activity window, and what its file says.
struct LotteryActivity {
  explicit LotteryActivity(ZAVLogicExtend& page)
      : id(YRUtils::Given(page, YRDefine::Param::curr_selected_ploy_id)) {
    YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
    if (const auto* known = model.GetPlayItemDataById(id)) contents = *known;
    if (const auto* entry = model.GetActivityDataById(id)) hours = entry->hours;
  }
  /// For a tap on what is no button: whether she may still play. She is told when not.
  bool CanPlay() const {
    if (!hours.IsOn()) YRUtils::ShowNotice("money_fare_Receive_award_over");
    return hours.IsOn();
  }

  /// The same for a button, which says so itself.
  void ShowPlay(CZAVBtn& button, bool isReady) const {
    button.Enable(isReady && hours.IsOn());
    if (hours.IsOver()) YRUtils::UpdateButtonText(button, XMLManager::GetString("lottery_over"));
  }

  const int id;
  Period hours;               // while it is on
  ActivityContents contents;  // a copy: the model may forget it meanwhile
};

/// Its title, what it is about, and how long it lasts.
class LotteryHead {
 public:
  LotteryHead(ZAVUILogicExtend& page, const LotteryActivity& activity)
      : title(page, "lbl_title"), about(page), end(page) {
    page.AtSetUp([this, &activity] {
      title->SetString(activity.contents.ployTitle);
      about.Show(activity.contents.ployDes);
      end.Show(activity.hours);
    });
  }

 private:
  Child<CZAVLabel> title;
  Description about;
  ActivityEnd end;
};
