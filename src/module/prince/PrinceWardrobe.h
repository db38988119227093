#pragma once

#include <cstdint>
#include <map>
#include <vector>

#include "common/Params.h"
#include "protocol/requests/Princes.h"

/// Something that a prince tries on, and where he wears it.
struct PrinceOutfitPiece {
  std::int16_t dressId = 0;
  std::uint8_t dressPlace = 0;
};
/// Something in his wardrobe, in wire order.
struct PrinceWardrobePiece {
  std::uint8_t dressPlace = 0;
  std::int16_t dressId = 0;
  std::int32_t dressExpireTime = 0;  // server seconds, 0 for ever
  std::uint8_t dressState = 0;
};

namespace YRDefine::Param {
/// What he tries on and does not own.
inline constexpr ::ParamKey<std::vector<PrinceOutfitPiece>> YRPrinceClothRoomLogic{"YRPrinceClothRoomLogic"};
}  // namespace YRDefine::Param

/// What the purchase calls on the wardrobe, "YRPrinceClothRoomLogic".
struct PrinceWardrobe {
  virtual ~PrinceWardrobe() = default;
  virtual const std::map<int, PrinceWardrobePiece>& GetDressTab() const = 0;
  /// What he owns of the outfit to be put on.
  virtual std::vector<YRBridge::PrinceAttireOrder> GetHaveTab() const = 0;
  /// 1: the next reply is about a purchase.
  virtual void SetBuyType(int type) = 0;
};
/// What the renewal asks "YRPrinceCurrentAttireListLogic".
struct PrinceAttireList {
  virtual ~PrinceAttireList() = default;
  virtual const PrinceWardrobePiece* GetSelectedAttire() const = 0;
};
