/*
 * Names the windows of the hunt for the code that opens them, such as the fight scene, which goes
 * on to UIPrinceFightWin or UIPrinceFightFail.
 */
#pragma once

#include "framework/View.h"

namespace YRDefine::UIView {
// Inline, so that all source files that include this header share one definition of each constant.
inline constexpr View UIPrinceExchange{"UIPrinceExchange", "hunt"};
inline constexpr View UIPrinceFightAllResult{"UIPrinceFightAllResult", "hunt"};
inline constexpr View UIPrinceFightFail{"UIPrinceFightFail", "hunt"};
inline constexpr View UIPrinceFightWin{"UIPrinceFightWin", "hunt"};
inline constexpr View UIPrinceHuntFightScene{"UIPrinceHuntFightScene", "hunt"};
inline constexpr View UIPrinceHuntMain{"UIPrinceHuntMain", "hunt"};
inline constexpr View UIPrinceHuntMap{"UIPrinceHuntMap", "hunt"};
inline constexpr View UIPrinceHuntRank{"UIPrinceHuntRank", "hunt"};
inline constexpr View UIPrinceRequestFightAll{"UIPrinceRequestFightAll", "hunt"};
inline constexpr View UIPrinceScanPrinceInfo{"UIPrinceScanPrinceInfo", "hunt"};
inline constexpr View UIPrinceVsMonsterTips{"UIPrinceVsMonsterTips", "hunt"};
}  // namespace YRDefine::UIView
