/*
 * Writes the texts, bars and purse around the story scene, reading its numbers from the caches and
 * config tables on each call. InitView fills in what depends on the next step, and the meters are
 * refreshed one at a time by their own methods. No state is kept here beyond what the nodes
 * themselves show. Bars are moved in per cent, so amounts go through PercentOf or BarOf before
 * they reach one.
 */
#include "module/story/StepDisplay.h"

#include <algorithm>

#include "common/NodeEffects.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Story.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "util/things/Cards.h"
#include "util/ui/Meters.h"

namespace {

/// Rounded up; 0 of nothing.
constexpr int PercentOf(int part, int whole) { return whole > 0 ? (part * 100 + whole - 1) / whole : 0; }

// Neither rounded nor capped: 30 of 120 gives 25, and 150 of 120 gives 125. A full amount of 0
// gives an empty bar instead of a division by zero.
float BarOf(const YRUtils::Filling& filling) {
  return filling.full > 0 ? 100 * static_cast<float>(filling.current) / static_cast<float>(filling.full) : 0;
}

std::string TextOf(const YRUtils::Filling& filling) {
  return fmt::format("{}/{}", filling.current, filling.full);
}

}  // namespace

StepDisplay::StepDisplay(ZAVUILogicExtend& screen)
    : background(screen, "spt_bg"),
      back(screen, "btn_return"),
      target(screen, "btn_target"),
      title(screen, "lbl_title_round"),
      difficulty(screen, "lbl_round_difficulty"),
      strengthCost(screen, "lbl_consume_energy"),
      expGain(screen, "lbl_acquire_exp"),
      silverGain(screen, "lbl_acquire_yl"),
      task(screen, "progress_1"),
      exp(screen, "progress_2"),
      strength(screen, "progress_3"),
      taskText(screen, "lbl_progress_1"),
      expText(screen, "lbl_progress_2"),
      strengthText(screen, "lbl_progress_3"),
      silver(screen, "datagrid_yl_own"),
      yuanbao(screen, "datagrid_yb_own") {}

void StepDisplay::InitView(const ChapterProgress& place) {
  back->SetNormalTitle(ModelManager::GetJsonModel(YRDefine::JSON::task_chapter)[place.chapterId].des);
  UpdateRoundTitle(place.taskId);
  difficulty->SetString(std::to_string(place.difficulty));
  const TaskStepRow* step = YRTaskStepDataManager::GetTaskStepDataById(place.chapterId, place.stepId);
  // The chapter, title and difficulty are already set here; cost and gains keep their former
  // texts.
  if (!step) return WriteLog(fmt::format("the story has no step {}", place.stepId));
  strengthCost->SetString(std::to_string(step->strength));
  expGain->SetString(std::to_string(step->exp));
  silverGain->SetString(std::to_string(step->vc));
}

void StepDisplay::UpdateRoundTitle(int taskId) {
  const StoryTaskRow* row = ModelManager::GetJsonModel(YRDefine::JSON::task_list).GetTaskDataByTaskId(taskId);
  // The text on show serves as the memory of the last task, so the same name neither shrinks nor
  // blinks again.
  if (!row || title->GetShownText() == row->name) return;
  constexpr float room = 390;  // between the two ways out
  title->SetString(row->name);
  // The former name may have been shrunk. Fitting starts from full size, or a short name after a
  // long one would stay small.
  title->SetScale(1);
  YRUtils::ShrinkInto(*title, room);
  title->StopAllActions();
  title->RunAction(Blink(0.6, 3));
}

void StepDisplay::UpdateChapterBGHandler(int chapterId) {
  // Five pictures serve the chapters in turn: chapter 4 gets bg_5, and chapter 5 begins again with
  // bg_1.
  const int picture = chapterId % 5 + 1;
  background->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/chapter/bg_{}.jpg", picture));
}

void StepDisplay::RunTargetAnimationHandler() {
  // Without the stop, a second call would leave two endless pulses working on one scale; the reset
  // covers a pulse that was cut off halfway.
  target->StopAllActions();
  target->SetScale(1);
  const auto pulse = [] { return Sequence(ScaleTo(0.15, 1.2F), ScaleTo(0.15, 1)); };
  target->RunAction(RepeatForever(Sequence(pulse(), pulse(), Delay(1.5))));
}

// Meters.

void StepDisplay::UpdateCompleteProgressHandler(const ChapterProgress& place, bool isPlayed) {
  const int steps = YRTaskStepDataManager::GetTaskRoundNum(place.chapterId, place.taskId);
  const int done =
      YRTaskStepDataManager::GetCompletedRoundNum(place.chapterId, place.taskId, place.stepId) + isPlayed;
  // Rounded up, so 2 of 7 steps give 206 / 7, which is 29. The cap keeps the bar at 100 when the
  // played step is added to a task that already counts as complete.
  const int percent = PercentOf(std::min(done, steps), steps);
  taskText->SetString(fmt::format("{}%", percent));
  task->MoveTo(static_cast<float>(percent), isPlayed ? 0.5 : 0);
}

int StepDisplay::GetPartOfTask(const ChapterProgress& place) {
  // Each step is rounded up by itself, so the parts of a task can add up to more than 100: with 7
  // steps each one is told as 15.
  return PercentOf(1, YRTaskStepDataManager::GetTaskRoundNum(place.chapterId, place.taskId));
}

void StepDisplay::UpdateRoleExp() {
  const YRUtils::Filling range = YRUtils::GetExpRange();
  expText->SetString(TextOf(range));
  exp->MoveTo(BarOf(range), 0.5);
}

void StepDisplay::UpdateRoleStrengthHandler(bool animated) {
  const int level = YRCacheManager::GetRoleInfoModel().GetRoleLv();
  if (level == 0) return;  // a new login has just begun
  const YRUtils::Filling range{YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurStrength(),
                               ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level].strength};
  strengthText->SetString(TextOf(range));
  strength->MoveTo(BarOf(range), animated ? 0.3 : 0);
}

void StepDisplay::UpdateYingliangHandler() {
  YRUIUtils::UpdateCommonDataGridValue(*silver, YRCacheManager::GetRoleInfoModel().GetYinliangNum());
}

void StepDisplay::UpdateRoleAttrInfoHandler() {
  YRUIUtils::UpdateCommonDataGridValue(*yuanbao, YRCacheManager::GetRoleInfoModel().GetYuanbaoNum());
}
