#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// The family elects its head.
namespace YRBridge {

/// Who stands for it?
inline constexpr QueryRequest<1386> SendElectionQuery_1386;
struct ElectionCandidate {
  std::int32_t role_id;
  std::string role_name;
  std::int16_t role_lv;
  std::uint8_t camp_id;
  std::uint8_t role_vip_level;
  std::string role_head;
  std::uint8_t role_gender;
  std::uint8_t role_guanpin;  // official rank
  std::uint8_t role_post;
  std::int32_t role_contribution;
  std::int32_t role_jionin;  // when she joined
};
struct ElectionState_1386 {
  std::int32_t unused;
  std::int32_t end;  // of the voting, in server seconds
  Counted<std::uint8_t, ElectionCandidate> candidates;
};

/// The player votes for the candidate with that name.
inline constexpr Request<1387, std::string_view> SendElectionVote_1387;

inline constexpr QueryRequest<1388> SendElectionResultQuery_1388;
struct ElectionResult {
  std::int32_t role_id;
  std::string role_name;
  std::int16_t role_lv;
  std::uint8_t camp_id;
  std::uint8_t role_vip_level;
  std::string role_head;
  std::uint8_t role_gender;
  std::uint8_t role_guanpin;
  std::uint8_t role_post;
  std::int16_t role_votes;
  std::int32_t role_contribution;
  std::int32_t role_jointime;
};
struct ElectionResult_1388 {
  std::int16_t votes;  // of all candidates
  std::int32_t unused;
  std::int32_t end;
  Counted<std::uint8_t, ElectionResult> candidates;
};

/// Those who stand next to the head confirm the result.
inline constexpr Request<1417> SendElectionConsent_1417;

}  // namespace YRBridge
