/*
 * Decides when the beginner's guide runs and at which step. At the login the stored step is turned
 * into one that still makes sense, and features that are open already are marked as introduced.
 * Later a new level or a finished task can start the guide, and marks in the device's settings
 * keep this from happening twice. The marks are kept per role. The world chat task at the end has
 * its own small state, which lasts only as long as the program runs.
 */
#include "util/Guide.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <span>
#include <string>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "module/guide/GuideAfterStory.h"
#include "module/guide/NewFunctionNotice.h"
#include "platform/settings/Settings.h"
#include "protocol/requests/Tasks.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;
namespace GuideStep = YRDefine::FunctionsOpenedUserGuideStep;

/// A feature that a guide introduces, for everybody or only with or without an official rank.
struct Introduction {
  enum class For : std::uint8_t { Everybody, Unranked, Ranked };
  // The opening level is also the key of the mark, so two introductions with the same level would
  // share one, and the first to run would silence the other.
  NumberDefine openingLevel, step;
  For whom = For::Everybody;

  // The level may be past the opening one, so an introduction that was missed is still due until
  // it is marked. The rank is compared both ways: without a rank, isRanked is false, which fits
  // Unranked and not Ranked.
  bool IsDue(int level) const {
    const bool isRanked = YRCacheManager::GetRoleInfoModel().GetOfficerRank() > 0;
    return level >= openingLevel && (whom == For::Everybody || isRanked == (whom == For::Ranked)) &&
           !YRUtils::CheckFunctionHasGuided(openingLevel);
  }
};

/// In the order in which they take precedence. The reminder to bind an account comes after the first five.
constexpr std::array introductions{
    Introduction{Opened::YR_Promotion, GuideStep::YR_Promotion, Introduction::For::Unranked},
    Introduction{Opened::YR_LevelUp_Award_9, GuideStep::YR_LevelUp_Award_9},
    Introduction{Opened::YR_PalaceFight, GuideStep::YR_PalaceFight, Introduction::For::Ranked},
    Introduction{Opened::YR_LevelUp_Award_12, GuideStep::YR_LevelUp_Award_12},
    Introduction{Opened::YR_Travel, GuideStep::YR_Travel},
    Introduction{Opened::YR_Login_Rewards, GuideStep::YR_Login_Rewards},
    Introduction{Opened::YR_Mansion, GuideStep::YR_Mansion},
    Introduction{Opened::YR_Practice, GuideStep::YR_Practice},
    Introduction{Opened::YR_Scramble, GuideStep::YR_Scramble}};
// Counts entries of the array above, so it has to change when one is added or removed among the
// first five.
constexpr std::size_t beforeReminder = 5;

/// Features that a notice announces.
constexpr std::array announced{Opened::YR_League, Opened::YR_Marriage, Opened::YR_Raid,
                               Opened::YR_Arena_Rank};

constexpr int worldChatTask = 1020;
struct WorldChatTask {
  bool waits = false;
  int count = 0;
};

/// A mark of this role on this device.
std::string GuideMark(std::string_view name) {
  // The role's id keeps two roles on one device apart: role 77 and the name 12 give 77_12.
  return fmt::format("{}_{}", YRCacheManager::GetRoleInfoModel().GetRoleID(), name);
}
std::string IntroductionMark(int openingLevel) { return GuideMark(std::to_string(openingLevel)); }
constexpr std::string_view introduced = "hasBegin";

void StartGuideAt(int step) {
  YRNewUserGuideManager::SetCurStep(step);
  YRNewUserGuideManager::StartGuide();
}

// Takes the first that is due in the order of the list, not the one with the lowest level, and
// starts at most one. The others stay unmarked and can come at a later call.
bool StartFirstDue(std::span<const Introduction> candidates, int level) {
  const auto due = std::ranges::find_if(candidates, [level](const auto& one) { return one.IsDue(level); });
  if (due == candidates.end()) return false;
  YRUtils::CloseExternLogicBeforeUserGuide();
  StartGuideAt(due->step);
  // Marked at the start and not at the end, so a guide that is broken off isn't offered again by
  // this way.
  YRUtils::FunctionHasGuided(due->openingLevel);
  return true;
}

void AnnounceFunctions(int level) {
  YRUtils::CloseExternLogicBeforeUserGuide();
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::new_func_opened, YRUtils::GetMainLogic());
  if (auto* notice = FindLogic<NewFunctionNotice>()) notice->UpdateView(level);
}

// Outside the guide the event is dropped, not kept for later.
void PostToGuide(std::string_view event) {
  if (!YRNewUserGuideManager::GetIsInUserGuideState()) return;
  WriteLog(fmt::format("==> the guide hears {}", event));
  ZAVAppUtil::CreateAndSendUserDefinedEvent(event);
}

}  // namespace

