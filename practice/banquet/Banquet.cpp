/*
 * Runs a tapping game against guests with fixed scores. The state is one BanquetHall in the
 * player's world: TellOfBanquet opens a new one when the old has ended, HoldBanquet opens one for
 * a price, CountTaps uses up its rounds and pays the prizes. The player's place isn't stored but
 * worked out from her best round whenever it is needed.
 */
#include "practice/banquet/Banquet.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Powers.h"
#include "data/config/Rewards.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/Paging.h"
#include "practice/World.h"

/// The banquet. Somebody always holds one when the player looks.
namespace Practice {
namespace {

constexpr int officialPower = 66, banquetEvent = 14;
constexpr std::int64_t banquetSeconds = 40 * 60;

struct BanquetHall {
  // In seconds of the Clock. A hall that was never opened has 0, which is past, so the first
  // TellOfBanquet opens one.
  std::int64_t end = 0;
  int size = 2;
  int rounds = 5;  // left to the player
  int best = 0, last = 0;
};

void TellOfBanquet(Reply& reply) {
  auto& hall = reply.World<BanquetHall>();
  const std::int64_t now = The<Clock>().DateSeconds();
  // Replaces the whole hall, so the size, the rounds and both scores go back to their defaults.
  if (hall.end <= now) hall = {.end = now + banquetSeconds};
  reply.Add(U8(banquetEvent), I32(hall.end));
}

// The ranking: guests of some appetite, and the player among them.

constexpr int guestsInAll = 23;
constexpr int TapsOf(int guest) { return 142 - 6 * guest; }

// One more than the number of guests who beat her best round; a tie goes to her. With a best of
// 100 the seven guests from 142 down to 106 are ahead, so she is eighth, before the guest who also
// has 100.
int PlaceOfPlayer(Reply& reply) {
  int place = 1;
  for (int guest = 0; guest < guestsInAll; ++guest) place += TapsOf(guest) > reply.World<BanquetHall>().best;
  return place;
}

void RankGuests(Reply& reply, std::int32_t page, std::int16_t perPage) {
  const auto asRow = [&](const Person& one, int taps) {
    return Bytes{I32(0),         Text(one.name), U8(one.vip),    Text(one.head),
                 I16(one.level), I32(one.id),    U8(one.gender), Text(FamilyName(reply, one.family)),
                 I16(taps)};
  };
  std::vector<Bytes> rows;
  for (int guest = 0; guest < guestsInAll; ++guest)
    rows.push_back(asRow(Court()[static_cast<std::size_t>(guest)], TapsOf(guest)));
  const int place = PlaceOfPlayer(reply);
  // The guests' taps fall steadily from 142 to 10, so she fits at her place without a sort. Place
  // 24 inserts at the very end, which is still valid.
  rows.insert(rows.begin() + place - 1, asRow(PersonOf(reply, ""), reply.World<BanquetHall>().best));
  const std::vector<Bytes> shown = TurnTo(reply, rows, page, perPage);
  reply.Add(I32(place), List32(shown));
}

/// A round is over.
void CountTaps(Reply& reply, std::int16_t taps) {
  auto& hall = reply.World<BanquetHall>();
  if (hall.rounds <= 0) return reply.Problem("a round too many");
  --hall.rounds;
  hall.last = taps;
  // Must come before PlaceOfPlayer below, which goes by best and not by this round.
  hall.best = std::max(hall.best, hall.last);
  std::string prize;
  // Each size has its own group of prizes: 124 for size 2.
  const int family = 122 + hall.size;
  for (const RewardRow* tier :
       ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllDataBybtype(family)) {
    const Fields range{tier->stype, "_"};
    // Both ends of the range count. If no range holds the number, the prize stays empty.
    if (taps >= range.Number(0) && taps <= range.Number(1)) prize = tier->reward;
  }
  reply.Add(Given(reply, prize), I32(hall.rounds), I16(taps), I32(PlaceOfPlayer(reply)));
}

const Answers banquetAnswers{
    {1283, TellOfBanquet},
    {1284,
     [](Reply& reply) {
       const auto& hall = reply.World<BanquetHall>();
       reply.Add(I32(hall.rounds), I16(hall.last), I32(PlaceOfPlayer(reply)), I16(hall.size), U8(0),
                 I16(hall.last));
     }},
    {1285, RankGuests},
    {1286, CountTaps},
};

}  // namespace

bool HoldBanquet(Reply& reply, int size) {
  const std::string& price = ModelManager::GetJsonModel(YRDefine::JSON::guanquanEx).GetCashById(size);
  // Paid first: when she can't, the running banquet stays as it is. Size 1 costs silver, the
  // others Yuanbao, and the amount is the second field of the price.
  if (!Pay(reply, size == 1 ? Coin::Silver : Coin::Yuanbao, Fields{price, "_"}.Number(1))) return false;
  reply.World<BanquetHall>() = {.end = The<Clock>().DateSeconds() + banquetSeconds, .size = size};
  reply.Push(403, U8(officialPower),
             Text(fmt::format("{}_{}", banquetEvent, reply.World<BanquetHall>().end)));
  return true;
}

}  // namespace Practice
