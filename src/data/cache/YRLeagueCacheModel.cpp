/*
 * Caches the player's family data. Whole lists from the server replace maps keyed by id, and later
 * single updates change an entry only if it is already there. Quiz counts and rewards are worked
 * out from the answers on each call, not stored. Only the application number and the quiz answers
 * send an event when they change.
 */
#include "data/cache/YRLeagueCacheModel.h"

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/cache/FindIn.h"
#include "define/Events.h"
#include "platform/Events.h"

YRLeagueCacheModel& YRCacheManager::GetLeagueCacheModel() { return Model<YRLeagueCacheModel>(); }

using ModelManager::GetJsonModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

namespace {

template <class Row, class Id>
std::map<int, Row> ById(const std::vector<Row>& rows, Id Row::* id) {
  std::map<int, Row> map;
  // If an id comes twice, the later row wins.
  for (const Row& row : rows) map[row.*id] = row;
  return map;
}

}  // namespace

// The family.

void YRLeagueCacheModel::UpdateApplyNumber(int applications) {
  applyNumber = applications;
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateapplynumber);
}

bool YRLeagueCacheModel::GetIsMaxLevel() const {
  // The highest level is the one whose successor is not in the table: at level 9 the lookup asks
  // for 10.
  return !GetJsonModel(YRDefine::JSON::league_level).GetItemInfoByLevel(GetLeagueLevel() + 1);
}

void YRLeagueCacheModel::ClearWhenExitLeague() {
  SetLeagueId(0);
  build_bufs.clear();
  // Reset, not just emptied: without a list, single updates and lookups do nothing until the
  // server sends a new one.
  assignment_compelete.reset();
  role_practice_skill.clear();
  applyNumber = 0;
  collage.clear();
  collage_deadline = 0;
  contribution_totoal = contribution_remain = 0;
  nWarValue = 0;
}

// Blessings, assignments and skills.

void YRLeagueCacheModel::UpdateBufsData(const std::vector<LeagueBuff>& buffs) {
  build_bufs = ById(buffs, &LeagueBuff::building_id);
}

const LeagueBuff* YRLeagueCacheModel::GetBuildEnActiveInfoByBuildID(int building) const {
  return FindIn(build_bufs, building);
}

void YRLeagueCacheModel::UpdateAssignmentData(const std::vector<LeagueAssignment>& assignments) {
  assignment_compelete = ById(assignments, &LeagueAssignment::task_id);
}

void YRLeagueCacheModel::UpdateSingleAssignmentData(int task, int state) {
  if (!assignment_compelete) return;
  const auto found = assignment_compelete->find(task);
  if (found != assignment_compelete->end()) found->second.task_state = static_cast<std::uint8_t>(state);
}

const LeagueAssignment* YRLeagueCacheModel::GetBuildEnActiveInfoByAssignmentID(int task) const {
  return assignment_compelete ? FindIn(*assignment_compelete, task) : nullptr;
}

void YRLeagueCacheModel::UpdatePracticeData(const std::vector<LeaguePractice>& skills) {
  role_practice_skill = ById(skills, &LeaguePractice::practice_id);
}

void YRLeagueCacheModel::UpdateSinglePracticeInfo(const LeaguePractice& skill) {
  const auto found = role_practice_skill.find(skill.practice_id);
  if (found != role_practice_skill.end()) found->second = skill;
}

int YRLeagueCacheModel::GetLeaguePracticeLevel(int skill) const {
  const LeaguePractice* practice = FindIn(role_practice_skill, skill);
  // A skill that is not in the map counts as level 0.
  return practice ? practice->practice_level : 0;
}

// The study quiz.

void YRLeagueCacheModel::UpdateCollageDatas(const CollageSeries& series) {
  collage_deadline = series.deadline;
  collage.clear();  // the server always sends the whole series
  for (const std::string_view text : YRUtils::split(series.answers, ",")) {
    // "12_1,13_2" becomes two answers, {12, 1} and {13, 2}.
    const Fields answer{text, "_"};
    collage.push_back({static_cast<int>(answer.Number(0)), static_cast<int>(answer.Number(1))});
  }
  CreateAndSendUserDefinedEvent(YRDefine::Event::collage_answers_update);
}

int YRLeagueCacheModel::CountAnswers(CollageAnswer::Status status) const {
  return static_cast<int>(std::ranges::count(collage, int{status}, &CollageAnswer::question_status));
}

std::int64_t YRLeagueCacheModel::SumOfRewards(std::size_t field) const {
  const auto& questions = GetJsonModel(YRDefine::JSON::collage_questions);
  std::int64_t sum = 0;
  // Only right answers count. The field picks one number from the question's reward text: for
  // "10_5", field 0 adds 10 and field 1 adds 5.
  for (const CollageAnswer& answer : collage)
    if (answer.question_status == CollageAnswer::Right)
      sum += Fields{questions[answer.question_id].sreward, "_"}.Number(field);
  return sum;
}

bool YRLeagueCacheModel::CheckCollageDone() const {
  constexpr std::size_t questionsOfASeries = 20;
  // Both must hold: a full series and a deadline that has been reached. The deadline is widened
  // before it is multiplied, because 1700000000 * 1000 does not fit into 32 bits. After
  // ClearWhenExitLeague the deadline is 0 and would pass, so it is the size check that gives
  // false.
  return collage.size() >= questionsOfASeries &&
         std::int64_t{collage_deadline} * 1000 <= YRUtils::GetCurrServerTime();
}
