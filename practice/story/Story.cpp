/*
 * Answers request 1091, which plays one step of a chapter, and tells state 3015, the player's
 * place in each open chapter. Both work on one Story, whose map of places is filled at its first
 * use. PlayStep takes the strength, fights if the step has something to judge, gives the award and
 * only then moves on, so what depends on the step is read before Advance changes the place.
 */
#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Exchanges.h"
#include "data/config/Story.h"
#include "data/manager/YRTaskDialogDataManager.h"
#include "data/manager/YRTaskStepDataManager.h"
#include "practice/battle/Battles.h"
#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/States.h"
#include "practice/task/MainTask.h"
#include "practice/World.h"

/// The story. A new player begins with its prologue; the others have passed the first chapter and begun the
/// second. She wins all its battles.
namespace Practice {
namespace {

namespace Steps = YRTaskStepDataManager;

constexpr int prologue = ChapterRow::prologue, herSide = 2;

// In a chapter that is done, task and step stay at the last ones, so its last step can be played
// again.
struct Place {
  int chapter = 0, task = 0, step = 0, difficulty = 1;
  bool isDone = false;
};

// A chapter without an entry is not open. The count of steps runs on across all chapters.
struct Story {
  std::map<int, Place> chapters;
  int stepsPlayed = 0;
};

const YRTaskChapterJsonModel& StoryChapters() {
  return ModelManager::GetJsonModel(YRDefine::JSON::task_chapter);
}
const YRTaskListJsonModel& StoryTasks() { return ModelManager::GetJsonModel(YRDefine::JSON::task_list); }

Place BeginningOf(int chapter, int difficulty = 1) {
  const int task = StoryTasks().GetChapterFirstTaskId(chapter);
  return {chapter, task, Steps::GetFirstStepByTaskId(chapter, task), difficulty};
}

// Takes the chapter's highest difficulty, so that playing its last step again does not start a
// harder round.
Place EndOf(int chapter) {
  const int task = StoryTasks().GetChapterLastTaskId(chapter);
  return {chapter, task, Steps::GetLastStepByTaskId(chapter, task), StoryChapters()[chapter].difficulty,
          true};
}

// Looks at the level only while the map is empty, so a later rise in level opens nothing here.
// Other methods must come through this one, or they may find no chapters yet.
std::map<int, Place>& Known(Story& story, const Player& player) {
  if (!story.chapters.empty()) return story.chapters;
  if (player.level == 1)
    story.chapters = {{prologue, BeginningOf(prologue)}};
  else
    story.chapters = {{prologue, EndOf(prologue)}, {1, EndOf(1)}, {2, BeginningOf(2)}};
  return story.chapters;
}

Bytes TellStory(Story& story, const Player& player) {
  std::vector<Bytes> rows;
  for (const auto& [id, place] : Known(story, player))
    rows.push_back(
        {I32(id), I32(place.task), I32(place.step), U8(place.isDone ? 1 : 0), U8(place.difficulty)});
  return List8(rows);
}

/// Behind its last step a chapter begins again at the next level, and the chapter after it opens.
Place Advance(std::map<int, Place>& chapters, int chapter) {
  Place& place = chapters[chapter];
  if (const int next = Steps::GetNextStepById(chapter, place.step)) {
    place.step = next;
    return place;
  }
  if (const int next = StoryTasks().GetChapterNextTaskId(chapter, place.task)) {
    place.task = next;
    place.step = Steps::GetFirstStepByTaskId(chapter, next);
    return place;
  }
  if (place.difficulty < StoryChapters()[chapter].difficulty)
    place = BeginningOf(chapter, place.difficulty + 1);
  else
    place.isDone = true;
  // A next chapter that is already open keeps its place, as try_emplace does not overwrite. The
  // place returned is the one in that chapter, not in the one just finished.
  const int next = StoryChapters().GetNextChapterData(chapter)->cid;
  return chapters.try_emplace(next, BeginningOf(next)).first->second;
}

/// Some steps end with a box, each time with something else in it.
enum Box : std::uint8_t { NoBox, BoxOfExp, BoxOfSilver, BoxOfACard, EmptyBox, boxes };

// With 50 for vc and 20 for exp, BoxOfSilver makes "A_50_50,B_20_0", and BoxOfExp
// "A_50_0,B_20_20".
std::string AwardOf(const TaskStepRow& step, Box box) {
  constexpr int endOfPrologue = 21001;  // what drops there; the guide needs the book
  const std::string_view card = step.dropId == endOfPrologue ? "C_2999_1_1" : "C_1003_1_1";
  return fmt::format("A_{}_{},B_{}_{}{}", step.vc, box == BoxOfSilver ? step.vc : 0, step.exp,
                     box == BoxOfExp ? step.exp : 0, box == BoxOfACard ? fmt::format(",{}", card) : "");
}

/// The find that the last step of a task announces: the first card of that kind with that many stars.
std::string FindOf(const TaskStepRow& step) {
  constexpr int anybody = 1, treasure = 5, partOfATreasure = 31, guards = 8;
  const DropRow* const drop = ModelManager::GetJsonModel(YRDefine::JSON::drop).Find(step.dropId);
  if (!drop) return "";
  // A drop that begins with "3_4" looks for equipment of group 3 and quality 4. The result brings
  // its own comma, since it is appended to the text of AwardOf.
  const Fields found{drop->drop, "_"};
  const auto kind = static_cast<int>(found.Number(0));
  if (kind == partOfATreasure) return ",D_6301_1";
  const auto cards =
      kind > anybody && kind <= treasure
          ? ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define).GetEquipCardsByGroupType(kind)
          : ModelManager::GetJsonModel(YRDefine::JSON::card_define)
                .GetCanDropCardByGroupType(kind == anybody ? guards : kind);
  const auto card = std::ranges::find(cards, found.Number(1), &CardRow::quality);
  return card == cards.end() ? "" : fmt::format(",C_{}_{}_1", (*card)->cid, (*card)->type);
}

/// The last speaker in a step before its battle is the opponent: the name before the colon, and the card.
std::int64_t FightOver(Reply& reply, const Place& place) {
  constexpr std::string_view colon = "：";
  Battle battle{.opponent = "Masked Guest", .card = 102};
  // Runs to the end without a break, so that a later speaker replaces an earlier one. If no line
  // qualifies, the guest set above remains.
  for (const TaskDialogRow* line : YRTaskDialogDataManager::GetAllDialogByStepId(place.chapter, place.step)) {
    const auto speaker = static_cast<int>(YRUtils::ToNumber(line->iconId));
    const std::size_t end = line->content.find(colon);
    if (speaker == 0 || line->pos == herSide || end == std::string::npos) continue;
    battle.opponent = line->content.substr(0, end);
    battle.card = speaker;
  }
  return Fight(reply, battle).report;
}

void PlayStep(Reply& reply, std::int32_t chapter) {
  constexpr int tooWeak = 3031;
  const auto& player = reply.World<Player>();
  auto& story = reply.World<Story>();
  auto& chapters = Known(story, player);
  const auto place = chapters.find(chapter);
  const TaskStepRow* step =
      place == chapters.end() ? nullptr : Steps::GetTaskStepDataById(chapter, place->second.step);
  if (!step) return reply.Problem("plays a chapter of the story that is not open");
  // A refusal here leaves her place and the turn of the boxes as they were.
  if (!Spend(reply, Meter::Strength, step->strength)) return reply.Refuse(tooWeak);

  const std::int64_t battle = step->judge.empty() ? 0 : FightOver(reply, place->second);
  // Kept from before the award, because player is a reference and would show the new level
  // afterwards.
  const int level = player.level;
  // Steps one to five bring NoBox to EmptyBox in the order of the enum, and the sixth begins again
  // with NoBox.
  const auto box = static_cast<Box>(story.stepsPlayed++ % boxes);
  // Must be read before Advance, which can raise the difficulty of this same place.
  const bool bringsMore = chapter != prologue && place->second.difficulty == 1;
  const Bytes award = Given(reply, AwardOf(*step, box) + (bringsMore ? FindOf(*step) : ""));
  const Place next = Advance(chapters, chapter);
  reply.PushState(3015);
  if (next.task != step->taskId && chapter != prologue) CountForTask(reply, "A");
  reply.Add(I32(next.chapter), U8(next.difficulty), I32(next.task), I32(next.step), U8(next.isDone ? 1 : 0),
            U8(box), award, U8(player.level > level ? 1 : 0), I64(battle), I32(step->strength));
}

const Answers storyAnswers{{1091, PlayStep}};
const States storyStates{StatesFor::Request, {{3015, TellStory}}};

}  // namespace
}  // namespace Practice
