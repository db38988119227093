/*
 * Selects princes' attires by sex and place and tells which VIP level gets them free.
 */
#include "data/config/Princes.h"

#include "common/Fields.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRTzarevichExpLvJsonModel>;
template struct TableName<YRTzarevichFashionJsonModel>;
template struct TableName<YRTzarevichCourseJsonModel>;
template struct TableName<YRTzarevichCopyMapJsonModel>;

bool PrinceFashionRow::IsFreeFor(int vipLevel) const {
  const std::int64_t from = YRUtils::ToNumber(sfree);
  // -1 is excluded explicitly, since it would pass the comparison for every level from 0 up. With
  // "3", level 3 qualifies and level 2 does not.
  return from != -1 && from <= vipLevel;
}

// Both sexes share an id, so the id alone can't pick the row.
const PrinceFashionRow* YRTzarevichFashionJsonModel::GetItemInfoByIDAndSex(int id, int sex) const {
  for (const PrinceFashionRow& row : *this)
    if (row.ncid == id && row.ngender == sex) return &row;
  return nullptr;
}

Selection<PrinceFashionRow> YRTzarevichFashionJsonModel::GetItemInfoTabBySexAndPlace(int sex,
                                                                                     int place) const {
  return Select(*this, [=](const PrinceFashionRow& row) { return row.ngender == sex && row.ntype == place; });
}
