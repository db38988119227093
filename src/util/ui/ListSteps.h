#pragma once

class ZAVListLogicExtend;

/// What arrows and new messages do to a list. Without a list nothing happens.
namespace YRUIUtils {

// One item on, for the arrows beside a list that goes sideways. "Left" is the way that its items move: the
// right arrow calls `MoveHorListToLeft`.
void MoveHorListToLeft(ZAVListLogicExtend* list);
void MoveHorListToRight(ZAVListLogicExtend* list);

/// Whether the player is at the end of the list or on the way there, so that it may scroll when something new
/// arrives. True for an empty one.
bool CheckLastItemVisibleInDataGridPage(ZAVListLogicExtend* list);

}  // namespace YRUIUtils
