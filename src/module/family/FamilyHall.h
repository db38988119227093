#pragma once

struct LeagueInfo;

/// What others call on the family's hall, "YRLeagueRootLogic".
struct FamilyHall {
  virtual ~FamilyHall() = default;
  /// Asks for the family anew.
  virtual void InitView() = 0;
};
/// What openers call on the card of any family, "YRLeagueInfoViewLogic".
struct FamilyCard {
  virtual ~FamilyCard() = default;
  virtual void UpdateView(const LeagueInfo& family) = 0;
  virtual void UpdateBtnState(bool applied) = 0;
  /// Nobody can apply who has a family.
  virtual void UpdateApplyBtnState(int ownFamily, bool applied) = 0;
};
/// What the donation of goods calls on its window, "YRLeagueBuyNumLogic".
struct DonationAmount {
  virtual ~DonationAmount() = default;
  virtual void RefreshUiByPorpId(int itemId) = 0;
};
