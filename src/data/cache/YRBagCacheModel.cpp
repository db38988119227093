/*
 * Keeps the bag's cards in two places that share the same objects: `cards` finds one by uuid, and
 * `card_cache_table` has a sorted list for each type. Each change has to reach both. A card whose
 * sorting values change must be taken out and inserted again, as the lists are not sorted anew.
 * Questions about one type read its list and keep its order, while the search for strengthening
 * material goes through `cards`.
 */
#include "data/cache/YRBagCacheModel.h"

#include <algorithm>
#include <string>
#include <tuple>
#include <utility>

#include "data/cache/SameObjects.h"
#include "data/config/Cards.h"
#include "define/Values.h"
#include "engine/base/Log.h"

YRBagCacheModel& YRCacheManager::GetBagDataModel() { return Model<YRBagCacheModel>(); }

// The order of the lists.

bool YRBagCacheModel::IsShownBefore(const CardPtr& a, const CardPtr& b) {
  const auto place = [](const YRCardItemModel& card) {
    const CardRow& row = card.GetCardConfig();
    // Tuples compare from left to right, and false sorts before true, so cards in use come first,
    // then higher quality, higher level and lower `cid`. A used card of quality 1 thus precedes an
    // unused one of quality 5. The uuid settles ties and keeps the order definite.
    return std::tuple(!card.IsUsed(), -row.quality, -card.GetCardLevel(), row.cid, card.GetCardUUID());
  };
  return place(*a) < place(*b);
}

void YRBagCacheModel::Insert(const CardPtr& card) {
  std::vector<CardPtr>& list = card_cache_table[card->GetCardType()];
  // The binary search works only on a list that is already in this order.
  list.insert(std::lower_bound(list.begin(), list.end(), card, IsShownBefore), card);
}

void YRBagCacheModel::TakeOut(int type, std::int64_t uuid) {
  // Goes through the whole list by uuid instead of searching by order, since the card's values may
  // have changed since it was inserted. The type must be that of the list that holds it.
  std::erase_if(card_cache_table[type], [&](const CardPtr& card) { return card->GetCardUUID() == uuid; });
}

// Changes.

CardPtr YRBagCacheModel::AddSingleCardData(YRCardItemModel told) {
  const std::int64_t uuid = told.GetCardUUID();
  CardPtr& card = cards[uuid];
  // Must come before `Update`, which may overwrite this same object in place. Afterwards its old
  // type would be lost, and a stale entry could remain in the old list.
  if (card) TakeOut(card->GetCardType(), uuid);
  // May give back an object that a screen still holds although the bag had dropped the card, so
  // both go on sharing it.
  card = The<SameObjects<YRCardItemModel>>().Update(uuid, std::move(told));
  Insert(card);
  return card;
}

void YRBagCacheModel::UpdateCardCacheTable(const YRCardItemModel& card) {
  // Only the uuid of the argument is used. Its values are not copied, so the held card must
  // already have the new ones; this call just puts it in its right place. An unknown uuid changes
  // nothing.
  const CardPtr held = GetCardItemByCardUId(card.GetCardUUID());
  if (!held) return;
  TakeOut(held->GetCardType(), held->GetCardUUID());
  Insert(held);
}

void YRBagCacheModel::RemoveCardByTypeAndId(int type, std::int64_t uuid) {
  WriteLog("==> YRBagCacheModel:RemoveCardByTypeAndId, card_uuid : " + std::to_string(uuid));
  // With a type other than the card's own, the card would vanish from `cards` but stay in its
  // list.
  TakeOut(type, uuid);
  cards.erase(uuid);
}

void YRBagCacheModel::RemoveCardByUUID(std::int64_t uuid) {
  if (const CardPtr card = GetCardItemByCardUId(uuid))
    RemoveCardByTypeAndId(card->GetCardType(), uuid);
  else
    WriteLog("==> Not Found card by uuid : " + std::to_string(uuid));
}

void YRBagCacheModel::RemoveCardByUUIDTable(const std::vector<std::int64_t>& uuids) {
  for (const std::int64_t uuid : uuids) RemoveCardByUUID(uuid);
}

void YRBagCacheModel::RemoveCardByTypeAndUUIDTable(int type, const std::vector<std::int64_t>& uuids) {
  for (const std::int64_t uuid : uuids) RemoveCardByTypeAndId(type, uuid);
}

// Questions.

CardPtr YRBagCacheModel::GetCardItemByCardUId(std::int64_t uuid) const {
  const auto found = cards.find(uuid);
  return found == cards.end() ? nullptr : found->second;
}

