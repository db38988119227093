#pragma once

#include <optional>
#include <string>
#include <string_view>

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

/// A proposal as a letter. Without a record the letter is empty.
struct ProposalBook {
  std::optional<ProposalRow> item_info;
  std::string type;  // "receive", or "send" for the player's own
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<ProposalBook> proposal_book_param{"proposal_book_param"};
}  // namespace YRDefine::Param

/// What its pages and windows call on the marriage screen, "YRMarriageRootLogic".
struct MarriageHub {
  virtual ~MarriageHub() = default;
  // Keys of texts; "" leaves a button as it is.
  virtual void SetBtnLeftRightName(std::string_view left, std::string_view right) = 0;
  virtual void SetTabBtnNameByIdx(int page, std::string_view name) = 0;
  virtual void ShowPageItem(bool show) = 0;
  virtual void UpdatePageArrowBtnState() = 0;
  virtual void ShowRobColddown(int seconds, bool show) = 0;
  virtual void ShowUndermineColddown(int seconds, bool show) = 0;
  virtual void ShowProposalNoContent(bool show) = 0;
  virtual void SwitchToZhaoqin() = 0;
  virtual void SwitchToLovers() = 0;
  virtual void SwitchToProposal() = 0;
  virtual void RefreshMoney() = 0;

  std::optional<PlayerCard> ret_search_item;  // whom the player has found to propose to
};
