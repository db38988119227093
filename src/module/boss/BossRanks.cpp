#include "module/boss/BossRanks.h"

#include "protocol/requests/WorldBoss.h"
#include "util/screens/Logins.h"

namespace {

void Keep(const YRBridge::BossRanking_1556& ranks) {
  YRBossCacheModel& model = YRCacheManager::GetBossBattleCacheModel();
  model.SetBossHpRatio(ranks.healthPercent);
  model.SetMyHurtNum(ranks.ownDamage);
  model.SetPersonalInfoTable(ranks.players);
  model.SetFamilyInfoTable(ranks.families);
  model.SetRoleHurtRank(ranks.ownRank);
  model.SetRoleFamilyRank(ranks.familyRank);
}

}  // namespace

void KeepBossRanks(ZAVUILogicExtend& window, int bossId) {
  Keep({});  // those of the last boss
  window.OnReply(YRBridge::SendBossRanking_1556,
                 [](const YRBridge::BossRanking_1556& ranks) { Keep(ranks); });
  YRUtils::AskAtEachLogin(window, YRBridge::SendBossRanking_1556, bossId);
}
