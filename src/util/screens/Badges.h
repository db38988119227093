#pragma once

#include <initializer_list>
#include <string_view>

#include "define/Events.h"

class CZAVNode;

/// Whether something waits for the player, and the shine around the button that leads there.
namespace YRUtils {

// Activities.
bool CheckSigninRewardNotReceived();
bool CheckLevelUpRewardNotReceived();
bool CheckHasRewards2Get();
/// Redraws the shine of the main scene's activity button.
void RefreshActivityStatus();

// Promotion; nothing waits for a player without official rank.
/// Whether a challenge of a palace owner is left.
bool CheckAllPromotionChanllengeUsed();
bool CheckPromotionSalaryCanReceive();
/// What changes the two, and the number of challenges, for `Follow`. The salary comes with what the server
/// tells of achievements.
inline constexpr std::initializer_list<std::string_view> promotionChanges{
    YRDefine::Event::officialRankChanged, YRDefine::Event::limitNumChangeEvent,
    YRDefine::Event::VipInfoUpdated, YRDefine::Event::update_player_fight_control_event,
    YRDefine::Event::update_achievement_notify_num_event};

/// Puts a looping animation on the node, or takes it away.
void AddShinningPngNode(std::string_view animation, CZAVNode* node, bool show);

}  // namespace YRUtils
