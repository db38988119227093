#include "framework/steps/StepFile.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <iostream>

#include "engine/window/HeadlessScreen.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"

namespace {

/// Time for a reply to come back and for the screen to show it.
constexpr Clock::Milliseconds reaction = 300;

std::string_view TakeWord(std::string_view& text) {
  const std::string_view word = text.substr(0, text.find(' '));
  text.remove_prefix(std::min(text.size(), word.size() + 1));
  return word;
}

template <class Number>
Number ReadNumber(std::string_view text) {
  Number number{};
  const auto end = std::from_chars(text.data(), text.data() + text.size(), number);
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
  Wait(game, 0);
  std::string line;
  while (!device.restartRequested && std::getline(file, line)) {
    ++number;
    if (line.empty() || line.front() == '#') continue;
    std::string_view rest = line;
    const std::string_view step = TakeWord(rest);
    try {
      if (device.exitRequested) throw CannotDo("the game has ended");
      Do(game, step, rest);
    } catch (const CannotDo& problem) {
      std::cerr << fmt::format("{}:{}: {}: {}\n", path, number, line, problem.what());
      return End::Failed;
    }
  }
  return device.restartRequested ? End::Restart : End::AllDone;
}

/// What is left of it when the game starts anew passes in the next one.
void StepFile::Wait(PlayedGame& game, Clock::Milliseconds time) {
  const Device& device = The<Device>();
  for (toWait += time; toWait > 0 && !device.restartRequested && !device.exitRequested;) {
    const Clock::Milliseconds step = std::min(toWait, GameLoop::frame);
    game.loop.Run(step);
    toWait -= step;
  }
}

void StepFile::Do(PlayedGame& game, std::string_view step, std::string_view rest) {
  Player& player = game.player;
  if (step == "tap") {
    const int number = TakeOrdinal(rest);
    player.Tap(rest, number);
  } else if (step == "type") {
    const std::string_view field = TakeWord(rest);
    player.Type(field, rest);
  } else if (step == "back") {
    player.Back();
  } else if (step == "wait") {
    return Wait(game, static_cast<Clock::Milliseconds>(ReadNumber<double>(rest) * 1000));
  } else if (step == "see") {
    if (!player.Sees(rest)) throw CannotDo("no text in view contains it");
    return;
  } else if (step == "unseen") {
    if (player.Sees(rest)) throw CannotDo("it is in view");
    return;
  } else if (step == "screens") {
    for (const std::string& name : player.Screens()) std::cout << name << '\n';
    return;
  } else if (step == "nodes") {
    for (const NodePtr& node : player.Tappable())
      std::cout << node->GetNodeName() << (node->GetShownText().empty() ? "" : "  ") << node->GetShownText()
                << '\n';
    return;
  } else if (step == "open") {
    const std::string_view view = TakeWord(rest);
    if (!ZAVLogicUtil::OpenLogic(view, rest.empty() ? view : rest, The<LiveLogics>().Front()))
      throw CannotDo("there is no such view, or it has no class yet");
  } else if (step == "server") {
    if (!game.server || !game.server(rest)) throw CannotDo("the practice server does not understand it");
    return;
  } else if (step == "shot") {
    game.screen.Refresh();
    if (!game.screen.SavePng(std::string(rest))) throw CannotDo("the picture could not be written");
    return;
  } else {
    throw CannotDo("there is no such step");
  }
  Wait(game, reaction);
}
