#pragma once

#include <string_view>

class CZAVNode;

/// The stars of a card and the badge of its rebirths, wherever a card is shown.
namespace YRUIUtils {

/// Up to five stars, or five moons for a card that is above them. The row of moons is wider: a new cell moves
/// it a little to the left, every time.
void UpdateCardDataGrid_SetCardStars(CZAVNode& cell, int count, bool makeRoom = true);
/// The badge of a role card. The level is `CardRow::lvshow`, "" for a card that was never reborn.
void UpdateCardDataGrid_SetRebornIcon(CZAVNode& cell, std::string_view level);

}  // namespace YRUIUtils