const std::vector<CardPtr>& YRBagCacheModel::GetCardGroupByType(int type) const {
  // Static, so that the reference outlives the call. For a known type the caller gets the live
  // list, which changes as cards are added or removed.
  static const std::vector<CardPtr> none;
  const auto found = card_cache_table.find(type);
  return found == card_cache_table.end() ? none : found->second;
}

template <class Test>
std::vector<CardPtr> YRBagCacheModel::Select(int type, const Test& test) const {
  // A list of its own, so a caller can remove cards from the bag while going through the result.
  std::vector<CardPtr> selected;
  for (const CardPtr& card : GetCardGroupByType(type))
    if (test(*card)) selected.push_back(card);
  return selected;
}

std::vector<CardPtr> YRBagCacheModel::GetFilteredWholeDataListByType(
    int type, const std::vector<std::int64_t>& excluded) const {
  return Select(type, [&](const YRCardItemModel& card) {
    return std::find(excluded.begin(), excluded.end(), card.GetCardUUID()) == excluded.end();
  });
}

std::vector<CardPtr> YRBagCacheModel::GetSpareCards(int type, int cardId) const {
  return Select(type,
                [&](const YRCardItemModel& card) { return card.GetCardID() == cardId && !card.IsUsed(); });
}

int YRBagCacheModel::GetCardCountNotInUseByTypeAndConfigId(int type, int cardId) const {
  return static_cast<int>(GetSpareCards(type, cardId).size());
}

int YRBagCacheModel::GetCardCountForReborn(int type, int cardId, std::int64_t exceptUuid) const {
  const std::vector<CardPtr> spare = GetSpareCards(type, cardId);
  // One card can be left out of the count: with three spare copies, `exceptUuid` being one of
  // them, the result is 2.
  return static_cast<int>(std::count_if(
      spare.begin(), spare.end(), [&](const CardPtr& card) { return card->GetCardUUID() != exceptUuid; }));
}

std::vector<std::int64_t> YRBagCacheModel::GetCanDropCardBytypeAndId(int type, int cardId) const {
  std::vector<CardPtr> spare = GetSpareCards(type, cardId);
  // The least valuable come first, so a caller that takes from the front gives up the least.
  // Skills outweigh levels: a level 50 card without either skill stands before a level 1 card with
  // an awaken skill.
  std::ranges::sort(spare, {}, [](const CardPtr& card) {
    return std::tuple(card->GetCardAwakenSkillId() != 0, card->GetRebornSkillId() != 0, card->GetCardLevel(),
                      card->GetCardExp(), card->GetCardUUID());
  });
  std::vector<std::int64_t> uuids;
  for (const CardPtr& card : spare) uuids.push_back(card->GetCardUUID());
  return uuids;
}

std::vector<CardPtr> YRBagCacheModel::GetCardDataCanBeUsedForStrengthen(const YRCardItemModel* target) const {
  std::vector<CardPtr> material;
  if (!target) return material;
  // Jewels, dresses and pets strengthen each other.
  const auto kind = [](const YRCardItemModel& card) {
    const int type = card.GetCardType();
    // Role and treasure cards match only their own type; all others fall together under 0.
    return type == YRDefine::cardType::role || type == YRDefine::cardType::treasure ? type : 0;
  };
  // Reads `cards` and not one type's list, because material may come from several types. Cards in
  // use and the target itself are left out.
  for (const auto& [uuid, card] : cards)
    if (!card->IsUsed() && uuid != target->GetCardUUID() && kind(*card) == kind(*target))
      material.push_back(card);
  std::sort(material.begin(), material.end(), [](const CardPtr& a, const CardPtr& b) {
    const auto worth = [](const CardPtr& card) {
      // Lowest quality first, then `cid`, with the uuid making the order the same each time.
      return std::tuple(card->GetCardConfig().quality, card->GetCardConfig().cid, card->GetCardUUID());
    };
    return worth(a) < worth(b);
  });
  return material;
}

bool YRBagCacheModel::AnyEquipNotBeEquiped(int type) const {
  // Relies on the numeric order of the card type constants, with `jew` the lowest and `treasure`
  // the highest of the equipment.
  if (type < YRDefine::cardType::jew || type > YRDefine::cardType::treasure) return false;
  const std::vector<CardPtr>& list = GetCardGroupByType(type);
  // Position 0 is what counts as not equipped here; `IsUsed` is not asked.
  return std::any_of(list.begin(), list.end(), [](const CardPtr& card) { return card->GetCardPos() == 0; });
}
