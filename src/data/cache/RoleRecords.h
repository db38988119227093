#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <vector>

/// What the player's role consists of. Records that come from the server as they are have their fields in
/// wire order; a handler reads them with `pack.Get<Record>()` or as a counted list and hands them on.

/// Reply to the game server's login. It holds the session key: never log it.
struct AccountInfo {
  std::string encryptKey;
  std::int32_t roleId = 0;
  std::uint8_t roleGender = 0;
  std::string roleName;
  std::string accIden;
  std::int16_t oprId = 0;
  std::string sid;
  std::int32_t loginTime = 0;  // server seconds
  std::string roleType;
};

struct RoleAttributes {
  std::int8_t gender = -1;  // 0 female, 1 male, -1 until known
  std::int16_t lv = 1;
  std::int32_t exp = 0;
  std::int32_t yl = 0;            // silver
  std::int32_t bind_yl = 0;       // bound silver
  std::int8_t officer_rank = -1;  // -1 until known
  std::int32_t renown = 0;
  std::int32_t achieve = 0;
  std::int32_t honour = 0;
  std::int32_t wujupai = 0;  // arena tokens
  std::string head_info;
  std::uint8_t vip_level = 0;
  std::int32_t meili = 0;  // charm
  std::string title_normal, title_special;
  std::int32_t role_id = 0;
  std::uint8_t camp_id = 0;    // 1 east palace, 2 west palace
  std::int32_t league_id = 0;  // 0 without a family
  std::string signature;
  std::string cloth;  // worn dress: "id_expiry" joined by ","
  std::int32_t iniAtk = 0, iniDef = 0;
  std::int32_t allAtkLow = 0, allAtkHigh = 0, allDefLow = 0, allDefHigh = 0;  // of the current team
  std::uint8_t cur_harem_id = 0;
  std::int64_t cur_battle_prince_id = 0;
};

/// Battles launched, and battles suffered.
struct BattleInfo {
  std::int32_t atk_counts = 0, atk_win_counts = 0, atk_money = 0, atk_suipian = 0;
  std::int32_t dfs_counts = 0, dfs_win_counts = 0, dfs_money = 0;
};

struct FightNumInfo {
  std::int32_t winNum = 0, loseNum = 0;
};

/// Limit of the time played.
struct FcmInfo {
  std::uint8_t status = 0;
  std::int32_t onlineTime = 0;
};

/// A dress that the role owns.
struct ClothInfo {
  std::int16_t id = 0;
  std::int32_t date = 0;
  std::int16_t skill = 0;
  std::uint8_t lv = 0;
  std::int16_t lucky = 0;
  std::int16_t wash = 0;
};

/// A cooldown: the action is free again from `ctime`, in server seconds.
struct CDInfo {
  std::int16_t ctype = 0;
  std::int32_t ctime = 0;
  std::uint8_t enable = 1;
  std::string ext;
};

/// How often something was done today.
struct LimitInfo {
  std::int16_t ltype = 0;
  std::int32_t lnum = 0;
  std::string ext;
};

struct FightControlInfo {
  std::uint8_t suffer_rob_num = 0, suffer_palace_fight_num = 0, suffer_challenge_num = 0;
  std::int32_t launch_palace_fight_num = 0;
  std::int32_t palace_fight_cd = 0;
  std::int32_t have_buy_palace_fight_num = 0;
  std::int32_t have_buy_promotion_challenge_num = 0;
  std::int32_t have_buy_challenge_palace_npc_num = 0;
};

/// Standing in the arena.
struct WujuInfo {
  std::int32_t rank = 0, last_rank = 0;
  std::int32_t cd = 0;
  std::int32_t last_rewards_get_time = 0;
  std::int32_t battle_num_has_buy = 0, battle_num_has_use = 0;
};

/// Chances that wait in the activities.
struct ActivityPartakeInfo {
  std::int32_t zhuanpan = 0;  // wheel
  std::int32_t ggk = 0;       // scratch card
  std::int32_t recess = 0;
  std::int32_t signIn = 0;
};

struct PracticeInfo {
  std::uint8_t type = 0;
  std::uint8_t state = 0;  // 1 while it runs
  std::int32_t nexttime = 0;
  std::int16_t pcount = 0;
  std::int32_t finaltime = 0;
  std::int32_t exp = 0;
};

/// A recipe that the role knows.
struct CookBookInfo {
  std::int16_t id = 0;
  std::uint8_t lv = 0;
  std::int32_t exp = 0;
  std::int32_t cookcount = 0;
  std::string progress;
};

/// A dish on the stove; `end_time` in server seconds.
struct CookingInfo {
  std::int16_t id = 0;
  std::uint8_t status = 0;
  std::int32_t end_time = 0;
};

struct BuffInfo {
  std::int16_t buff_id = 0;
  std::string buff_effect;
  std::int32_t buff_final_time = 0;  // server seconds
};

/// What is left of an official power.
struct GuanquanLimitInfo {
  std::uint8_t id = 0;
  std::string num = "A_0_0";
  std::string bnum = "0", rnum = "0", fnum = "0";
};

// Records that the game builds from what the server sends.

/// The seven days of login rewards: days and their states in turn.
struct LoginRewards {
  int day = 0;
  std::vector<std::string> info;
};

/// A slot of the tribute board.
struct TributeTask {
  int idx = 0;
  int taskId = 0;
  bool isComplete = false;
  int taskStatus = 0;
  int picId = 0;
};

/// How far the player has come on a level of the travel maps.
struct TravelLevel {
  std::int32_t levelId = 0;
  std::int32_t currGatelId = 0;  // the last gate cleared
  std::int32_t maxGateId = 0;
  std::uint8_t isPass = 0;
};

struct TravelInfo {
  int currServerTime = 0;
  int mapId = 0;
  int sweep = 0;
  std::set<int> mapInfo;                // the opened maps
  std::map<int, TravelLevel> gateInfo;  // by level id
};
