/*
 * UntilKnown runs a one-second timer while a fact is unknown and repeats its request after growing
 * pauses, while Need adds the first request and the cover, both following the screen's hooks.
 */
#include "framework/Need.h"

#include <algorithm>

#include "engine/base/Game.h"
#include "framework/Cover.h"

namespace {
constexpr int firstPause = 4, longestPause = 30;
}  // namespace

UntilKnown::UntilKnown(ZAVLogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask)
    : isKnown(std::move(isKnown)), ask(std::move(ask)) {
  screen.Follow([this, &screen] { Watch(screen); });
}

void UntilKnown::Watch(ZAVLogicExtend& screen) {
  // A running timer is kept, so further calls don't restart the pause.
  if (timer != 0 || isKnown()) return;
  secondsLeft = pause = firstPause;
  timer = screen.Every(1s, [this, &screen] { OnSecond(screen); });
}

void UntilKnown::OnSecond(ZAVLogicExtend& screen) {
  if (isKnown()) return screen.StopTimer(std::exchange(timer, 0));
  // While an answer is due the countdown stands still, because the second test isn't reached.
  if (The<ReplyWait>().IsAnswerDue(screen) || --secondsLeft > 0) return;
  // The pauses run 4, 8, 16 and then 30, since 32 is cut to the longest.
  secondsLeft = pause = std::min(2 * pause, longestPause);
  The<ReplyWait>().Repeat(ask);
}

Need::Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> askFor)
    : UntilKnown(screen, std::move(isKnown), std::move(askFor)) {
  screen.AtSetUp(ask);
  screen.AtLogin(ask);
  screen.Follow([this, &screen] { CoverOrShow(screen); });
}

/// Its cover lies until the answer is there, also while that is asked for once more.
void Need::CoverOrShow(ZAVUILogicExtend& screen) {
  const bool isMissing = !isKnown() && (isCovering || !The<ReplyWait>().IsAnswerDue(screen));
  if (isMissing == isCovering) return;
  if (isCovering) Cover::TakeAway(screen, nodeName);
  // If the cover can't be laid, the flag stays false and the next call tries again.
  isCovering = isMissing && Cover::Lay(screen, nodeName);
}
