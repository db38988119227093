/*
 * Answers questions about role levels, palace ranks and VIP levels from their tables. Role levels
 * and ranks are read straight from the rows, with packed texts cut up on request. VIP rows are
 * decoded once by Index into a map of their own, so GetVipConfigModelByLevel finds nothing before
 * Index has run.
 */
#include "data/config/Levels.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRLevelExpJsonModel>;
template struct TableName<YROfficialRankJsonModel>;
template struct TableName<YRVipConfigModel>;

int YRLevelExpJsonModel::GetNextTeamPosUnlockLevelByCurLevel(int level) const {
  const int places = GetTeamCountByLevel(level);
  WriteLog(fmt::format("level:{}  teamcount:{}", level, places));
  // Only a row with exactly one place more counts, and 0 stands for none found. With 3 places the
  // result is the lowest level whose team is 4, in whatever order the rows come.
  int lowest = 0;
  for (const LevelRow& row : *this)
    if (places > 0 && row.team == places + 1 && (lowest == 0 || row.level < lowest)) lowest = row.level;
  return lowest;
}

std::optional<YRLevelExpJsonModel::TrainData> YRLevelExpJsonModel::getTrainDataWithLevel(int level) const {
  const LevelRow* row = Find(level);
  if (!row) return {};
  return TrainData{row->train1Exp, row->train2Exp, row->train3Exp, row->train1Honor};
}

std::string_view OfficialRankRow::GetPowerEffect(int powerId) const {
  const std::string* const effects[]{&type_3, &type_4, &type_5, &type_6, &type_7, &type_8};
  // The array starts at power 3, so id 5 reads effects[2], which is type_5.
  return powerId >= 3 && powerId <= 8 ? std::string_view(*effects[powerId - 3]) : "";
}

std::string_view YROfficialRankJsonModel::GetRankNameByRankAndGender(int rank, int gender) const {
  return Fields{(*this)[rank].rankName, "#"}[static_cast<std::size_t>(gender)];
}

void YRVipConfigModel::Index() {
  for (const VipCodeRow& code : *this) {
    // This assignment replaces the whole row, so it has to come before the other fields are set.
    VipRow& level = levels[code.a] = ParseConfigStr(code.e);
    level.vip = code.a;
    level.exp = code.b;
    level.bid = code.c;
    level.vid = code.d;
    level.desc = code.f;
    maxlevel = std::max(maxlevel, code.a);
  }
}

const VipRow* YRVipConfigModel::GetVipConfigModelByLevel(int level) const {
  const auto found = levels.find(level);
  return found == levels.end() ? nullptr : &found->second;
}

// "A_2,G_10" sets count to 2 and pal to 10. Privileges not named stay 0, entries with another
// letter are skipped, and of a repeated letter the last one counts. The array's order is the
// meaning of the letters, A to R.
VipRow YRVipConfigModel::ParseConfigStr(std::string_view code) {
  // By letter, from A on.
  constexpr int VipRow::* privileges[]{
      &VipRow::count, &VipRow::extrateam, &VipRow::fact,     &VipRow::gp,  &VipRow::np,   &VipRow::kp,
      &VipRow::pal,   &VipRow::dear,      &VipRow::nobattle, &VipRow::u,   &VipRow::jewt, &VipRow::fh,
      &VipRow::arena, &VipRow::study,     &VipRow::fastf,    &VipRow::ect, &VipRow::v,    &VipRow::w};
  VipRow row;
  for (const std::string_view entry : YRUtils::split(code, ",")) {
    const Fields privilege{entry, "_"};
    const std::string_view letter = privilege[0];
    if (letter.size() == 1 && letter[0] >= 'A' && letter[0] <= 'R')
      row.*privileges[letter[0] - 'A'] = static_cast<int>(privilege.Number(1));
  }
  return row;
}
