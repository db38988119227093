/*
 * Shows a list of doors to whatever is going on, some fixed in this code and some listed by the
 * server. The list asks the server, joins the answer with OwnDoors, sorts by order and shows the
 * result, so the fixed doors appear with that answer too. The type of a door decides its name, its
 * badge and where a click leads, while listed tells a server's door from a fixed one of the same
 * number. The scroll offset is passed on as a parameter, so that she finds her place again when
 * she comes back.
 */
#include <algorithm>
#include <optional>
#include <utility>

#include "common/NodeEffects.h"
#include "common/Platform.h"
#include "common/ServerTime.h"
#include "data/config/Boss.h"
#include "data/config/Contests.h"
#include "define/Features.h"
#include "define/Platforms.h"
#include "module/activity_hub/ActivityMalls.h"
#include "module/activity_hub/Doors.h"
#include "module/activity_hub/HubRequests.h"
#include "module/activity_hub/Views.h"
#include "module/boss/BossScreen.h"
#include "module/boss/Doors.h"
#include "module/guide/GuideTarget.h"
#include "module/quiz/Doors.h"
#include "module/trial/Doors.h"
#include "module/web/Doors.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"

namespace YRDefine::Param {
/// How far down the doors the player was when she went through one of them.
inline constexpr ::ParamKey<std::optional<float>> hub_offset{"hub_offset"};
}  // namespace YRDefine::Param

/// The hub: a door to each thing that is on.
class YRExcitingActivityLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
};
REGISTER_LOGIC(YRExcitingActivityLogic);

namespace {

/// Where a door leads, as the server numbers it.
namespace DoorTo {
// These numbers also go into the names of pictures and texts, such as btn_3_1.jpg and hub_door_3,
// so a changed number needs those renamed as well.
constexpr int boss = 1, quiz = 3, signIn = 4, levels = 5, loginRewards = 6, sharing = 7, news = 8,
              feedback = 9, trial = 10, mall = 21, flashSale = 22;
}

struct HubDoor {
  // For a boss door the picture is also the number of the boss, by which its level, its hours and
  // its screen are found.
  int type, picture, order;
  std::optional<YRBridge::HubActivity> listed = {};  // by the server
};

// The table must have at least one row, for the first is used without a check.
const QuizTimesRow& Quiz() { return *ModelManager::GetJsonModel(YRDefine::JSON::questionConfig).begin(); }

/// Until its last day is over; before the first one there is already a door.
bool CheckAnswerActivityOpened() {
  const Fields days{Quiz().sdate, "~"};
  // With "2014-05-01~2014-05-07" the door stays until 23:59:59 on May 7 by the server's clock. The
  // text must have both days.
  return YRUtils::GetCurrServerTime() < YRUtils::GetTimeByDate(fmt::format("{} 23:59:59", days[1]));
}

bool HasLoginRewards() {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return role.CheckIsRewardsGetAll() &&
         role.GetRoleLv() >= YRDefine::FunctionsOpenedByLevel::YR_Login_Rewards;
}

std::vector<HubDoor> OwnDoors() {
  // The gaps between the orders leave room for the server's doors: one with idx 15 comes between
  // the two bosses.
  std::vector<HubDoor> doors{{DoorTo::trial, 1, 5},   {DoorTo::boss, 1, 10},   {DoorTo::boss, 3, 20},
                             {DoorTo::signIn, 1, 40}, {DoorTo::levels, 1, 50}, {DoorTo::news, 1, 80}};
  if (CheckAnswerActivityOpened()) doors.push_back({DoorTo::quiz, 1, 30});
  if (HasLoginRewards()) doors.push_back({DoorTo::loginRewards, 1, 60});
  if (YRUtils::GetPlatformIden() == YRDefine::PlatformType::appstore)
    doors.push_back({DoorTo::sharing, 1, 70});
  if (YRUtils::GetFuncOpen()) doors.push_back({DoorTo::feedback, 1, 9999});
  return doors;
}

/// "05.01-05.07" of "2014-05-01~2014-05-07".
std::string QuizDays() {
  const Fields days{Quiz().sdate, "~"};
  const Fields first{days[0], "-"}, last{days[1], "-"};
  return fmt::format("{}.{}-{}.{}", first[1], first[2], last[1], last[2]);
}

std::string BossHours(int boss) {
  const YRBossTimerModel& times = ModelManager::GetJsonModel(YRDefine::JSON::bossTimer);
  // The first lookup may find nothing for this boss, so a second one follows. If that fails too,
  // the door shows no hours.
  const BossTimeRow* next = times.GetBossTimerInfo(boss);
  if (!next) next = times.GetBossTimerModel(boss);
  return next ? next->stime : "";
}
int BossLevel(int boss) {
  const BossRow* row = ModelManager::GetJsonModel(YRDefine::JSON::bossModel).GetBossMonsterTab(boss);
  // An unknown boss gives level 0, with which HasLevel holds nobody back.
  return row ? row->njoinlv : 0;
}

}  // namespace

