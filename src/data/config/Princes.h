#pragma once

#include <string>

#include "data/config/Groups.h"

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
  int GetPrinceEatCeilByLv(int level) const { return (*this)[level].nfullmax; }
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
  std::string sfree;   // the VIP level that gets it for nothing, "-1" for none

  /// What is no number counts as 0, as everywhere in the tables.
  bool IsFreeFor(int vipLevel) const;
};

class YRTzarevichFashionJsonModel : public Table<PrinceFashionRow> {
 public:
  /// Of either sex: enough for the place.
  const PrinceFashionRow* GetItemInfoByID(int id) const { return Find(id); }
  const PrinceFashionRow* GetItemInfoByIDAndSex(int id, int sex) const;
  Selection<PrinceFashionRow> GetItemInfoTabBySexAndPlace(int sex, int place) const;
};

/// A course on one of its levels.
struct PrinceCourseRow {
  int ncid;
  int nlv;
  int ntype;  // 1 to 3, a tab of the study
  std::string sname, sicon;
  int nnum;           // lessons that the level takes
  std::int64_t ncd;   // seconds that a lesson takes
  std::string sgain;  // skills: a letter from I to Q and an amount, joined by ","
  std::string sneed;  // what it takes out of him, A to C
};
using YRTzarevichCourseJsonModel = PairTable<PrinceCourseRow>;

/// A stage of the hunt.
struct HuntStageRow {
  int nlid;               // 1 to 100
  int nmid;               // the monster
  std::string smap;       // 1 to 10, ten stages each
  std::string slocation;  // "x,y" on the map
  int ndifficulty;        // icons that circle around it
};
using YRTzarevichCopyMapJsonModel = Table<HuntStageRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRTzarevichExpLvJsonModel> TzarevichLvExp{"TzarevichLvExp"};
inline constexpr TableName<YRTzarevichFashionJsonModel> tzarevichFashion{"tzarevichFashion"};
inline constexpr TableName<YRTzarevichCourseJsonModel> TzarevichCourse{"TzarevichCourse"};
inline constexpr TableName<YRTzarevichCopyMapJsonModel> TzarevichCopyMap{"TzarevichCopyMap"};
}  // namespace YRDefine::JSON
