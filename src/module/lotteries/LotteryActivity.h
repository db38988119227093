#pragma once

#include "data/cache/YRActivityCacheModel.h"
#include "module/activities/ActivityEnd.h"
#include "module/activities/ActivityStrip.h"
#include "module/activities/Description.h"
#include "util/Screen.h"

/// The activity behind a lottery that opens over the activity window, and what its file says.
struct LotteryActivity {
  explicit LotteryActivity(ZAVLogicExtend& page)
      : id(YRUtils::Given(page, YRDefine::Param::curr_selected_ploy_id)) {
    if (const auto* known = YRCacheManager::GetActivityModel().GetPlayItemDataById(id)) contents = *known;
  }
  const int id;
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
      if (const auto* entry = YRCacheManager::GetActivityModel().GetActivityDataById(activity.id))
        end.Show(entry->endDate);
    });
  }

 private:
  Child<CZAVLabel> title;
  Description about;
  ActivityEnd end;
};
