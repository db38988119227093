/*
 * Plays a file of steps against a running game, one line at a time. Do takes the first word of a
 * line and handles the steps that rule their own time; Look answers those that take none, and what
 * is left goes to Act, followed by a short wait for the reply. A step that fails throws CannotDo,
 * which Play reports with the line. The open file, the line number, hasBegun and toWait outlive a
 * restart, so the next call of Play goes on where the last one stopped.
 */
#include "framework/steps/StepFile.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <chrono>
#include <ctime>
#include <iomanip>
#include <iostream>
#include <sstream>
#include <utility>

#include "engine/window/HeadlessScreen.h"
#include "framework/LogicManager.h"
#include "framework/steps/Background.h"
#include "platform/device/ZAVPlatformUtil.h"

namespace {

/// Time for a reply to come back and for the screen to show it.
constexpr Clock::Milliseconds reaction = 300;

std::string_view TakeWord(std::string_view& text) {
  const std::string_view word = text.substr(0, text.find(' '));
  // The space goes too: "type name some text" gives "type" and leaves "name some text". The last
  // word has no space after it, hence the limit.
  text.remove_prefix(std::min(text.size(), word.size() + 1));
  return word;
}

template <class Number>
Number ReadNumber(std::string_view text) {
  Number number{};
  const auto end = std::from_chars(text.data(), text.data() + text.size(), number);
  // The whole text has to be the number: "12x", an empty text and a value out of range are
  // refused.
  if (end.ec != std::errc() || end.ptr != text.data() + text.size())
    throw CannotDo(fmt::format("\"{}\" is no number", text));
  return number;
}

/// Takes "#2" from the end of a step; 1 when there is none.
int TakeOrdinal(std::string_view& text) {
  const std::size_t mark = text.rfind(" #");
  if (mark == std::string_view::npos) return 1;
  const int number = ReadNumber<int>(text.substr(mark + 2));
  text = text.substr(0, mark);
  return number;
}

}  // namespace

StepFile::End StepFile::Play(PlayedGame& game) {
  if (!file.is_open()) {
    std::cerr << "cannot read " << path << '\n';
    return End::Failed;
  }
  const Device& device = The<Device>();
  // Adds no time, but lets pass what the game before a restart left in toWait.
  Wait(game, 0);
  std::string line;
  // The restart is checked before a line is read; the other way round, that line would be lost to
  // the next game.
  while (!device.restartRequested && std::getline(file, line)) {
    ++number;
    if (line.empty() || line.front() == '#') continue;
    std::string_view rest = line;
    const std::string_view step = TakeWord(rest);
    try {
      // Checked per step, so a file may end with the step that ends the game, and remarks may
      // still follow.
      if (device.exitRequested) throw CannotDo("the game has ended");
      Do(game, step, rest);
    } catch (const CannotDo& problem) {
      std::cerr << fmt::format("{}:{}: {}: {}\n", path, number, line, problem.what());
      return End::Failed;
    }
  }
  return device.restartRequested ? End::Restart : End::AllDone;
}

/// The rest of the wait passes in the new game when the player restarts meanwhile.
void StepFile::Wait(PlayedGame& game, Clock::Milliseconds time) {
  const Device& device = The<Device>();
  for (toWait += time; toWait > 0 && !device.restartRequested && !device.exitRequested;) {
    const Clock::Milliseconds step = std::min(toWait, GameLoop::frame);
    game.loop.Run(step);
    toWait -= step;
  }
}

void StepFile::LogIn(PlayedGame& game) {
  // Blank lines and remarks are not skipped here as in Play, so the login text must have none.
  for (std::string_view steps = game.login; !steps.empty();) {
    std::string_view line = steps.substr(0, steps.find('\n'));
    steps.remove_prefix(std::min(steps.size(), line.size() + 1));
    const std::string_view step = TakeWord(line);
    Do(game, step, line);
  }
}

/// In the device's time zone, as the game's own dates.
void StepFile::SetDate(std::string_view date) {
  std::tm local{};
  std::istringstream text{std::string(date)};
  text >> std::get_time(&local, "%Y-%m-%d %H:%M:%S");
  if (text.fail()) throw CannotDo("a date looks like 2030-03-04 11:59:30");
  // Leaves it to mktime whether daylight saving time holds on that date; the 0 from above would
  // mean that it does not.
  local.tm_isdst = -1;
  The<Clock>().SetDate(std::mktime(&local) * Clock::Milliseconds{1000});
}