// The list of doors, always a single page. The guide can ask it for the cell of a certain door.
class YRExcitingActivityVerListLogic final : public PagedList<HubDoor>, public GuideTarget {
  using Self = YRExcitingActivityVerListLogic;

  // Has a value only if a hub before this one passed on its offset. It is used once, for the first
  // doors shown.
  std::optional<float> left = YRUtils::Given(*this, Param::hub_offset);

  void RegisterCallback() override {
    OnRowClick("btn_activity_", &Self::OnActivityClickHandler);
    OnReply(YRBridge::SendHubQuery_1590, &Self::OnActivities,
            &YRUtils::PostNewGuideJustWatchDoneEvent);  // there is nothing more to watch
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendHubQuery_1590); }

  void OnActivities(const YRBridge::HubState_1590& reply) {
    std::vector<HubDoor> doors = OwnDoors();
    for (const YRBridge::HubActivity& activity : reply.activities)
      doors.push_back(
          {activity.ployType, static_cast<int>(YRUtils::ToNumber(activity.ployPic)), activity.idx, activity});
    // Stable, so that with equal orders the fixed doors stay before the server's, as they were put
    // in first.
    std::ranges::stable_sort(doors, {}, &HubDoor::order);
    ShowDoors(std::move(doors));
  }
  void ShowDoors(std::vector<HubDoor> doors) {
    // This and the two values below must be found before ShowPage: the doors are moved away there,
    // and afterwards the list is no longer empty.
    const auto gift = std::ranges::find_if(doors, &HasReward);
    const int firstGift = gift == doors.end() ? 0 : static_cast<int>(gift - doors.begin());
    const bool isNew = GetRowsCount() == 0;
    SetKnownPages(1);
    ShowPage(0, std::move(doors));
    // A later answer renews the rows but neither moves the list under her finger nor tells the
    // guide again.
    if (!isNew) return;
    // The place she left goes before the first gift. The exchange empties left, so the offset
    // cannot be applied a second time.
    if (const std::optional<float> offset = std::exchange(left, {}))
      scroll->MoveTo(*offset, false);
    else
      ShowFrom(firstGift);
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }
  /// The door before it looks out above: there is more up there.
  void ShowFrom(int door) {
    constexpr float edge = 60;
    MoveToItemAtIndex(door);
    // If the door lies at offset 500, the list stops at 440 and shows the last 60 of the door
    // above. The first door has nothing above it.
    if (door > 0) scroll->MoveTo(scroll->GetOffset() - edge, false);
  }

  // What stands on them.

  RowKey KeyOf(const HubDoor& door) const override {
    // Type alone is not enough: the two bosses are "1_1_0" and "1_3_0", and two sales of the same
    // mall differ in their ployId.
    return fmt::format("{}_{}_{}", door.type, door.picture, door.listed ? door.listed->ployId : 0);
  }
  void FillCell(CZAVDataGrid& cell, const HubDoor& door) override {
    const auto button = PartOf<CZAVBtn>(cell, "btn_activity");
    const std::string picture =
        fmt::format("MIRELOT_M_RES/image/exciting_activity/btn_{}_{}.jpg", door.type, door.picture);
    button->SetNormalSprite(picture);
    button->SetSelectedSprite(picture);
    // The name carries the type, as in btn_activity_5, while the click is registered for the
    // beginning that all doors share.
    button->SetNodeName(fmt::format("btn_activity_{}", door.type));
    ShowWords(cell, door);
    ShowBadge(cell, door);
  }

  static void ShowBadge(CZAVDataGrid& cell, const HubDoor& door) {
    const bool hasReward = HasReward(door);
    YRUtils::ShowTipIcon(PartOf(cell, "node_reward").get(), hasReward);
    YRUtils::AddShinningPngNode("activity", PartOf(cell, "spt_gift").get(), hasReward);
  }
  // Decides both the badge and the door at which a new list opens. A server's door never has a
  // reward, even if its type is that of a fixed one.
  static bool HasReward(const HubDoor& door) {
    return door.listed                         ? false
           : door.type == DoorTo::loginRewards ? YRUtils::CheckHasRewards2Get()
           : door.type == DoorTo::levels       ? YRUtils::CheckLevelUpRewardNotReceived()
           : door.type == DoorTo::signIn       ? YRUtils::CheckSigninRewardNotReceived()
                                               : false;
  }

  static void ShowWords(CZAVDataGrid& cell, const HubDoor& door) {
    // What stays empty here is left blank on the door, as for signing in or the news.
    std::string level, days, hours;
    if (door.type == DoorTo::boss && !door.listed) {
      level = std::to_string(BossLevel(door.picture));
      hours = BossHours(door.picture);
    } else if (door.type == DoorTo::quiz && !door.listed) {
      level = std::to_string(Quiz().nlv);
      days = QuizDays();
      hours = Quiz().stime;
    } else if (IsMall(door)) {
      // Both ends take the same form, giving "05.01-05.07" for the days and "10:00-22:00" for the
      // hours. These are the hours at which the sale starts on its first day and ends on its last.
      const auto span = [&door](const char* form) {
        return fmt::format("{}-{}", YRUtils::FormatDate(door.listed->startTime, form),
                           YRUtils::FormatDate(door.listed->endTime, form));
      };
      days = span("%m.%d");
      hours = span("%H:%M");
    }
    SetText(cell, "lbl_name", NameOf(door));
    SetText(cell, "lbl_level", level.empty() ? "" : TextWith("hub_door_from_level", level));
    // The gap is there only to part days from hours; a boss door has hours alone.
    SetText(cell, "lbl_time", days + (days.empty() ? "" : "   ") + hours);
  }
  // Also makes sure that listed has a value, on which ShowWords relies when it reads the times.
  static bool IsMall(const HubDoor& door) {
    return door.listed && (door.type == DoorTo::mall || door.type == DoorTo::flashSale);
  }
  static std::string NameOf(const HubDoor& door) {
    if (door.listed && !IsMall(door)) return "";  // its picture says what it is
    // Bosses share one type, so their names go by picture: hub_door_boss_1 and hub_door_boss_3. A
    // mall is named by its type, as hub_door_21.
    return std::string(XMLManager::GetString(door.type == DoorTo::boss
                                                 ? fmt::format("hub_door_boss_{}", door.picture)
                                                 : fmt::format("hub_door_{}", door.type)));
  }

  /// The guide counts 3 for the levels and 4 for the first days.
  CZAVDataGrid* GetDataGridByIndex(int index) override {
    // Any other index becomes 0, a type that no fixed door has, so the search ends with null. The
    // same happens when the door for the first days is not in the list.
    const int type = index == 3 ? DoorTo::levels : index == 4 ? DoorTo::loginRewards : 0;
    for (const auto& [page, doors] : GetPageDataContainer().Pages())
      for (const ModelPtr& model : doors)
        if (const HubDoor& door = RowOf(*model); door.type == type && !door.listed)
          return BringCellIntoView(model->index);  // it may be too far down to have a cell yet
    return nullptr;
  }

  // Through them.

  void OnActivityClickHandler(const HubDoor& door) {
    // Noted before any of the ways out below is taken, while the list still has its offset.
    YRUtils::AddParam(Param::hub_offset, {scroll->GetOffset()});  // for the hub that she comes back to
    // A server's door never gets to the switch, so one that is numbered 1 does not lead to the
    // boss.
    if (door.listed) return EnterMall(door);
    switch (door.type) {
      case DoorTo::boss:
        if (HasLevel(BossLevel(door.picture)))
          YRUtils::LeaveFor(*this, UIView::UIBoss, Param::BossId(door.picture));
        break;
      case DoorTo::quiz:
        // Asked again, for the quiz may have ended since the list was built.
        if (CheckAnswerActivityOpened() && HasLevel(Quiz().nlv))
          YRUtils::LeaveFor(*this, UIView::UIAnswerQuestionActivity);
        break;
      case DoorTo::signIn:
        YRUtils::LeaveFor(*this, UIView::UISignIn);
        break;
      case DoorTo::levels:
        YRUtils::LeaveFor(*this, UIView::UILevelUpActivity);
        break;
      case DoorTo::loginRewards:
        // Opens over the hub instead of leaving it, as the news and the feedback do.
        YRUtils::OpenOver(*this, UIView::UILoginRewards);
        break;
      case DoorTo::sharing:
        YRUtils::LeaveFor(*this, UIView::UIWeiboShareActivity);
        break;
      case DoorTo::news:
        YRUtils::OpenOver(*this, {"UIActivity2", "UICustomerService"});
        break;
      case DoorTo::feedback:
        YRUtils::OpenOver(*this, UIView::customerservice);
        break;
      case DoorTo::trial:
        EnterTrial();
        break;
      default:
        break;
    }
  }
  // Each mall reads the activity from a parameter of its own, so the two keys must not be mixed
  // up. A listed door of any other type opens nothing.
  void EnterMall(const HubDoor& door) {
    if (door.type == DoorTo::mall)
      YRUtils::LeaveFor(*this, UIView::UITimeLimitMall, Param::time_limit_mall_ploy_id(door.listed->ployId));
    if (door.type == DoorTo::flashSale)
      YRUtils::LeaveFor(*this, UIView::UIPriceSpikeMall,
                        Param::price_spike_mall_ploy_id(door.listed->ployId));
  }
  void EnterTrial() {
    constexpr int firstLevel = 100;
    // Level 100 is let in, 99 gets the notice.
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() < firstLevel)
      return YRUtils::ShowNotice("no_enough_rank_for_complete_new");
    YRUtils::LeaveFor(*this, UIView::UIExpFightMain);
  }
  /// Tells the player when she has not.
  static bool HasLevel(int level) {
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() >= level) return true;
    YRUtils::ShowNotice("farm_tips11", level);
    return false;
  }
};
REGISTER_LOGIC(YRExcitingActivityVerListLogic);
