/*
 * Merges the server's chapter records into one map and judges them against the chapter, task and
 * step tables. CheckChapterIsAllPass is the single test of a passed chapter; the other two
 * questions about the story are built on it.
 */
#include "data/cache/YRStageTaskCacheModel.h"

#include <fmt/format.h>

#include <algorithm>
#include <ranges>

#include "data/cache/FindIn.h"
#include "data/config/Story.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "engine/base/Log.h"

YRStageTaskCacheModel& YRCacheManager::GetStageTaskCacheModel() { return Model<YRStageTaskCacheModel>(); }

YRStageTaskCacheModel::YRStageTaskCacheModel() {
  WriteLog("==> YRCacheManager:GetStageTaskCacheModel new !");
}

void YRStageTaskCacheModel::UpdateChapterCompleteData(const std::vector<ChapterProgress>& chapters) {
  // Even an empty list creates the map, which sets "no chapters" apart from "nothing heard yet".
  if (!allChapterData) allChapterData.emplace();
  for (const ChapterProgress& chapter : chapters)
    allChapterData->insert_or_assign(chapter.chapterId, chapter);
}

const ChapterProgress* YRStageTaskCacheModel::GetChapterDataById(int chapterId) const {
  if (allChapterData) return FindIn(*allChapterData, chapterId);
  WriteLog("==> YRStageTaskCacheModel:GetChapterDataById. m_allChapterData is nil!");
  return nullptr;
}

bool YRStageTaskCacheModel::CheckChapterIsAllPass(int chapterId) const {
  const ChapterProgress* place = GetChapterDataById(chapterId);
  if (!place) {
    WriteLog(fmt::format("==> CheckChapterIsAllPass no chapterData, chapterId : {}", chapterId));
    return false;
  }
  const ChapterRow* chapter =
      ModelManager::GetJsonModel(YRDefine::JSON::task_chapter).GetChapterDataById(chapterId);
  // A completed step at a lower difficulty than the table's is not a pass, even if it is the
  // chapter's last.
  if (place->status != 1 || !chapter || place->difficulty != chapter->difficulty) return false;
  const int lastTask = ModelManager::GetJsonModel(YRDefine::JSON::task_list).GetChapterLastTaskId(chapterId);
  const int lastStep = YRTaskStepDataManager::GetLastStepByTaskId(chapterId, lastTask);
  // A last step of 0 counts as none found, so it can't match a record whose stepId is 0.
  return lastStep != 0 && place->taskId == lastTask && place->stepId == lastStep;
}

bool YRStageTaskCacheModel::GetAllChapterIsOver() const {
  // Goes through the table, not the records, so a chapter that the server has not told of makes
  // this false.
  return std::ranges::all_of(
      ModelManager::GetJsonModel(YRDefine::JSON::task_chapter).InOrder(),
      [this](const ChapterRow* chapter) { return CheckChapterIsAllPass(chapter->cid); });
}

const ChapterProgress* YRStageTaskCacheModel::GetMaxChapterInfo() const {
  if (!allChapterData) return nullptr;
  // Ids run from high to low: if 3 is passed and 2 is not, 2 is returned. The pointer leads into
  // the map, where a later update overwrites the record in place.
  for (const auto& [id, place] : *allChapterData | std::views::reverse)
    if (!CheckChapterIsAllPass(id)) return &place;
  return nullptr;
}
