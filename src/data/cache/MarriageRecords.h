#pragma once

#include <cstdint>
#include <string>

#include "platform/bytes/Wire.h"

/// What the server tells about couples, suitors and rivals. All records have their fields in wire order.

/// The player's marriage. Without both names there is none.
struct MarriageRecord {
  std::string husband_role_name, wife_role_name;
  std::int32_t intimate_val = 0;
  std::uint8_t interaction_num = 0;  // done today
  std::int16_t lovers_rank = 0;
  std::uint8_t lovers_type = 0;  // 1 for two partners of one gender
  std::string husband_headinfo;
  std::uint8_t husband_viplevel = 0;
  std::string wife_headinfo;
  std::uint8_t wife_viplevel = 0;
  std::int32_t husband_role_id = 0, wife_role_id = 0;
};

/// What has changed in it: a kind, and the new value as a text.
struct MarriageChange {
  std::uint8_t change_type = 0;
  std::string current_val;
};

/// Someone who fights for a bride or groom, or against a couple.
struct MarriageFighter {
  std::int32_t role_id = 0;
  std::string role_name;
  std::int16_t lv = 0;
  std::uint8_t gender = 0;
  std::int32_t attack_low = 0, attack_high = 0;
  std::int32_t lotluck = 0;  // points gathered
  std::string head_info;
  std::uint8_t vip_level = 0;
  std::uint8_t camp_id = 0;
};

/// A seeking contest and its suitors.
struct MarriageRob {
  std::string zhaoqin_role_name;
  std::int16_t zhaoqin_lv = 0;
  std::uint8_t zhaoqin_gender = 0;
  std::string zhaoqin_head;
  std::uint8_t zhaoqin_viplevel = 0;
  std::int32_t zhaoqin_role_id = 0;
  std::uint8_t unused = 0;
  std::uint8_t zhaoqin_type = 0;        // the accepted gender: 1 male, 0 female, 2 all
  std::int32_t zhaoqin_start_time = 0;  // server seconds
  Counted<std::int32_t, MarriageFighter> marriage_rob_tbl;
};

/// A couple that others try to part, and these others.
struct UnderminedLovers {
  std::string husband_role_name;
  std::int16_t husband_lv = 0;
  std::uint8_t husband_gender = 0;
  std::string husband_head;
  std::uint8_t husband_viplevel = 0;
  std::int32_t husband_role_id = 0;
  std::uint8_t husband_camp_id = 0;
  std::string wife_role_name;
  std::int16_t wife_lv = 0;
  std::uint8_t wife_gender = 0;
  std::string wife_head;
  std::uint8_t wife_viplevel = 0;
  std::int32_t wife_role_id = 0;
  std::uint8_t wife_camp_id = 0;
  std::int32_t current_lotluck = 0;
  Counted<std::int32_t, MarriageFighter> undermine_tbl;
};

// Pages of the marriage lists.

struct ZhaoqinRow {
  std::string role_name;
  std::uint8_t gender = 0;
  std::int16_t lv = 0;
  std::uint8_t zhaoqin_type = 0;
  std::int32_t zhaoqin_start_time = 0;
  std::int32_t participant_num = 0;
  std::string head_info;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t camp_id = 0;
};

/// Seeking contests.
struct ZhaoqinPage {
  std::int32_t current_page_idx = 0;
  std::int16_t count_per_page = 0;
  std::int32_t total_page_count = 0;
  std::uint8_t zhaoqin_type = 0;
  std::string role_name;  // that was searched for
  Counted<std::uint8_t, ZhaoqinRow> people_tbl;
};

struct ProposalRow {
  std::int32_t record_id = 0;
  std::int16_t prop_id = 0;
  std::int32_t send_time = 0;
  std::string express_content;
  std::uint8_t record_state = 0;  // 0 while it waits for an answer
  std::string role_name;
  std::uint8_t gender = 0;
  std::int16_t lv = 0;
  std::int32_t charm = 0;
  std::string head;
  std::uint8_t vip_level = 0;
  std::int32_t role_id = 0;
  std::uint8_t initiative = 0;  // 1 when the player has sent it
};

struct ProposalPage {
  std::int32_t current_page_idx = 0;
  std::int16_t count_per_page = 0;
  std::int32_t total_page_count = 0;
  Counted<std::int32_t, ProposalRow> people_tbl;
};

struct LoversRow {
  std::string husband_role_name;
  std::int16_t husband_lv = 0;
  std::uint8_t husband_gender = 0;
  std::string husband_head;
  std::uint8_t husband_viplevel = 0;
  std::int32_t husband_role_id = 0;
  std::uint8_t husband_camp_id = 0;
  std::string wife_role_name;
  std::int16_t wife_lv = 0;
  std::uint8_t wife_gender = 0;
  std::string wife_head;
  std::uint8_t wife_viplevel = 0;
  std::int32_t wife_role_id = 0;
  std::uint8_t wife_camp_id = 0;
  std::int32_t current_lotluck = 0;
  std::int32_t current_undermine_num = 0;
};

struct LoversPage {
  std::int32_t current_page_idx = 0;
  std::int16_t count_per_page = 0;
  std::int32_t total_page_count = 0;
  std::string role_name;  // that was searched for
  Counted<std::uint8_t, LoversRow> people_pair_tbl;
};
