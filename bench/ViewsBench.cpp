#include <benchmark/benchmark.h>
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <iostream>
#include <regex>

#include "common/ScreenStack.h"
#include "engine/base/Log.h"
#include "engine/nodes/Stage.h"
#include "engine/window/HeadlessScreen.h"
#include "framework/GameLoop.h"
#include "framework/LogicManager.h"
#include "framework/steps/Player.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"
#include "practice/PracticeServer.h"

/// Opens every view of the game in the palace, as a player would, and names the dearest. None may take longer
/// than a frame, which has 16.7 ms; the second opening counts, when its pictures have been drawn once.
namespace {

struct OpenedView {
  double milliseconds;
  std::string name;
};

std::vector<std::pair<std::string, std::string>> AllViews() {
  std::vector<std::pair<std::string, std::string>> views;
  const std::regex name("<view name=\"([^\"]+)\"");
  const std::filesystem::path folder = FileUtil::RelativePathToFullPath("layouts");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    const auto& path = entry.path();
    constexpr std::string_view beforeTheGame[] = {"styles",         "UIUpdate", "UILoading",
                                                  "UINotification", "login",    "mainscene"};
    const std::string layout = path.parent_path() == folder ? path.stem() : path.parent_path().stem();
    if (path.extension() != ".xml" || std::ranges::count(beforeTheGame, layout)) continue;
    const std::string text = FileUtil::GetFileData(path.string());
    for (std::sregex_iterator found(text.begin(), text.end(), name), end; found != end; ++found)
      views.emplace_back((*found)[1], layout);
  }
  return views;
}

void OpenEveryView(benchmark::State& state) {
  Game game;
  GameLoop loop;
  PracticeServer server;
  Player player;
  HeadlessScreen screen;
  The<Log>().sink = [](std::string_view) {};
  The<Device>().hasNetwork = true;
  The<Folders>().writable = The<Folders>().settings = std::filesystem::temp_directory_path() / "palace-bench";
  The<Build>().contentServer = server.Domain();
  The<HttpClient>().whileWaiting = [&] { server.Poll(); };
  loop.settle = [&] { server.Settle(); };
  ZAVLogicUtil::OpenLogic({"UIUpdate", "UIUpdate"}, nullptr);
  loop.Run(2000);
  player.Tap("btn_close_");
  loop.Run(6000);
  player.Type("txfPassport", "wenling");
  player.Type("txfPassword", "moon88");
  player.Tap("btn_login");
  loop.Run(5000);

  std::vector<OpenedView> opened;
  for (auto _ : state)
    for (const auto& [view, layout] : AllViews())
      for (const bool counts : {false, true}) {
        YRUtils::BackToMainLogic();
        loop.Run(100);
        const auto start = std::chrono::steady_clock::now();
        const auto logic = ZAVLogicUtil::OpenLogic({view, layout}, YRUtils::GetMainLogic());
        if (!logic) continue;
        loop.Step(GameLoop::frame);
        screen.Refresh();
        const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
        if (counts) opened.push_back({taken.count(), view});
        ZAVLogicUtil::CloseLogic(logic);  // some stay open on the way home
      }
  std::ranges::sort(opened, std::greater(), &OpenedView::milliseconds);
  for (std::size_t i = 0; i < std::min<std::size_t>(opened.size(), 5); ++i)
    std::cout << fmt::format("{:6.1f} ms  {}\n", opened[i].milliseconds, opened[i].name);
  state.counters["views"] = static_cast<double>(opened.size());
}
BENCHMARK(OpenEveryView)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
