#pragma once

#include <cstdint>
#include <vector>

#include "data/cache/YRCardItemModel.h"

/// The strengthening as the list of material calls it, "YRStrengthLogic".
struct StrengthScreen {
  virtual ~StrengthScreen() = default;
  /// What belongs to cards as material: the button that strengthens, and the one that chooses the small ones.
  virtual void ShowBottomNode(bool show) = 0;
  /// Where material is to be had: in the shop, or from other players.
  virtual void ShowShopIntro(bool show, bool buy) = 0;
  /// The experience that the marked cards would give, and their cost in silver.
  virtual void UpdateSacrificeInfo(std::int64_t exp, std::int64_t silver) = 0;
};

/// And what that one calls on the list, "YRStrengthListLogic".
struct StrengthMaterial {
  virtual ~StrengthMaterial() = default;
  CardPtr target;  // the card that the material is for
  virtual std::vector<std::int64_t> GetSacrificeIDsTable() const = 0;
  /// Marks the cards of one and two stars, or takes their marks away.
  virtual void SetLevel1And2CardsSelected(bool select) = 0;
};
