/*
 * Fills the two player cards of a cell from one record that describes both partners. It is a
 * template because it relies only on the names of the fields: any record type with the `husband_`
 * and `wife_` fields read below will do, without a common base, and one that lacks a field fails
 * to compile where it is used.
 */
#pragma once

#include "engine/nodes/PartOf.h"
#include "util/ui/SmallCard.h"

/// Husband and wife of a record, in the small cards "datagrid_husband" and "datagrid_wife" of a cell. They are
/// shown as long as the record lives.
template <class Record>
void ShowCouple(CZAVNode& cell, const Record& couple) {
  // Designated initialisers have to follow the order in which the fields are declared, so a new
  // field goes in at its place, and in both calls.
  YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_husband"), {.name = couple.husband_role_name,
                                                            .headInfo = couple.husband_head,
                                                            .gender = couple.husband_gender,
                                                            .roleId = couple.husband_role_id,
                                                            .vipLevel = couple.husband_viplevel,
                                                            .campId = couple.husband_camp_id,
                                                            .level = couple.husband_lv});
  YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_wife"), {.name = couple.wife_role_name,
                                                         .headInfo = couple.wife_head,
                                                         .gender = couple.wife_gender,
                                                         .roleId = couple.wife_role_id,
                                                         .vipLevel = couple.wife_viplevel,
                                                         .campId = couple.wife_camp_id,
                                                         .level = couple.wife_lv});
}
