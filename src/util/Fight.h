#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "common/Params.h"

class ZAVLogicExtend;

/// How battles begin, and what waits until they are over.
namespace YRDefine::Param {
inline constexpr ::ParamKey<std::int64_t> battle_id{"battle_id"};
/// The screen that has started the battle; the result opens over it.
inline constexpr ::ParamKey<std::weak_ptr<ZAVLogicExtend>> upstreamLogicOfFightLogic{
    "upstreamLogicOfFightLogic"};
/// For the screen that shows the result.
inline constexpr ::ParamKey<std::vector<ParamValue>> battle_result_values{"battle_result_values"};
inline constexpr ::ParamKey<int> new_level{"new_level"};
}  // namespace YRDefine::Param

namespace YRUtils {

/// Plays a battle that the server has fought. The screen that shows its result takes the values with `Given`:
///
///     YRUtils::PlayFight(battle.id, this, {Param::rob_treasure_result_iden(battle.result)});
void PlayFight(std::int64_t battleId, ZAVLogicExtend* caller, std::vector<ParamValue> forResult = {});

/// True from the moment a battle is asked for until its result shows its buttons, or until it is known that
/// none comes. The task icon is hidden meanwhile, and a level-up waits: it shows with the end.
void SetFightState(bool isFighting);
bool GetFightState();
void SetNeedShowLevelUpAfterFight(bool waits);
bool GetNeedShowLevelUpAfterFight();
/// Shows the new level, at once or with the end of the battle, and after another that is on show.
void LevelUp(int level);
/// Shows a level that was reached while something else was on show.
void ShowWaitingLevel();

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
