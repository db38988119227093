/*
 * Deals cards whose outcome depends only on how many were used today. DealCard checks the price,
 * lays out the nine places and notes a win as unclaimed; ClaimCard later gives the award for that
 * number. A new day sets back the count, but prizes not yet claimed remain.
 */
#include <algorithm>
#include <array>
#include <string>

#include "data/config/Contests.h"
#include "practice/activities/Operator.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/lotteries/Unclaimed.h"
#include "practice/player/NewDay.h"

/// Scratch cards: three alike win, which is every other card.
namespace Practice {
namespace {

constexpr std::int32_t freeCards = 3, cardPrice = 20;

struct ScratchCards {
  // Cards used today. It decides the price, the free cards left and whether the next card wins.
  std::int32_t used = 0;
  Unclaimed<std::uint8_t> prizes;
};

const NewDay cardsOfToday{[](Reply& reply) {
  reply.World<ScratchCards>().used = 0;
  reply.World<ActivityChances>().cards = freeCards;
  reply.PushState(3055);
}};

void DealCard(Reply& reply, std::int32_t activity, std::int32_t price) {
  if (!IsOn(reply, activity)) return;
  auto& cards = reply.World<ScratchCards>();
  // The price comes with the request and must match the present one: 0 for the first three cards,
  // 20 from the fourth on. Otherwise she might pay what her screen did not show.
  if (price != (cards.used < freeCards ? 0 : cardPrice)) return reply.Refuse(pricesHaveChanged);
  if (price > 0 && !Pay(reply, Coin::Yuanbao, price)) return;
  // The card being dealt is not yet in used, hence the 1: the first three cards leave 2, 1 and 0.
  reply.World<ActivityChances>().cards = std::max(freeCards - cards.used - 1, 0);
  reply.PushState(3055);
  constexpr std::array prizes{4, 6, 8, 10};
  const int before = cards.used++;
  const bool wins = before % 2 == 0;
  // Cards 1, 3, 5 and 7 win 4, 6, 8 and 10, and card 9 starts again with 4.
  const int won = wins ? prizes[static_cast<std::size_t>(before) / 2 % 4] : 0;
  if (wins) cards.prizes.push_back(static_cast<std::uint8_t>(won));
  // Two of each of the others.
  std::string places = wins ? std::to_string(won) : "1";
  // A win of 4 gives "4_3_4_2_9_3_4_2_1", with three 4s; a lost card gives "1_3_10_2_9_3_10_2_1",
  // with no number three times. A new prize must not be 1, 2, 3 or 9, or it would appear too
  // often.
  for (const int other : {3, 10, 2, 9, 3, 10, 2})
    places += other == 10 && wins ? "_" + std::to_string(won) : "_" + std::to_string(other);
  reply.Add(I32(activity), I32(cards.used), I32(0), Text(places + "_1"), U8(won));
}

void ClaimCard(Reply& reply, std::int32_t activity, std::uint8_t prize) {
  // Lost cards leave no entry, so a claim for 0 is refused.
  if (!reply.World<ScratchCards>().prizes.Claim(reply, prize)) return;
  reply.Add(I32(activity), U8(prize),
            Given(reply, ModelManager::GetJsonModel(YRDefine::JSON::ploy_ggk)[prize].conf));
}

const Answers scratchAnswers{
    {1122,
     [](Reply& reply, std::int32_t activity) {
       reply.Add(I32(activity), I32(reply.World<ScratchCards>().used), I32(0), I32(freeCards));
     }},
    {1123, DealCard},
    {1124, ClaimCard},
};

}  // namespace
}  // namespace Practice
