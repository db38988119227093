/*
 * Keeps, for each pair of card type and team, a map from slot to card. Queries go through
 * CurrentSlots and so see only the team in cur_harem_id, while AddCardModel files a card into all
 * three teams. A change to the current team has to keep two records in step, the slot map and the
 * position on the card itself; Place and RemoveCardModel write both. Role cards are marked dirty
 * when the team switches or a card is added.
 */
#include "data/cache/YRTeamCacheModel.h"

#include <algorithm>
#include <string>

#include "common/Fields.h"
#include "data/cache/YRBagCacheModel.h"
#include "define/Values.h"
#include "engine/base/Log.h"

YRTeamCacheModel& YRCacheManager::GetTeamCacheModel() { return Model<YRTeamCacheModel>(); }

const YRTeamCacheModel::Slots& YRTeamCacheModel::CurrentSlots(int type) const {
  // Gives callers a valid reference when the team has no card of that type; the lookup by find
  // adds no entry to the table.
  static const Slots none;
  const auto found = table.find({type, cur_harem_id});
  return found == table.end() ? none : found->second;
}

void YRTeamCacheModel::Forget(Slots& slots, const YRCardItemModel& card) {
  std::erase_if(slots, [&](const auto& entry) { return entry.second->GetCardUUID() == card.GetCardUUID(); });
}

void YRTeamCacheModel::SetCurHaremId(int id) {
  DirtyAtkDfsValues(true);  // who leaves with the old team loses its bonuses
  cur_harem_id = id;
  // The same call now reaches the new team, because it follows cur_harem_id.
  DirtyAtkDfsValues(true);
}

void YRTeamCacheModel::AddCardModel(const CardPtr& card) {
  if (!card) return;
  // One field for each team, 0 for none: "3,0,1" puts the card into slot 3 of team 1 and slot 1 of
  // team 3, and leaves it out of team 2.
  const Fields places{card->table.card_pos, ","};
  for (int team = 1; team <= teams; ++team) {
    Slots& slots = table[{card->GetCardType(), team}];
    Forget(slots, *card);  // the server may send a card again that has moved since
    if (const auto slot = places.Number(team - 1)) slots[static_cast<int>(slot)] = card;
  }
  DirtyAtkDfsValues(true);
}

void YRTeamCacheModel::RemoveCardModel(const CardPtr& card) {
  if (!card) return;
  // The card is found by its uuid, whatever slot it stands in, and leaves the current team only.
  Forget(table[{card->GetCardType(), cur_harem_id}], *card);
  card->SetCardPos(0);
}

void YRTeamCacheModel::Place(int slot, const CardPtr& card) {
  RemoveCardModel(card);  // or it would strengthen two role cards
  table[{card->GetCardType(), cur_harem_id}][slot] = card;
  card->SetCardPos(slot);
}

void YRTeamCacheModel::UpdateCardModelInTeamPos(int slot, const CardPtr& card) {
  if (!card) return;
  // The card in the slot goes first; if it were just overwritten, it would still carry this slot
  // as its position. An empty slot gives null, which RemoveCardModel ignores.
  RemoveCardModel(GetCardModelByCardTypeAndPos(card->GetCardType(), slot));
  Place(slot, card);
}

void YRTeamCacheModel::UpdateByRoleCardInAndOut(std::int64_t inUuid, std::int64_t outUuid) {
  LogRoleCards("card list before change:");
  const YRBagCacheModel& bag = YRCacheManager::GetBagDataModel();
  int slot = 0;
  if (const CardPtr out = bag.GetCardItemByCardUId(outUuid)) {
    // Read before the removal, which sets the position to 0.
    slot = out->GetCardPos().value_or(0);
    RemoveCardModel(out);
  }
  const CardPtr in = bag.GetCardItemByCardUId(inUuid);
  if (!in) return;
  if (slot == 0) slot = in->GetCardPos().value_or(0);  // the answer came twice: it stays where it is
  // Reached when neither card has a slot. The next one is the count of role cards plus 1, so three
  // cards give slot 4; this relies on the slots being filled from 1 without gaps.
  if (slot == 0) slot = GetNextNullPos();
  Place(slot, in);
  LogRoleCards("card list after change:");
}

void YRTeamCacheModel::LogRoleCards(std::string_view title) const {
  WriteLog(title);
  for (int slot = 1; slot <= GetTeamCounts(); ++slot) {
    if (const CardPtr card = GetCardModelByCardTypeAndPos(YRDefine::cardType::role, slot))
      WriteLog(card->GetCardUUID());
    else
      WriteLog("mode is nil :" + std::to_string(slot));
  }
}

void YRTeamCacheModel::DirtyAtkDfsValues(bool dirty) {
  for (const auto& [slot, card] : CurrentSlots(YRDefine::cardType::role)) card->SetAtkDfsValueDirty(dirty);
}

int YRTeamCacheModel::GetTeamCounts() const {
  return static_cast<int>(CurrentSlots(YRDefine::cardType::role).size());
}

CardPtr YRTeamCacheModel::GetCardModelByCardTypeAndPos(int type, int slot) const {
  const Slots& slots = CurrentSlots(type);
  const auto found = slots.find(slot);
  return found == slots.end() ? nullptr : found->second;
}

std::vector<std::int64_t> YRTeamCacheModel::GetCurTeamCardUidListByType(int type) const {
  std::vector<std::int64_t> uuids;
  for (const auto& [slot, card] : CurrentSlots(type)) uuids.push_back(card->GetCardUUID());
  return uuids;
}

bool YRTeamCacheModel::CheckRoleCardExistByOriginId(int originId) const {
  const Slots& slots = CurrentSlots(YRDefine::cardType::role);
  return std::any_of(slots.begin(), slots.end(),
                     [&](const auto& entry) { return entry.second->GetOriginID() == originId; });
}

bool YRTeamCacheModel::CheckEquipCardExist(int originId, int slot) const {
  // Walks the type numbers from jew to treasure, so the equipment kinds have to stay consecutive
  // in that range.
  for (int type = YRDefine::cardType::jew; type <= YRDefine::cardType::treasure; ++type)
    if (const CardPtr card = GetCardModelByCardTypeAndPos(type, slot);
        card && card->GetOriginID() == originId)
      return true;
  return false;
}

bool YRTeamCacheModel::IsAnyTeamerNotEquiped(int type) const {
  // Compares counts, not slots: two cards of the type beside three role cards give true.
  return CurrentSlots(type).size() < CurrentSlots(YRDefine::cardType::role).size();
}

void YRTeamCacheModel::ForNewUserGuide() {
  for (int slot = 1; slot <= GetTeamCounts(); ++slot)
    if (const CardPtr card = GetCardModelByCardTypeAndPos(YRDefine::cardType::role, slot))
      card->GetAttackRange();
}
