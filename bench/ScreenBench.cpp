/*
 * Times opening and closing one screen, whose layout is put together as text and read into the
 * library before the clock starts.
 */
#include <benchmark/benchmark.h>

#include <string>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "framework/GameLoop.h"
#include "framework/LogicManager.h"
#include "platform/layout/Layouts.h"

namespace {

// Needs no behaviour of its own; the layout below asks for it by this name, which is why it is
// registered.
class BenchScreen final : public ZAVUILogicExtend {};
REGISTER_LOGIC(BenchScreen);

/// A screen of 100 nodes: 25 rows with a picture, a label and a button each. A frame has 16,700 microseconds.
void OpenAndCloseScreen(benchmark::State& state) {
  Game game;
  GameLoop loop;
  The<Log>().sink = [](std::string_view) {};
  std::string layout = R"(<layouts><view name="Busy" logic="BenchScreen" as="screen">)";
  for (int i = 0; i < 25; ++i)
    layout +=
        R"(<row><sprite picture="item/1.png" size="32x32"/><label text="ok"/><button text="cancel"/></row>)";
  Library<Layouts>().Read("Bench", layout + "</view></layouts>");
  for (auto _ : state) {
    ZAVUILogicExtend* const screen = ZAVLogicUtil::OpenLogic({"Busy", "Bench"}, nullptr);
    // Ends the benchmark with an error, as there would be nothing to close and the time would mean
    // nothing.
    if (!screen) return state.SkipWithError("the screen did not open");
    ZAVLogicUtil::CloseLogicNow(screen);
    loop.Step(20);
  }
}
BENCHMARK(OpenAndCloseScreen)->Unit(benchmark::kMicrosecond);

}  // namespace
