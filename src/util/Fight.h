#pragma once

#include <cstdint>
#include <memory>

#include "common/Params.h"

class ZAVLogicExtend;

/// How battles begin, and what waits until they are over.
namespace YRDefine::Param {
inline constexpr ::ParamKey<std::int64_t> battle_id{"battle_id"};
/// The screen that has started the battle; the result opens over it.
inline constexpr ::ParamKey<std::weak_ptr<ZAVLogicExtend>> upstreamLogicOfFightLogic{
    "upstreamLogicOfFightLogic"};
inline constexpr ::ParamKey<int> new_level{"new_level"};
}  // namespace YRDefine::Param

namespace YRUtils {

/// Plays a battle that the server has fought.
void PlayFight(std::int64_t battleId, ZAVLogicExtend* caller);

/// True from the moment a battle is asked for until its result shows its buttons, or until the server
/// refuses. The task icon is hidden meanwhile and a level-up waits.
void SetFightState(bool isFighting);
bool GetFightState();
void SetNeedShowLevelUpAfterFight(bool waits);
bool GetNeedShowLevelUpAfterFight();
void LevelUp(int level);

/// After a lost battle: tells players of the early levels how to grow stronger. False when it doesn't.
bool CheckNeedOpenFightLoseChargeLogic(ZAVLogicExtend* parent);
void OpenBossFightResutlView();

/// Ends the role's practice.
void closePractice();

/// Wins over losses, from -18 to 100.
int GetFightDifferenceVal(int wins, int losses);
/// The silver for beating that player, without the part that is guaranteed.
std::int64_t GetBattlePKWinVC(std::int64_t silver, int level, int wins, int losses);
int GetPKWinBaoDiValueByLevel(int level);

/// Whether the role's truce lasts: nobody can attack it.
bool CheckIsInNoBattleState();

}  // namespace YRUtils
