/*
 * Records flowers that change hands, adds the charm they bring and announces them. SendFlowers and
 * ReceiveFlowers mirror each other: each appends a bouquet, raises the receiver's charm by CharmOf
 * and ends with TellThePalace. Neither takes payment, so a caller such as GiveFlowers must have
 * settled that first.
 */
#include "practice/flowers/Gifts.h"

#include <fmt/format.h>

#include "data/config/Items.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr int systemMessage = 402, flowersGiven = 1067;

/// "a name # another name # the flower": the petals fall for everybody.
void TellThePalace(Reply& reply, std::string_view from, std::string_view to, int flower) {
  reply.Push(systemMessage, I16(flowersGiven), Text(fmt::format("{}#{}#{}", from, to, flower)));
}

}  // namespace

// One counter numbers both lists, so an id is not used twice: the two received get 1 and 2, the
// sent one 3. Entries go from old to new, as later ones are appended.
Gifts::Gifts() {
  constexpr std::int64_t hour = 3600;
  const std::int64_t now = The<Clock>().DateSeconds();
  received = {{nextId++, "Old Hu", 1027, 3, "They were open when I passed.", now - 30 * hour},
              {nextId++, "Lady Wen", 1028, 9, "For the tea.", now - hour}};
  sent = {{nextId++, "Plum Rain", 1025, 1, "Get well soon!", now - 50 * hour}};
}

// A flower priced at 5, given 9 times, brings 45.
std::int32_t CharmOf(int flower, std::int32_t count) {
  // Charm is what a flower costs.
  return static_cast<std::int32_t>(
      ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[flower].price * count);
}

void SendFlowers(Reply& reply, std::string_view to, std::int16_t flower, std::int32_t count,
                 std::string_view words) {
  auto& gifts = reply.World<Gifts>();
  // Stored as copies, since the views may not outlive the request.
  gifts.sent.push_back(
      {gifts.nextId++, std::string(to), flower, count, std::string(words), The<Clock>().DateSeconds()});
  reply.World<People>()[to].charm += CharmOf(flower, count);
  TellThePalace(reply, reply.World<Player>().name, to, flower);
}

void ReceiveFlowers(Reply& reply, std::string_view from, std::int16_t flower, std::int32_t count,
                    std::string_view words) {
  constexpr int charm = 11;  // among the attributes
  auto& gifts = reply.World<Gifts>();
  gifts.received.push_back(
      {gifts.nextId++, std::string(from), flower, count, std::string(words), The<Clock>().DateSeconds()});
  auto& player = reply.World<Player>();
  player.charm += CharmOf(flower, count);
  // The client gets the new total, not the gain: 100 charm and a gift worth 45 are sent as "145".
  reply.Push(3029, U8(charm), Text(std::to_string(player.charm)));
  TellThePalace(reply, from, player.name, flower);
}

}  // namespace Practice
