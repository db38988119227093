#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

/// A farm of two plots, the same for everybody: one is growing, the other one is free.
namespace Practice {
namespace {

Bytes GrowingPlot(int id) {
  return {U8(id), U8(1), U8(1), I16(9001), I32(The<Clock>().DateSeconds() + 600), U8(1), U8(50), U8(0)};
}
Bytes FreePlot(int id) { return {U8(id), U8(1), U8(1), I16(0), I32(0), U8(0), U8(50), U8(0)}; }

void ShowFarm(Reply& reply, std::string_view /*owner, "" for the player*/) {
  reply.Push(3067, List32({GrowingPlot(1), FreePlot(2)}));
}
void ShowSecretRecords(Reply& reply) { reply.Push(3066, List32({{I32(1), Text("3_4")}})); }
void ShowNeighbours(Reply& reply) {
  reply.Push(3070, List32({{U8(4), Text("Lady Wen"), U8(0), Text("s_2001"), U8(2), I32(10'002)}}));
}
void ShowFarmBoard(Reply& reply, std::string_view /*owner*/) {
  reply.Push(3069,
             List32({{I32(The<Clock>().DateSeconds() - 600), Text("Mei"), U8(1), Text("Nice peaches!")}}));
}

void Plant(Reply& reply, std::uint8_t plot, std::int16_t /*seed*/) {
  reply.Push(3068, List32({GrowingPlot(plot)}));
}
void ClearPlot(Reply& reply, std::uint8_t plot) { reply.Push(3068, List32({FreePlot(plot)})); }
void Harvest(Reply& reply, std::uint8_t plot) {
  ClearPlot(reply, plot);
  reply.Add(Given(reply, "A_120"), Given(reply, "D_1004_1"));
}

const Answers farmAnswers{
    {1390, ShowSecretRecords},
    {1391, Plant},
    {1392, Plant},
    {1393, Harvest},
    {1394, [](Reply& reply, std::uint8_t /*plot*/) { reply.Add(Given(reply, "A_10"), Given(reply, "A_5")); }},
    {1395, ClearPlot},
    {1396, ClearPlot},
    {1397, [](Reply& reply, std::uint8_t plot, std::uint8_t /*land*/) { ClearPlot(reply, plot); }},
    {1398, ClearPlot},
    {1399, ShowNeighbours},
    {1400, ShowFarm},
    {1401, [](Reply& reply, std::string_view /*friend*/,
              std::uint8_t /*plot*/) { reply.Add(Given(reply, "A_60")); }},
    {1402, ShowFarmBoard},
    {1403,
     [](Reply& reply, std::string_view /*friend*/, std::string_view /*words*/) { reply.Add(Text("")); }},
    {1404, [](Reply& reply, std::string_view /*friend*/,
              std::uint8_t /*plot*/) { reply.Add(Given(reply, "A_10"), Given(reply, "A_5")); }},
    {1407, [](Reply& reply, std::uint8_t plot) { reply.Push(3068, List32({GrowingPlot(plot)})); }},
};

}  // namespace
}  // namespace Practice
