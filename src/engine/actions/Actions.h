#pragma once

#include <functional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/actions/Action.h"
#include "engine/base/Seconds.h"

/// What nodes can do, to be put together:
///
///     badge->RunAction(RepeatForever(Sequence(ScaleTo(0.15, 1.2), ScaleTo(0.15, 1), Delay(1.5))));
///
/// An action ends exactly at its end and on its time, however long the frames are.

// At once.
Action Place(Point position);
Action Show();
Action Hide();
Action RemoveSelf();
Action Call(std::function<void()> function);
Action CallWithNode(std::function<void(CZAVNode&)> function);

// Over time; `Delay` stands in `Seconds.h`.
Action MoveTo(Seconds time, Point position);
/// Adds to whatever else moves the node meanwhile.
Action MoveBy(Seconds time, Point way);
Action BezierTo(Seconds time, Point control1, Point control2, Point end);
Action BezierBy(Seconds time, Point control1, Point control2, Point end);
Action ScaleTo(Seconds time, float scale);
Action ScaleTo(Seconds time, float scaleX, float scaleY);
/// Degrees, clockwise.
Action RotateTo(Seconds time, float degrees);
Action RotateBy(Seconds time, float degrees);
Action SkewTo(Seconds time, Point degrees);
/// About the node's own upright axis, like a card being turned over: edge-on at 90 degrees.
Action TurnBy(Seconds time, float fromDegrees, float degrees);
/// From transparent when the node is fully visible, else from what it shows.
Action FadeIn(Seconds time);
Action FadeOut(Seconds time);
Action FadeTo(Seconds time, std::uint8_t opacity);
Action TintTo(Seconds time, Colour colour);
/// Ends visible.
Action Blink(Seconds time, int times);
/// Any other movement. `begin` is called when it starts and gives what to do for each part from 0 to 1.
Action Tween(Seconds time, std::function<std::function<void(float part)>(CZAVNode&)> begin);

// Put together. A plain function among them is called in its turn: `Sequence(Delay(1), [this] { Next(); })`.
Action SequenceOf(std::vector<Action> steps);
Action TogetherOf(std::vector<Action> parts);
template <class Step>
Action AsAction(Step&& step) {
  if constexpr (std::is_invocable_v<Step>)
    return Call(std::forward<Step>(step));
  else if constexpr (std::is_invocable_v<Step, CZAVNode&>)
    return CallWithNode(std::forward<Step>(step));
  else
    return std::forward<Step>(step);
}
template <class... Steps>
Action Sequence(Steps&&... steps) {
  return SequenceOf({AsAction(std::forward<Steps>(steps))...});
}
template <class... Parts>
Action Together(Parts&&... parts) {
  return TogetherOf({AsAction(std::forward<Parts>(parts))...});
}
Action Repeat(int times, Action action);
/// For decoration: it is shown in half as many pictures as other movements, and rests while another window or
/// screen lies over its own.
Action RepeatForever(Action action);

// Eased. Of a sequence, each movement is eased by itself.
Action Eased(Action action, Action::Curve curve);
Action BounceOut(Action action);
Action BackOut(Action action);
Action ElasticOut(Action action, float period = 0.3F);
Action SineOut(Action action);
Action EaseOut(Action action, float rate);
