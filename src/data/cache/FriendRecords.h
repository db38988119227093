#pragma once

#include <cstdint>
#include <memory>
#include <string>

/// The people in the friends and enemies model. What the server sends as it is has its fields in wire order.
/// Lists of screens hold the records themselves, so that they see a change.

struct FriendInfo {
  std::string name;
  std::int16_t lv = 1;
  std::uint8_t gender = 0;
  std::int32_t money = 0;
  std::int32_t attack_min = 0, attack_max = 0, defend_min = 0, defend_max = 0;
  std::string head_info;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::int32_t meili = 0;  // charm
  std::uint8_t camp_id = 0;
  std::string sign;  // signature
  std::uint8_t online = 0;
  std::uint8_t guanpin = 0;  // official rank
  std::string title_special;
  std::uint8_t isPraise = 0;   // 1 when the player has given a like
  std::int32_t praiseNum = 0;  // likes from everybody
};
using FriendPtr = std::shared_ptr<FriendInfo>;

struct EnemyRecord {
  std::string name;
  std::int16_t lv = 1;
  std::uint8_t gender = 0;
  std::int32_t money = 0;
  std::int32_t attack_min = 0, attack_max = 0;
  std::int32_t win_count = 0, lose_count = 0;
  std::string head_info;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t camp_id = 0;
};
struct EnemyInfo : EnemyRecord {
  int isPraise = 0, praiseNum = 0;
  std::string sign;
};
using EnemyPtr = std::shared_ptr<EnemyInfo>;

/// The player's own standing in the trade with servants.
struct RoleTradeInfo {
  std::string roleName;
  std::int32_t roleID = 0;
  std::string headInfo;
  std::uint8_t vipLevel = 0;
  std::uint8_t group = 0;  // camp
  std::int16_t roleLevel = 0;
  std::uint8_t roleSex = 0;
  std::int32_t roleAss = 0;
  std::int32_t rolePrice = 0;
  std::string roleEmployerName;  // "" for a free player
  std::uint8_t tradeLevel = 0;
  std::uint8_t roleSlaveNum = 0;  // servants owned
  std::uint8_t roleType = 0;      // 1 while at work
};

/// A servant of the player's; times in server seconds.
struct SlaveInfo {
  std::string roleName;
  std::int32_t roleID = 0;
  std::string headInfo;
  std::uint8_t roleSex = 0;
  std::uint8_t vipLevel = 0;
  std::int16_t roleLevel = 0;
  std::uint8_t group = 0;  // camp
  std::uint8_t rank = 0;
  std::int32_t rolePrice = 0;
  std::int32_t slaveEndTime = 0;
  std::uint8_t slaveInteract = 0;    // the job, 0 for none
  std::int32_t slaveInteractCD = 0;  // when it ends
  std::int32_t slaveProfit = 0;      // waits to be collected
  std::int32_t dayInteractTime = 0;  // seconds of work left today
};
using SlavePtr = std::shared_ptr<SlaveInfo>;

/// Somebody who is for sale on the market's current page.
struct MarketRecord {
  std::string roleName;
  std::int32_t roleID = 0;
  std::string headInfo;
  std::uint8_t vipLevel = 0;
  std::int16_t roleLevel = 0;
  std::uint8_t group = 0;  // camp
  std::uint8_t rank = 0;
  std::int32_t onlineTime = 0;
  std::string employerName;
  std::int32_t rolePrice = 0;
};
struct MarketRow : MarketRecord {
  int index = 0;  // place on the page, from 1
};
