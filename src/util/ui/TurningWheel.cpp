/*
 * Runs the pointer through a fixed table of turns and then onto the prize, while a timer ticks
 * beside it. Each step starts a rotation and waits out its time before the next begins. The
 * heading grows from call to call and is never wrapped.
 */
#include "util/ui/TurningWheel.h"

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"

namespace {

/// So many times the angle, each in that many frames; from here on it ticks at that interval.
struct Turn {
  int times;
  float degrees;
  double frames;
  double interval;
};
// The table adds up to 2880 degrees, eight whole turns, so the pointer is back at its last prize
// when the way to the new one is added. A change here must keep a multiple of 360.
constexpr Turn turns[]{{1, 90, 8, 7.0 / 60},   {2, 90, 7, 7.0 / 60}, {1, 90, 6, 7.0 / 60},
                       {5, 360, 12, 1.0 / 60}, {1, 90, 4, 2.0 / 30}, {1, 90, 5, 2.0 / 30},
                       {4, 90, 6, 3.0 / 30},   {2, 90, 7, 7.0 / 60}};
constexpr float segmentAngle = 45;
constexpr double secondsPerSegment = 0.5;

}  // namespace

void TurningWheel::Tick() {
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_018_Roulette);
  if (tick) tick();
}

void TurningWheel::TickEvery(Seconds interval) {
  Tick();
  ticks.Every(interval, [this] { Tick(); });
}

Script TurningWheel::TurnTo(int segment) {
  double interval = 0;
  for (std::size_t i = 0; i < std::size(turns); ++i) {
    if (interval != turns[i].interval) TickEvery(interval = turns[i].interval);
    const Seconds time = Frames(turns[i].frames * turns[i].times);
    heading += turns[i].degrees * static_cast<float>(turns[i].times);
    pointer->RunAction(RotateTo(time, heading));
    co_await Delay(time);
  }
  const float target = static_cast<float>(segment - 1) * segmentAngle;
  float way = target - restsAt;
  // From segment 7 (270) to 3 (90) the difference is -180, so the way is 180. The same segment
  // again gives 0 and becomes a full turn, which takes 4 seconds.
  if (way <= 0) way += 360;
  restsAt = target;
  heading += way;
  const Seconds time = secondsPerSegment * static_cast<double>(way / segmentAngle);
  TickEvery(secondsPerSegment);
  pointer->RunAction(SineOut(RotateTo(time, heading)));
  co_await Delay(time);
  ticks.Stop();
  // After a sleep the script is over while its first turns still run.
  pointer->StopAllActions();
  pointer->SetRotation(heading);
}