namespace YRUtils {

// At the login.

std::optional<int> CheckNeedNewUserGuide() {
  // Only the exact text false switches the guide off, and then no marks are written either. An
  // empty result means that no guide is to start.
  if (XMLManager::GetString("flag_NewUserGuide_Opened") == "false") return std::nullopt;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  int step = role.GetNewUserGuideStep();
  const int state = role.GetNewUserGuideState();
  WriteLog(fmt::format("YRUtils:CheckNeedNewUserGuide step = {}, state = {}", step, state));
  // Runs before the test for a finished guide, so that players who are through with it get their
  // marks too.
  NewUserGuidePatch();
  constexpr int finished = 1;
  if (state == finished) return std::nullopt;

  // Some steps only make sense in the state that the player had reached then.
  const auto isWithin = [&step](int first, int last) { return step >= first && step <= last; };
  step = std::max(step, 1);
  if (step == 27 && YRCacheManager::GetTeamCacheModel().GetTeamCounts() > 1) step = 33;
  // Must come before the next line, which would move the step to 203. A player at step 205 gets no
  // guide with a rank, and goes back to 203 without one.
  if (isWithin(201, 299) && role.GetOfficerRank() > 0) return std::nullopt;
  if (isWithin(205, 206)) step = 203;
  if (step == 305 || isWithin(901, 999)) return std::nullopt;
  return step;
}

// Marks all that opens up to the present level, whatever the rank asked for. After a login only
// features that open at higher levels can be due, so a player who comes back isn't led through the
// old ones.
void NewUserGuidePatch() {
  const int level = YRCacheManager::GetRoleInfoModel().GetRoleLv();
  for (const Introduction& one : introductions)
    if (one.openingLevel <= level) The<Settings>().SetString(IntroductionMark(one.openingLevel), introduced);
  The<Settings>().Flush();
}

// Features.

bool CheckFunctionEnabled(int openingLevel) {
  // A refusal isn't silent: it shows a notice with the level that is needed, so this doesn't suit
  // a mere query.
  if (YRCacheManager::GetRoleInfoModel().GetRoleLv() >= openingLevel) return true;
  ShowNotificationNormal(TextWith("farm_tips11", openingLevel), 1);
  return false;
}

// Does at most one thing for a new level and returns true if it did: one of the first five
// introductions, the reminder, a later introduction, or a notice. Whatever comes first keeps the
// rest from being looked at.
bool CheckNewFuncionEnabled(int level) {
  const std::span all{introductions};
  if (StartFirstDue(all.first(beforeReminder), level)) return true;
  // Here the level must match exactly, while introductions also accept a higher one.
  if (level == YRDefine::TipBindAccountLevel) {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::remind_bind_acc_event);
    return true;
  }
  if (StartFirstDue(all.subspan(beforeReminder), level)) return true;
  if (std::find(announced.begin(), announced.end(), level) == announced.end()) return false;
  AnnounceFunctions(level);
  return true;
}

bool CheckFunctionHasGuided(int openingLevel) {
  // The mark being there is what counts; its text isn't compared.
  return !The<Settings>().GetString(IntroductionMark(openingLevel)).empty();
}

void FunctionHasGuided(int openingLevel) {
  The<Settings>().SetString(IntroductionMark(openingLevel), introduced);
  The<Settings>().Flush();
}

void CloseExternLogicBeforeUserGuide() {
  // Only screens in this list are closed. One that could cover the guide's first step has to be
  // added by name.
  for (const std::string_view name :
       {"YRFightWinLogic", "YRFightLoseLogic", "YRPracticeRootLogic", "YRTipShowTaskLogic",
        "YRTravelSweepLogic", "YRRaidFastLogic", "YRCommonAcquireAwardLogic"})
    ZAVLogicUtil::CloseIfOpen(name);
}

// Tasks.

void CheckNeedUserGuideAfterTaskDone() {
  struct GuidedTask {
    int id, step;
  };
  const YRTaskCacheModel& tasks = YRCacheManager::GetTaskCacheModel();
  for (const GuidedTask task : {GuidedTask{1001, 601}, GuidedTask{5035, 701}}) {
    if (!tasks.CheckTaskDone(task.id)) continue;
    if (CheckUserGuideEnabledAfterTaskDone(task.id)) return;
    // While the story is on show, the step is only left for GuideAfterStory. Otherwise the guide
    // starts at once.
    if (LogicManager::FindLogic(YRDefine::Logic::stagelogic))
      The<GuideAfterStory>().step = task.step;
    else
      StartGuideAt(task.step);
    return;
  }
}

// Asks and marks in one go: the first call for a task returns false and sets the mark, later ones
// return true. It must therefore be called only when the guide is about to start, since a mere
// look would use up the one chance. For role 77 and task 1001 the mark is 77_task_done_1001.
bool CheckUserGuideEnabledAfterTaskDone(int taskId) {
  Settings& settings = The<Settings>();
  const std::string mark = GuideMark(fmt::format("task_done_{}", taskId));
  if (settings.GetBool(mark)) return true;
  settings.SetBool(mark, true);
  settings.Flush();
  return false;
}

void PostNewGuideJustWatchDoneEvent() { PostToGuide(YRDefine::Event::userguide_justwatch_finished); }
void PostNewGuideFightAniDoneEvent() { PostToGuide(YRDefine::Event::Fight_Ani_Finished); }

bool GetIsOpenPlayPlotDuration() { return XMLManager::GetString("open_play_plot_duration") == "1"; }

void SetTalkTaskEnabled(bool waits) { The<WorldChatTask>().waits = waits; }
bool GetTalkTaskEnabled() { return The<WorldChatTask>().waits; }
int GetTalkCounts() { return The<WorldChatTask>().count; }
// A count of zero or less is only stored. A positive one also ends the waiting and reports the
// task to the server as done.
void SetTalkCounts(int count) {
  The<WorldChatTask>().count = count;
  if (count <= 0) return;
  SetTalkTaskEnabled(false);
  YRBridge::SendTaskDone_1094(worldChatTask);
}

}  // namespace YRUtils
