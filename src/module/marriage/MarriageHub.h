#pragma once

#include <optional>
#include <string>

#include "common/Params.h"
#include "data/cache/MarriageRecords.h"

/// The marriage screen, "YRMarriageRootLogic", has tabs (`ZAVMultiplexLogicExtend`):
namespace MarriagePage {
inline constexpr int zhaoqin = 0;  // contests for a hand
inline constexpr int proposal = 1;
inline constexpr int lovers = 2;
inline constexpr int intimate = 3;  // married life
}  // namespace MarriagePage

/// A proposal as a letter. Without a record the letter is empty.
struct ProposalBook {
  std::optional<ProposalRow> item_info;
  std::string type;  // "receive", or "send" for the player's own
};

namespace YRDefine::Param {
inline constexpr ::Param<ProposalBook> proposal_book_param{"proposal_book_param"};
}  // namespace YRDefine::Param
