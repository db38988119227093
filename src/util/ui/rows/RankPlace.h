#pragma once

#include <string>

class CZAVNode;

namespace YRUIUtils {

/// The place in a row of a ranking, the style "rank_place" of the layouts: a medal "spt_rank" for the first
/// three where the list has them, else the number.
void ShowRankPlace(CZAVNode& row, int place);

/// The player's own place, which is 0 while she has none.
std::string PlaceInWords(int place);

}  // namespace YRUIUtils
