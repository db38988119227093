#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/nodes/CZAVLabel.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"

/// What others have won, one line after the other in one label: each slides in from below. After the last one
/// it asks for news.
///
///     Bulletin winners{*this, "lbl_msg_1", [this] { AskForWinners(); }};
///     winners.Show(lines);
class Bulletin {
 public:
  /// A single line stays for ten seconds; the more there are, the shorter, down to five for `manyLines`.
  Bulletin(ZAVUILogicExtend& screen, const char* labelName, std::function<void()> ask, int manyLines = 50)
      : label(screen, labelName), ask(std::move(ask)), timer(screen), manyLines(manyLines) {}

  /// Many lines pass quickly, but none faster than one a second. Without any it says that nobody has won yet.
  void Show(std::vector<std::string> lines);
  bool IsOver() const { return next >= lines.size(); }
  void Stop() { timer.Stop(); }

 private:
  Child<CZAVLabel> label;
  std::function<void()> ask;
  PartTimer timer;
  const int manyLines;
  std::vector<std::string> lines;
  std::size_t next = 0;
  std::optional<Point> home;

  void ShowNext();
};
