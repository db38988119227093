/*
 * Asks for a boss's ranking through `need` and spreads each reply over the fields of the battle
 * cache.
 */
#include "module/boss/BossRanks.h"

#include "data/cache/YRBossCacheModel.h"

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

BossRanks::BossRanks(ZAVUILogicExtend& window, int bossId)
    : need(window, told, YRBridge::SendBossRanking_1556, bossId) {
  Keep({});  // those of the last boss
  // The handler holds `this`, so the object has to stay in its place for as long as the window can
  // receive replies.
  window.OnReply(YRBridge::SendBossRanking_1556, [this](const YRBridge::BossRanking_1556& ranks) {
    told = ranks;
    Keep(ranks);
  });
}
