#pragma once

#include <cstdint>

#include "net/Request.h"

/// The skill that a card has won by its rebirth. When it changes, the player is told, the card in the bag
/// takes it over, and the screens of role cards or of equipment cards hear of it.
namespace YRBridge {

/// Gives a role card the skill of a book.
inline constexpr Request<1138, std::int64_t, std::int16_t> SendRoleCardSkill_1138;
inline constexpr Request<1139, std::int64_t> SendRoleCardSkillUpgrade_1139;
inline constexpr Request<1169, std::int64_t, std::int16_t> SendEquipmentSkill_1169;
inline constexpr Request<1170, std::int64_t> SendEquipmentSkillUpgrade_1170;

struct RebornSkill {
  std::int64_t card_uuid;
  std::int16_t rebornskill_id;
};
struct RoleCardSkill_1138 : RebornSkill {};
struct RoleCardSkillUpgrade_1139 : RebornSkill {};
struct EquipmentSkill_1169 : RebornSkill {};
struct EquipmentSkillUpgrade_1170 : RebornSkill {};
void Receive(ZAVByteArray& pack, RoleCardSkill_1138& reply);
void Receive(ZAVByteArray& pack, RoleCardSkillUpgrade_1139& reply);
void Receive(ZAVByteArray& pack, EquipmentSkill_1169& reply);
void Receive(ZAVByteArray& pack, EquipmentSkillUpgrade_1170& reply);

}  // namespace YRBridge
