#include "data/manager/YRTaskStepDataManager.h"

#include <fmt/format.h>

#include <map>

namespace YRTaskStepDataManager {
namespace {

struct ChapterSteps {
  Table<TaskStepRow> steps;
  Groups<TaskStepRow> ofTasks;
};

struct StepsOfChapters {
  std::map<int, ChapterSteps> chapters;
};

const ChapterSteps& ReadChapterSteps(int chapterId) {
  ChapterSteps& chapter = Library<StepsOfChapters>().chapters[chapterId];
  if (chapter.steps.Size() > 0) return chapter;
  chapter.steps.Load(FullPathOfTable(fmt::format("taskStep_part_{}", chapterId)));
  chapter.ofTasks.Fill(chapter.steps, &TaskStepRow::taskId);
  return chapter;
}

}  // namespace

const Selection<TaskStepRow>& GetTaskAllStepByTaskId(int chapterId, int taskId) {
  return ReadChapterSteps(chapterId).ofTasks[taskId];
}

int GetLastStepByTaskId(int chapterId, int taskId) {
  const Selection<TaskStepRow>& steps = GetTaskAllStepByTaskId(chapterId, taskId);
  return steps.empty() ? 0 : steps.back()->stepId;
}

}  // namespace YRTaskStepDataManager
