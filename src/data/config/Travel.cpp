/*
 * Walks the chains of maps, levels and gates, and sorts the lines spoken at a gate. A link is
 * stored on the later row, so going forward means searching for the row whose `pid` is the current
 * id, and searching for 0 finds the start of a chain.
 */
#include "data/config/Travel.h"

#include <algorithm>

#include "platform/tables/TableReader.h"

template struct TableName<YRJourneyMapJsonModel>;
template struct TableName<YRJourneyLevelJsonModel>;
template struct TableName<YRJourneyGateJsonModel>;
template struct TableName<YRJourneyDialogJsonModel>;
template struct TableName<YRJourneyMapTimeJsonModel>;

namespace {

constexpr int normalMap = 1;

// With gates 11, 12 and 13 whose `pid` are 0, 11 and 12, id 0 gives 11, id 11 gives 12, and id 13
// gives null as nothing follows it.
template <class Row>
const Row* FindFollower(const Selection<Row>& chain, int id) {
  const auto found = std::ranges::find(chain, id, &Row::pid);
  return found == chain.end() ? nullptr : *found;
}

}  // namespace

int YRJourneyMapJsonModel::GetFirstMapId() const {
  // The type is tested too, because a map that is open for a time only may also have `pid` 0.
  const auto first = std::ranges::find_if(
      *this, [](const TravelMapRow& map) { return map.pid == 0 && map.ntype == normalMap; });
  return first == end() ? 0 : first->cid;
}

int YRJourneyLevelJsonModel::GetFirstLevelByMapId(int mapId) const {
  const TravelLevelRow* first = FindFollower(byMap[mapId], 0);
  return first ? first->lid : 0;
}

const TravelLevelRow* YRJourneyLevelJsonModel::GetLevelInfoByMapIdAndLevelId(int mapId, int levelId) const {
  const TravelLevelRow* level = Find(levelId);
  // Level ids are looked up in the whole table, so a level of another map is found as well and has
  // to be turned down here.
  return level && level->cid == mapId ? level : nullptr;
}

int YRJourneyGateJsonModel::GetPreGateIdxByLevelIdAndGateId(int levelId, int gateId) const {
  const Selection<TravelGateRow>& gates = byLevel[levelId];
  const auto found = std::ranges::find(gates, gateId, &TravelGateRow::pid);
  // The index counts from 0 and the result from 1, which leaves 0 free for "no gate follows". In
  // the chain 11, 12, 13, gate 11 gives 2 and gate 13 gives 0.
  return found == gates.end() ? 0 : static_cast<int>(found - gates.begin()) + 1;
}

const TravelGateRow* YRJourneyGateJsonModel::GetNextGateInfoByLevelIdAndGateId(int levelId,
                                                                               int gateId) const {
  return FindFollower(byLevel[levelId], gateId);
}

void YRJourneyDialogJsonModel::Index() {
  byGate.Fill(*this, &TravelLineRow::gid);
  // Lines with the same `idx` keep their order, as the sort is stable.
  for (auto& [gate, lines] : byGate) SortBy(lines, &TravelLineRow::idx);
}
