#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// The world boss is up for an hour, and Lady Wen fights it too.
namespace Practice {
namespace {

Bytes BossFighters() { return List32({{Text("Lady Wen"), Text(""), I32(10'002), U8(0)}}); }

void EnterBossBattle(Reply& reply, std::int32_t boss) {
  const std::int64_t now = The<Clock>().DateSeconds();
  reply.Add(I32(now - 600), I32(now + 3000), I32(boss), U8(1), I32(1'000'000), I32(250'000), U8(1), U8(0),
            I32(0), I32(0), I32(0), I32(0), I32(0), I32(0), I32(0), U8(0), BossFighters());
}

void AttackBoss(Reply& reply, std::int32_t /*boss*/) {
  reply.Add(I64(510), I32(0), U8(0), I32(1800), BossFighters());
}

void RankBossFighters(Reply& reply, std::int32_t /*boss*/) {
  reply.Add(U8(75), I32(1800), U8(0),
            List8({{Text("Lady Wen"), I32(4000), I32(1), I32(10'002), I16(32), U8(1), U8(2), Text("s_2001"),
                    U8(0)}}),
            List8({{I32(71), Text("Plum Court"), I32(4000), I32(1), I32(10'002), Text("Lady Wen"), I16(32),
                    U8(1), U8(2), Text("s_2001"), U8(0)}}),
            I32(2), I32(0));
}

void PayForBossBattle(Reply&, std::int32_t /*boss*/) {}

const Answers bossAnswers{
    {1550, EnterBossBattle},
    {1551, AttackBoss},
    {1552, PayForBossBattle},
    {1553, PayForBossBattle},
    {1554, PayForBossBattle},
    {1555, PayForBossBattle},
    {1556, RankBossFighters},
    {1557, [](Reply& reply, std::int32_t /*boss*/) { reply.Add(I32(2), I32(1800), BossFighters()); }},
    {1558, [](Reply& reply, std::int32_t boss, std::uint8_t on) { reply.Add(I32(boss), U8(on)); }},
    {1559, [](Reply&, std::int32_t /*boss*/, std::uint8_t, std::uint8_t) {}},
    {1560, [](Reply& reply, std::int32_t boss) { reply.Add(I32(boss), U8(0)); }},
};

}  // namespace
}  // namespace Practice
