/*
 * Fills the part that the activity pages share: title, description, banner, end time and an
 * optional tip. The activity is looked up once, while the page is built, through the id that the
 * strip stored in the model. The text for the end depends on the type and on whether rewards are
 * still given out.
 */
#include "common/NodeEffects.h"
#include "module/activities/ActivityEnd.h"
#include "module/activities/ActivityKinds.h"
#include "module/activities/ActivityPage.h"
#include "module/activities/Description.h"
#include "util/Screen.h"

// Both the menu entry and its contents are needed. If one is missing, the result is an empty
// activity, whose menuType of 0 the page below tests for.
ShownActivity GetShownActivity() {
  YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
  const ActivityMenuEntry* const entry = model.GetActivityDataById(model.GetSelectedPloyId());
  const ActivityContents* const contents = entry ? model.GetPlayItemDataById(entry->ployId) : nullptr;
  return contents ? ShownActivity{*entry, *contents} : ShownActivity{};
}

/// Every page within the activity window: a head that tells what the activity is about and how long it lasts,
/// and below it a list or a form of its own.
class YRActivityPageLogic final : public ZAVUILogicExtend, public ActivityPage {
  // Taken at construction and constant, so selecting another activity later does not switch a page
  // that is already open.
  const ShownActivity activity = GetShownActivity();
  Child<CZAVLabel> title{*this, "lbl_title"}, tip{*this, "lbl_yuanbao_tip"};
  Description description{*this};
  Child<CZAVSprite> banner{*this, "spt_banner"};
  ActivityEnd end{*this};

  void CustomInitializeAfterDataAndResLoaded() override {
    // Type 0 is the empty activity, which has no banner.
    if (activity.menu.menuType != 0)
      banner->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/activity/banner_{}.jpg", activity.menu.menuType));
    title->SetString(activity.contents.ployTitle);
    // Comes after SetString, since the width depends on the text.
    YRUtils::ShrinkInto(*title, 300);
    description.Show(activity.contents.ployDes);
    end.Show(activity.menu.hours, [this] { return TextAtEnd(); });
  }

  std::string TextAtEnd() const {
    using XMLManager::GetString;
    switch (activity.menu.menuType) {
      case ActivityKind::giftCodes:
        return std::string(GetString("gift_codes_after_end"));
      case ActivityKind::funds:
        return std::string(GetString("buy_invest_fund_end"));
      case ActivityKind::singleRecharge:
      case ActivityKind::recharged:
      case ActivityKind::spent:
      case ActivityKind::phoneCredit:
      case ActivityKind::palaceFight:
      case ActivityKind::secondPalaceFight:
        // The end is in milliseconds and the formatter takes seconds, so 1700000000999 becomes
        // 1700000000. When rewards are no longer given, these types fall through to the plain text
        // for an ended activity.
        if (activity.GivesRewards())
          return TextWith("activity_rewards_until",
                          YRUtils::FormatDate(activity.menu.listed.end / 1000, "%Y-%m-%d %H:%M"));
        [[fallthrough]];
      default:
        return std::string(GetString(ActivityEnd::hasEnded));
    }
  }

  // An empty text hides the label.
  void ShowTip(std::string_view text) override {
    tip->SetString(text);
    tip->SetVisible(!text.empty());
  }
};
REGISTER_LOGIC(YRActivityPageLogic);
