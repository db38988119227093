#include "engine/nodes/TimedAnimation.h"

#include <cmath>
#include <numbers>

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/nodes/NodeEvents.h"

namespace {
constexpr int playTag = -23;
}

void TimedAnimation::Play() {
  End();
  Resume();
  playing = true;
  const Action once = Tween(length, [this](CZAVNode&) {
    return [this](float shown) {
      part = shown;
      Redraw();
    };
  });
  if (repeats) {
    RunAction(RepeatForever(once)).WithTag(playTag);
    return;
  }
  RunAction(Sequence(once, [this] {
    End();
    if (removedAtEnd) RemoveFromParent();
    The<NodeEvents>().report(NodeEvent::AnimationStopped, *this);
  })).WithTag(playTag);
}

void TimedAnimation::End() {
  StopActionByTag(playTag);
  playing = false;
  part = 0;
  Redraw();
}

void TimedAnimation::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  if (!playing) return;
  constexpr int sparks = 18;
  constexpr float goldenAngle = 2.39996F;  // spreads them evenly, however many there are
  const Size size = GetContentSize();
  const Point centre{size.width / 2, size.height / 2};
  const float reach = std::max({size.width, size.height, 120.0F}) / 2;
  for (int i = 0; i < sparks; ++i) {
    const float number = static_cast<float>(i);
    // Each has its own moment to flare up and die away.
    const float start = std::fmod(number * 0.618F, 1.0F);
    const float age = repeats ? std::fmod(part + start, 1.0F) : part * 1.6F - start * 0.6F;
    if (age <= 0 || age >= 1) continue;
    const float distance = reach * std::sqrt((number + 0.5F) / sparks) * (0.55F + 0.45F * age);
    const float angle = number * goldenAngle;
    const float glow = std::sin(age * std::numbers::pi_v<float>);
    const float side = (3 + std::fmod(number, 4.0F) * 1.5F) * glow;
    const float k = std::numbers::sqrt2_v<float> / 2;
    const Affine turned{k, k, -k, k, centre.x + distance * std::cos(angle), centre.y + distance * std::sin(angle)};
    const Colour gold{255, 214, 120, static_cast<std::uint8_t>(230 * glow)};
    canvas.FillRect(turned.Then(toStage), {-side, -side, 2 * side, 2 * side}, gold * tint);
  }
}
