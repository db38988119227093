#pragma once

#include <cstdint>
#include <map>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "data/cache/YRCardItemModel.h"

/// The player's three teams and which of them fights now. A slot holds a role card and at most one card of
/// each equipment kind, which strengthens it. Slots count from 1.
class YRTeamCacheModel : public ZAVModelBase {
 public:
  static constexpr int teams = 3;

  int GetCurHaremId() const { return cur_harem_id; }
  void SetCurHaremId(int id);

  /// Puts a card into the teams that its position text names, and into no other.
  void AddCardModel(const CardPtr& card);

  // Changes of the current team.
  void RemoveCardModel(const CardPtr& card);
  void UpdateCardModelInTeamPos(int slot, const CardPtr& card);
  /// Exchanges a role card; without an outgoing one the new card takes the next free slot.
  void UpdateByRoleCardInAndOut(std::int64_t inUuid, std::int64_t outUuid);
  /// The values of the team's role cards have to be worked out anew.
  void DirtyAtkDfsValues(bool dirty);

  // The current team.
  int GetTeamCounts() const;
  int GetNextNullPos() const { return GetTeamCounts() + 1; }
  CardPtr GetCardModelByCardTypeAndPos(int type, int slot) const;
  std::vector<std::int64_t> GetCurTeamCardUidListByType(int type) const;
  std::vector<std::int64_t> GetTeamRoleCardUidList() const { return GetCurTeamCardUidListByType(1); }
  bool CheckRoleCardExistByOriginId(int originId) const;
  bool CheckEquipCardExist(int originId, int slot) const;
  bool IsAnyTeamerNotEquiped(int type) const;
  /// Works out the attack of every role card, so that the guide finds its first combination skill.
  void ForNewUserGuide();

 private:
  using Slots = std::map<int, CardPtr>;

  std::map<std::pair<int, int>, Slots> table;  // by card type and team
  int cur_harem_id = 1;

  const Slots& CurrentSlots(int type) const;
  static void Forget(Slots& slots, const YRCardItemModel& card);
  void Place(int slot, const CardPtr& card);
  void LogRoleCards(std::string_view title) const;
};

namespace YRCacheManager {
YRTeamCacheModel& GetTeamCacheModel();
}  // namespace YRCacheManager
