#pragma once

#include "util/ui/cards/SmallCard.h"

/// The player whom a record of a message or a model tells of, by the names that such records have for her.
/// What a record does not tell stays out of the picture. She is shown as long as the record lives.
template <class Record>
ShownPlayer PlayerOf(const Record& record) {
  ShownPlayer player;

  if constexpr (requires { record.id; }) player.roleId = record.id;
  if constexpr (requires { record.role_id; }) player.roleId = record.role_id;
  if constexpr (requires { record.roleid; }) player.roleId = record.roleid;

  constexpr bool hasName =
      requires { record.name; } || requires { record.roleName; } || requires { record.role_name; };
  static_assert(hasName, "a record that names its player in another way");
  if constexpr (requires { record.name; }) player.name = record.name;
  if constexpr (requires { record.roleName; }) player.name = record.roleName;
  if constexpr (requires { record.role_name; }) player.name = record.role_name;

  if constexpr (requires { record.header; }) player.headInfo = record.header;
  if constexpr (requires { record.head; }) player.headInfo = record.head;
  if constexpr (requires { record.head_info; }) player.headInfo = record.head_info;
  if constexpr (requires { record.role_head; }) player.headInfo = record.role_head;
  if constexpr (requires { record.role_head_info; }) player.headInfo = record.role_head_info;

  if constexpr (requires { record.sex; }) player.gender = record.sex;
  if constexpr (requires { record.gender; }) player.gender = record.gender;
  if constexpr (requires { record.role_sex; }) player.gender = record.role_sex;
  if constexpr (requires { record.role_gender; }) player.gender = record.role_gender;

  if constexpr (requires { record.lv; }) player.level = record.lv;
  if constexpr (requires { record.roleLv; }) player.level = record.roleLv;
  if constexpr (requires { record.role_lv; }) player.level = record.role_lv;
  if constexpr (requires { record.role_level; }) player.level = record.role_level;

  if constexpr (requires { record.vip; }) player.vipLevel = record.vip;
  if constexpr (requires { record.vip_level; }) player.vipLevel = record.vip_level;
  if constexpr (requires { record.vip_lv; }) player.vipLevel = record.vip_lv;
  if constexpr (requires { record.role_vip_level; }) player.vipLevel = record.role_vip_level;

  if constexpr (requires { record.camp; }) player.campId = record.camp;
  if constexpr (requires { record.camp_id; }) player.campId = record.camp_id;
  return player;
}

/// Husband and wife.
struct ShownCouple {
  ShownPlayer husband, wife;
};
/// The couple that a record tells of.
template <class Record>
ShownCouple CoupleOf(const Record& couple) {
  ShownCouple shown{{.name = couple.husband_role_name,
                     .headInfo = couple.husband_head,
                     .gender = couple.husband_gender,
                     .vipLevel = couple.husband_viplevel},
                    {.name = couple.wife_role_name,
                     .headInfo = couple.wife_head,
                     .gender = couple.wife_gender,
                     .vipLevel = couple.wife_viplevel}};
  if constexpr (requires { couple.husband_roleid; }) {
    shown.husband.roleId = couple.husband_roleid;
    shown.wife.roleId = couple.wife_roleid;
  } else {
    shown.husband.roleId = couple.husband_role_id;
    shown.wife.roleId = couple.wife_role_id;
  }
  if constexpr (requires { couple.husband_lv; }) {
    shown.husband.level = couple.husband_lv;
    shown.wife.level = couple.wife_lv;
  }
  return shown;
}

namespace YRUIUtils {

/// Whoever plays on this client.
ShownPlayer OwnPlayer();
/// She and her partner; empty names for a single player.
ShownCouple OwnMarriage();

}  // namespace YRUIUtils
