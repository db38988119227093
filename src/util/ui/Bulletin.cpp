/*
 * Passes lines through a single label on a timer, and calls back for more when the last one has
 * had its time.
 */
#include "util/ui/Bulletin.h"

#include <algorithm>

#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "platform/texts/XMLManager.h"

void Bulletin::Show(std::vector<std::string> newLines) {
  lines = std::move(newLines);
  next = 0;
  timer.Stop();
  if (lines.empty()) return label->SetString(XMLManager::GetString("acquire_award_list_empty"));
  const double interval = (2 - static_cast<double>(lines.size()) / manyLines) * 5;
  timer.Every(std::max(interval, 1.0), [this] { ShowNext(); });
  ShowNext();
}

void Bulletin::ShowNext() {
  if (IsOver()) {
    // The timer stops before the callback, which may call `Show` and start it again.
    timer.Stop();
    return ask();
  }
  constexpr Point step{0, 25};
  constexpr double time = 0.15;
  // The resting place is remembered once, before the first move. Read later, it could be a point
  // in the middle of a slide, and the label would drift.
  if (!home) home = label->GetPosition();
  label->StopAllActions();
  label->SetPosition(home->x, home->y);
  label->RunAction(Sequence(
      MoveBy(time, step),
      [line = lines[next++], below = Point{home->x, home->y - step.y}](CZAVNode& node) {
        // The text changes between the two moves, while the label jumps from above its place to
        // below it.
        node.SetPosition(below.x, below.y);
        static_cast<CZAVLabel&>(node).SetString(line);
      },
      MoveTo(time, *home)));
}
