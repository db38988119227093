/*
 * Starts battle reports, holds back level-ups while one runs, and works out what battles pay. A
 * single shared state says whether a battle is on and whether a level waits. PlayFight switches
 * the battle on, and whoever ends it calls SetFightState(false), which brings back the task icon
 * and lets a waiting level through. The rest reads the role's cache to offer help after a loss,
 * stop practice or check the truce.
 */
#include "util/Fight.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRBossCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/base/Log.h"
#include "engine/graphics/Pictures.h"
#include "framework/LogicManager.h"
#include "module/boss/BattleEnd.h"
#include "module/training/PracticeIndicator.h"
#include "protocol/requests/Practice.h"
#include "util/screens/Jumps.h"
#include "util/screens/TaskIcon.h"
#include "util/server/Connections.h"

namespace {

// Only that a level waits is kept, not which one. Two levels gained in one battle therefore give
// one screen, with the level the role cache holds at the end.
struct BattleState {
  bool isFighting = false;
  bool levelUpWaits = false;
};

}  // namespace

namespace YRUtils {

void PlayFight(std::int64_t battleId, ZAVLogicExtend* caller, std::vector<ParamValue> forResult) {
  // Two screens would show the same report, and the second end would come amid what follows the first one.
  if (LogicManager::FindLogic("YRFightLogic")) return;
  // Set after the test for an open report, so a refused second call leaves the state of the first
  // battle alone.
  SetFightState(true);
  const bool isOpen = OpenScreen(caller, YRDefine::UIView::fight,
                                 {YRDefine::Param::battle_id(battleId),
                                  YRDefine::Param::upstreamLogicOfFightLogic(
                                      caller ? caller->weak_from_this() : std::weak_ptr<ZAVLogicExtend>()),
                                  YRDefine::Param::battle_result_values(std::move(forResult))});
  ZAVAppUtil::DispatchEventNow();
  if (!isOpen) SetFightState(false);  // no result screen will come to do it
}

// The flag has to change before ShowWaitingLevel runs. LevelUp asks for it, and while it is still
// true would only put the level back to wait.
void SetFightState(bool isFighting) {
  The<BattleState>().isFighting = isFighting;
  ShowTask(!isFighting);
  // While the server answers there is time for it.
  if (isFighting) return The<Pictures>().PaintAhead("MIRELOT_M_RES/image/figth_ani/ground.png");
  ShowWaitingLevel();
}
bool GetFightState() { return The<BattleState>().isFighting; }

void ShowWaitingLevel() {
  // The mark is cleared before LevelUp is called, because LevelUp may set it again when another
  // level-up is on show. Clearing it afterwards would lose that level.
  if (!std::exchange(The<BattleState>().levelUpWaits, false)) return;
  // After a lost connection the player is sent home, and the next login tells her level.
  if (CheckMainConnectionValid()) LevelUp(YRCacheManager::GetRoleInfoModel().GetRoleLv());
}
void SetNeedShowLevelUpAfterFight(bool waits) { The<BattleState>().levelUpWaits = waits; }
bool GetNeedShowLevelUpAfterFight() { return The<BattleState>().levelUpWaits; }

void LevelUp(int level) {
  if (GetFightState() || LogicManager::FindLogic("YRLevelUpLogic")) return SetNeedShowLevelUpAfterFight(true);
  OpenScreen(LogicManager::FindLogic(YRDefine::Logic::notification), YRDefine::UIView::levelup,
             {YRDefine::Param::new_level(level)});
}

// After battles.

bool CheckNeedOpenFightLoseChargeLogic(ZAVLogicExtend* parent) {
  WriteLog("YRUtils:CheckNeedOpenFightLoseChargeLogic");
  constexpr int firstLevel = 5, lastLevel = 25, contentVipLevel = 12;
  const int level = YRCacheManager::GetRoleInfoModel().GetRoleLv();
  // Both ends count: levels 5 and 25 still get the offer, 4 and 26 don't.
  if (level < firstLevel || level > lastLevel) return false;
  if (YRCacheManager::GetVipCacheModel().GetVIPLevel() == contentVipLevel || !parent) return false;
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIFightLoseCharge, parent);
  return true;
}

void OpenBossFightResutlView() {
  if (ZAVLogicExtend* boss = LogicManager::FindLogic("YRBossMainLogic"))
    OpenOver(*boss, YRDefine::UIView::UIBossBattleEnd,
             YRDefine::Param::UIBossBattleEnd(
                 {.hurt_num = YRCacheManager::GetBossBattleCacheModel().GetInHurt()}));
}

// The flag is cleared before the request goes out, so a second call returns early and sends
// nothing.
void closePractice() {
  auto& role = YRCacheManager::GetRoleInfoModel().table;
  if (!role.practice_islearning) return;
  role.practice_islearning = false;
  if (auto* indicator = FindLogic<PracticeIndicator>()) indicator->StopExperienceTimer();
  YRBridge::SendPracticeStop_1227(role.practice_curLearnType);
}

// Silver.

int GetFightDifferenceVal(int wins, int losses) {
  // Subtracted in 64 bits, so that extreme counts can't overflow. 0 wins and 30 losses give -18,
  // 150 wins and 20 losses give 100.
  return std::clamp(ToInt(std::int64_t{wins} - losses), -18, 100);
}

std::int64_t GetBattlePKWinVC(std::int64_t silver, int level, int wins, int losses) {
  const LevelRow* row = ModelManager::GetJsonModel(YRDefine::JSON::level_exp).Find(level);
  if (!row) WriteLog(fmt::format("target_level:{}", level));
  // One twentieth more for each win above the losses.
  const std::int64_t base = row ? row->ratioVc : 0;
  // The limits of the difference keep the factor between 2/20 and 120/20, so it never reaches zero
  // or turns negative. With a base of 1000, 3 wins and 1 loss make 1000 * 22 / 20 = 1100. A player
  // with 10000 silver loses that, since a quarter is 2500; one with 2000 loses only 500. A level
  // without a row has base 0 and pays nothing.
  return std::min(silver / 4, base * (20 + GetFightDifferenceVal(wins, losses)) / 20);
}

int GetPKWinBaoDiValueByLevel(int level) {
  return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level].ratioBaseVc;
}

bool CheckIsInNoBattleState() {
  const CDInfo truce = YRCacheManager::GetRoleInfoModel().GetCDInfoByType(YRDefine::CDType::truce);
  // The end of the truce is in seconds and the server's time in milliseconds. It is widened before
  // the multiplication, since 1700000000 * 1000 doesn't fit in 32 bits. The last moment still
  // counts as truce.
  return GetCurrServerTime() <= std::int64_t{truce.ctime} * 1000;
}

}  // namespace YRUtils
