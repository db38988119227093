#pragma once

#include "data/config/Items.h"
#include "data/config/Kitchen.h"

struct CookBookInfo;

/// What the player's cook can do, as the screens of the kitchen need it.
namespace Recipes {

// Kinds of dishes, and how a recipe opens.
inline constexpr int restoring = 1, strengthening = 2;
inline constexpr int byLevel = 1, byPractice = 2;

int GetCookLevel();
const RecipeRow& Find(int recipe);
/// What the server has told of it, or nothing: the player has not met it yet.
const CookBookInfo* GetProgress(int recipe);
/// She has met it and may cook it.
bool IsLearned(const CookBookInfo* progress);
const ItemRow& DishOf(const RecipeRow& recipe);

}  // namespace Recipes
