/*
 * Ties short constants to the class names by which screens are looked up, so that callers do not
 * spell the strings themselves. The text on the right is what counts in a lookup: when a class is
 * renamed, its string here must follow, while the constant may keep its name. The compiler checks
 * the constant's name but not the text, so a wrong string shows only when the program runs. The
 * views point at string literals, which live as long as the program, so they can be kept and
 * passed on without copying.
 */
#pragma once

#include <string_view>

/// The names under which live screens and their parts are found: those of their classes.
///
///     ZAVLogicUtil::CloseIfOpen(YRDefine::Logic::chat);
namespace YRDefine::Logic {
inline constexpr std::string_view chapter_contents{"YRChapterContentsLogic"};
// The same class name is written out again in `HideMainTaskIconLogicName` in Values.h, so a rename
// has to be made in both places.
inline constexpr std::string_view chat{"YRChatMultiplexLogic"};
inline constexpr std::string_view chat_all_list{"YRAllChatListLogic"};
inline constexpr std::string_view chat_expression{"YRChatExpressionLogic"};
inline constexpr std::string_view chat_league_list{"YRLeagueChatListLogic"};
inline constexpr std::string_view chat_roll{"YRChatRollLogic"};
inline constexpr std::string_view chat_system_list{"YRSystemChatListLogic"};
// The constant follows the pattern of the other chat lists, but the class name has an extra "Obj"
// and cannot be derived from it.
inline constexpr std::string_view chat_whisper_list{"YRWhisperObjListLogic"};
inline constexpr std::string_view common_bottom{"YRCommonBottomLogic"};
inline constexpr std::string_view common_top{"YRCommonTopLogic"};
// The class is named after the invalid session, not after a disconnection. This string, too, is
// repeated in `HideMainTaskIconLogicName`.
inline constexpr std::string_view disconnection{"YRSessionInvalidLogic"};
inline constexpr std::string_view mail{"YRMailMultiplexLogic"};
inline constexpr std::string_view mail_all_list{"YRMailAllListLogic"};
inline constexpr std::string_view mail_battle_list{"YRMailBattleListLogic"};
inline constexpr std::string_view mail_friend_list{"YRMailFriendListLogic"};
inline constexpr std::string_view mail_system_list{"YRMailSystemListLogic"};
inline constexpr std::string_view main{"YRMainSceneLogic"};
inline constexpr std::string_view new_user_guide{"YRNewUserGuideLogic"};
inline constexpr std::string_view notification{"YRNotificationLogic"};
// Here the name is that of a list class, although the constant does not say so.
inline constexpr std::string_view plot{"YRPlotListLogic"};
inline constexpr std::string_view raid_chapter{"YRRaidChapterLogic"};
inline constexpr std::string_view raid_fast{"YRRaidFastLogic"};
inline constexpr std::string_view raid_fast_list{"YRRaidFastListLogic"};
inline constexpr std::string_view raid_watch_list{"YRRaidWatchActingListLogic"};
inline constexpr std::string_view rob_treasure{"YRRobTreasureLogic"};
inline constexpr std::string_view rob_treasure_player_list{"YRRobTreasurePlayerListLogic"};
inline constexpr std::string_view server{"YRServerLogic"};
// Stands for the acting screen of YRWatchActingLogic; the promotion has one of its own,
// `YRPromotionWatchActingLogic`, and the two strings are not interchangeable.
inline constexpr std::string_view stagelogic{"YRWatchActingLogic"};
inline constexpr std::string_view strength{"YRStrengthLogic"};
inline constexpr std::string_view xuanxiu{"YRXuanxiuMainLogic"};
// From here on the constant is spelled exactly like its text. Write it with its namespace: after a
// using directive the bare name would be ambiguous wherever the class of that name is in scope as
// well.
inline constexpr std::string_view YRActivityHorListLogic{"YRActivityHorListLogic"};
inline constexpr std::string_view YRActivityLogic{"YRActivityLogic"};
inline constexpr std::string_view YRCommonRepairAttributeLogic{"YRCommonRepairAttributeLogic"};
inline constexpr std::string_view YRCommonRepairAttributeScrollLogic{"YRCommonRepairAttributeScrollLogic"};
// Also written out in `HideMainTaskIconLogicName`, which has to change together with it.
inline constexpr std::string_view YRFightWinLogic{"YRFightWinLogic"};
inline constexpr std::string_view YRLeagueAssignmentRootLogic{"YRLeagueAssignmentRootLogic"};
inline constexpr std::string_view YRMansionTradeLogic{"YRMansionTradeLogic"};
// Differs from the constant above by "Ver" alone. Both have the same type, so the compiler does
// not notice when one is taken for the other.
inline constexpr std::string_view YRMansionTradeVerLogic{"YRMansionTradeVerLogic"};
inline constexpr std::string_view YRPalaceFightMultiplexLogic{"YRPalaceFightMultiplexLogic"};
inline constexpr std::string_view YRPalaceFightPlayerListVerLogic{"YRPalaceFightPlayerListVerLogic"};
inline constexpr std::string_view YRPalaceFightPvPLogic{"YRPalaceFightPvPLogic"};
inline constexpr std::string_view YRPalaceFightPvPVerLogic{"YRPalaceFightPvPVerLogic"};
inline constexpr std::string_view YRPalaceTributeLogic{"YRPalaceTributeLogic"};
inline constexpr std::string_view YRPracticeAnimationLogic{"YRPracticeAnimationLogic"};
inline constexpr std::string_view YRPracticeDataListLogic{"YRPracticeDataListLogic"};
inline constexpr std::string_view YRPromotionMultiplexLogic{"YRPromotionMultiplexLogic"};
inline constexpr std::string_view YRPromotionPalaceScrollLogic{"YRPromotionPalaceScrollLogic"};
inline constexpr std::string_view YRPromotionWatchActingListLogic{"YRPromotionWatchActingListLogic"};
inline constexpr std::string_view YRPromotionWatchActingLogic{"YRPromotionWatchActingLogic"};
inline constexpr std::string_view YRReturnPhoneFeeActivityLogic{"YRReturnPhoneFeeActivityLogic"};
inline constexpr std::string_view YRRobTreasureListLogic{"YRRobTreasureListLogic"};
inline constexpr std::string_view YRStopServiceNoticeLogic{"YRStopServiceNoticeLogic"};
inline constexpr std::string_view YRTravelHorListLogic{"YRTravelHorListLogic"};
inline constexpr std::string_view YRTravelLogic{"YRTravelLogic"};
inline constexpr std::string_view YRTravelScrollListLogic{"YRTravelScrollListLogic"};
inline constexpr std::string_view YRTravelSweepLogic{"YRTravelSweepLogic"};
inline constexpr std::string_view YRTravelSweepVerLogic{"YRTravelSweepVerLogic"};
inline constexpr std::string_view YRWatchActingMaskLogic{"YRWatchActingMaskLogic"};
inline constexpr std::string_view YRWeiboShareActivityLogic{"YRWeiboShareActivityLogic"};
inline constexpr std::string_view YRWeiboShareHorListLogic{"YRWeiboShareHorListLogic"};
}  // namespace YRDefine::Logic
