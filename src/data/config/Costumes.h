#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// Attack and defence, as costumes have them: "A360,B270".
struct CostumeBonus {
  std::int64_t attack = 0, defence = 0;
  bool operator==(const CostumeBonus&) const = default;
  static CostumeBonus Read(std::string_view text);
};

/// Whether a costume had until then, in server seconds, is gone; 0 is never.
bool HasClothExpired(std::int64_t end);

/// An item and how many of it something takes; no item where the tables say nothing.
struct NeededItem {
  int id = 0, count = 0;
};

/// One upgrade level of a costume.
struct CostumeLevelRow {
  int nfashionlv;
  std::string sproperty;       // bonus, "A15,B12"
  std::string sintensifyneed;  // the material for the step to it, "D_1801_1"
  int nmaxsucceed;             // how much luck fills the gauge
};

class YRFashionJsonModel : public Table<CostumeLevelRow> {
 public:
  CostumeBonus GetAtkValAndDefValByLv(int level) const {
    return CostumeBonus::Read((*this)[level].sproperty);
  }
  NeededItem GetItemCountWithLv(int level) const;
  int GetMaxNeedCountWithLv(int level) const { return (*this)[level].nmaxsucceed; }
};

/// What it takes to change a costume's skill of one level, or to raise it to that level. Chances are tenths
/// of a per cent.
struct CostumeSkillRow {
  int nquenchinglv;
  std::string sresetneed;  // changing it
  int nresetskill;
  std::string squenchingneed;  // raising it
  int nlvup;
  std::string sleastneed;     // what protects it meanwhile
  int natleast;               // and the bonus for each wash before
  std::string sabsoluteneed;  // what raises it for certain
};

/// The percentages are parts of 1.
class YRFashionSkillJsonModel : public Table<CostumeSkillRow> {
 public:
  NeededItem GetWashCountWithLv(int level) const;
  NeededItem GetUpgradeCountWithLv(int level) const;
  NeededItem GetUpgradeProtectCountPercentWithLv(int level) const;
  NeededItem GetSabsoluteCountWithLv(int level) const;
  double GetWashSuccessPercentWithLv(int level) const { return (*this)[level].nresetskill / 1000.0; }
  double GetUpgradeSuccessPercentWithLv(int level) const { return (*this)[level].nlvup / 1000.0; }
  double GetUpgradeProtectPercentWithLv(int level) const { return (*this)[level].natleast / 1000.0; }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRFashionJsonModel> dic_fashion{"dic_fashion"};
inline constexpr TableName<YRFashionSkillJsonModel> dic_cloth_skill{"dic_cloth_skill"};
}  // namespace YRDefine::JSON
