/*
 * Draws a drawer and hands out its prize in two separate requests. Draw is paid for and adds luck,
 * DrawFree spends a full bar, and both use OpenDrawer to choose the number and note it as
 * unclaimed. ClaimDrawer then removes that note, looks the prize up in the activity's items and
 * adds it to the shown finds.
 */
#include <vector>

#include "practice/activities/Operator.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/lotteries/Unclaimed.h"
#include "practice/World.h"

/// The sixteen drawers. Each draw fills a fifth of the lucky bar.
namespace Practice {
namespace {

constexpr std::int32_t luckPerDraw = 20, fullLuck = 100;

struct Drawers {
  std::int32_t luck = 0;
  // Decides the next drawer and is not set back by a free draw, so both kinds of draw move along
  // the same sequence.
  int draws = 0;
  Unclaimed<std::uint8_t> drawn;
  struct Find {
    std::string name, award;
  };
  std::vector<Find> finds{{"Lady Shu", "E_200"},
                          {"Master Pepper", "D_1005_3"},
                          {"Su of the West Wing", "A_8000"},
                          {"Plum Rain", "D_1041_5"},
                          {"Little Crane", "E_5"},
                          {"Old Hu", "D_1004_3"},
                          {"Captain Rong", "A_5000"},
                          {"Mei", "E_10"}};
};

// An unknown activity or drawer gives an empty text.
std::string_view PrizeIn(std::int32_t activity, int drawer) {
  const OperatorActivity* const known = FindActivity(activity);
  const ActivityItem* const item = known ? known->Find(drawer) : nullptr;
  return item ? (*item)['t'] : "";
}

void OpenDrawer(Reply& reply, std::int32_t activity) {
  auto& drawers = reply.World<Drawers>();
  // The drawers come in a fixed order: 6, 11, 16, 5 and so on. As 5 and 16 share no factor,
  // sixteen draws in a row open each drawer once.
  drawers.drawn.push_back(static_cast<std::uint8_t>(5 * ++drawers.draws % 16 + 1));
  reply.Add(I32(activity), I32(drawers.luck), U8(drawers.drawn.back()));
}

void Draw(Reply& reply, std::int32_t activity) {
  if (!IsOn(reply, activity)) return;
  const OperatorActivity* const known = FindActivity(activity);
  // This has to come before Pay, or she would pay for an activity that has no drawers.
  if (!known || known->items.empty()) return reply.Refuse(notAllowed);
  auto& drawers = reply.World<Drawers>();
  constexpr std::int64_t price = 20;
  if (!Pay(reply, Coin::Yuanbao, price)) return;
  // Added before OpenDrawer, since the reply there already tells the new luck.
  drawers.luck += luckPerDraw;
  OpenDrawer(reply, activity);
}

void DrawFree(Reply& reply, std::int32_t activity) {
  if (!IsOn(reply, activity)) return;
  auto& drawers = reply.World<Drawers>();
  if (drawers.luck < fullLuck) return reply.Refuse(notReadyYet);
  // The whole bar is spent, also what exceeds 100, and the free draw adds no luck.
  drawers.luck = 0;
  OpenDrawer(reply, activity);
}

void ClaimDrawer(Reply& reply, std::int32_t activity, std::uint8_t drawer) {
  auto& drawers = reply.World<Drawers>();
  // One claim removes one entry, so a drawer that was drawn twice can be claimed twice.
  if (!drawers.drawn.Claim(reply, drawer)) return;
  const std::string_view prize = PrizeIn(activity, drawer);
  drawers.finds.insert(drawers.finds.begin(), {reply.World<Player>().name, std::string(prize)});
  reply.Add(I32(activity), U8(drawer), Given(reply, prize));
}

void ShowFinds(Reply& reply, std::int32_t activity, std::uint8_t kind, std::uint8_t always0) {
  if (kind > 1 || always0 != 0) reply.Problem("an unknown kind of record");
  std::vector<Bytes> rows;
  // Kind 0 shows all finds, kind 1 just the two awards named here. They are compared as whole
  // texts, so a changed prize needs a change here too.
  for (const auto& [name, award] : reply.World<Drawers>().finds)
    if (kind == 0 || award == "E_200" || award == "D_1041_5") rows.push_back({Text(name), Text(award)});
  reply.Add(I32(activity), List8(rows));
}

const Answers drawerAnswers{
    {1157,
     [](Reply& reply, std::int32_t activity) { reply.Add(I32(activity), I32(reply.World<Drawers>().luck)); }},
    {1158, Draw},
    {1159, ClaimDrawer},
    {1160, ShowFinds},
    {1168, DrawFree},
};

}  // namespace
}  // namespace Practice
