#include "data/config/Titles.h"

#include "common/Fields.h"

Selection<TitleRow> YRTitleJsonModel::GetPloyTitleInfoByIdAndGender(std::string_view ids, int gender,
                                                                    int type) const {
  Selection<TitleRow> titles;
  for (const std::string_view id : YRUtils::split(ids, ",")) {
    const TitleRow* title = Find(id);
    if (title && title->ngender == gender && title->ntype == type) titles.push_back(title);
  }
  return titles;
}

Selection<FlowerLevelRow> YRFlowerJsonModel::GetAllItemsByNType(int ntype) const {
  return Select(*this, [ntype](const FlowerLevelRow& row) { return row.ntype == ntype; });
}

int YRFlowerJsonModel::GetGoodFeelingLevel(int favour) const {
  constexpr int favourOfPrinces = 2;
  int level = 0;
  for (const FlowerLevelRow* row : GetAllItemsByNType(favourOfPrinces)) {
    if (row->a > favour) break;
    level = row->d;
  }
  return level;
}
