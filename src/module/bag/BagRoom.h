#pragma once

class ZAVUILogicExtend;

/// Room for cards in the bag, which the player buys by the piece. Items take none.
namespace BagRoom {

inline constexpr int most = 1000;

int Places();
/// Whether there is room for that many more cards.
bool IsThereFor(int cards = 1);
/// Asks whether she wants to buy more, for its price, and buys it for that screen.
void AskForMore(ZAVUILogicExtend& screen);

}  // namespace BagRoom
