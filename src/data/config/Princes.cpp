#include "data/config/Princes.h"

#include <charconv>

bool PrinceFashionRow::IsFreeFor(int vipLevel) const {
  int from = -1;
  const char* const end = sfree.data() + sfree.size();
  const auto read = std::from_chars(sfree.data(), end, from);
  return read.ec == std::errc() && read.ptr == end && from >= 0 && vipLevel >= from;
}

const PrinceFashionRow* YRTzarevichFashionJsonModel::GetItemInfoByIDAndSex(int id, int sex) const {
  for (const PrinceFashionRow& row : *this)
    if (row.ncid == id && row.ngender == sex) return &row;
  return nullptr;
}

Selection<PrinceFashionRow> YRTzarevichFashionJsonModel::GetItemInfoTabBySexAndPlace(int sex,
                                                                                     int place) const {
  return Select(*this, [=](const PrinceFashionRow& row) { return row.ngender == sex && row.ntype == place; });
}
