#pragma once

#include <string>

#include "data/config/Groups.h"

/// A line of the story, spoken by somebody or told.
struct TaskDialogRow {
  int dialogId;
  int stepId;
  int type;  // 2 is told
  std::string content;
  int pos;             // 2 speaks from the right
  std::string iconId;  // of the speaker's role card
  std::string face;    // one of `YRDefine::faceType`
  int time;            // milliseconds until the next line, 0 for the usual ones
};

/// What is said in the steps of the story.
namespace YRTaskDialogDataManager {

/// In the order in which the lines are played.
const Selection<TaskDialogRow>& GetAllDialogByStepId(int chapterId, int stepId);

}  // namespace YRTaskDialogDataManager
