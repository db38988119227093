#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The banquet. Nobody holds one by itself.
namespace Practice {
namespace {

struct BanquetScore {
  int taps = 0;
};

void RankGuests(Reply& reply, std::int32_t page, std::int16_t rows) {
  const auto& player = reply.World<Player>();
  reply.Add(I32(page), I16(rows), I32(1), I32(1),
            List32({{I32(1), Text(player.name), U8(player.vipLevel), Text("s_3002"), I16(player.level),
                     I32(player.roleId), U8(player.gender), Text("Lotus"),
                     I16(reply.World<BanquetScore>().taps)}}));
}

const Answers banquetAnswers{
    {1283, [](Reply& reply) { reply.Add(U8(14), I32(0)); }},
    {1284,
     [](Reply& reply) {
       reply.Add(I32(5), I16(reply.World<BanquetScore>().taps), I32(1), I16(2), U8(0), I16(0));
     }},
    {1285, RankGuests},
    {1286,
     [](Reply& reply, std::int16_t taps) {
       reply.Add(Given(reply, "A_100"), I32(5), I16(reply.World<BanquetScore>().taps += taps), I32(1));
     }},
};

}  // namespace
}  // namespace Practice
