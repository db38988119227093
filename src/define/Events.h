/*
 * Names the game's own events as constants, so that those who raise an event and those who wait
 * for it share one spelling, and a mistyped name fails to compile. The views point to string
 * literals, which live as long as the program, so they can be kept without copying the text. As
 * the events carry no payload, whoever handles one has to fetch the new state from elsewhere. Each
 * text must stay unique, or two events could not be told apart.
 */
#pragma once

#include <string_view>

/// The events that the game raises for itself, without a payload, for what somebody has to do then: ask the
/// server, open a window, begin an animation. What a screen only shows it draws with `Follow`.
namespace YRDefine::Event {
// Constant and text are spelled alike, except for `officialRankChanged`. Case and underscores
// follow no single pattern and count in a comparison, so use the constants and don't retype the
// texts.
inline constexpr std::string_view BattleAniShowFinished{"BattleAniShowFinished"};
inline constexpr std::string_view BattleInfoUpdated{"BattleInfoUpdated"};
inline constexpr std::string_view bossBattleAwardEvent{"bossBattleAwardEvent"};
inline constexpr std::string_view bossBattleInfoEvent{"bossBattleInfoEvent"};
inline constexpr std::string_view bossBattleStartEvent{"bossBattleStartEvent"};
// Lacks the prefix `bossBattle` of the three above, so a search for that prefix misses it.
inline constexpr std::string_view bossHPChangeEvent{"bossHPChangeEvent"};
inline constexpr std::string_view ChargeCompleteEvent{"ChargeCompleteEvent"};
inline constexpr std::string_view collage_answers_update{"collage_answers_update"};
inline constexpr std::string_view enterWatchActingEvent{"enterWatchActingEvent"};
inline constexpr std::string_view equipcard_rebornskill_changed{"equipcard_rebornskill_changed"};
// A different event from `BattleAniShowFinished`, in spite of the similar name.
inline constexpr std::string_view Fight_Ani_Finished{"Fight_Ani_Finished"};
inline constexpr std::string_view fight_role_result{"fight_role_result"};
inline constexpr std::string_view fightWinCard{"fightWinCard"};
inline constexpr std::string_view GetRoleHeadIconFromWebServer{"GetRoleHeadIconFromWebServer"};
inline constexpr std::string_view LeagueNeiWuFuEventChanged{"LeagueNeiWuFuEventChanged"};
inline constexpr std::string_view limitNumChangeEvent{"limitNumChangeEvent"};
inline constexpr std::string_view mansionFarmInfoChangeEvent{"mansionFarmInfoChangeEvent"};
inline constexpr std::string_view mansionFarmMessageChangeEvent{"mansionFarmMessageChangeEvent"};
inline constexpr std::string_view mansionFarmOneMiluChangeEvent{"mansionFarmOneMiluChangeEvent"};
// Differs from `mansionFarmInfoChangeEvent` only by the word "One"; the two are separate events
// and easily confused.
inline constexpr std::string_view mansionOneFarmInfoChangeEvent{"mansionOneFarmInfoChangeEvent"};
inline constexpr std::string_view NewCombSkillEnabled{"NewCombSkillEnabled"};
inline constexpr std::string_view newDay{"newDay"};  // on the server's clock
inline constexpr std::string_view open_charge_win_event{"open_charge_win_event"};
inline constexpr std::string_view openActivityWin{"openActivityWin"};
inline constexpr std::string_view passAllChapters{"passAllChapters"};
// Push 3029 raises them by the number of the attribute.
inline constexpr std::string_view officialRankChanged{"player_single_attr_2_event"};
// From here on the texts repeat the constants' names again. The 2 in the text above is the
// attribute's number, so that text has to keep the form in which the push builds it.
inline constexpr std::string_view prince_bear_info_change_event{"prince_bear_info_change_event"};
inline constexpr std::string_view prince_cloth_change_event{"prince_cloth_change_event"};
inline constexpr std::string_view PrinceClassInfoChanged{"PrinceClassInfoChanged"};
inline constexpr std::string_view PrinceInfoChanged{"PrinceInfoChanged"};
inline constexpr std::string_view ReceiveFare_Activity_Event_Change{"ReceiveFare_Activity_Event_Change"};
inline constexpr std::string_view remind_bind_acc_event{"remind_bind_acc_event"};
// Unlike the official rank, this text contains no attribute number. The new level is not passed
// along either.
inline constexpr std::string_view roleLevelChanged{"roleLevelChanged"};
// The counterpart for `equipcard_rebornskill_changed` has a text of its own, so code concerned
// with both needs both names.
inline constexpr std::string_view rolecard_rebornskill_changed{"rolecard_rebornskill_changed"};
inline constexpr std::string_view RoleTradeInfoChanged{"RoleTradeInfoChanged"};
inline constexpr std::string_view RoleTradeSlaveInfoChanged{"RoleTradeSlaveInfoChanged"};
inline constexpr std::string_view update_achievement_notify_rewards_event{
    "update_achievement_notify_rewards_event"};
inline constexpr std::string_view update_flower_friendlist_event{"update_flower_friendlist_event"};
inline constexpr std::string_view update_proposal_num_event{"update_proposal_num_event"};
inline constexpr std::string_view update_wuju_info_event{"update_wuju_info_event"};
inline constexpr std::string_view updateapplynumber{"updateapplynumber"};
inline constexpr std::string_view updateCDTimeEvent{"updateCDTimeEvent"};
inline constexpr std::string_view updateMarriageInfoEvent{"updateMarriageInfoEvent"};
inline constexpr std::string_view UpdatePropItemInfoEvent{"UpdatePropItemInfoEvent"};
inline constexpr std::string_view updateRoleAttrInfoEvent{"updateRoleAttrInfoEvent"};
inline constexpr std::string_view updateRoleDonationInfoEvent{"updateRoleDonationInfoEvent"};
inline constexpr std::string_view userguide_justwatch_finished{"userguide_justwatch_finished"};
}  // namespace YRDefine::Event
