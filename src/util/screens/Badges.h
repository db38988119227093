#pragma once

#include <string_view>

class CZAVNode;

/// Whether something waits for the player, and the shine around the button that leads there.
namespace YRUtils {

// Activities.
bool CheckSigninRewardNotReceived();
bool CheckLevelUpRewardNotReceived();
bool CheckHasRewards2Get();

// Promotion; nothing waits for a player without official rank.
/// Whether a challenge of a palace owner is left.
bool CheckAllPromotionChanllengeUsed();
bool CheckPromotionSalaryCanReceive();

/// Puts a looping animation on the node, or takes it away.
void AddShinningPngNode(std::string_view animation, CZAVNode* node, bool show);

}  // namespace YRUtils
