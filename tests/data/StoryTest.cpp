/*
 * Checks how progress in the story is judged, on small tables that the fixture writes before each
 * test. A test hands places to UpdateChapterCompleteData, as the server would report them, and
 * then asks which chapters are passed and which one is to be played. The last test asks the tables
 * alone about the order of chapters and tasks.
 */
#include <string>

#include "data/cache/YRStageTaskCacheModel.h"
#include "data/config/Story.h"
#include "tests/data/OwnTables.h"

namespace {

/// Two chapters and the prologue. The first one's tasks and steps stand in no order.
struct StoryTest : OwnTables {
  YRStageTaskCacheModel story;

  StoryTest() {
    Write("task_chapter", R"([{"cid": "9999", "difficulty": "1"}, {"cid": "2", "difficulty": "1"},
                              {"cid": "1", "difficulty": "3"}])");
    Write("task_list", R"([{"taskId": "100010", "chapterId": "1", "preTaskId": "100009"},
                           {"taskId": "100009", "chapterId": "1", "preTaskId": "0"},
                           {"taskId": "102001", "chapterId": "2", "preTaskId": "0"},
                           {"taskId": "999991", "chapterId": "9999", "preTaskId": "0"}])");
    // Chapter 2 gets no steps on purpose: one of the cases needs a chapter whose last step can't
    // be known.
    Write("taskStep_part_1",
          R"([{"stepId": "10901", "taskId": "100009"}, {"stepId": "11001", "taskId": "100010"},
                                 {"stepId": "11002", "taskId": "100010", "preStepId": "11001"}])");
    Write("taskStep_part_9999", R"([{"stepId": "99901", "taskId": "999991"}])");
  }

  // Gives 0 where the model has no chapter to offer.
  int ChapterToPlay() const {
    const ChapterProgress* place = story.GetMaxChapterInfo();
    return place ? place->chapterId : 0;
  }
};

constexpr ChapterProgress passedPrologue{9999, 999991, 99901, 1, 1};
// Chapter 1 has difficulty 3, so it takes the last number 3, besides its last step 11002 and the 1
// for a finished step, to pass it.
constexpr ChapterProgress passedFirst{1, 100010, 11002, 1, 3};

TEST_F(StoryTest, AChapterIsPassedAtItsLastStepOnTheHighestLevel) {
  const struct {
    ChapterProgress place;
    bool isPassed;
  } cases[] = {
      {passedFirst, true},
      {{1, 100010, 11002, 0, 3}, false},  // the last step has only begun
      {{1, 100010, 11002, 1, 2}, false},  // two more levels to play
      {{1, 100010, 11001, 1, 3}, false},
      {{1, 100009, 10901, 1, 3}, false},
      {{2, 102001, 0, 1, 1}, false},  // its steps are missing
      {{7, 0, 0, 1, 0}, false},       // the tables know nothing of it
  };
  for (const auto& [place, isPassed] : cases) {
    // The model is shared by all cases, so each update has to replace what the one before said of
    // the same chapter.
    story.UpdateChapterCompleteData({place});
    EXPECT_EQ(story.CheckChapterIsAllPass(place.chapterId), isPassed)
        << place.chapterId << " " << place.stepId;
  }
}

TEST_F(StoryTest, ThePrologueComesFirstThenTheHighestOpenChapter) {
  EXPECT_EQ(ChapterToPlay(), 0);
  // Both chapters are open here, and the unfinished prologue wins although it is named together
  // with chapter 1.
  story.UpdateChapterCompleteData({{9999, 999991, 99901, 0, 1}, {1, 100009, 10901, 1, 1}});
  EXPECT_EQ(ChapterToPlay(), 9999);
  // Names the prologue only; chapter 1 is still known from the update before and is now the one to
  // play.
  story.UpdateChapterCompleteData({passedPrologue});
  EXPECT_EQ(ChapterToPlay(), 1);
  story.UpdateChapterCompleteData({passedFirst});
  EXPECT_EQ(ChapterToPlay(), 0);  // the server has not opened the second one yet
  EXPECT_FALSE(story.GetAllChapterIsOver());
}

TEST_F(StoryTest, ChaptersAndTasksFollowTheirIds) {
  const auto& chapters = ModelManager::GetJsonModel(YRDefine::JSON::task_chapter);
  EXPECT_EQ(chapters.GetNextChapterData(2)->cid, 9999);
  EXPECT_EQ(chapters.GetNextChapterData(9999)->cid, 1);
  // An unknown id leads to the first chapter, not to the next higher id, which would be 9999.
  EXPECT_EQ(chapters.GetNextChapterData(55)->cid, 1);
  const auto& tasks = ModelManager::GetJsonModel(YRDefine::JSON::task_list);
  // The row of 100010 stands first in the file, but 100009 is the task that has none before it.
  EXPECT_EQ(tasks.GetChapterFirstTaskId(1), 100009);
  EXPECT_EQ(tasks.GetChapterNextTaskId(1, 100009), 100010);
  EXPECT_EQ(tasks.GetChapterNextTaskId(1, 100010), 0);
}

}  // namespace
