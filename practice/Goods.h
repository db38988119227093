#pragma once

#include <cstdint>
#include <initializer_list>
#include <string_view>

#include "practice/Answers.h"

/// What changes hands. Awards go to the player and prices are taken from her, and the client is told by the
/// pushes that the real server sends before its reply, so that whatever a screen shows as changed has
/// changed. Points of a meter are in `player/Meters.h`.
///
///     void Buy(Reply& reply, std::int16_t item, std::int32_t count) {
///       if (!Pay(reply, Coin::Yuanbao, 20 * count)) return;          // refused: she has too little
///       reply.Add(Given(reply, fmt::format("D_{}_{}", item, count)));
///     }
namespace Practice {

/// Gives an award text, "A_500,D_1004_2", and has it as a field for the reply.
Bytes Given(Reply& reply, std::string_view awards);

/// What a letter of award texts gives, beside silver, cards and items. A feature lists its own:
///
///     const AwardKinds charm{{'N', [](Reply& reply, std::int64_t amount) { ... }}};
struct AwardKind {
  char letter;
  void (*give)(Reply& reply, std::int64_t amount);
};
class AwardKinds {
 public:
  AwardKinds(std::initializer_list<AwardKind> list);
};

enum class Coin : std::uint8_t { Yuanbao, Silver, ArenaTokens };
/// False when she cannot pay; the request is refused then. Paying comes last, when nothing else can refuse
/// it; where several things are taken, all are looked for first.
bool Pay(Reply& reply, Coin coin, std::int64_t amount);
bool CanPay(Reply& reply, Coin coin, std::int64_t amount);
/// The same for items of the bag, by item id.
bool TakeItem(Reply& reply, int item, int count = 1);
bool HasItem(Reply& reply, int item, int count = 1);
int HeldItems(Reply& reply, int item);
/// All yuanbao that she has bought and spent so far, which some rewards ask for.
struct Turnover {
  std::int64_t recharged = 350, spent = 250;  // some of it before the run began
};

/// A new card with the next uuid.
std::int64_t GiveCard(Reply& reply, int id, int type);
/// Cards that are gone, and those that have changed: `ShowCards(reply, {uuid})`.
void TakeCards(Reply& reply, const std::vector<std::int64_t>& uuids);
void ShowCards(Reply& reply, const std::vector<std::int64_t>& uuids);
struct Card;
Card* FindCard(Reply& reply, std::int64_t uuid);

}  // namespace Practice
