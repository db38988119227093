/*
 * Lists the family's tasks and settles those that the player hands in. The first field of a task's
 * need decides how: some kinds take cards or coins when the task is finished, the others compare a
 * count with the number asked. Part of these counts is gathered by deedsAreCounted, which watches
 * the replies to other requests; the rest is asked of the cards, the study and the daily limits.
 * MissingFor serves both the list and the finishing, so a task shown as ready also passes the
 * check. The state starts anew each day.
 */
#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <set>

#include "common/Fields.h"
#include "data/config/Family.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/Study.h"
#include "practice/Goods.h"
#include "practice/player/Limits.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The family's tasks: gifts of cards and coins, and deeds that are counted.
namespace Practice {
namespace {

struct Assignments {
  std::set<int> done;
  int fightsWon = 0;             // in the palace
  std::map<int, int> examiners;  // beaten, by their grade
};

const auto& Tasks() { return ModelManager::GetJsonModel(YRDefine::JSON::league_assignment); }

// What is counted.

const Consequence deedsAreCounted{[](Reply& reply) {
  constexpr int palaceFight = 1206, nextRank = 1207, ownExaminer = 1209;
  // A refused request is not a deed.
  if (reply.errorCode != 0) return;
  auto& tasks = reply.World<House>().Get<Assignments>();
  if (reply.id == palaceFight) {
    ZAVByteArray result{ZAVByteArray::Endian::Big, reply.body.raw};
    // Fields are read in turn, so the name has to be read, though it isn't used, to reach the
    // result behind it.
    result.GetUtf8View();  // the rival's name
    if (result.GetByteBool()) ++tasks.fightsWon;
  }
  if (reply.id == nextRank || reply.id == ownExaminer)
    ++tasks.examiners[reply.World<Player>().officerRank];  // examiners always lose
}};

/// Cards of a type that stand in no team.
std::int64_t SpareCards(Reply& reply, std::int64_t type) {
  return std::ranges::count_if(reply.World<Cards>().all, [type](const Card& card) {
    return card.type == type && card.places == "0,0,0";
  });
}

std::int64_t DoneFor(Reply& reply, const Fields& need) {
  constexpr int wateredToday = 54;
  const auto& tasks = reply.World<House>().Get<Assignments>();
  if (need[0] == "w") return TimesToday(reply, wateredToday);
  if (need[0] == "q") return reply.World<Study>().RightAnswers();
  if (need[0] == "f") return tasks.fightsWon;
  // A capital K only counts cards that she holds, while the small k in TakeWhatIsAsked takes them
  // away.
  if (need[0] == "K") return SpareCards(reply, need.Number(1));
  std::int64_t beaten = 0;
  // Higher grades count as well: if grade 5 is asked and she beat two of grade 4, one of 6 and one
  // of 7, the result is 2.
  for (const auto& [grade, count] : tasks.examiners)
    if (grade >= need.Number(1)) beaten += count;
  return beaten;
}
std::int64_t MissingFor(Reply& reply, const FamilyAssignmentRow& task) {
  const Fields need{task.b, "_"};
  const bool isCounted = need[0] != "k" && need[0] != "i" && need[0] != "j";
  if (!isCounted) return 0;
  // The number asked is the last field, whatever stands between. With f_3 and one fight won, 2 are
  // missing; more than enough gives 0, not a negative number.
  return std::max<std::int64_t>(need.Number(need.size() - 1) - DoneFor(reply, need), 0);
}

void ListAssignments(Reply& reply) {
  std::vector<Bytes> rows;
  for (const FamilyAssignmentRow& task : Tasks()) {
    const bool isDone = reply.World<House>().Get<Assignments>().done.contains(task.a);
    const std::int64_t missing = isDone ? 0 : MissingFor(reply, task);
    // An unfinished count goes out as its kind and what is missing, such as f_2. An empty text
    // means that nothing more has to be counted, which holds for gifts from the start.
    rows.push_back(
        {I32(task.a), Text(missing > 0 ? fmt::format("{}_{}", task.b[0], missing) : ""), U8(isDone ? 2 : 0)});
  }
  reply.Add(List32(rows));
}

// What is handed in.

/// Cards that stand in a team are not given away.
bool TakeCardsFor(Reply& reply, const Fields& need, std::string_view uuids) {
  // The cards are only collected here and taken after the last check, so a refusal leaves her all
  // of them. The need names type, id and number, in this order.
  std::vector<std::int64_t> given;
  for (const std::string_view uuid : Fields{uuids, "_"}) {
    const Card* card = FindCard(reply, YRUtils::ToNumber(uuid));
    if (!card || card->type != need.Number(1) || card->id != need.Number(2) || card->places != "0,0,0")
      return reply.Problem("a card that is not meant to be given away"), false;
    given.push_back(card->uuid);
  }
  if (std::ssize(given) != need.Number(3)) return reply.Refuse(somethingMissing), false;
  TakeCards(reply, given);
  return true;
}

bool TakeWhatIsAsked(Reply& reply, const FamilyAssignmentRow& task, std::string_view cards) {
  const Fields need{task.b, "_"};
  if (need[0] == "k") return TakeCardsFor(reply, need, cards);
  if (!cards.empty()) reply.Problem("cards for an assignment that doesn't name them");
  if (need[0] == "i") return Pay(reply, Coin::Silver, need.Number(1));
  if (need[0] == "j") return Pay(reply, Coin::Yuanbao, need.Number(1));
  // The comma sends the refusal first and then makes false the value returned.
  if (MissingFor(reply, task) > 0) return reply.Refuse(somethingMissing), false;
  return true;
}

void FinishAssignment(Reply& reply, std::int32_t id, std::string_view cards) {
  const FamilyAssignmentRow* task = Tasks().Find(id);
  if (!task) return reply.Problem("an unknown assignment");
  auto& done = reply.World<House>().Get<Assignments>().done;
  // This stands before the taking, so that a repeated request costs nothing. The task is marked as
  // done only after the taking has succeeded, and stays open otherwise.
  if (done.contains(id)) return reply.Refuse(alreadyDone);
  if (!TakeWhatIsAsked(reply, *task, cards)) return;
  done.insert(id);
  GiveContribution(reply, task->d);
  Remember(reply, 11, "");
  reply.Add(I32(id));
}

const NewDay assignmentsOfToday{[](Reply& reply) {
  reply.World<House>().Get<Assignments>() = {};
  reply.World<Study>() = {};  // yesterday's answers would count
}};

const Answers assignmentAnswers{{1374, ListAssignments}, {1376, FinishAssignment}};

}  // namespace
}  // namespace Practice
