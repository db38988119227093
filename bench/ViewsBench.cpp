#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <malloc.h>

#include <algorithm>
#include <functional>
#include <iostream>
#include <limits>

#include "bench/PalaceRun.h"
#include "common/ScreenStack.h"
#include "framework/LogicManager.h"
#include "framework/steps/AllViews.h"

namespace {

/// Names the five views that cost most.
class Dearest {
 public:
  void Add(double milliseconds, const std::string& view) { all.push_back({milliseconds, view}); }
  void Tell() {
    std::ranges::sort(all, std::greater(), &Cost::milliseconds);
    for (std::size_t i = 0; i < std::min<std::size_t>(all.size(), 5); ++i)
      std::cout << fmt::format("{:6.1f} ms  {}\n", all[i].milliseconds, all[i].view);
  }
  double Count() const { return static_cast<double>(all.size()); }
  double Mean() const {
    double sum = 0;
    for (const Cost& cost : all) sum += cost.milliseconds;
    return sum / Count();
  }

 private:
  struct Cost {
    double milliseconds;
    std::string view;
  };
  std::vector<Cost> all;
};

void GoHome(PalaceRun& run) {
  YRUtils::BackToMainLogic();
  run.loop.Run(100);
}

/// Some stay open on the way home.
void Close(const std::weak_ptr<ZAVLogicExtend>& view) {
  if (const auto live = view.lock()) ZAVLogicUtil::CloseLogic(live.get());
}

std::weak_ptr<ZAVLogicExtend> Open(const NamedView& view) {
  const auto logic = ZAVLogicUtil::OpenLogic({view.name, view.layout}, YRUtils::GetMainLogic());
  return logic ? logic->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
}

/// What each view costs that is open, with the mean of all.
template <class Measure>
void MeasureEveryView(benchmark::State& state, PalaceRun& run, Measure measure) {
  Dearest dearest;
  for (auto _ : state)
    for (const NamedView& view : ViewsOfThePalace()) {
      GoHome(run);
      const auto opened = Open(view);
      if (opened.expired()) continue;
      dearest.Add(measure(), view.name);
      Close(opened);
    }
  dearest.Tell();
  state.counters["mean_ms"] = dearest.Mean();
}

/// Opens every view of the game in the palace, as a player would. None may take longer than a frame, which
/// has 16.7 ms. The first opening draws its pictures; the least of the others counts.
void OpenEveryView(benchmark::State& state) {
  PalaceRun run;
  Dearest dearest;
  for (auto _ : state)
    for (const NamedView& view : ViewsOfThePalace()) {
      constexpr double never = std::numeric_limits<double>::max();
      double least = never;
      for (const bool counts : {false, true, true, true}) {
        GoHome(run);
        const double start = WorkedSoFar();
        const auto opened = Open(view);
        if (opened.expired()) break;
        run.loop.Step(GameLoop::frame);
        run.screen.Refresh();
        if (counts) least = std::min(least, WorkedSoFar() - start);
        Close(opened);
      }
      if (least < never) dearest.Add(least, view.name);
    }
  dearest.Tell();
  state.counters["views"] = dearest.Count();
}
BENCHMARK(OpenEveryView)->Unit(benchmark::kMillisecond)->Iterations(1);

void DrawEveryViewAgain(benchmark::State& state) {
  PalaceRun run;
  MeasureEveryView(state, run, [&] {
    run.loop.Run(1000);
    return DrawAgain(run.loop);
  });
}
BENCHMARK(DrawEveryViewAgain)->Unit(benchmark::kMillisecond)->Iterations(1);

/// What a second costs in which the player only looks.
double LookForASecond(PalaceRun& run) {
  run.loop.Run(6000);  // what moves on opening has come to rest
  run.screen.Refresh();
  double worked = 0;
  constexpr Clock::Milliseconds paceOfDecoration = 32;
  for (Clock::Milliseconds passed = 0; passed < 1000; passed += paceOfDecoration) {
    run.server.Settle();
    const double start = WorkedSoFar();
    run.loop.Step(paceOfDecoration);
    run.screen.Refresh();
    worked += WorkedSoFar() - start;
  }
  return worked;
}

void LookAtThePalace(benchmark::State& state) {
  PalaceRun run;
  GoHome(run);
  double least = std::numeric_limits<double>::max();
  for (auto _ : state) least = std::min(least, LookForASecond(run));
  state.counters["second_ms"] = least;
}
BENCHMARK(LookAtThePalace)->Unit(benchmark::kMillisecond)->Iterations(10);

void LookAtEveryView(benchmark::State& state) {
  PalaceRun run;
  MeasureEveryView(state, run, [&] { return LookForASecond(run); });
}
BENCHMARK(LookAtEveryView)->Unit(benchmark::kMillisecond)->Iterations(1);

/// Opens every view again and again, as in an hour of play. After the first rounds the memory in use may not
/// grow.
void PlayForAnHour(benchmark::State& state) {
  PalaceRun run;
  constexpr int warmUp = 3;
  int round = 0;
  std::size_t before = 0, after = 0;
  for (auto _ : state) {
    for (const NamedView& view : ViewsOfThePalace()) {
      GoHome(run);
      const auto opened = Open(view);
      run.loop.Run(500);
      run.screen.Refresh();
      Close(opened);
    }
    GoHome(run);
    run.server.received.clear();  // it remembers every request for the tests
    run.server.webReceived.clear();
    after = mallinfo2().uordblks;
    if (++round == warmUp) before = after;
  }
  state.counters["MB"] = static_cast<double>(after) / 1e6;
  state.counters["grown_kB"] = (static_cast<double>(after) - static_cast<double>(before)) / 1e3;
}
BENCHMARK(PlayForAnHour)->Unit(benchmark::kMillisecond)->Iterations(12);

}  // namespace
