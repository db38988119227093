#include <unistd.h>

#include <cstdio>
#include <cstring>
#include <filesystem>
#include <stdexcept>
#include <string>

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

/// One run of the client with the practice server beside it, which nobody asks where there is a real one.
struct Run {
  Game game;
  GameLoop loop;
  PracticeServer practice;

  explicit Run(const Options& options) {
    The<Build>().contentServer = options.server.empty() ? practice.Domain() : options.server;
    The<HttpClient>().whileWaiting = [this] { practice.Poll(); };
  }

  /// What the player himself has on this device stays out of it.
  int PlaySteps(const std::string& file) {
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("palace-steps-" + std::to_string(getpid()));
    The<Folders>().writable = folder / "writable";
    The<Folders>().settings = folder / "settings";
    const int result = PlayFile(file);
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
    return result;
  }

  int PlayFile(const std::string& file) {
    HeadlessScreen screen;
    loop.settle = [this] { practice.Settle(); };
    StepFile steps(loop, screen);
    steps.server = [this](std::string_view order) { return practice.TakeOrder(order); };
    return steps.Play(file);
  }

  /// True when the game asks to be started anew.
  bool PlayInWindow(bool isPractice) {
    The<Desktop>().isPresent = true;
    const Device& device = The<Device>();
    if (isPractice) The<Device>().hasNetwork = true;  // the server is on this machine
    Window window{std::string(XMLManager::GetString("game_name"))};
    TouchDispatcher touches;
    ZAVLogicUtil::OpenLogic("UIUpdate", "UIUpdate", nullptr);
    RunInWindow(window, touches, [&](Clock::Milliseconds passed) {
      practice.Poll();
      loop.Step(passed);
      return !device.exitRequested && !device.restartRequested;
    });
    return device.restartRequested;
  }
};

}  // namespace

int main(int count, char** words) {
  const Options options = ReadOptions(count, words);
  if (!options.good) {
    std::fprintf(stderr, "usage: palace [--steps FILE] [--server DOMAIN]\n");
    return 2;
  }
  if (!options.steps.empty()) return Run(options).PlaySteps(options.steps);
  try {
    while (Run(options).PlayInWindow(options.server.empty())) {
    }
  } catch (const std::runtime_error& problem) {
    std::fprintf(stderr, "%s\n", problem.what());
    return 1;
  }
  return 0;
}
