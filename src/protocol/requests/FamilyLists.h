/*
 * Describes the paged lists of members, events, families and applicants: a query for each, the
 * layout of a row and the layout of a page. A page opens with its index, its number of rows and
 * the total of pages, and the counted rows come last. The fields stand in wire order, so moving
 * one or changing its width shifts what is read after it.
 */
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// The long lists around the family. They are asked for by the page, from 1, and its number of rows.
namespace YRBridge {

struct FamilyMembersQuery : QueryRequest<1363, std::int32_t, std::int32_t, std::int16_t, std::uint8_t> {
  // Fills in kind 1 when the caller names none: (7, 1, 20) sends 7, 1, 20, 1. The call below names
  // the base, since a plain call with four values would end up here again.
  void operator()(std::int32_t family, std::int32_t page, std::int16_t rows, std::uint8_t kind = 1) const {
    QueryRequest::operator()(family, page, rows, kind);
  }
};
/// The members of a family; kind 2 for the capital's list.
inline constexpr FamilyMembersQuery SendFamilyMembersQuery_1363;
struct FamilyMember {
  std::int32_t role_id;
  std::string role_name;
  std::int16_t role_level;
  std::uint8_t role_sex;
  std::uint8_t role_post;
  std::int32_t role_contribution_total;
  std::int32_t role_contribution_lastday;
  std::int32_t role_time_join;
  std::uint8_t role_isdelegate;
  std::int32_t role_delegate_time;
  std::string role_head_info;
  std::uint8_t role_vip_level;
};
struct FamilyMembers_1363 {
  std::int32_t page_index;
  std::int16_t num_per_page;
  std::int32_t total_pages;
  Counted<std::uint8_t, FamilyMember> member_datas;
};

// Takes only page and rows, with no family id as the members' query has.
inline constexpr QueryRequest<1364, std::int32_t, std::int16_t> SendFamilyEventsQuery_1364;
// Has two people, from and to. Both names come before event_ext, the ids, sexes, heads and VIP
// levels after it.
struct FamilyEvent {
  std::int16_t event_type;
  std::int32_t event_time;
  std::string event_rolename_from;
  std::string event_rolename_to;
  std::string event_ext;
  std::int32_t role_from_id;
  std::uint8_t role_from_sex;
  std::string role_from_head;
  std::uint8_t role_from_vip;
  std::int32_t role_to_id;
  std::uint8_t role_to_sex;
  std::string role_to_head;
  std::uint8_t role_to_vip;
};
struct FamilyEvents_1364 {
  std::int32_t page_index;
  std::int16_t num_per_page;
  std::int32_t total_pages;
  Counted<std::uint8_t, FamilyEvent> event_datas;
};

/// All families, or those whose name matches the text.
inline constexpr QueryRequest<1366, std::int32_t, std::int16_t, std::string_view> SendFamiliesQuery_1366;
struct FamilyListEntry {
  std::int32_t league_id;
  std::int16_t league_rank;
  std::string league_name;
  std::uint8_t league_level;
  std::string league_leader;
  std::int16_t league_member_count;
  std::int32_t league_combat;
  std::int32_t league_jew_number;
  std::int32_t league_tresure_number;
  std::int32_t league_power;
  std::uint8_t league_applied;  // 1 when the player has applied
  std::int32_t leader_id;
  std::string leader_head;
  std::uint8_t leader_viplevel;
  std::uint8_t leader_sex;
};
struct Families_1366 {
  std::int32_t page_index;
  std::int16_t num_per_page;
  std::int32_t total_pages;
  // This and the rank below stand between the page numbers and the rows, unlike in the other
  // pages.
  std::string league_name;  // of the player's own family
  std::int16_t myleague_rank;
  Counted<std::uint8_t, FamilyListEntry> league_datas;
};

inline constexpr QueryRequest<1378, std::int32_t, std::int16_t> SendFamilyApplicantsQuery_1378;
struct FamilyApplicant {
  std::string role_name;
  std::int16_t role_level;
  std::uint8_t role_gender;
  std::string role_head;
  std::uint8_t role_vip_level;
  std::int32_t role_id;
  std::uint8_t role_guanpin;  // official rank
  // The high value comes before the low one, the reverse of DuelOpponent; both are std::int32_t,
  // so a swap would compile unnoticed.
  std::int32_t role_atk_high;
  std::int32_t role_atk_low;
  std::int32_t role_applytime;
};
struct FamilyApplicants_1378 {
  std::int32_t page_index;
  std::int16_t num_per_page;
  std::int32_t total_pages;
  // Holds applicants, despite its name.
  Counted<std::uint8_t, FamilyApplicant> event_datas;
};

}  // namespace YRBridge
