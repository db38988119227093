/*
 * Runs a board of nine cells that are filled one after another. A cell gets a task with Accept,
 * may exchange it with Swap, is paid out by Deliver and has its card turned by TurnCard; FinishAll
 * brings the whole board to that end at once. All of them work on the Tribute record, and after a
 * change state 3046 sends the board anew. A new day empties it.
 */
#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Levels.h"
#include "data/config/TributeTasks.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/World.h"

/// The palace tribute. A task is done by itself, some seconds after a look at the board.
namespace Practice {
namespace {

constexpr std::int16_t expired = 5711;  // the error code

// The order counts: "at least Delivered" is how the code asks whether a cell has been handed in,
// turned or not.
enum TributeState : std::uint8_t { Open, Accepted, Delivered, Turned };

struct Task {
  int id = 0;
  // A task written with nothing but its id starts out accepted, not done and without a picture;
  // Accept and Swap rely on that.
  TributeState state = Accepted;
  bool isDone = false;
  int picture = 0;
};
struct Tribute {
  std::map<int, Task> cells{{1, {.id = 1, .isDone = true}}};
  int lastTask = 1;
};

int NextTask(Tribute& tribute) {
  const auto count = static_cast<int>(ModelManager::GetJsonModel(YRDefine::JSON::dailyTask).Size());
  // Goes round the table from 1 to its size: with 30 tasks, 29 is followed by 30 and 30 by 1.
  return tribute.lastTask = tribute.lastTask % count + 1;
}

Bytes Board(const Tribute& tribute) {
  std::vector<Bytes> rows;
  for (const auto& [cell, task] : tribute.cells)
    rows.push_back(
        {U8(cell), I32(task.id), Text(task.isDone ? "" : "0/1"), U8(task.state), U8(task.picture)});
  return List32(rows);
}

const OfficialRankRow& Rank(Reply& reply) {
  return ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[reply.World<Player>().officerRank];
}

void ShowBoard(Reply& reply) {
  auto& tribute = reply.World<Tribute>();
  reply.Add(Board(tribute));
  constexpr double secondsToDoIt = 4;
  // The cells are copied as they are now. Four seconds later only a task with the same id and
  // state in the same cell becomes done, so one swapped in meanwhile needs another look at the
  // board.
  reply.Later(secondsToDoIt, [seen = tribute.cells](Reply& later) {
    for (auto& [cell, task] : later.World<Tribute>().cells)
      if (const auto known = seen.find(cell); known != seen.end())
        task.isDone |= known->second.id == task.id && known->second.state == task.state;
    later.PushState(3046);  // the main scene's button shines
  });
}

/// The task of a cell in that state, or a problem.
Task* Find(Reply& reply, int cell, TributeState state) {
  auto& cells = reply.World<Tribute>().cells;
  const auto found = cells.find(cell);
  // The pointer stays good when other cells are added, since a std::map doesn't move its entries,
  // but not after the board is cleared.
  if (found != cells.end() && found->second.state == state) return &found->second;
  reply.Refuse(expired);
  return nullptr;
}

void Accept(Reply& reply, std::uint8_t cell) {
  auto& tribute = reply.World<Tribute>();
  const auto before = tribute.cells.find(cell - 1);
  // Cell 4 opens once cell 3 is delivered; cell 1 has nobody before it.
  const bool isNext = cell == 1 || (before != tribute.cells.end() && before->second.state >= Delivered);
  if (cell < 1 || cell > 9 || !isNext || tribute.cells.contains(cell)) return reply.Refuse(expired);
  const int id = NextTask(tribute);
  tribute.cells[cell] = {.id = id};
  reply.PushState(3046);
  reply.Add(U8(cell), I32(id));
}

void Swap(Reply& reply, std::uint8_t cell) {
  Task* task = Find(reply, cell, Accepted);
  // The price is that of the task given away. Find has already refused when there is no such task,
  // and nothing is replaced before the payment succeeds.
  if (!task || !Pay(reply, Coin::Silver, ModelManager::GetJsonModel(YRDefine::JSON::dailyTask)[task->id].vc))
    return;
  *task = {.id = NextTask(reply.World<Tribute>())};
  reply.PushState(3046);
  reply.Add(U8(cell), I32(task->id));
}

void Deliver(Reply& reply, std::uint8_t cell) {
  Task* task = Find(reply, cell, Accepted);
  if (!task) return;
  task->state = Delivered;
  // The rank's reward holds one award per cell, parted by "#", and cell 1 takes field 0.
  Given(reply, Fields{Rank(reply).reward, "#"}[static_cast<std::size_t>(cell - 1)]);
  const auto& cells = reply.World<Tribute>().cells;
  // This can come true only with the delivery that completes the board, because Find accepts no
  // cell twice. So the award for all is given once here.
  const bool isLast = cells.size() == 9 && std::ranges::all_of(cells, [](const auto& each) {
                        return each.second.state >= Delivered;
                      });
  if (isLast) Given(reply, Rank(reply).rewardAll);
  reply.PushState(3046);
  reply.Add(U8(cell), U8(isLast));
}

/// There is something below every other card.
void TurnCard(Reply& reply, std::uint8_t cell) {
  Task* task = Find(reply, cell, Delivered);
  if (!task) return;
  const bool hasAward = cell % 2 == 1;
  // Read before the award, which may raise it; the answer compares the two.
  const int levelBefore = reply.World<Player>().level;
  if (hasAward) Given(reply, Rank(reply).rewardPic);
  task->state = Turned;
  // Pictures run from 1 to 6: cell 5 shows 6 and cell 6 shows 1.
  task->picture = 1 + cell % 6;
  reply.PushState(3046);
  reply.Add(U8(cell), U8(task->picture), U8(hasAward), U8(reply.World<Player>().level > levelBefore));
}

void FinishAll(Reply& reply) {
  auto& tribute = reply.World<Tribute>();
  for (int cell = 1; cell <= 9; ++cell) {
    // Creates the cells not reached yet. Their id is 0, and they draw a task below, while the
    // others keep theirs.
    Task& task = tribute.cells[cell];
    if (task.id == 0) task.id = NextTask(tribute);
    task = {.id = task.id, .state = Turned, .isDone = true, .picture = 1 + cell % 6};
  }
  reply.PushState(3046);
  reply.Add(Given(reply, Rank(reply).rewardAll));
}

const Answers tributeAnswers{{1322, Accept}, {1323, Deliver},   {1324, TurnCard},
                             {1325, Swap},   {1326, ShowBoard}, {1327, FinishAll}};

const States tributeStates{StatesFor::Request, {{3046, Board}}};
const NewDay nextBoard{[](Reply& reply) {
  // Just the cells go; lastTask stays, so the new board continues with the tasks that follow.
  reply.World<Tribute>().cells.clear();
  reply.PushState(3046);
}};

}  // namespace
}  // namespace Practice
