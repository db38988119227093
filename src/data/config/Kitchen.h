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

namespace YRDefine::JSON {
inline constexpr TableName<YRCookLvExpModel> dic_cook_lv{"dic_cook_lv"};
}  // namespace YRDefine::JSON
