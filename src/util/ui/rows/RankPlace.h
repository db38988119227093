#pragma once

class CZAVNode;

namespace YRUIUtils {

/// The place in a row of a ranking, the style "rank_place" of the layouts: a medal "spt_rank" for the first
/// three where the list has them, else the number.
void ShowRankPlace(CZAVNode& row, int place);

}  // namespace YRUIUtils
