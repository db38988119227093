/*
 * Gives a step's lines from its chapter's own table, which the first request reads and groups by
 * `stepId`.
 */
#include "data/manager/YRTaskDialogDataManager.h"

#include "data/manager/ChapterTables.h"

namespace YRTaskDialogDataManager {

const Selection<TaskDialogRow>& GetAllDialogByStepId(int chapterId, int stepId) {
  return ReadChapterTable<TaskDialogRow>("taskDialog_part", chapterId, &TaskDialogRow::stepId).groups[stepId];
}

}  // namespace YRTaskDialogDataManager
