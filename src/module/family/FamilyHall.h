#pragma once

#include "common/Params.h"
#include "data/cache/LeagueRecords.h"

/// A family as its card shows it.
struct FamilyOnCard {
  LeagueInfo family;
  bool hasApplied = false;  // the player has asked to join it
};
namespace YRDefine::Param {
inline constexpr ::ParamKey<FamilyOnCard> family_on_card{"family_on_card"};
}  // namespace YRDefine::Param

/// The family's hall as other screens call it, "YRLeagueRootLogic".
struct FamilyHall {
  virtual ~FamilyHall() = default;
  /// Asks for the family anew.
  virtual void InitView() = 0;
};
/// Its window as the donation of goods calls it, "YRLeagueBuyNumLogic".
struct DonationAmount {
  virtual ~DonationAmount() = default;
  virtual void RefreshUiByPorpId(int itemId) = 0;
};
