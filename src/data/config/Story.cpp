/*
 * Puts chapters and their tasks in id order once, in the two `Index` methods, and answers
 * questions of first, last and next from that order. The selections hold pointers to the tables'
 * own rows, so they must be filled after the rows are loaded.
 */
#include "data/config/Story.h"

#include <algorithm>

#include "platform/tables/TableReader.h"

template struct TableName<YRTaskChapterJsonModel>;
template struct TableName<YRTaskListJsonModel>;

void YRTaskChapterJsonModel::Index() {
  inOrder = Select(*this, [](const ChapterRow&) { return true; });
  SortBy(inOrder, &ChapterRow::cid);
}

// With ids 1, 2 and 9999, 1 gives 2, while 9999 and an unknown 5 both wrap round to 1. Null comes
// only from an empty table.
const ChapterRow* YRTaskChapterJsonModel::GetNextChapterData(int cid) const {
  if (inOrder.empty()) return nullptr;
  const auto found = std::ranges::find(inOrder, cid, &ChapterRow::cid);
  return found == inOrder.end() || found + 1 == inOrder.end() ? inOrder.front() : *(found + 1);
}

void YRTaskListJsonModel::Index() {
  chapters.Fill(*this, &StoryTaskRow::chapterId);
  // The first and last task are read off the ends of these lists, so they depend on this sort.
  for (auto& [id, tasks] : chapters) SortBy(tasks, &StoryTaskRow::taskId);
}

int YRTaskListJsonModel::GetChapterFirstTaskId(int chapterId) const {
  const Selection<StoryTaskRow>& tasks = chapters[chapterId];
  return tasks.empty() ? 0 : tasks.front()->taskId;
}

int YRTaskListJsonModel::GetChapterLastTaskId(int chapterId) const {
  const Selection<StoryTaskRow>& tasks = chapters[chapterId];
  return tasks.empty() ? 0 : tasks.back()->taskId;
}

int YRTaskListJsonModel::GetChapterNextTaskId(int chapterId, int taskId) const {
  const Selection<StoryTaskRow>& tasks = chapters[chapterId];
  // The link stands on the later task, so the search is for the row that names `taskId` as its
  // predecessor.
  const auto next = std::ranges::find(tasks, taskId, &StoryTaskRow::preTaskId);
  return next == tasks.end() ? 0 : (*next)->taskId;
}
