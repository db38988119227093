#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The battle against the world boss, in wire order. Times are server seconds.
struct BossInfo {
  std::int32_t startTimer = 0, endTimer = 0;
  std::int32_t bossId = 0;
  std::uint8_t bossType = 0;
  std::int32_t bossTotalHp = 0;
  std::int32_t bossReduceHp = 0;   // the health that it has lost
  std::uint8_t isBoss = 0;         // 1 while it can be attacked
  std::uint8_t isBossBattle = 0;   // 1: the player's defence counts, else the attack
  std::int32_t roleHurt = 0;       // the player's damage in this window
  std::int32_t roleRank = 0;       // 0 without a place
  std::int32_t roleReliveNum = 0;  // revivals bought
  std::int32_t roleYLNum = 0;      // inspirations bought with silver
  std::int32_t roleYBNum = 0;      // and with yuanbao
  std::int32_t endBattleTime = 0;  // the player's next attack
  std::int32_t familyZQNum = 0;    // inspirations of the family
  std::uint8_t bossAuto = 0;       // 0 by hand, 1 by itself, 2 a substitute fights
};

struct BossBattle : BossInfo {
  std::string bossTakeHp;  // damage of the last hit, "" before there was one
};

/// A player who takes part, in wire order.
struct BossParticipant {
  std::string role_name;
  std::string role_dress;  // clothes joined by "_", the first one is shown; "" or "0" for none
  std::int32_t role_id = 0;
  std::uint8_t role_sex = 0;
  bool operator==(const BossParticipant&) const = default;
};
struct BossFigure : BossParticipant {
  int role_index = 0;  // its place in the server's list, from 1
  bool operator==(const BossFigure&) const = default;
};

/// A place among the players by damage, in wire order.
struct BossPersonalRank {
  std::string role_name;
  std::int32_t role_hurt = 0, hurt_rank = 0;
  std::int32_t role_id = 0;
  std::int16_t role_level = 0;
  std::uint8_t role_camp = 0, role_vip_level = 0;
  std::string role_hand_info;
  std::uint8_t role_sex = 0;
};

/// A place among the families, shown with one of its players; in wire order.
struct BossFamilyRank {
  std::int32_t family_id = 0;
  std::string family_name;
  std::int32_t family_hurt = 0, hurt_rank = 0;
  std::int32_t role_id = 0;
  std::string role_name;
  std::int16_t role_level = 0;
  std::uint8_t role_camp = 0, role_vip_level = 0;
  std::string role_hand_info;
  std::uint8_t role_sex = 0;
};

/// What the screens of the world boss show.
class YRBossCacheModel : public ZAVModelBase {
 public:
  /// All 0 while no battle is known. Whoever has it may change it, for everybody.
  BossBattle& GetBossInfoTable() { return bossInfoTable; }
  void SetBossInfoTable(const BossInfo& record) { bossInfoTable = {record, {}}; }

  /// The damage of the player's last attack.
  int GetInHurt() const { return inHurt; }
  void SetInHurt(int damage) { inHurt = damage; }

  /// Who stands around the boss, from the second participant on.
  const std::vector<BossFigure>& GetRoleShowTable() const { return showRoleTable; }
  void SetRoleShowTable(std::vector<BossFigure> figures) { showRoleTable = std::move(figures); }

  // The rankings by damage. Place 0 is none.
  const std::vector<BossPersonalRank>& GetPersonalInfoTable() const { return personalInfoTable; }
  void SetPersonalInfoTable(std::vector<BossPersonalRank> ranks) { personalInfoTable = std::move(ranks); }
  const std::vector<BossFamilyRank>& GetFamilyInfoTable() const { return familyInfoTable; }
  void SetFamilyInfoTable(std::vector<BossFamilyRank> ranks) { familyInfoTable = std::move(ranks); }
  int GetRoleHurtRank() const { return role_hurt_rank; }
  void SetRoleHurtRank(int place) { role_hurt_rank = place; }
  int GetRoleFamilyRank() const { return role_family_rank; }
  void SetRoleFamilyRank(int place) { role_family_rank = place; }
  int GetMyHurtNum() const { return myHurtNum; }
  void SetMyHurtNum(int damage) { myHurtNum = damage; }
  /// The boss's health, in percent.
  int GetBossHpRatio() const { return bossHpRatio; }
  void SetBossHpRatio(int percent) { bossHpRatio = percent; }

 private:
  BossBattle bossInfoTable;
  int inHurt = 0;
  std::vector<BossFigure> showRoleTable;
  std::vector<BossPersonalRank> personalInfoTable;
  std::vector<BossFamilyRank> familyInfoTable;
  int role_hurt_rank = 0, role_family_rank = 0, myHurtNum = 0, bossHpRatio = 0;
};

namespace YRCacheManager {
YRBossCacheModel& GetBossBattleCacheModel();
}  // namespace YRCacheManager
