#include "data/config/Princes.h"

const PrinceFashionRow* YRTzarevichFashionJsonModel::GetItemInfoByIDAndSex(int id, int sex) const {
  for (const PrinceFashionRow& row : *this)
    if (row.ncid == id && row.ngender == sex) return &row;
  return nullptr;
}

Selection<PrinceFashionRow> YRTzarevichFashionJsonModel::GetItemInfoTabBySex(int sex) const {
  return Select(*this, [sex](const PrinceFashionRow& row) { return row.ngender == sex; });
}

Selection<PrinceFashionRow> YRTzarevichFashionJsonModel::GetItemInfoTabBySexAndPlace(int sex,
                                                                                     int place) const {
  return Select(*this, [=](const PrinceFashionRow& row) { return row.ngender == sex && row.ntype == place; });
}
