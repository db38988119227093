/*
 * Decodes the packed texts of the costume tables: bonuses, and the items that upgrades and skill
 * changes take. Each lookup by level fetches its row and hands one text to a shared reader.
 */
#include "data/config/Costumes.h"

#include "common/Fields.h"
#include "common/Period.h"
#include "common/ServerTime.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRFashionJsonModel>;
template struct TableName<YRFashionSkillJsonModel>;

// The first field is skipped: "D_1801_1" gives id 1801 and count 1.
static NeededItem ReadNeed(std::string_view text) {
  const Fields need{text, "_"};
  return {static_cast<int>(need.Number(1)), static_cast<int>(need.Number(2))};
}

bool HasClothExpired(std::int64_t end) {
  const std::int64_t lastMoment = YRUtils::InMilliseconds(end);
  return end != 0 && Period{.end = lastMoment + 1}.IsOver();
}

// Goes by position, not by letter: the first entry is attack, the second defence. An empty entry
// is cut at 0, because substr(1) on it would throw.
CostumeBonus CostumeBonus::Read(std::string_view text) {
  const Fields bonus{text, ","};
  const auto withoutLetter = [&](std::size_t which) {
    return YRUtils::ToNumber(bonus[which].substr(bonus[which].empty() ? 0 : 1));
  };
  return {withoutLetter(0), withoutLetter(1)};
}

NeededItem YRFashionJsonModel::GetItemCountWithLv(int level) const {
  return ReadNeed((*this)[level].sintensifyneed);
}

NeededItem YRFashionSkillJsonModel::GetWashCountWithLv(int level) const {
  return ReadNeed((*this)[level].sresetneed);
}
NeededItem YRFashionSkillJsonModel::GetUpgradeCountWithLv(int level) const {
  return ReadNeed((*this)[level].squenchingneed);
}
NeededItem YRFashionSkillJsonModel::GetUpgradeProtectCountPercentWithLv(int level) const {
  return ReadNeed((*this)[level].sleastneed);
}
NeededItem YRFashionSkillJsonModel::GetSabsoluteCountWithLv(int level) const {
  return ReadNeed((*this)[level].sabsoluteneed);
}
