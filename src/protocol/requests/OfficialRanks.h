#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The ladder of official ranks.
namespace YRBridge {

inline constexpr QueryRequest<1201> SendRankCountsQuery_1201;
struct RankCounts_1201 {
  struct Holders {
    std::uint8_t rank;
    std::int32_t count;
  };
  Counted<std::uint8_t, Holders> ranks;
};

/// The salary of the day, for the player's rank.
inline constexpr Request<1208, std::uint8_t> SendSalary_1208;

/// How is the next rank won?
inline constexpr QueryRequest<1211, std::uint8_t> SendPromotionQuery_1211;
struct PromotionState_1211 {
  std::uint8_t kind;  // 0 against an examiner, else against one of those who hold it
};

// Officials of the next rank who can be challenged for it: some of them, or those of a name.
inline constexpr QueryRequest<1212, std::uint8_t> SendRankHoldersQuery_1212;
inline constexpr QueryRequest<1214, std::uint8_t, std::string_view> SendRankHolderSearch_1214;
struct RankHolder {
  std::string roleName;
  std::uint8_t gender;
  std::int16_t lv;
  std::uint8_t rank;
  std::int32_t minAttack, maxAttack;
  std::int32_t tokenNum;  // renown
  std::string head_info;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::uint8_t camp_id;
};
struct RankHolders {
  Counted<std::uint8_t, RankHolder> holders;
};

/// Challenges the one of that name.
inline constexpr Request<1210, std::uint8_t, std::string_view> SendRankHolderFight_1210;
struct RankHolderFight_1210 {
  std::uint8_t unused;
  std::string alsoUnused;
  std::uint8_t isDecided;  // 1: after the battle there is nothing more to win here
  std::int64_t battle;
};

/// Buys challenges; the reply has the number bought.
inline constexpr PaidRequest<1218, std::uint8_t> SendRankHolderFightPurchase_1218;
struct RankHolderFightPurchase_1218 {
  std::int32_t bought;
};

/// Where does the player stand in the examination of the highest palace?
inline constexpr QueryRequest<1600> SendExamQuery_1600;
struct ExamState_1600 {
  std::uint8_t stage;
  std::string text;  // its fields depend on the stage, joined by "#"
};

}  // namespace YRBridge
