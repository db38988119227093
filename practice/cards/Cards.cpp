/*
 * Strengthening, rebirth and dismantling of cards, each bound to its request numbers in the table
 * at the end. The first two check the request, take the price in silver, items or other cards, and
 * then change the card that is left and write the answer. TakeCards shifts the stored cards, so a
 * pointer from FindCard must be fetched again after it.
 */
#include <algorithm>
#include <array>

#include "common/Fields.h"
#include "data/cache/YRCardItemModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// What becomes of the player's cards. Those that a reply changes are not pushed: the client changes its own.
namespace Practice {
namespace {

std::vector<std::int64_t> Uuids(std::string_view list, std::string_view separator) {
  std::vector<std::int64_t> uuids;
  for (const std::string_view uuid : YRUtils::split(list, separator))
    uuids.push_back(YRUtils::ToNumber(uuid));
  return uuids;
}

// An unknown card gets the shared empty row, so callers read its fields without a null check.
const CardRow& RowOf(const Card& card) {
  const CardRow* row = YRUtils::FindCardRow(card.id, card.type);
  return row ? *row : Table<CardRow>::Empty();
}

// Any character but a zero or a comma means a place: "0,2,0" is in a team, "0,0,0" and an empty
// text are not.
bool IsInTeam(const Card& card) { return card.places.find_first_not_of("0,") != std::string::npos; }

std::int64_t ExpOf(const Card& material) {
  const YRCardItemModel card({.card_id = material.id,
                              .card_type = material.type,
                              .card_level = material.level,
                              .card_exp = material.exp});
  return static_cast<std::int64_t>(card.GetSacrificeExpRange().low);
}

void Strengthen(Reply& reply, std::uint8_t /*type*/, std::int64_t uuid, std::string_view material) {
  Card* card = FindCard(reply, uuid);
  if (!card) return reply.Problem("strengthens a card that nobody has");
  std::int64_t exp = card->exp, silver = 0;
  const std::vector<std::int64_t> used = Uuids(material, "_");
  // All the material is looked at before anything is paid or taken, so one bad card leaves
  // everything as it was. The card cannot feed on itself, or it would be gone when it is looked up
  // again below.
  for (const std::int64_t one : used) {
    const Card* const given = FindCard(reply, one);
    if (!given || one == uuid || IsInTeam(*given)) return reply.Problem("material that cannot be used up");
    exp += ExpOf(*given);
    silver += RowOf(*given).svc;
  }
  if (!Pay(reply, Coin::Silver, silver)) return;
  TakeCards(reply, used);

  card = FindCard(reply, uuid);  // the others have moved
  const CardRow& row = RowOf(*card);
  const int before = card->level;
  // The price is worked out anew for the level just reached. With iexp 100 and gexp 50, a card of
  // level 1 with 260 pays 100 and 150, and stops at level 3 with 10 left.
  const auto needed = [&] { return row.iexp + row.gexp * (card->level - 1); };
  while (card->level < row.maxlevel && exp >= needed()) {
    exp -= needed();
    ++card->level;
  }
  card->exp = static_cast<std::int32_t>(card->level < row.maxlevel ? exp : 0);
  reply.Add(I32(card->exp), U8(card->level > before), I16(card->level), I64(uuid), Text(material));
}

/// The first duplicates that are in no team, joined by "_"; "" when there are too few.
std::string TakeDuplicates(Reply& reply, const Card& card, int id, int count) {
  std::vector<std::int64_t> found;
  std::string list;
  for (const Card& other : reply.World<Cards>().all) {
    const bool isDuplicate =
        other.id == id && other.type == card.type && other.uuid != card.uuid && !IsInTeam(other);
    if (!isDuplicate || static_cast<int>(found.size()) == count) continue;
    found.push_back(other.uuid);
    list += (list.empty() ? "" : "_") + std::to_string(other.uuid);
  }
  if (static_cast<int>(found.size()) < count) return "";
  // Only after the loop, since taking cards changes the list it walks through.
  TakeCards(reply, found);
  return list;
}

void Rebirth(Reply& reply, std::uint8_t payment, std::int64_t uuid, std::int16_t levelItem) {
  const Card* const old = FindCard(reply, uuid);
  if (!old) return reply.Problem("the rebirth of a card that nobody has");
  // A copy, because taking duplicates moves the cards and the pointer may then lead to another.
  const Card card = *old;
  const CardRow& row = RowOf(card);
  if (card.level < row.maxlevel || row.maxturn == 0) return reply.Refuse(notFarEnough);
  const bool isRole = card.type == 1;
  constexpr int duplicates = 1, roleMaterial = 1004, equipmentMaterial = 1112;
  std::string used = "0";
  // Asked before the payment, so that a missing item costs nothing; it is taken further down, and
  // only if the card gets a new id.
  if (levelItem != 0 && HeldItems(reply, levelItem) == 0) return reply.Refuse(somethingMissing);
  if (payment == duplicates) {
    used = TakeDuplicates(reply, card, row.tid, row.tcards);
    if (used.empty()) return reply.Refuse(somethingMissing);
  } else if (!TakeItem(reply, isRole ? roleMaterial : equipmentMaterial, row.tprops)) {
    return;
  }

  Card& reborn = *FindCard(reply, uuid);
  if (const int next = isRole ? row.turnid : row.tdid) {
    const auto& items = ModelManager::GetJsonModel(YRDefine::JSON::item_define);
    const bool beginsHigher = levelItem != 0 && TakeItem(reply, levelItem);
    reborn.id = next;
    reborn.level = beginsHigher ? static_cast<std::int16_t>(YRUtils::ToNumber(items[levelItem].base)) : 1;
  }  // else it stays as it is and only gets another skill
  constexpr std::array roleSkills{1011, 1021, 1031}, equipmentSkills{2011, 2021, 2031};  // at level 1
  // The uuid picks the skill, so chance plays no part: 7 leaves 1, which gives 1021 to a role and
  // 2021 to equipment.
  reborn.skill = static_cast<std::int16_t>((isRole ? roleSkills : equipmentSkills)[uuid % 3]);
  reply.Add(U8(payment), I64(uuid), I32(reborn.id), Text(used), I16(reborn.skill), I16(reborn.level));
}

void TakeApart(Reply& reply, std::string_view cards) {
  constexpr int fourStarFragments[]{0, 6001, 6011, 6021, 6031};
  // Put together before the cards go, as it needs their type and quality. Types 1 and 2 with
  // qualities 4 and 3 give "D_6001_10,D_6011_3".
  std::string awards;
  const std::vector<std::int64_t> uuids = Uuids(cards, ",");
  for (const std::int64_t uuid : uuids)
    if (const Card* const card = FindCard(reply, uuid); card && card->type <= 4)
      awards += (awards.empty() ? "D_" : ",D_") + std::to_string(fourStarFragments[card->type]) +
                (RowOf(*card).quality == 4 ? "_10" : "_3");
  TakeCards(reply, uuids);
  reply.Add(Text(cards), Given(reply, awards));
}

const Answers cardAnswers{
    {1143, Strengthen},
    {1144, Rebirth},
    {1149, Rebirth},
    {1147, TakeApart},
};

}  // namespace
}  // namespace Practice
