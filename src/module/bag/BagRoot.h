#pragma once

/// The bag as the card lists call it, "YRBagRootLogic".
struct BagRoot {
  virtual ~BagRoot() = default;
  /// The quality shown on the current tab, 0 for all.
  virtual int GetFilterType() const = 0;
  /// The player leaves for one of the cards: the bag opens here again when she comes back.
  virtual void KeepPosition() = 0;
};

/// Each of its card lists as the bag calls it.
struct BagCardList {
  virtual ~BagCardList() = default;
  /// Turns the ticked cards into fragments, if the player is sure.
  virtual void TakeApart() = 0;
  /// Whether it has nothing to show: the bag tells then where such cards are to be had.
  virtual bool IsEmpty() = 0;
};
