/*
 * Plays one run of a picture effect over its node's children. Play starts a tween that carries the
 * shown part from 0 to 1 and asks for a redraw at each step; VisitChildren draws that moment while
 * the run lasts. A path found in Effects decides look and length, any other falls back to golden
 * sparks that are computed afresh from the moment alone.
 */
#include "engine/nodes/TimedAnimation.h"

#include <cmath>
#include <numbers>

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Pictures.h"
#include "engine/nodes/Effects.h"
#include "engine/nodes/NodeEvents.h"

namespace {
constexpr int playTag = -23;
}

void TimedAnimation::SetPath(std::string_view newPath) {
  path = newPath;
  effect = Effects::Find(path);
  // Without a known effect the length stays as the constructor or an earlier path set it.
  if (effect) length = effect->seconds;
}

void TimedAnimation::Play() {
  // Clears an earlier run first, or two tweens would both write the shown part.
  End();
  Resume();
  playing = true;
  const Action once = Tween(length, [this](CZAVNode&) {
    return [this](float shown) {
      part = shown;
      Redraw();
    };
  });
  // Read once for each run: a later SetRepeats does not change the action that is already under
  // way.
  if (repeats) {
    RunAction(RepeatForever(once)).WithTag(playTag);
    return;
  }
  RunAction(Sequence(once, [this] {
    // Ends before it reports, so a listener already finds IsPlaying false.
    End();
    The<NodeEvents>().report(NodeEvent::AnimationStopped, *this);
    if (removedAtEnd) RunAction(Sequence(Hide(), Delay(0.001), RemoveSelf()));  // who hears it finds it here
  })).WithTag(playTag);
}

void TimedAnimation::End() {
  StopActionByTag(playTag);
  playing = false;
  part = 0;
  Redraw();
}

void TimedAnimation::VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) {
  CZAVNode::VisitChildren(canvas, toStage, tint);
  if (playing) DrawMoment(canvas, toStage, tint, part);
}

void TimedAnimation::DrawMoment(Canvas& canvas, const Affine& toStage, Colour tint, float moment) {
  if (effect)
    return Effects::Draw(*effect, canvas, toStage, {GetContentSize().width / 2, GetContentSize().height / 2},
                         tint, moment);
  constexpr int sparks = 18;
  constexpr float goldenAngle = 2.39996F;  // spreads them evenly, however many there are
  const Size size = GetContentSize();
  const float spread = std::max(size.width, size.height) / 2;
  const Picture& spark = The<Pictures>().Find("MIRELOT_M_RES/image/effects/spark.png");
  // A small one that lasts lies around a button, and leaves its picture and its name to be seen.
  const bool isRim = repeats && spread <= 40;
  for (int i = 0; i < sparks; ++i) {
    const float number = static_cast<float>(i);
    // Each has its own moment to flare up and die away.
    const float start = std::fmod(number * 0.618F, 1.0F);
    // When played once, every spark is unborn at moment 0 and over by moment 1. With start 0.5,
    // the age is 1.6 * moment - 0.3: it appears after 0.1875 and is gone at 0.8125.
    const float age = repeats ? std::fmod(moment + start, 1.0F) : moment * 1.6F - start * 0.6F;
    if (age <= 0 || age >= 1) continue;
    // The square root keeps the sparks equally dense over the disc: number 0 ends at about 0.17 of
    // the spread, number 17 at 0.99. Each drifts outwards from 0.55 of its distance.
    const float distance =
        spread * (isRim ? 0.85F : std::sqrt((number + 0.5F) / sparks) * (0.55F + 0.45F * age));
    const float angle = number * goldenAngle;
    const float glow = std::sin(age * std::numbers::pi_v<float>);
    const Colour gold{255, 206, 96, static_cast<std::uint8_t>(240 * glow)};
    const float reach = (9 + 4 * std::fmod(number, 4.0F)) * (isRim ? 0.5F : 1) * glow;
    const Rect area{size.width / 2 + distance * std::cos(angle) - reach,
                    size.height / 2 + distance * std::sin(angle) - reach, 2 * reach, 2 * reach};
    canvas.DrawPicture(spark, toStage, area, gold * tint);
  }
}
