#pragma once

#include <string>

#include "data/config/Selection.h"

/// What a prince's values can reach at one level.
struct PrinceLevelRow {
  int nlv;
  int nexp;        // experience
  int nfullmax;    // fullness
  int nclearmax;   // cleanliness
  int nhealthmax;  // health
};

/// 0 for a level that is not there.
class YRTzarevichExpLvJsonModel : public Table<PrinceLevelRow> {
 public:
  int GetPrinceExpCeilByLv(int level) const { return (*this)[level].nexp; }
  int GetPrinceEatCeilByLv(int level) const { return (*this)[level].nfullmax; }
  int GetPrinceWashCeilByLv(int level) const { return (*this)[level].nclearmax; }
  int GetPrinceHealthCeilByLv(int level) const { return (*this)[level].nhealthmax; }
};

/// An attire of the princes, one row for boys and one for girls.
struct PrinceFashionRow {
  int ncid;
  int ngender;  // 1 boy, 0 girl
  int ntype;    // the place of the figure on which it is worn, from 1
  int nquality;
  std::string sname;
  std::string sicon;
  std::string svalue;  // effects, a letter and a number each, joined by ","
  std::string sprice;  // "<days>#<price>" joined by ","; the first one is proposed
  int npricetype;      // 2 silver, else yuanbao
  int sfree;           // the VIP level that gets it for nothing, -1 for none
};

class YRTzarevichFashionJsonModel : public Table<PrinceFashionRow> {
 public:
  /// Of either sex: enough for the place.
  const PrinceFashionRow* GetItemInfoByID(int id) const { return Find(id); }
  const PrinceFashionRow* GetItemInfoByIDAndSex(int id, int sex) const;
  Selection<PrinceFashionRow> GetItemInfoTabBySex(int sex) const;
  Selection<PrinceFashionRow> GetItemInfoTabBySexAndPlace(int sex, int place) const;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRTzarevichExpLvJsonModel> TzarevichLvExp{"TzarevichLvExp"};
inline constexpr TableName<YRTzarevichFashionJsonModel> tzarevichFashion{"tzarevichFashion"};
}  // namespace YRDefine::JSON
