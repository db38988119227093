#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/cache/MarriageRecords.h"
#include "net/Request.h"

/// Courtship, marriage, and those who envy it. People are told by their role names, a couple by the
/// husband's. An accepted gender is 1 male, 0 female or 2 either.
namespace YRBridge {

// A contest for the hand of a single player, who publishes it, and whom others fight for.

/// The accepted gender, and the board item that it costs.
inline constexpr Request<1251, std::uint8_t, std::int16_t> SendZhaoqinPublish_1251;
struct ZhaoqinPublish_1251 {
  std::string role_name;
  std::uint8_t zhaoqin_type;  // the accepted gender
  std::int32_t zhaoqin_start_time;
};

/// The contests: a page, from 1, its number of rows, their kind (2), and a name to search for or "".
inline constexpr QueryRequest<1252, std::int32_t, std::int16_t, std::uint8_t, std::string_view>
    SendQueryZhaoqinList_1252;
using QueryZhaoqinList_1252 = ZhaoqinPage;

// Joins somebody's contest, asks how it stands, which comes as a push, and leaves it.
inline constexpr Request<1253, std::string_view> SendJoinMarriageRob_1253;
inline constexpr QueryRequest<1262, std::string_view> SendQueryMarriageRobDetail_1262;
inline constexpr Request<1267, std::string_view> SendQueryMarriageGiveup_1267;

/// How a fight against another suitor has ended.
struct MarriageRob_1254 {
  std::string published_role_name;
  std::string target_role_name;
  std::uint8_t delta_lotluck;  // points won
  std::int64_t battlefield_report_id;
  std::uint8_t battle_result;
  std::int32_t rank;
};

/// A notice that the player seeks a partner: the accepted gender, and the item that it costs.
inline constexpr Request<1261, std::uint8_t, std::int16_t> SendMarriageSeeking_1261;
struct MarriageSeeking_1261 {
  std::string role_name;
  std::uint8_t type;  // the accepted gender
  std::int32_t start_time;
};

// Proposals.

/// To whom, with which item, 1, and the words.
inline constexpr PaidRequest<1269, std::string_view, std::int16_t, std::uint8_t, std::string_view>
    SendProposal_1269;

/// Those sent and received: a page, from 1, and its number of rows.
inline constexpr QueryRequest<1270, std::int32_t, std::int16_t> SendQueryProposalList_1270;
using QueryProposalList_1270 = ProposalPage;

/// Accepts (1) or refuses (2) a proposal, by its record.
inline constexpr Request<1271, std::int32_t, std::uint8_t> SendProposalResponse_1271;
struct ProposalResponse_1271 {
  std::int32_t record_id;
  std::uint8_t response_result;
};

// The marriage.

/// How is it? The answer comes as a push.
inline constexpr QueryRequest<1266> SendQueryMarriageStatus_1266;

/// One of the things that couples do together, by its id.
inline constexpr Request<1260, std::uint8_t> SendMarriageInteract_1260;
/// The same for what costs silver or yuanbao.
inline constexpr PaidRequest<1260, std::uint8_t> SendPaidInteract_1260;
struct MarriageInteract_1260 {
  std::uint8_t interactive_id;
  std::int32_t current_lotluck;
  std::string interactive_award;  // awards
};

// Couples, and players who try to part them.

struct UndermineQuery : QueryRequest<1255, std::int32_t, std::int16_t> {
  using QueryRequest::operator();
  void operator()(int page, int rowsPerPage, std::string_view name) const {
    constexpr QueryRequest<1255, std::int32_t, std::int16_t, std::string_view> search;
    search(page, rowsPerPage, name);
  }
};
/// The couples: a page, from 1, its number of rows, and perhaps a name to search for.
inline constexpr UndermineQuery SendQueryUndermine_1255;
using QueryUndermine_1255 = LoversPage;

// Begins to come between a couple, asks how that stands, which comes as a push, and gives it up.
inline constexpr Request<1256, std::string_view> SendJoinUndermine_1256;
inline constexpr QueryRequest<1263, std::string_view> SendQueryMarriageUndermineDetail_1263;
inline constexpr Request<1259, std::string_view> SendMarriageUndermineGiveUp_1259;
struct JoinUndermine_1256 {
  std::string target_role_name;
};
using MarriageUndermineGiveUp_1259 = JoinUndermine_1256;

/// How a fight about a couple has ended, against another rival,
struct MarriageUndermine_1257 {
  std::string target_role_name;
  std::string attack_role_name;
  std::int16_t delta_lotluck;
  std::int64_t battlefield_report_id;
  std::uint8_t battle_result;
  std::int32_t rank;
};

/// or against somebody who comes between the player and her partner.
struct MarriageUndermineCounterattack_1258 {
  std::string target_role_name;
  std::int16_t delta_lotluck;
  std::int64_t battlefield_report_id;
  std::uint8_t battle_result;
};

}  // namespace YRBridge
