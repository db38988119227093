#pragma once

#include <optional>
#include <string>

#include "common/Params.h"
#include "data/cache/MarriageRecords.h"
#include "module/friends/PlayerCard.h"

/// The marriage screen, "YRMarriageRootLogic", has tabs (`ZAVMultiplexLogicExtend`):
namespace MarriagePage {
inline constexpr int zhaoqin = 0;  // contests for a hand
inline constexpr int proposal = 1;
inline constexpr int lovers = 2;
inline constexpr int intimate = 3;  // married life
}  // namespace MarriagePage

/// The two gifts that go with a proposal; the letter comes on paper of its own.
namespace ProposalItem {
inline constexpr int sweets = 1100, lanterns = 1101;
}

/// A proposal as a letter. Without a record the letter is empty.
struct ProposalBook {
  std::optional<ProposalRow> item_info;
  std::string type;  // "receive", or "send" for the player's own
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<ProposalBook> proposal_book_param{"proposal_book_param"};
/// To whom the player wants to propose.
inline constexpr ::ParamKey<PlayerCard> proposal_target{"proposal_target"};
}  // namespace YRDefine::Param
