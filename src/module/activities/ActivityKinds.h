#pragma once

/// The types of the operator's activities, as the menu numbers them. Each has its page.
namespace ActivityKind {
enum : int {
  signIn = 1,
  giftCodes = 2,
  trades = 3,
  rests = 4,
  singleRecharge = 5,
  recharged = 6,  // in all
  funds = 7,
  discounts = 8,  // in the mall; the page only tells of them
  wheel = 10,
  scratchCards = 11,
  spent = 12,
  levels = 13,
  phoneCredit = 14,
  drawers = 15,
  giftsByTheHour = 16,
  sharing = 17,
  palaceFight = 18,
  secondPalaceFight = 19,
  wishingTree = 100,
};
}  // namespace ActivityKind
