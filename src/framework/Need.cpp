#include "framework/Need.h"

#include <algorithm>

#include "engine/base/Game.h"
#include "framework/MissingAnswer.h"

namespace {
constexpr int firstPause = 4, longestPause = 30;
}

UntilKnown::UntilKnown(ZAVLogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask)
    : isKnown(std::move(isKnown)), ask(std::move(ask)) {
  screen.Every(1s, [this, &screen] { OnSecond(screen); });
}

void UntilKnown::OnSecond(const ZAVLogicExtend& screen) {
  if (isKnown()) {
    pause = 0;
    return;
  }
  if (pause == 0) secondsLeft = pause = firstPause;
  if (The<ReplyWait>().IsAnswerDue(screen) || --secondsLeft > 0) return;
  secondsLeft = pause = std::min(2 * pause, longestPause);
  The<ReplyWait>().Repeat(ask);
}

Need::Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> ask)
    : Need(screen, std::move(isKnown), std::move(ask), [] {}) {}

Need::Need(ZAVUILogicExtend& screen, std::function<bool()> isKnown, std::function<void()> askFor,
           const std::function<void()>& forget)
    : UntilKnown(screen, std::move(isKnown), std::move(askFor)) {
  const auto askAnew = [this] {
    const ReplyWait::AskedByPlayer whoAsks(true);  // it is asked again here, and nowhere else
    ask();
  };
  screen.AtSetUp(askAnew);
  screen.AtLogin([forget, askAnew] {
    forget();
    askAnew();
  });
  screen.Follow([this, &screen] { CoverOrShow(screen); });
}

/// Its cover lies until the answer is there, also while that is asked for once more.
void Need::CoverOrShow(ZAVUILogicExtend& screen) {
  const bool isMissing = !isKnown() && (isCovering || !The<ReplyWait>().IsAnswerDue(screen));
  if (isMissing == isCovering) return;
  if (isCovering) MissingAnswer::Uncover(screen);
  isCovering = isMissing && MissingAnswer::Cover(screen);
}