void StepFile::Measure(PlayedGame& game, double seconds) {
  using Watch = std::chrono::steady_clock;
  std::chrono::duration<double, std::milli> all{}, worst{};
  // At least one frame, as the average is divided by the count.
  const int frames = std::max(1, static_cast<int>(seconds * 1000) / static_cast<int>(GameLoop::frame));
  for (int i = 0; i < frames; ++i) {
    // Stands before the watch starts, so that settling does not count as frame time.
    if (game.loop.settle) game.loop.settle();
    const Watch::time_point start = Watch::now();
    game.loop.Step(GameLoop::frame);
    game.screen.Refresh();
    const std::chrono::duration<double, std::milli> taken = Watch::now() - start;
    all += taken;
    worst = std::max(worst, taken);
  }
  std::cout << fmt::format("a frame takes {:.1f} ms, {:.1f} ms at worst\n", all.count() / frames,
                           worst.count());
}

void StepFile::Do(PlayedGame& game, std::string_view step, std::string_view rest) {
  if (step == "date") return SetDate(rest);
  // The order of the conditions matters: a step for the server leaves hasBegun as it is, so it can
  // prepare the server before the first screen opens. After a restart hasBegun is still true and
  // begin is not called again.
  if (step != "server" && !std::exchange(hasBegun, true) && game.begin) {
    game.begin();
    Wait(game, reaction);
  }
  if (step == "login") return LogIn(game);
  if (step == "wait") return Wait(game, static_cast<Clock::Milliseconds>(ReadNumber<double>(rest) * 1000));
  if (step == "measure") return Measure(game, ReadNumber<double>(rest));
  if (Look(game, step, rest)) return;
  Act(game, step, rest);
  Wait(game, reaction);
}

/// What takes no time; false for any other step.
bool StepFile::Look(PlayedGame& game, std::string_view step, std::string_view rest) {
  const Player& player = game.player;
  if (step == "see") {
    if (!player.Sees(rest)) throw CannotDo("no text in view contains it");
  } else if (step == "unseen") {
    if (player.Sees(rest)) throw CannotDo("it is in view");
  } else if (step == "screens") {
    for (const std::string& name : player.Screens()) std::cout << name << '\n';
  } else if (step == "nodes") {
    for (const NodePtr& node : player.Tappable())
      std::cout << node->GetNodeName() << (node->GetShownText().empty() ? "" : "  ") << node->GetShownText()
                << '\n';
  } else if (step == "shot") {
    game.screen.Refresh();
    if (!game.screen.SavePng(std::string(rest))) throw CannotDo("the picture could not be written");
  } else if (step == "server") {
    if (!game.server || !game.server(rest)) throw CannotDo("the practice server does not understand it");
  } else {
    return false;
  }
  return true;
}

void StepFile::Sleep(PlayedGame& game, Clock::Milliseconds time) {
  // Both connections are cut before the game is told, so it comes back to find them gone.
  for (const std::string_view order : {"cut game", "cut chat"})
    if (!game.server || !game.server(order)) throw CannotDo("there is no practice server to cut off");
  SpendInBackground(time, game.loop);
}

/// What the player does.
void StepFile::Act(PlayedGame& game, std::string_view step, std::string_view rest) {
  Player& player = game.player;
  if (step == "tap") {
    // A statement of its own, because it shortens rest; within the call below, the order of the
    // arguments would be open. The same goes for TakeWord in the other steps.
    const int number = TakeOrdinal(rest);
    player.Tap(rest, number);
  } else if (step == "type") {
    const std::string_view field = TakeWord(rest);
    player.Type(field, rest);
  } else if (step == "slide") {
    const std::string_view node = TakeWord(rest);
    // Without a comma the limit splits off the last character: "40" gives "4" and an empty Y,
    // which is refused. Without the limit, "40" would be read as both X and Y.
    const std::size_t comma = std::min(rest.find(','), rest.size() - 1);
    player.Slide(node, {ReadNumber<float>(rest.substr(0, comma)), ReadNumber<float>(rest.substr(comma + 1))});
  } else if (step == "back") {
    player.Back();
  } else if (step == "background") {
    Sleep(game, static_cast<Clock::Milliseconds>(ReadNumber<double>(rest) * 1000));
  } else if (step == "open") {
    const std::string_view view = TakeWord(rest);
    // A view named alone is looked for in the layout of the same name.
    if (!ZAVLogicUtil::OpenLogic({view, rest.empty() ? view : rest}, The<LiveLogics>().Front()))
      throw CannotDo("it does not open; the lines above say why");
  } else {
    throw CannotDo("there is no such step");
  }
}
