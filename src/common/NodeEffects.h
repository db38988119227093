#pragma once

#include <functional>
#include <string_view>

#include "engine/nodes/CZAVBtn.h"
#include "framework/lists/CZAVDataGrid.h"
#include "framework/lists/ListTip.h"

class Action;

/// Small things that many screens do to their nodes.
namespace YRUtils {

/// For ever: twice to the other scale and back, then a rest.
Action Pulse(float scale, float otherScale);
void ShowShakeAni(CZAVNode& node, float scale, float otherScale);
/// For ever: twice up from its place and back, then a rest.
Action Hop(Point place);
/// A badge: it pulses while it shows. Showing it again does not start it anew.
void ShowTipIcon(CZAVNode* badge, bool show);

/// A picture bounces in; the function is called when it has come to rest.
void PopIn(CZAVNode& node, std::function<void()> then = {});

/// Draws a node smaller that is wider than its room. One that fits keeps the scale that it has.
void ShrinkInto(CZAVNode& node, float room);

/// One title for all looks of a button.
void UpdateButtonText(CZAVBtn& button, std::string_view text);

/// For what takes taps and is no button; buttons sound by themselves.
void PlayClickMusicEffect();

}  // namespace YRUtils

namespace YRUIUtils {

/// Draws the eye to a node: it pulses from now on, and does nothing else any more.
void RunForeverScaleAction(CZAVNode& node);

}  // namespace YRUIUtils
