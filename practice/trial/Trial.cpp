/*
 * Runs the daily trials, whose single Trial record holds the level reached and the fights of
 * today. A trial is fought at the current level, fought at the next one, or finished for Yuanbao
 * without a battle, and all three ways count against the same daily limit from the row of the
 * level. A new day resets the count and keeps the level. The ranking puts the player behind a list
 * of other people.
 */
#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Characters.h"
#include "data/config/Contests.h"
#include "data/config/Levels.h"
#include "practice/Answers.h"
#include "practice/battle/Battles.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/Paging.h"
#include "practice/player/NewDay.h"
#include "practice/World.h"

/// The trial for experience.
namespace Practice {
namespace {

struct Trial {
  std::int32_t level = 1;
  std::int16_t foughtToday = 0;

  const TrialRow& Row() const { return ModelManager::GetJsonModel(YRDefine::JSON::ExpCopyLevel)[level]; }
  // Level 3 brings 12000. The battle and the paid finish both take the amount from here.
  std::int64_t Experience() const { return 4000 * level; }
};

const NewDay trialsOfToday{[](Reply& reply) { reply.World<Trial>().foughtToday = 0; }};

/// Counts one more, unless there were enough.
bool BeginTrial(Reply& reply) {
  auto& trial = reply.World<Trial>();
  // The limit is that of the level held at the moment of the call. The trial is counted before its
  // battle, so a lost one is used up as well.
  if (trial.foughtToday >= trial.Row().nchallengenum) return reply.Refuse(enoughForToday), false;
  ++trial.foughtToday;
  return true;
}

// Foretells whether the award will raise her level, so it must be called before the award is
// given. At the highest level of the table there is no next row, and the answer is false.
bool MakesLevelUp(Reply& reply, std::int64_t experience) {
  const auto& player = reply.World<Player>();
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp);
  const LevelRow* const level = levels.Find(player.level);
  return level && levels.Find(player.level + 1) && player.exp + experience >= level->exp;
}

void FightTrial(Reply& reply) {
  const auto& trial = reply.World<Trial>();
  const std::int64_t experience = trial.Experience();
  // Worked out ahead of the answer, because Fight is given the same experience as its award.
  const bool rises = MakesLevelUp(reply, experience);
  reply.Add(I32(trial.level), I16(trial.foughtToday), U8(0),
            I64(Fight(reply, {.monster = trial.Row().nmid, .ifWon = fmt::format("B_{}", experience)}).report),
            U8(rises));
}

void AdvanceTrial(Reply& reply) {
  auto& trial = reply.World<Trial>();
  const int next = trial.Row().nsuffcopylv;
  const auto& rows = ModelManager::GetJsonModel(YRDefine::JSON::ExpCopyLevel);
  // A next level of 0 means that there is none, and it is tested first so that no row 0 is looked
  // up.
  if (next == 0 || reply.World<Player>().level < rows[next].nrolelv) return reply.Refuse(notFarEnough);
  if (!BeginTrial(reply)) return;
  // Set only after BeginTrial, which therefore counts by the old level's limit, and before
  // FightTrial, which has to use the new level's monster. The new level stays hers however the
  // battle ends.
  trial.level = next;
  FightTrial(reply);
}

void FinishTrial(Reply& reply) {
  auto& trial = reply.World<Trial>();
  // BeginTrial isn't used here because it counts at once; this way a failed payment costs no
  // trial.
  if (trial.foughtToday >= trial.Row().nchallengenum) return reply.Refuse(enoughForToday);
  if (!Pay(reply, Coin::Yuanbao, trial.Row().nautomoney)) return;
  ++trial.foughtToday;
  const bool rises = MakesLevelUp(reply, trial.Experience());
  reply.Add(I16(trial.foughtToday), Given(reply, fmt::format("B_{}", trial.Experience())), U8(rises));
}

void RankTrials(Reply& reply, std::int32_t page, std::int16_t perPage) {
  const auto row = [](const Person& person, int level) {
    return Bytes{I32(person.id), Text(person.name), I16(person.level), U8(person.gender), Text(person.head),
                 U8(person.vip), U8(person.rank),   U8(person.camp),   I32(level),        Text("")};
  };
  constexpr int best = 16;
  std::vector<Bytes> rows;
  for (const Person& person : reply.World<People>().all)
    if (const int level = best - 1 - static_cast<int>(rows.size()); level > 0)
      rows.push_back(row(person, level));
  const int own = reply.World<Trial>().level;
  // Her own row comes last, whatever her level is.
  rows.push_back(row(PersonOf(reply, ""), own));
  // The count is that of all rows, taken before the page is cut out.
  reply.Add(I32(own), I16(static_cast<std::int16_t>(rows.size())));
  const auto shown = TurnTo(reply, rows, page, perPage);
  reply.Add(List32(shown));
}

const Answers trialAnswers{
    {1530,
     [](Reply& reply) {
       const auto& trial = reply.World<Trial>();
       reply.Add(I32(trial.level), I16(trial.foughtToday), U8(2));
     }},
    {1531,
     [](Reply& reply) {
       if (BeginTrial(reply)) FightTrial(reply);
     }},
    {1532, AdvanceTrial},
    {1533, FinishTrial},
    {1534, RankTrials},
};

}  // namespace
}  // namespace Practice
