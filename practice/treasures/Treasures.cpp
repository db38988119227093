/*
 * Composes treasures in two steps and keeps the truce. Compose checks the fragments and notes in
 * Treasures::readyAt when the treasure will be ready; Gather checks them again, takes them and
 * gives the card. Between the two the fragments stay in the bag, and losing one blocks the
 * gathering but leaves the time as it is. The truce is a rest that items prolong and a fight of
 * her own ends.
 */
#include "practice/treasures/Treasures.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "practice/Goods.h"
#include "practice/items/ItemEffects.h"
#include "practice/Now.h"
#include "practice/player/Limits.h"
#include "practice/World.h"

/// Treasures are composed from fragments. That takes a while, and the fragments have to be there still when
/// the player gathers what has become of them.
namespace Practice {
namespace {

constexpr int secondsPerStar = 60;
// The key under which Rest and RestLeft keep the truce; ProlongTruce and EndTruce have to share
// it.
constexpr int truce = 4;

bool HasAllFragments(Reply& reply, const CardRow& treasure) {
  // The material is a list of item ids with commas between them, and at least one of each must be
  // held.
  return std::ranges::all_of(YRUtils::split(treasure.material, ","), [&](std::string_view item) {
    return HeldItems(reply, static_cast<int>(YRUtils::ToNumber(item))) > 0;
  });
}

void ListTreasures(Reply& reply, std::uint8_t cardType) {
  if (cardType != YRDefine::cardType::treasure) return reply.Problem("only treasures are composed");
  std::vector<Bytes> times;
  for (const auto& [id, readyAt] : reply.World<Treasures>().readyAt) {
    const CardRow* treasure = YRUtils::FindCardRow(id, cardType);
    // A treasure with a fragment missing is left out of the answer, but its time is kept and shows
    // up again once she has the fragment back.
    if (treasure && HasAllFragments(reply, *treasure)) times.push_back({I32(id), I32(readyAt)});
  }
  reply.Add(U8(cardType), List8(times));
}

/// Nothing, and a refusal or a problem, when she can't have it now.
const CardRow* FindWithAllFragments(Reply& reply, int id, int cardType) {
  const CardRow* treasure = YRUtils::FindCardRow(id, cardType);
  if (!treasure || cardType != YRDefine::cardType::treasure)
    return reply.Problem("composes what is no treasure"), nullptr;
  // The fragments are tested last, so a wrong id or card type is a problem and a missing fragment
  // a mere refusal.
  if (HasAllFragments(reply, *treasure)) return treasure;
  return reply.Refuse(somethingMissing), nullptr;
}

void Compose(Reply& reply, std::int32_t id, std::uint8_t cardType) {
  const CardRow* treasure = FindWithAllFragments(reply, id, cardType);
  if (!treasure) return;
  // The lookup adds an entry with 0 for a new id, which means that nothing is being composed.
  std::int64_t& readyAt = reply.World<Treasures>().readyAt[id];
  // Any other time blocks a second start, also when the treasure is ready but not gathered yet.
  if (readyAt != 0) return reply.Refuse(alreadyDone);
  const bool waits = !reply.World<Player>().isNew;  // the guide goes on at once
  // A quality of 3 takes 180 seconds. For a new player the time is now, which Gather already
  // accepts.
  readyAt = NowInSeconds() + (waits ? std::int64_t{secondsPerStar} * treasure->quality : 0);
  reply.Add(I32(id), U8(cardType), I32(readyAt));
}

void Gather(Reply& reply, std::int32_t id, std::uint8_t cardType) {
  const CardRow* treasure = FindWithAllFragments(reply, id, cardType);
  if (!treasure) return;
  std::int64_t& readyAt = reply.World<Treasures>().readyAt[id];
  if (readyAt == 0) return reply.Refuse(alreadyHers);
  if (readyAt > NowInSeconds()) return reply.Refuse(notReadyYet);
  // Set back to 0, so that the same treasure can be composed again from new fragments.
  readyAt = 0;
  for (const std::string_view item : YRUtils::split(treasure->material, ","))
    TakeItem(reply, static_cast<int>(YRUtils::ToNumber(item)));
  GiveCard(reply, id, cardType);
  reply.Add(I32(id), U8(cardType));
}

const ItemEffects truces{
    {.atype = YRDefine::recoveryPropConfig::noBattle, .use = [](Reply& reply, const ItemUse& used) {
       // Several items used at once add up: two with a base of 3600 bring 7200 seconds.
       ProlongTruce(reply, YRUtils::ToNumber(used.item.base) * used.count);
       return std::string();
     }}};
const Answers treasureAnswers{{1185, ListTreasures}, {1183, Compose}, {1184, Gather}};

}  // namespace

void ProlongTruce(Reply& reply, std::int64_t seconds) {
  // Adds to what is left instead of replacing it: 600 seconds left and 3600 more make 4200.
  Rest(reply, truce, RestLeft(reply, truce) + seconds);
}

void EndTruce(Reply& reply) {
  if (RestLeft(reply, truce) > 0) Rest(reply, truce, 0);
}

}  // namespace Practice
