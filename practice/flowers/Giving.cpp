#include "practice/flowers/Gifts.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/mall/Shop.h"

/// Flowers for other players, of the bag or bought at once. The receiver sends a few back.
namespace Practice {
namespace {

constexpr std::int16_t rose = 1025;

void GiveFlowers(Reply& reply, std::string_view to, std::int16_t flower, std::int32_t count,
                 std::string_view words) {
  constexpr int bought = 1247;
  if (to.empty() || count < 1 || count > 9999) return reply.Problem("flowers for nobody, or none");
  if (reply.id == bought ? !Pay(reply, Coin::Yuanbao, PriceForHer(reply, flower) * count)
                         : !TakeItem(reply, flower, count))
    return;
  SendFlowers(reply, to, flower, count, words);
  const Person& receiver = reply.World<People>()[to];
  reply.Add(I32(receiver.id), I32(receiver.charm));
  if (!receiver.isOnline) return;
  constexpr double secondsToBlush = 40;
  reply.Later(secondsToBlush, [name = std::string(to)](Reply& later) {
    ReceiveFlowers(later, name, rose, 1, "What a surprise! This one is for you.");
  });
}

/// A player in her first steps finds a rose on the road.
void GiveFirstRose(Reply& reply) {
  if (HeldItems(reply, rose) > 0) TakeItem(reply, rose);
}

const Answers givingAnswers{{1247, GiveFlowers}, {1248, GiveFlowers}, {1500, GiveFirstRose}};

}  // namespace
}  // namespace Practice
