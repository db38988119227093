#pragma once

#include "data/cache/YRStageTaskCacheModel.h"
#include "util/Screen.h"

class CZAVProgressBar;

/// What stands around the scene: where the player is in the story, what the next step costs and pays, her
/// meters and her purse.
class StepDisplay {
 public:
  explicit StepDisplay(ZAVUILogicExtend& screen);

  void InitView(const ChapterProgress& place);
  /// The task's name; it blinks when it is another one than before.
  void UpdateRoundTitle(int taskId);
  void UpdateChapterBGHandler(int chapterId);
  void RunTargetAnimationHandler();

  /// How much of its task lies behind a step. `isPlayed`: the step itself too, and the bar moves there.
  void UpdateCompleteProgressHandler(const ChapterProgress& place, bool isPlayed = false);
  /// A step's part of its task, in per cent.
  static int GetPartOfTask(const ChapterProgress& place);

  void UpdateRoleExp();
  void UpdateRoleStrengthHandler(bool animated = false);
  void ShowStrengthText(bool show) { strengthText->SetVisible(show); }
  void UpdateYingliangHandler();
  void UpdateRoleAttrInfoHandler();

 private:
  Child<CZAVSprite> background;
  Child<CZAVBtn> back, target;
  Child<CZAVLabel> title, difficulty, strengthCost, expGain, silverGain;
  Child<CZAVProgressBar> task, exp, strength;
  Child<CZAVLabel> taskText, expText, strengthText;
  Child<CZAVNode> silver, yuanbao;
};
