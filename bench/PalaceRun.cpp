/*
 * Brings a game to its logged-in state by working its screens as a player would, and supplies the
 * clock and the redraw measurement for the benchmarks.
 */
#include "bench/PalaceRun.h"

#include <algorithm>
#include <ctime>
#include <filesystem>
#include <limits>

#include "engine/base/Log.h"
#include "framework/LogicManager.h"
#include "framework/StateChanges.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/Folders.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"

PalaceRun::PalaceRun() {
  The<Log>().sink = [](std::string_view) {};
  The<Device>().hasNetwork = true;
  The<Folders>().writable = The<Folders>().settings = std::filesystem::temp_directory_path() / "palace-bench";
  The<Build>().contentServer = server.Domain();
  // Client and practice server are driven from here, so the server gets its turn while the client
  // waits. Both hooks keep `this`, so the object must stay where it was built.
  The<HttpClient>().whileWaiting = [this] { server.Poll(); };
  loop.settle = [this] { server.Settle(); };
  ZAVLogicUtil::OpenLogic({"UIUpdate", "UIUpdate"}, nullptr);
  loop.Run(2000);
  player.Tap("btn_close_");
  loop.Run(6000);
  player.Type("txfPassport", "wenling");
  player.Type("txfPassword", "moon88");
  player.Tap("btn_login");
  loop.Run(5000);
}

double WorkedSoFar() {
  timespec worked{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &worked);
  return static_cast<double>(worked.tv_sec) * 1e3 + static_cast<double>(worked.tv_nsec) / 1e6;
}

double DrawAgain(GameLoop& loop) {
  constexpr int times = 5;
  double least = std::numeric_limits<double>::max();
  for (int i = 0; i < times; ++i) {
    const double start = WorkedSoFar();
    The<StateChanges>().Tell();
    loop.Step(GameLoop::frame);
    // Disturbances only ever add time, so the least of five runs is nearest to the true cost.
    least = std::min(least, WorkedSoFar() - start);
  }
  return least;
}
