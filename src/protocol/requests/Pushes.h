#pragma once

/// What the server sends by itself and screens listen for: `OnMessage(YRBridge::Push::dishes, ...)`. The
/// session's own handlers are in `src/session/pushes`.
namespace YRBridge::Push {

// Answers to requests that are functions and bear no number of their own.
inline constexpr int chatEntry = 500, receiptChecked = 1301;

inline constexpr int newMail = 3005;
inline constexpr int cards = 3023, cardsRemoved = 3048;
inline constexpr int marriageRivals = 3037, marriageContest = 3038;
inline constexpr int family = 3040, delegates = 3090;
inline constexpr int tribute = 3046;
inline constexpr int funds = 3056;
inline constexpr int proposals = 3059;
inline constexpr int farmRecords = 3066, farmPlots = 3067, farmMessages = 3069;
inline constexpr int costumes = 3064;
inline constexpr int recipes = 3075, buffs = 3076, dishes = 3093;
inline constexpr int servants = 3092;
inline constexpr int quizQuestion = 3200, quizProgress = 3201, quizAward = 3202;
inline constexpr int civilExamQuestion = 3203, civilExamResult = 3204;
inline constexpr int militaryExamResult = 3205, militaryExamCandidates = 3206, militaryExamChallenge = 3207;
inline constexpr int princes = 3208;

}  // namespace YRBridge::Push
