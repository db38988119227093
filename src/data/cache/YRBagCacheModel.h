#pragma once

#include <cstddef>
#include <cstdint>
#include <map>
#include <unordered_map>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "data/cache/YRCardItemModel.h"

/// Every card that the player owns. The cards of each type are always in the order in which the screens show
/// them: cards in a team first, then by quality, level and id. Whoever changes a card's level or
/// configuration calls `UpdateCardCacheTable`.
class YRBagCacheModel : public ZAVModelBase {
 public:
  /// The card with what the server has told of it: the same object as before while anybody holds it.
  CardPtr AddSingleCardData(YRCardItemModel told);
  void UpdateCardCacheTable(const YRCardItemModel& card);
  void OnCardPosChanged(const YRCardItemModel& card) { UpdateCardCacheTable(card); }

  void RemoveCardByUUID(std::int64_t uuid);
  void RemoveCardByUUIDTable(const std::vector<std::int64_t>& uuids);
  void RemoveCardByTypeAndId(int type, std::int64_t uuid);
  void RemoveCardByTypeAndUUIDTable(int type, const std::vector<std::int64_t>& uuids);

  /// The total that the server announces.
  int GetCardsCount() const { return card_count; }
  void SetCardsCount(int count) { card_count = count; }

  /// The card, or nothing.
  CardPtr GetCardItemByCardUId(std::int64_t uuid) const;
  const std::vector<CardPtr>& GetCardGroupByType(int type) const;
  std::vector<CardPtr> GetFilteredWholeDataListByType(int type,
                                                      const std::vector<std::int64_t>& excluded) const;

  // Spare cards: those that are in none of the teams.
  int GetCardCountNotInUseByTypeAndConfigId(int type, int cardId) const;
  int GetCardCountForReborn(int type, int cardId, std::int64_t exceptUuid) const;
  /// The cards that may be given away, by their ids: those that she has raised least come first.
  std::vector<std::int64_t> GetCanDropCardBytypeAndId(int type, int cardId) const;
  std::vector<CardPtr> GetCardDataCanBeUsedForStrengthen(const YRCardItemModel* target) const;
  bool AnyEquipNotBeEquiped(int type) const;

 private:
  std::unordered_map<std::int64_t, CardPtr> cards;
  std::map<int, std::vector<CardPtr>> card_cache_table;  // the ordered lists by card type
  int card_count = 0;

  static bool IsShownBefore(const CardPtr& a, const CardPtr& b);
  void Insert(const CardPtr& card);
  void TakeOut(int type, std::int64_t uuid);
  template <class Test>
  std::vector<CardPtr> Select(int type, const Test& test) const;
  std::vector<CardPtr> GetSpareCards(int type, int cardId) const;
};

namespace YRCacheManager {
YRBagCacheModel& GetBagDataModel();
}  // namespace YRCacheManager
