#include <benchmark/benchmark.h>

#include <algorithm>
#include <memory>
#include <vector>

#include "bench/PalaceRun.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/config/Cards.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "engine/nodes/ScrollView.h"
#include "engine/window/HeadlessScreen.h"
#include "framework/GameLoop.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/bag/Doors.h"

namespace {

/// Opens the bag with faces that nobody has seen yet, which may take 50 ms. Then a frame while 500 cards fly
/// past under the finger, three quarters of a screen in a tenth of a second; their rows are built on the way.
/// A frame has 16.7 ms. `again_ms` is the bag's `DrawAgain`.
void ScrollThroughCards(benchmark::State& state) {
  Game game;
  GameLoop loop;
  HeadlessScreen screen;
  The<Log>().sink = [](std::string_view) {};
  std::vector<int> ids;
  for (const CardRow& card : ModelManager::GetJsonModel(YRDefine::JSON::card_define).Rows())
    ids.push_back(card.cid);
  for (std::size_t i = 0; i < 500; ++i)
    YRCacheManager::GetBagDataModel().AddSingleCardData(YRCardItemModel({.card_uuid = static_cast<int>(i + 1),
                                                                         .card_id = ids[i % ids.size()],
                                                                         .card_type = 1,
                                                                         .card_level = 1}));
  const double opening = WorkedSoFar();
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::bag, nullptr);
  FindLogic<ZAVMultiplexLogicExtend>("YRBagRootLogic")->ChangePageByPageIndex(1);
  loop.Step(GameLoop::frame);
  screen.Refresh();
  state.counters["opening_ms"] = WorkedSoFar() - opening;
  loop.Run(500);
  screen.Refresh();

  state.counters["again_ms"] = DrawAgain(loop);

  ScrollView& list = FindLogic<ZAVListLogicExtend>("YRBagRoleListLogic")->GetMoveView();
  double worst = 0;
  for (auto _ : state) {
    const double start = WorkedSoFar();
    const float next = list.GetOffset() + 100;
    list.MoveTo(next < list.GetMaxOffset() ? next : 0, false);
    loop.Step(GameLoop::frame);
    screen.Refresh();
    worst = std::max(worst, WorkedSoFar() - start);
  }
  state.counters["worst_ms"] = worst;
}
BENCHMARK(ScrollThroughCards)->Unit(benchmark::kMillisecond)->Iterations(740);

}  // namespace
