/*
 * Turns the server's messages about the world boss and the activities into cache entries, events
 * and calls to the main scene. The table at the end ties each message number to its handler.
 * Handlers that take a ZAVByteArray read the message themselves, while the others get finished
 * values.
 */
#include "define/Activities.h"
#include "common/Fields.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRBossCacheModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Events.h"
#include "framework/LogicManager.h"
#include "module/mainscene/MainScene.h"
#include "protocol/requests/Activities.h"
#include "session/Pushes.h"

/// What the whole server takes part in: the world boss, the banquet, the operator's activities.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetActivityModel;
using YRCacheManager::GetBossBattleCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

// The model is filled before the event goes out, so that whoever hears it can read the new battle
// there.
void OnBoss(const BossInfo& boss) {
  GetBossBattleCacheModel().SetBossInfoTable(boss);
  CreateAndSendUserDefinedEvent(YRDefine::Event::bossBattleInfoEvent);
}

void OnBossAward(const std::string& awards) {
  CreateAndSendUserDefinedEvent(YRDefine::Event::bossBattleAwardEvent, awards);
}

/// "lost_hit": the health that the boss has lost so far, and by the last hit.
void UpdateBossHealth(std::string_view change) {
  // A reference into the cache, so the assignments below change the stored battle itself.
  BossBattle& boss = GetBossBattleCacheModel().GetBossInfoTable();
  if (boss.bossTotalHp == 0) return;  // no battle is known
  const Fields fields{change, "_"};
  // The first field is a running total and replaces the old value. "1200_300" stores 1200 as the
  // loss so far and 300 as the last hit; a lone "1200" leaves the last hit as it was.
  boss.bossReduceHp = static_cast<std::int32_t>(fields.Number(0));
  if (fields.size() > 1) boss.bossTakeHp = fields[1];
  CreateAndSendUserDefinedEvent(YRDefine::Event::bossHPChangeEvent);
}

/// "event_end", the end in server seconds.
void UpdateOfficialsEvent(std::string_view change) {
  const Fields fields{change, "_"};
  // Nothing is stored here, so without a main scene the change is dropped.
  if (auto* scene = FindLogic<MainScene>())
    scene->OnGuanquanStateChanged(static_cast<int>(fields.Number(0)), fields.Number(1));
}

void OnEventChanged(ZAVByteArray& pack) {
  constexpr int bossHealth = 58, officialPower = 66;
  const int kind = pack.GetByte();
  if (kind == bossHealth) UpdateBossHealth(pack.GetUtf8View());
  if (kind == officialPower) UpdateOfficialsEvent(pack.GetUtf8View());
}

void OnPhoneCredit(const ActivityReceiveInfo& phoneCredit) {
  GetActivityModel().SetActivityReceiveInfoTable(phoneCredit);
  CreateAndSendUserDefinedEvent(YRDefine::Event::ReceiveFare_Activity_Event_Change);
}

void OnActivitiesChanged(ZAVByteArray& pack) {
  YRBridge::SendActivitiesQuery_1620();
  YRCacheManager::GetLoginInfoModel().UpdatePloyVersion(pack.GetUtf8View());
  GetActivityModel().MenuMayHaveChanged();
}

const Pushes activityPushes{
    {3082, OnBoss},        {3083, OnBossAward},        {403, OnEventChanged},
    {3094, OnPhoneCredit}, {317, OnActivitiesChanged},
};

}  // namespace
}  // namespace YRServerBridge
