#pragma once

#include <string>

#include "data/config/Groups.h"

/// A chapter of the story. The prologue is played before all others, and has the highest id.
struct ChapterRow {
  static constexpr int prologue = 9999;

  int cid;
  std::string name;
  std::string iconId;  // "<iconId>.png" while it is locked, "<iconId>_o.png" when it is open
  int difficulty;      // the highest level at which it is played
  std::string des;     // on the button that leads back from it
};

class YRTaskChapterJsonModel : public Table<ChapterRow> {
 public:
  void Index();
  /// By their ids.
  const Selection<ChapterRow>& InOrder() const { return inOrder; }
  const ChapterRow* GetChapterDataById(int cid) const { return Find(cid); }
  /// The first one after the last and after an unknown one.
  const ChapterRow* GetNextChapterData(int cid) const;

 private:
  Selection<ChapterRow> inOrder;
};

/// A task of a chapter: some steps with a title of their own.
struct StoryTaskRow {
  int taskId;
  int chapterId;
  int preTaskId;  // the task before it in the chapter
  std::string name;
};

/// Unknown ids give nothing, or 0 where an id is asked for.
class YRTaskListJsonModel : public Table<StoryTaskRow> {
 public:
  void Index();
  const StoryTaskRow* GetTaskDataByTaskId(int taskId) const { return Find(taskId); }

  /// A chapter's tasks by their ids.
  const Selection<StoryTaskRow>& GetChapterDataById(int chapterId) const { return chapters[chapterId]; }
  int GetChapterFirstTaskId(int chapterId) const;
  int GetChapterLastTaskId(int chapterId) const;
  int GetChapterNextTaskId(int chapterId, int taskId) const;

 private:
  Groups<StoryTaskRow> chapters;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRTaskChapterJsonModel> task_chapter{"task_chapter"};
inline constexpr TableName<YRTaskListJsonModel> task_list{"task_list"};
}  // namespace YRDefine::JSON
