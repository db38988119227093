#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string>
#include <thread>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"
#include "engine/window/HeadlessScreen.h"
#include "engine/window/Window.h"
#include "engine/window/WindowLoop.h"
#include "framework/GameLoop.h"
#include "framework/LogicManager.h"
#include "framework/steps/StepFile.h"
#include "framework/TouchDispatcher.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/Folders.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"
#include "platform/texts/XMLManager.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"

namespace {

struct Options {
  std::string steps, server;
  bool good = true;
};

Options ReadOptions(int count, char** words) {
  Options options;
  for (int i = 1; i < count; i += 2) {
    const bool hasValue = i + 1 < count;
    if (hasValue && std::strcmp(words[i], "--steps") == 0)
      options.steps = words[i + 1];
    else if (hasValue && std::strcmp(words[i], "--server") == 0)
      options.server = words[i + 1];
    else
      options.good = false;
  }
  return options;
}

/// From the first screen over the announcement and the login to the news in the palace.
constexpr std::string_view login = R"(wait 2
tap btn_close_
wait 6
type txfPassport wenling
type txfPassword moon88
tap btn_login
wait 2
tap btn_close_
wait 3)";

void OpenFirstScreen() { ZAVLogicUtil::OpenLogic(YRDefine::View("UIUpdate"), nullptr); }

/// The practice server, which nobody asks where there is a real one. It goes on when the game starts anew, so
/// that who logs in again finds what she had, and with it the clock that its plans count by.
struct PracticePalace {
  PracticeServer server;
  Clock::Milliseconds time = 0;
};

/// One run of the client.
struct Run {
  Game game;
  GameLoop loop;
  PracticePalace& palace;
  PracticeServer& practice = palace.server;

  Run(const Options& options, PracticePalace& palace) : palace(palace) {
    auto& clock = The<Clock>();
    const Clock::Milliseconds date = clock.Date();
    clock.Advance(palace.time);
    clock.SetDate(date);
    The<Build>().contentServer = options.server.empty() ? practice.Domain() : options.server;
    The<HttpClient>().whileWaiting = [this] { practice.Poll(); };
  }
  ~Run() { palace.time = The<Clock>().Now(); }
  Run(const Run&) = delete;
  Run& operator=(const Run&) = delete;

  StepFile::End PlaySteps(StepFile& steps, bool isPractice) {
    HeadlessScreen screen;
    if (isPractice)
      loop.settle = [this] { practice.Settle(); };
    else  // a server elsewhere takes the time that it takes
      loop.settle = [] { std::this_thread::sleep_for(std::chrono::milliseconds(GameLoop::frame)); };
    PlayedGame played{loop, screen, [this](std::string_view order) { return practice.TakeOrder(order); },
                      OpenFirstScreen, login};
    return steps.Play(played);
  }

  /// True when the game asks to be started anew; its window then takes the place of the last one.
  bool PlayInWindow(bool isPractice, std::optional<Rect>& place) {
    The<Desktop>().isPresent = true;
    const Device& device = The<Device>();
    if (isPractice) The<Device>().hasNetwork = true;  // the server is on this machine
    Window window(std::string(XMLManager::GetString("game_name")), place);
    TouchDispatcher touches;
    OpenFirstScreen();
    RunInWindow(window, touches, [&](Clock::Milliseconds passed) {
      practice.Poll();
      loop.Step(passed);
      return !device.exitRequested && !device.restartRequested;
    });
    place = window.GetPlace();
    return device.restartRequested;
  }
};

void PlayInWindow(const Options& options) {
  PracticePalace palace;
  palace.server.world.Get<Practice::Player>().hasRole = false;
  std::optional<Rect> place;
  while (Run(options, palace).PlayInWindow(options.server.empty(), place)) {
  }
}

/// Steps files neither read nor change what the player keeps on this device.
int PlaySteps(const Options& options) {
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("palace-steps-" + std::to_string(getpid()));
  StepFile steps(options.steps);
  PracticePalace palace;
  std::optional<Clock::Milliseconds> date;  // the steps may have set it
  auto end = StepFile::End::AllDone;
  do {
    Run run(options, palace);
    if (date) The<Clock>().SetDate(*date);
    The<Folders>().writable = folder / "writable";
    The<Folders>().settings = folder / "settings";
    // The steps open the first game, once the server has its orders.
    if (end == StepFile::End::Restart) OpenFirstScreen();
    end = run.PlaySteps(steps, options.server.empty());
    date = The<Clock>().Date();
  } while (end == StepFile::End::Restart);
  for (const std::string& problem : palace.server.problems) {
    std::fprintf(stderr, "practice server: %s\n", problem.c_str());  // the log of the game has buried it
    end = StepFile::End::Failed;
  }
  std::error_code ignored;
  std::filesystem::remove_all(folder, ignored);
  return end == StepFile::End::AllDone ? 0 : 1;
}

}  // namespace

int main(int count, char** words) {
  const Options options = ReadOptions(count, words);
  if (!options.good) {
    std::fprintf(stderr, "usage: palace [--steps FILE] [--server DOMAIN]\n");
    return 2;
  }
  try {
    if (!options.steps.empty()) return PlaySteps(options);
    PlayInWindow(options);
  } catch (const std::runtime_error& problem) {
    std::fprintf(stderr, "%s\n", problem.what());
    return 1;
  }
  return 0;
}
