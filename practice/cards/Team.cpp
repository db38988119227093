#include <algorithm>
#include <map>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "practice/Answers.h"
#include "practice/cards/TeamStrength.h"
#include "practice/Goods.h"

/// Who stands in the player's teams, what they wear, and how a card advances.
namespace Practice {
namespace {

void SwitchTeam(Reply& reply, std::uint8_t team) {
  if (team < 1 || team > 3) reply.Problem("there is no team " + std::to_string(team));
  reply.World<Player>().team = team;
  reply.Add(U8(team));
}

/// The role card in that place, or an equipment card of that type worn there.
Card* FindInPlace(Reply& reply, int type, int place) {
  const int team = reply.World<Player>().team;
  auto& cards = reply.World<Cards>().all;
  const auto found = std::ranges::find_if(
      cards, [&](const Card& card) { return card.type == type && PlaceIn(team, card) == place; });
  return found == cards.end() ? nullptr : &*found;
}

void ChangeRoleCard(Reply& reply, std::int64_t in, std::int64_t out) {
  const int team = reply.World<Player>().team;
  Card* const comes = FindCard(reply, in);
  if (!comes) return reply.Refuse(noLongerThere);
  int place = 1;
  if (Card* const leaves = FindCard(reply, out)) {
    place = PlaceIn(team, *leaves);
    SetPlace(team, *leaves, 0);
  } else {
    while (FindInPlace(reply, 1, place)) ++place;
  }
  SetPlace(team, *comes, place);
  reply.Add(I64(out));
}

void ChangeEquipment(Reply& reply, std::int64_t wearer, std::int64_t equipment, std::uint8_t puts) {
  const int team = reply.World<Player>().team;
  const Card* const role = FindCard(reply, wearer);
  Card* const card = FindCard(reply, equipment);
  const int place = role ? PlaceIn(team, *role) : 0;
  if (!card || place == 0) return reply.Refuse(noLongerThere);
  Card* const before = puts ? FindInPlace(reply, card->type, place) : nullptr;
  if (before) SetPlace(team, *before, 0);
  SetPlace(team, *card, puts ? place : 0);
  reply.Add(I64(wearer), I64(equipment), U8(puts), I64(before ? before->uuid : 0));
}

// The advance.

/// Silver and items by what the card costs; what stands in for the missing cards is named by the player.
bool PayForAdvance(Reply& reply, std::string_view price, std::string_view standIns) {
  std::int64_t silver = 0;
  std::map<int, int> items;  // the same one may be wanted for both
  for (const std::string_view cost : YRUtils::split(price, ",")) {
    const Fields fields{cost, "_"};
    if (fields[0] == "A") silver += fields.Number(1);
    if (fields[0] == "D") items[static_cast<int>(fields.Number(1))] += static_cast<int>(fields.Number(2));
  }
  for (const std::string_view standIn : YRUtils::split(standIns, ","))
    ++items[static_cast<int>(Fields{standIn, "_"}.Number(2))];
  for (const auto& [item, count] : items)
    if (!HasItem(reply, item, count)) return false;
  if (!Pay(reply, Coin::Silver, silver)) return false;
  for (const auto& [item, count] : items) TakeItem(reply, item, count);
  return true;
}

/// Each camp has its own skill to awake.
constexpr int AwakenedSkill(int camp) { return 4011 + 10 * (camp - 6); }

void Advance(Reply& reply, std::int64_t uuid, std::string_view given, std::string_view standIns) {
  const Card* card = FindCard(reply, uuid);
  const AdvanceRow* price =
      card ? ModelManager::GetJsonModel(YRDefine::JSON::TuJianCard).GetCardDataById(card->id) : nullptr;
  const CardRow* before = card ? YRUtils::FindCardRow(card->id, card->type) : nullptr;
  if (!price || card->level < before->maxlevel) return reply.Refuse(notFarEnough);
  if (!PayForAdvance(reply, price->sneedcard, standIns)) return;

  std::vector<std::int64_t> material;
  for (const std::string_view id : YRUtils::split(given, ",")) material.push_back(YRUtils::ToNumber(id));
  TakeCards(reply, material);

  Card& advanced = *FindCard(reply, uuid);  // the others have moved up
  advanced.id = before->turnid;
  advanced.exp = 0;
  advanced.awakenSkill = static_cast<std::int16_t>(AwakenedSkill(before->group));
  reply.Add(I64(uuid), I32(advanced.id), Text(given), I16(advanced.awakenSkill), I16(advanced.level));
}

const Answers teamAnswers{
    {1145, ChangeEquipment}, {1146, ChangeRoleCard}, {1178, SwitchTeam}, {1179, Advance}};

}  // namespace
}  // namespace Practice
