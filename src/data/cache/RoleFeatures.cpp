/*
 * Keeps the role's practice, kitchen and buff records, and tells whether a dish is cooking and
 * when a buff ends. Full lists replace what was held, while partial ones are merged by id.
 */
#include <algorithm>

#include "common/Period.h"
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"

void YRRoleCacheModel::SetPracticeCachedData(std::vector<PracticeInfo> records) {
  // The flag is set for an empty list too, which tells it from a list that never came.
  table.practice_table = std::move(records);
  table.practice_isgetData = true;
}

// The kitchen.

void YRRoleCacheModel::UpdateCookBookInfo(const std::vector<CookBookInfo>& recipes) {
  // Clearing drops recipes that the full list no longer has; the call below only adds or
  // overwrites.
  table.cook_info.clear();
  SetSingleCookBookInfoWithKey(recipes);
}

void YRRoleCacheModel::SetSingleCookBookInfoWithKey(const std::vector<CookBookInfo>& recipes) {
  for (const CookBookInfo& recipe : recipes) table.cook_info[recipe.id] = recipe;
}

void YRRoleCacheModel::UpdateCookingQueue(std::vector<CookingInfo> queue) {
  table.cooking_queue = std::move(queue);
  isStoveKnown = true;
}

bool YRRoleCacheModel::GetIsCooking() const {
  // The first dish with an end time decides; dishes with 0 are passed over.
  const auto first =
      std::ranges::find_if(table.cooking_queue, [](const CookingInfo& dish) { return dish.end_time > 0; });
  return first != table.cooking_queue.end() && Period{.end = YRUtils::InMilliseconds(first->end_time)}.IsOn();
}

// Buffs.

void YRRoleCacheModel::UpdateBuffInfo(const std::vector<BuffInfo>& buffs) {
  // The length tells the two kinds of message apart. Two or more buffs replace the whole table; a
  // single one changes only itself, and a final time of 0 removes it. An empty list changes
  // nothing.
  const bool areAll = buffs.size() > 1;
  if (areAll) table.buff_info.clear();
  for (const BuffInfo& buff : buffs) {
    if (!areAll && buff.buff_final_time == 0)
      table.buff_info.erase(buff.buff_id);
    else
      table.buff_info[buff.buff_id] = buff;
  }
}

int YRRoleCacheModel::GetBuffTime(int buffId) const {
  const auto found = table.buff_info.find(buffId);
  return found == table.buff_info.end() ? 0 : found->second.buff_final_time;
}
