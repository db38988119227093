#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "data/config/Princes.h"

class CZAVNode;

/// The attire in the prince's size; an unknown one is the empty row.
const PrinceFashionRow& AttireInHisSize(int dressId, std::int64_t prince);
/// Name, picture and frame: "lbl_name", "spt_icon" and "spt_border".
void ShowAttire(CZAVNode& cell, const PrinceFashionRow& attire);
/// The player's silver and yuanbao, in the part "purse".
void ShowPurse(CZAVNode& view);

/// For how long may he have it, and for how much? The offers for one attire, of which one is chosen.
class AttireOffers {
 public:
  explicit AttireOffers(const PrinceFashionRow& attire);

  /// One further, or one back; there is nothing beyond the first and the last.
  void Move(int step);
  std::int16_t GetDays() const { return offers[chosen].days; }
  std::int64_t GetPrice() const { return offers[chosen].price; }
  bool IsForSilver() const { return isForSilver; }

  /// Coin, price and days, with the arrows "btn_left" and "btn_right" as far as they lead: "spt_coin",
  /// "lbl_price" and "lbl_days".
  void Show(CZAVNode& cell) const;

 private:
  struct Offer {
    std::int16_t days = 0;
    std::int64_t price = 0;
  };
  std::vector<Offer> offers;  // at least one
  std::size_t chosen = 0;
  bool isForSilver;
};
