/*
 * Picks titles by id list, and levels of charm and favour by threshold. Both kinds of level share
 * one table, so each look-up passes its `ntype` to `LevelReached`, which relies on the rows rising
 * in `a`.
 */
#include "data/config/Titles.h"

#include <limits>

#include "common/Fields.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRTitleJsonModel>;
template struct TableName<YRPloyTitleJsonModel>;
template struct TableName<YRFlowerJsonModel>;

Selection<TitleRow> YRTitleJsonModel::GetPloyTitleInfoByIdAndGender(std::string_view ids, int gender,
                                                                    int type) const {
  Selection<TitleRow> titles;
  for (const std::string_view id : YRUtils::split(ids, ",")) {
    // Unknown ids and those of another gender or type are skipped, so the result may be shorter
    // than the list, or empty. An id given twice appears twice.
    const TitleRow* title = Find(id);
    if (title && title->ngender == gender && title->ntype == type) titles.push_back(title);
  }
  return titles;
}

Selection<FlowerLevelRow> YRFlowerJsonModel::GetAllItemsByNType(int ntype) const {
  return Select(*this, [ntype](const FlowerLevelRow& row) { return row.ntype == ntype; });
}

static constexpr int charmLevels = 1, favourLevels = 2;

// The last match wins: with thresholds 0, 100 and 300, a value of 150 passes the first two and
// keeps the row of 100. The loop can't stop at the first row that fails, since that row may be of
// the other type. Null means that no threshold is reached.
static const FlowerLevelRow* LevelReached(const YRFlowerJsonModel& levels, int ntype, int value) {
  const FlowerLevelRow* reached = nullptr;
  for (const FlowerLevelRow& row : levels)
    if (row.ntype == ntype && row.a <= value) reached = &row;
  return reached;
}

const FlowerLevelRow* YRFlowerJsonModel::GetCharmLevel(int charm) const {
  return LevelReached(*this, charmLevels, charm);
}

int YRFlowerJsonModel::GetGoodFeelingLevel(int favour) const {
  const FlowerLevelRow* const level = LevelReached(*this, favourLevels, favour);
  return level ? level->d : 0;
}

int YRFlowerJsonModel::GetMostGoodFeeling() const {
  // The largest int passes every threshold, so the last favour row is what remains. Its threshold
  // is returned, not its level.
  const FlowerLevelRow* const level = LevelReached(*this, favourLevels, std::numeric_limits<int>::max());
  return level ? level->a : 0;
}
