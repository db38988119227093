#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <vector>

#include "common/Params.h"
#include "common/ServerTime.h"
#include "protocol/requests/Princes.h"

/// Something that a prince tries on, and where he wears it.
struct PrinceOutfitPiece {
  std::int16_t dressId = 0;
  std::uint8_t dressPlace = 0;
  bool operator==(const PrinceOutfitPiece&) const = default;
};

/// Something in his wardrobe, in wire order.
struct PrinceWardrobePiece {
  std::uint8_t dressPlace = 0;
  std::int16_t dressId = 0;
  std::int32_t dressExpireTime = 0;  // server seconds, 0 for ever
  std::uint8_t dressState = 0;       // 1 when he wears it

  bool IsForEver() const { return dressExpireTime == 0; }
  bool HasRunOut() const { return !IsForEver() && TimeLeft() < 0; }
  /// In milliseconds; below 0 when its time is over.
  std::int64_t TimeLeft() const {
    return YRUtils::InMilliseconds(dressExpireTime) - YRUtils::GetCurrServerTime();
  }
};

namespace YRDefine::Param {
/// The attires that he tries on and does not own.
inline constexpr ::ParamKey<std::vector<PrinceOutfitPiece>> YRPrinceClothRoomLogic{"YRPrinceClothRoomLogic"};
}  // namespace YRDefine::Param

/// The wardrobe as its windows call it, "YRPrinceClothRoomLogic".
struct PrinceWardrobe {
  using Pieces = std::map<int, PrinceWardrobePiece>;  // by the attire's id

  virtual ~PrinceWardrobe() = default;
  /// All that he has ever had; nothing until the server has told.
  virtual const std::optional<Pieces>& GetDressTab() const = 0;
  /// What he may wear.
  virtual Pieces GetDressScreeningTab() const = 0;
  virtual void SetPracticeShow(const std::vector<PrinceOutfitPiece>& outfit) = 0;
  /// It has been renewed.
  virtual void UpdateAttireByDressId(int dressId, std::int32_t expireTime) = 0;

  // For the purchase of attires: those of the outfit that he owns, and puts on with the new ones.
  virtual std::vector<YRBridge::PrinceAttireOrder> GetHaveTab() const = 0;
  /// 1: the next reply is about a purchase.
  virtual void SetBuyType(int type) = 0;
};

/// What the renewal asks the list of attires, "YRPrinceCurrentAttireListLogic".
struct PrinceAttireList {
  virtual ~PrinceAttireList() = default;
  virtual const PrinceWardrobePiece& GetSelectedAttire() const = 0;
};
