/*
 * Runs a queue of dishes in which only the front one needs an end time. Cook checks and takes the
 * ingredients, appends the dish and lets HeatNext start it if the fire is free. Collect and
 * FinishNow both end in Serve, which removes the front dish, gives the food, adds experience and
 * starts the next one. No timer runs: ends are computed from clock seconds, so each change at the
 * front must be followed by HeatNext unless the new front already has its end.
 */
#include "practice/kitchen/Kitchen.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Kitchen.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/player/Newcomer.h"
#include "practice/States.h"

/// The kitchen, where every dish succeeds. One is cooked after the other, also while nobody looks.
namespace Practice {
namespace {

constexpr std::size_t pots = 5;
constexpr int byLevel = 1, byPractice = 2;  // how a recipe opens

const Newcomer hasNeverCooked{
    [](Services& world) { world.Get<Kitchen>() = {.level = 1, .exp = 0, .recipes = {{101, {}}}}; }};

const RecipeRow& RowOf(int recipe) {
  return ModelManager::GetJsonModel(YRDefine::JSON::dic_cookbook)[recipe];
}

// A recipe that is not in the map counts as cooked 0 times.
int TimesCooked(const Kitchen& kitchen, int recipe) {
  const auto known = kitchen.recipes.find(recipe);
  return known == kitchen.recipes.end() ? 0 : known->second.timesCooked;
}

/// Opened by practice, "B_102_10" wants ten dishes of recipe 102.
int DishesMissing(const Kitchen& kitchen, const RecipeRow& recipe) {
  // For "B_102_10", field 1 is the recipe and field 2 the number wanted. With 9 dishes of 102
  // cooked, 1 is missing; beyond the tenth the result turns negative, which IsOpen also takes as
  // open.
  const Fields needs{recipe.i, "_"};
  return static_cast<int>(needs.Number(2)) - TimesCooked(kitchen, static_cast<int>(needs.Number(1)));
}

// A recipe with any other value of h is open from the start.
bool IsOpen(const Kitchen& kitchen, const RecipeRow& recipe) {
  if (recipe.h == byLevel) return Fields{recipe.i, "_"}.Number(1) <= kitchen.level;
  return recipe.h != byPractice || DishesMissing(kitchen, recipe) <= 0;
}

Bytes TellRecipes(const Kitchen& kitchen) {
  std::vector<Bytes> rows;
  for (const RecipeRow& row : ModelManager::GetJsonModel(YRDefine::JSON::dic_cookbook)) {
    const auto known = kitchen.recipes.find(row.a);
    // A recipe not yet cooked is listed as soon as the one it depends on has been cooked once, so
    // that she sees how many dishes are still missing. Other unknown recipes stay hidden.
    const bool isNoticed =
        row.h == byPractice && TimesCooked(kitchen, static_cast<int>(Fields{row.i, "_"}.Number(1))) > 0;
    if (known == kitchen.recipes.end() && !isNoticed) continue;
    const Kitchen::Recipe recipe = known == kitchen.recipes.end() ? Kitchen::Recipe{} : known->second;
    rows.push_back({I16(row.a), U8(recipe.level), I32(recipe.exp), I32(recipe.timesCooked),
                    Text(IsOpen(kitchen, row) ? "" : std::to_string(DishesMissing(kitchen, row)))});
  }
  return List32(rows);
}

Bytes TellQueue(const Kitchen& kitchen) {
  std::vector<Bytes> rows;
  for (const Kitchen::Dish& dish : kitchen.queue)
    rows.push_back({I16(dish.recipe), U8(dish.end > 0), I32(dish.end)});
  return List8(rows);
}

const States kitchenStates{StatesFor::Request, {{3075, TellRecipes}, {3093, TellQueue}}};

void TellAll(Reply& reply) {
  const auto& kitchen = reply.World<Kitchen>();
  reply.Push(3029, U8(13), Text(fmt::format("{}_{}", kitchen.level, kitchen.exp)));
  reply.PushState(3075);
  reply.PushState(3093);
}

// A dish starts when the fire is free or when it was put there, whichever is later. If the fire
// was free at 1000 and f is 2, a dish put there at 900 ends at 1120, and one put there at 1500
// ends at 1620.
void HeatNext(Kitchen& kitchen, std::int64_t fireIsFree) {
  if (kitchen.queue.empty() || kitchen.queue.front().end > 0) return;
  Kitchen::Dish& next = kitchen.queue.front();
  next.end = std::max(fireIsFree, next.since) + RowOf(next.recipe).f * 60;
}

void Cook(Reply& reply, std::int16_t recipe) {
  auto& kitchen = reply.World<Kitchen>();
  const RecipeRow& row = RowOf(recipe);
  if (kitchen.queue.size() >= pots) return reply.Refuse(potsAreFull);
  if (row.a == 0 || !IsOpen(kitchen, row)) return reply.Refuse(notFarEnough);
  // Walks through the "item_count" parts of the recipe and stops at the first for which use
  // returns false. It runs twice, first to check and then to take, so that nothing is taken when a
  // later ingredient is missing.
  const auto each = [&](auto use) {
    return std::ranges::all_of(YRUtils::split(row.g, ","), [&](std::string_view needed) {
      const Fields part{needed, "_"};
      return use(static_cast<int>(part.Number(0)), static_cast<int>(part.Number(1)));
    });
  };
  if (!each([&](int item, int count) { return HeldItems(reply, item) >= count; }))
    return reply.Refuse(somethingMissing);
  each([&](int item, int count) { return TakeItem(reply, item, count); });
  kitchen.queue.push_back({.recipe = recipe, .since = The<Clock>().DateSeconds()});
  // With 0 as the free time, the dish's own since decides. If another dish is already on the fire,
  // this does nothing.
  HeatNext(kitchen, 0);
  reply.PushState(3093);
}

/// The dish of the guide needs nothing, and is done within seconds.
void CookForGuide(Reply& reply) {
  constexpr int dish = 101, seconds = 3;
  auto& queue = reply.World<Kitchen>().queue;
  // It goes to the front because Collect looks only there. A dish that was on the fire keeps its
  // end, and HeatNext leaves it alone later.
  queue.insert(queue.begin(), {dish, The<Clock>().DateSeconds() + seconds});
  reply.PushState(3093);
}

// One dish raises the recipe by one level at most, and what exceeds the need is kept: 105 of 100
// leaves 5. The first serving of a recipe creates its entry at level 1.
void Learn(Kitchen& kitchen, const RecipeRow& row) {
  constexpr int bestRecipe = 8, practice = 10;
  Kitchen::Recipe& recipe = kitchen.recipes[row.a];
  ++recipe.timesCooked;
  recipe.exp += practice;
  const auto needed = Fields{row.n, ","}.Number(recipe.level - 1U);
  if (recipe.level < bestRecipe && recipe.exp >= needed) {
    recipe.exp -= static_cast<std::int32_t>(needed);
    ++recipe.level;
  }
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::dic_cook_lv);
  kitchen.exp += row.e;
  // Without a row for the next level, the experience just goes on growing. The increment comes
  // after the value is used, so the price is that of the level she leaves.
  if (kitchen.exp >= levels.GetCookExpWithLv(kitchen.level) && levels.Find(kitchen.level + 1))
    kitchen.exp -= levels.GetCookExpWithLv(kitchen.level++);
}

// The queue must not be empty; both callers make sure of it with IsOnTheFire.
void Serve(Reply& reply) {
  auto& kitchen = reply.World<Kitchen>();
  const RecipeRow& row = RowOf(kitchen.queue.front().recipe);
  // The next dish is counted from here. A dish that ended at 1000 and is collected at 5000 gives
  // 1000, so the next may be done already; one paid for at 700 gives 700.
  const std::int64_t done = std::min(kitchen.queue.front().end, The<Clock>().DateSeconds());
  kitchen.queue.erase(kitchen.queue.begin());
  Given(reply, fmt::format("D_{}_1", row.c));
  Learn(kitchen, row);
  HeatNext(kitchen, done);
  TellAll(reply);
}

// Only the front dish can be served, so a repeated request is refused unless the next dish has the
// same recipe.
bool IsOnTheFire(Reply& reply, int recipe) {
  const auto& queue = reply.World<Kitchen>().queue;
  if (!queue.empty() && queue.front().recipe == recipe) return true;
  return reply.Refuse(alreadyDone), false;
}

void Collect(Reply& reply, std::int16_t recipe) {
  if (!IsOnTheFire(reply, recipe)) return;
  const bool isDone = reply.World<Kitchen>().queue.front().end <= The<Clock>().DateSeconds();
  isDone ? Serve(reply) : reply.Refuse(notReadyYet);
}

/// A fifth of a yuanbao for each minute that is left, and five at least.
void FinishNow(Reply& reply, std::int16_t recipe) {
  if (!IsOnTheFire(reply, recipe)) return;
  const std::int64_t left = reply.World<Kitchen>().queue.front().end - The<Clock>().DateSeconds();
  // Adding 299 rounds up to whole steps of 300 seconds: 1501 seconds left cost 6. Up to 1500
  // seconds the least price of 5 holds.
  if (Pay(reply, Coin::Yuanbao, std::max<std::int64_t>(5, (left + 299) / 300))) Serve(reply);
}

const Answers kitchenAnswers{
    {1511, TellAll}, {1512, Cook}, {1513, FinishNow}, {1514, Collect}, {1516, CookForGuide}};

}  // namespace
}  // namespace Practice
