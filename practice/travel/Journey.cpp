/*
 * Keeps the player's progress over the travel maps and answers request 1187 with it. It lives in
 * one Journey of the World, which is filled on first use, so the code here reaches it through Of.
 * A battle at a gate asks FindNextGate where she stands, and PassGate records the gate; behind the
 * last gate of a level, Pass opens what follows. State 3071 is pushed once a change is complete.
 */
#include "practice/travel/Journey.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Travel.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/States.h"
#include "practice/task/MainTask.h"

namespace Practice {
namespace {

const auto& Maps() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyMap); }
const auto& Levels() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel); }
const auto& Gates() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyGate); }

// Rows are chained by pid, the id of their predecessor. Passing a level twice does no harm:
// try_emplace keeps the progress of a level already reached, and openMaps is a set.
void Pass(Journey& journey, const TravelLevelRow& level) {
  journey.levels[level.lid].isPassed = true;
  const auto next = std::ranges::find(Levels(), level.lid, &TravelLevelRow::pid);
  if (next != Levels().end()) {
    journey.levels.try_emplace(next->lid);
    return;
  }
  // No level names this one as its predecessor, so it ends its map, and the map that follows is
  // opened.
  const auto map = std::ranges::find(Maps(), level.cid, &TravelMapRow::pid);
  if (map != Maps().end()) journey.openMaps.insert(map->cid);
}

/// Of the levels she hears only about those of the map where she is.
const States journeyStates{
    StatesFor::Request,
    {{3071, [](Journey& known, const Player& player) {
        // Of may have to fill the journey first, hence the argument that isn't const.
        const Journey& journey = known.Of(player);
        std::vector<Bytes> maps, levels;
        for (const int map : journey.openMaps) maps.push_back(I32(map));
        for (const auto& [id, level] : journey.levels)
          if (Levels()[id].cid == journey.map)
            levels.push_back({I32(id), I32(level.lastGate), I32(level.farthestGate), U8(level.isPassed)});
        return Bytes{I32(The<Clock>().DateSeconds()), List16(maps), I32(journey.map), U8(1), List16(levels)};
      }}}};

/// Map 0 is the one where she is.
void LookAtMap(Reply& reply, std::uint8_t kind, std::int32_t map) {
  CheckKind(reply, kind, map);
  Journey& journey = reply.World<Journey>().Of(reply.World<Player>());
  if (map != 0) {
    constexpr int openAtTimes = 2;
    // Kind 2 gets past the check for open maps, but the map isn't added to openMaps by that.
    if (!journey.openMaps.contains(map) && kind != openAtTimes) return reply.Refuse(notFarEnough);
    journey.map = map;
    journey.levels.try_emplace(Levels().GetFirstLevelByMapId(map));
  }
  reply.PushState(3071);
}

const Answers journeyAnswers{{1187, LookAtMap}};

}  // namespace

Journey& Journey::Of(const Player& player) {
  // A map other than 0 marks a journey already filled; what follows runs once.
  if (map != 0) return *this;
  map = Maps().GetFirstMapId();
  openMaps = {map};
  levels = {{Levels().GetFirstLevelByMapId(map), {}}};
  if (player.isNew) return *this;
  // Passing the whole first map opens the next one, so the highest open id is where she goes on.
  for (const TravelLevelRow* level : Levels().GetAllLevelListByMapId(map)) Pass(*this, *level);
  map = *openMaps.rbegin();
  const TravelLevelRow* const first = Levels().Find(Levels().GetFirstLevelByMapId(map));
  if (first) Pass(*this, *first);
  return *this;
}

void CheckKind(Reply& reply, int kind, int map) {
  if (Maps()[map].ntype != kind) reply.Problem("that map is of another kind");
}

const TravelGateRow* FindNextGate(Reply& reply, int level) {
  const Journey& journey = reply.World<Journey>().Of(reply.World<Player>());
  const auto reached = journey.levels.find(level);
  // The search starts behind lastGate, which is 0 both on a fresh level and on one passed to its
  // end.
  return reached == journey.levels.end()
             ? nullptr
             : Gates().GetNextGateInfoByLevelIdAndGateId(level, reached->second.lastGate);
}

void PassGate(Reply& reply, const TravelGateRow& gate) {
  Journey& journey = reply.World<Journey>().Of(reply.World<Player>());
  Journey::Level& level = journey.levels[gate.lid];
  level.lastGate = gate.gid;
  // A repeated run starts at low gates again and must not lower the farthest one.
  level.farthestGate = std::max(level.farthestGate, gate.gid);
  if (!Gates().GetNextGateInfoByLevelIdAndGateId(gate.lid, gate.gid)) {
    // Back to 0, so that the level can be fought from its first gate again.
    level.lastGate = 0;
    Pass(journey, Levels()[gate.lid]);
  }
  reply.PushState(3071);
  CountForTask(reply, "I");
}

std::string FindsAt(const TravelGateRow& gate) {
  const int map = Levels()[gate.lid].cid;
  // On map 3 with a drop of "6303_1" this gives "A_450,B_60,D_6303_1".
  std::string awards = fmt::format("A_{},B_{}", 150 * map, 20 * map);
  for (const std::string_view found : YRUtils::split(gate.drop, ",")) awards += fmt::format(",D_{}", found);
  return awards;
}

}  // namespace Practice
