/*
 * Decodes one battle report into a single table and answers questions from it. Each new report
 * replaces the table whole. The award codes handed out are views, so they should be used before
 * the next report comes.
 */
#include "data/cache/YRFightCacheModel.h"

#include "common/Fields.h"
#include "common/Notices.h"
#include "data/cache/FindIn.h"
#include "data/cache/YRRoleCacheModel.h"

YRFightCacheModel& YRCacheManager::GetFightCacheModel() { return Model<YRFightCacheModel>(); }

void YRFightCacheModel::UpdateReport(ZAVByteArray& pack) {
  // Emptied before reading: if the read throws, the assignment below never happens and no old
  // battle is left behind.
  table = {};
  fight_data_isupdated = false;
  try {
    table = pack.Get<FightReport>();
    fight_data_isupdated = true;
  } catch (const ReadPastEnd&) {  // here, for the battle screen must hear of it to leave
    YRUtils::ShowNotice("fight_data_abnormal");
  }
}

bool YRFightCacheModel::GetIsWon() const {
  const bool isAttacker = YRCacheManager::GetRoleInfoModel().GetRoleName() == table.attacker.name;
  // For a defender whose attacker lost, false == false gives true, so she has won.
  return isAttacker == table.attackerWon;
}

const FightCard* YRFightCacheModel::GetSingleCardInfoByPos(int pos, bool isAttacker) const {
  return FindIn((isAttacker ? table.attacker : table.defender).team.cards, pos);
}

std::string_view YRFightCacheModel::GetAwardsByType(char letter) const {
  for (const std::string_view award : YRUtils::split(table.fight_awards, ","))
    if (award.starts_with(letter)) return award;
  return "";
}

std::vector<std::string_view> YRFightCacheModel::GetAwardsTypeCAndTypeD() const {
  std::vector<std::string_view> awards = YRUtils::split(table.fight_awards, ",");
  std::erase_if(awards,
                [](std::string_view award) { return !award.starts_with('C') && !award.starts_with('D'); });
  return awards;
}
