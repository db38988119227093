#pragma once

#include <string>

#include "data/config/Selection.h"

/// What a cook of one level is called and may do.
struct CookLevelRow {
  int a;          // level
  std::string b;  // title
  int c;          // the experience that it needs
  int d, e;       // foods that restore and foods that strengthen, a day
};

class YRCookLvExpModel : public Table<CookLevelRow> {
 public:
  const CookLevelRow& GetItemInfoWithLv(int level) const { return (*this)[level]; }
  int GetCookExpWithLv(int level) const { return (*this)[level].c; }
};

struct RecipeRow {
  int a;          // recipe
  std::string b;  // name
  int c;          // the dish, an item
  int d;          // 1 restores, 2 strengthens
  int e;          // the cook's experience
  int f;          // minutes
  std::string g;  // up to four ingredients, "item_count" joined by ","
  int h;          // known from the start (0), by the cook's level (1) or by practice (2)
  std::string i;  // "A_<level>" or "B_<recipe>_<times>"
  std::string j;  // description
  std::string n;  // experience for each level, joined by ","; the first belongs to level 1
};
using YRCookBookJsonModel = Table<RecipeRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRCookLvExpModel> dic_cook_lv{"dic_cook_lv"};
inline constexpr TableName<YRCookBookJsonModel> dic_cookbook{"dic_cookbook"};
}  // namespace YRDefine::JSON
