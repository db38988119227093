/*
 * Checks the story tables as they are on disk, with every column kept as text. ReadChapters walks
 * the rows of task_chapter and loads one file of steps or lines for each chapter that has one, and
 * the tests go through these maps chapter by chapter. The steps are held against task_list and
 * drop, and the lines against the steps. Sets declared outside the chapter loops make ids and
 * battles unique over the whole story, while running values such as the previous step start afresh
 * in each chapter.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <set>

#include "data/config/Exchanges.h"
#include "data/config/Story.h"
#include "engine/base/Game.h"
#include "platform/tables/TableReader.h"

/// All columns as the files have them: ids are compared as texts.
struct StepTexts {
  // The order of the fields counts: the expected rows further down are filled by position.
  std::string stepId, taskId, preStepId, strength, exp, vc, judge, dropId;
};
struct LineTexts {
  std::string dialogId, stepId, order, type, pos, face, iconId, content, time;
};

namespace {

constexpr int prologue = 9999;

class StoryTablesTest : public testing::Test {
 protected:
  Game game;

  /// One kind of table by chapters. Those that are still to be written have no lines.
  template <class Row>
  static std::map<int, Table<Row>> ReadChapters(std::string_view name) {
    // A chapter without a file gets no entry at all, so at() throws for it instead of giving an
    // empty table.
    std::map<int, Table<Row>> tables;
    for (const ChapterRow& chapter : ModelManager::GetJsonModel(YRDefine::JSON::task_chapter)) {
      const std::string path = FullPathOfTable(fmt::format("{}_part_{}", name, chapter.cid));
      if (std::filesystem::exists(path)) tables[chapter.cid].Load(path);
    }
    return tables;
  }
  static auto ReadSteps() { return ReadChapters<StepTexts>("taskStep"); }
  static auto ReadLines() { return ReadChapters<LineTexts>("taskDialog"); }

  static void ExpectPlainNumber(const std::string& id) {
    // "007" comes back as "7" and "12a" as "12", so both fail, and so does an empty id, which
    // comes back as "0".
    EXPECT_EQ(id, std::to_string(std::atoll(id.c_str()))) << "is looked up by its decimal text";
  }
  static std::size_t Letters(std::string_view text) {
    // In UTF-8 the bytes after the first one of a character have the form 10xxxxxx. Leaving them
    // out counts characters: "é" is two bytes but one letter.
    return static_cast<std::size_t>(
        std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; }));
  }
};

TEST_F(StoryTablesTest, EachTaskOfTheListIsOneChainOfSteps) {
  const auto steps = ReadSteps();
  EXPECT_EQ(steps.size(), 41u);
  std::set<std::string> seen;
  for (const auto& [chapter, table] : steps) {
    std::vector<int> tasks;
    std::string before;
    for (const StepTexts& step : table) {
      ExpectPlainNumber(step.stepId);
      EXPECT_TRUE(seen.insert(step.stepId).second) << step.stepId << " is there twice";
      // Ids are the chapter, two digits for the task and two for the step: 100205 / 10000 = 10.
      // The prologue's do not follow this, as 10000003 / 10000 is 1000 and not 9999.
      if (chapter != prologue) {
        EXPECT_EQ(std::stoi(step.stepId) / 10000, chapter);
      }
      const int task = std::stoi(step.taskId);
      // Only the row before is compared, so a task whose steps are torn apart by another task
      // enters the list twice and no longer matches the listed tasks.
      const bool isFirst = tasks.empty() || tasks.back() != task;
      if (isFirst) tasks.push_back(task);
      // The chain starts anew with each task: its first step names "0", and each later one names
      // the row directly above it.
      EXPECT_EQ(step.preStepId, isFirst ? "0" : before) << step.stepId;
      before = step.stepId;
    }
    std::vector<int> listed;
    for (const StoryTaskRow* task :
         ModelManager::GetJsonModel(YRDefine::JSON::task_list).GetChapterDataById(chapter)) {
      EXPECT_EQ(task->preTaskId, listed.empty() ? 0 : listed.back()) << task->taskId;
      listed.push_back(task->taskId);
    }
    // Compares order as well as content, so a task without steps and steps without a listed task
    // both fail here.
    EXPECT_EQ(tasks, listed) << "chapter " << chapter;
  }
}

TEST_F(StoryTablesTest, TheLastStepOfEachTaskIsItsBattle) {
  const auto& drops = ModelManager::GetJsonModel(YRDefine::JSON::drop);
  std::set<std::string> battles;
  // The prologue is left out because it has battles elsewhere: its step 10000003 has one although
  // 10000004 of the same task follows.
  for (const auto& [chapter, table] : ReadSteps())
    for (std::size_t i = 0; i < table.Size() && chapter != prologue; ++i) {
      const StepTexts& step = table.Rows()[i];
      // The end of the table is tested first, which keeps the look at the next row within bounds.
      const bool isLast = i + 1 == table.Size() || table.Rows()[i + 1].taskId != step.taskId;
      EXPECT_EQ(step.judge.empty(), !isLast) << step.stepId;
      // A drop is optional, but it may stand only at the last step of a task and must then have
      // its row.
      EXPECT_TRUE(step.dropId.empty() || (isLast && drops.Find(step.dropId))) << step.stepId;
      if (!isLast) continue;
      EXPECT_TRUE(battles.insert(step.judge).second) << step.judge;
      // stoi stops at the underscore, so "10104_1" reads as 10104, which is 10000 + 10402 / 100.
      // The part after it is checked on its own below.
      EXPECT_EQ(std::stoi(step.judge), 10000 + std::stoi(step.stepId) / 100) << step.stepId;
      EXPECT_THAT(step.judge.substr(step.judge.size() - 2), testing::AnyOf("_1", "_2"));
    }
}

TEST_F(StoryTablesTest, StepsCostAndPayWhatTheServerTakesAndGives) {
  // Whole rows picked from several chapters, with and without a battle or a drop. In each of them
  // exp is three times strength, as in 8 and 24.
  const struct {
    int chapter;
    StepTexts step;
  } cases[] = {
      {prologue, {"10000003", "999992", "0", "2", "6", "50", "10001_1", "9999"}},
      {prologue, {"10000004", "999992", "10000003", "2", "6", "50", "", "21001"}},
      {1, {"10402", "100004", "10401", "8", "24", "60", "10104_1", ""}},
      {1, {"10502", "100005", "10501", "9", "27", "35", "", ""}},
      {1, {"11005", "100010", "11004", "12", "36", "60", "10110_2", "21003"}},
      {2, {"20205", "102002", "20204", "6", "18", "65", "10202_1", "21121"}},
      {5, {"50805", "105008", "50804", "19", "57", "122", "10508_2", ""}},
      {5, {"50905", "105009", "50904", "20", "60", "147", "10509_1", ""}},
      {10, {"100205", "110002", "100204", "22", "66", "158", "11002_2", ""}},
      {10, {"100301", "110003", "0", "16", "48", "96", "", ""}},
      {28, {"281005", "128010", "281004", "45", "135", "210", "12810_2", "21205"}},
      {40, {"401005", "140010", "401004", "53", "159", "228", "14010_2", "21205"}},
  };
  const auto steps = ReadSteps();
  for (const auto& [chapter, expected] : cases) {
    const StepTexts& step = steps.at(chapter)[expected.stepId];
    // The struct has no comparison of its own; as tuples, all its columns are compared at once.
    EXPECT_EQ(boost::pfr::structure_to_tuple(step), boost::pfr::structure_to_tuple(expected))
        << expected.stepId;
  }
}

TEST_F(StoryTablesTest, LinesFollowTheStepsOfTheirChapter) {
  const auto steps = ReadSteps();
  std::set<std::string> seen;
  for (const auto& [chapter, table] : ReadLines()) {
    std::vector<std::string> spokenIn, played;
    int order = 0;
    // A chapter that has lines must have steps too, or at() throws.
    for (const StepTexts& step : steps.at(chapter)) played.push_back(step.stepId);
    for (const LineTexts& line : table) {
      ExpectPlainNumber(line.dialogId);
      EXPECT_TRUE(seen.insert(line.dialogId).second) << line.dialogId << " is there twice";
      // The rows lie in one block, so the difference of the addresses is the row's index: the ids
      // of a chapter must rise by one from its first line, without gaps.
      EXPECT_EQ(std::stoi(line.dialogId) - std::stoi(table.Rows().front().dialogId),
                &line - table.Rows().data());
      // A change of step restarts the count, so the first line of each step has the order "1".
      if (spokenIn.empty() || spokenIn.back() != line.stepId) spokenIn.push_back(line.stepId), order = 0;
      EXPECT_EQ(line.order, std::to_string(++order)) << line.dialogId;
    }
    // A step without lines, one in the wrong place or one whose lines are split up makes the two
    // lists differ. Chapters that have no file of lines are not visited.
    EXPECT_EQ(spokenIn, played) << "chapter " << chapter;
  }
}

TEST_F(StoryTablesTest, SpokenLinesHaveOnePortraitAndASide) {
  for (const auto& [chapter, table] : ReadLines()) {
    std::map<std::string, std::string> names;
    for (const LineTexts& line : table) {
      // A line stays for 120 per character, not per byte: ten characters give "1200" in any
      // script.
      EXPECT_EQ(line.time, std::to_string(120 * Letters(line.content))) << line.dialogId;
      if (line.type == "2") {
        // The joined text is empty only if all three columns are, so lines of this type have no
        // side, face or portrait.
        EXPECT_EQ(line.pos + line.face + line.iconId, "") << line.dialogId;
        continue;
      }
      EXPECT_EQ(line.type, "1");
      EXPECT_THAT(line.pos, testing::AnyOf("1", "2")) << line.dialogId;
      // Chapters 10 and 20 have the plain colon after the speaker's name, the others the
      // full-width one. Without a colon the whole line would count as the name.
      const std::string name =
          line.content.substr(0, line.content.find(chapter == 10 || chapter == 20 ? ":" : "："));
      // try_emplace keeps the first name seen for a portrait, and later lines must repeat it. The
      // map lives for one chapter, so a portrait may have another name in the next, and one name
      // may have several portraits.
      EXPECT_EQ(names.try_emplace(line.iconId, name).first->second, name) << line.dialogId;
    }
  }
}

}  // namespace
