#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <memory>

#include "data/cache/YRBagCacheModel.h"
#include "define/Views.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "engine/nodes/ScrollView.h"
#include "engine/window/HeadlessScreen.h"
#include "framework/GameLoop.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"

namespace {

/// A frame of the bag while 500 cards fly past under the finger, three quarters of a screen in a tenth of a
/// second; their rows are built on the way. A frame has 16.7 ms.
void ScrollThroughCards(benchmark::State& state) {
  Game game;
  GameLoop loop;
  HeadlessScreen screen;
  The<Log>().sink = [](std::string_view) {};
  constexpr int ids[]{1001, 2001, 3002, 4005, 5001};
  for (int i = 0; i < 500; ++i)
    YRCacheManager::GetBagDataModel().AddSingleCardData(std::make_shared<YRCardItemModel>(
        CardRecord{.card_uuid = i + 1, .card_id = ids[i % 5], .card_type = 1, .card_level = 1}));
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::bag, nullptr);
  FindLogic<ZAVMultiplexLogicExtend>("YRBagRootLogic")->ChangePageByPageIndex(1);
  loop.Run(500);
  screen.Refresh();

  ScrollView& list = FindLogic<ZAVListLogicExtend>("YRBagRoleListLogic")->GetMoveView();
  std::chrono::duration<double, std::milli> worst{};
  for (auto _ : state) {
    const auto start = std::chrono::steady_clock::now();
    const float next = list.GetOffset() + 100;
    list.MoveTo(next < list.GetMaxOffset() ? next : 0, false);
    loop.Step(GameLoop::frame);
    screen.Refresh();
    worst =
        std::max<std::chrono::duration<double, std::milli>>(worst, std::chrono::steady_clock::now() - start);
  }
  state.counters["worst_ms"] = worst.count();
}
BENCHMARK(ScrollThroughCards)->Unit(benchmark::kMillisecond)->Iterations(740);

}  // namespace
