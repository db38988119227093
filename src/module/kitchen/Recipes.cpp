/*
 * Answers the kitchen's questions about cook level, recipes and progress from the config tables
 * and the player's cached data.
 */
#include "module/kitchen/Recipes.h"

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"

namespace Recipes {

int GetCookLevel() {
  // The first part is the level: "3_120" gives 3, and a field without parts gives 1.
  const Fields levelAndExp{YRCacheManager::GetRoleInfoModel().table.role_cook_lv, "_"};
  return levelAndExp.empty() ? 1 : static_cast<int>(levelAndExp.Number(0));
}

const RecipeRow& Find(int recipe) { return ModelManager::GetJsonModel(YRDefine::JSON::dic_cookbook)[recipe]; }

const CookBookInfo* GetProgress(int recipe) {
  const auto& known = YRCacheManager::GetRoleInfoModel().GetCookBookInfo();
  const auto found = known.find(recipe);
  return found == known.end() ? nullptr : &found->second;
}

// Null means not met; a progress text that isn't empty means met but not yet learned.
bool IsLearned(const CookBookInfo* progress) { return progress && progress->progress.empty(); }

const ItemRow& DishOf(const RecipeRow& recipe) {
  return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[recipe.c];
}

}  // namespace Recipes
