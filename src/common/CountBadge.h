#pragma once

class CZAVNode;

/// The red number on the upper edge of a button that says how much waits behind it: the style "count_badge"
/// of the layouts. It hops every two seconds.
namespace YRUIUtils {

/// 0 hides it.
void UpdateMsgNotifyNumHandler(CZAVNode* badge, int count);
/// The badge of unread mail in the main scene's menu, once that is there.
void UpdateNewMailCount(int unread);

}  // namespace YRUIUtils
