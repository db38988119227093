#include "framework/steps/StepFile.h"

#include <fmt/format.h>

#include <charconv>
#include <fstream>
#include <iostream>

#include "engine/window/HeadlessScreen.h"
#include "framework/LogicManager.h"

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

int StepFile::Play(const std::string& path) {
  std::ifstream file(path);
  if (!file) {
    std::cerr << "cannot read " << path << '\n';
    return 1;
  }
  std::string line;
  for (int number = 1; std::getline(file, line); ++number) {
    if (line.empty() || line.front() == '#') continue;
    std::string_view rest = line;
    const std::string_view step = TakeWord(rest);
    try {
      Do(step, rest);
    } catch (const CannotDo& problem) {
      std::cerr << fmt::format("{}:{}: {}: {}\n", path, number, line, problem.what());
      return 1;
    }
  }
  return 0;
}

void StepFile::Do(std::string_view step, std::string_view rest) {
  if (step == "tap") {
    const int number = TakeOrdinal(rest);
    player.Tap(rest, number);
  } else if (step == "type") {
    const std::string_view field = TakeWord(rest);
    player.Type(field, rest);
  } else if (step == "back") {
    player.Back();
  } else if (step == "wait") {
    return loop.Run(static_cast<Clock::Milliseconds>(ReadNumber<double>(rest) * 1000));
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
    if (!server || !server(rest)) throw CannotDo("the practice server does not understand it");
    return;
  } else if (step == "shot") {
    screen.Refresh();
    if (!screen.SavePng(std::string(rest))) throw CannotDo("the picture could not be written");
    return;
  } else {
    throw CannotDo("there is no such step");
  }
  loop.Run(reaction);
}
