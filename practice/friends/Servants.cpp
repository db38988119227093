/*
 * Answers the requests of the servant trade, mostly with fixed rows. The handlers keep no state of
 * their own, so buying or giving a job does not change what the lists show next; only the player's
 * own fields, the arguments and the clock vary the answers.
 */
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// The trade with servants. The player is free and has one servant.
namespace Practice {
namespace {

void ShowOwnTrade(Reply& reply) {
  const auto& player = reply.World<Player>();
  const Bytes servant{Text("Mei"), I32(10'004), Text(""), U8(0), U8(1),  I16(28),  U8(1),
                      U8(3),       I32(800),    I32(0),   U8(0), I32(0), I32(120), I32(3600)};
  // Her own trade goes out as two pushed states, first herself and then her servants, and nothing
  // is added to the answer itself.
  reply.Push(3091, Text(player.name), I32(player.roleId), Text(""), U8(player.vipLevel), U8(player.camp),
             I16(player.level), U8(player.gender), I32(900), I32(1000), Text(""), U8(1), U8(1), U8(0));
  reply.Push(3092, List16({servant}));
}

void ShowMarket(Reply& reply, std::int32_t page, std::int16_t size) {
  const Bytes row{Text("Lady Wen"), I32(10'002), Text("s_2001"), U8(2), I16(32), U8(1), U8(4),
                  I32(600),         Text(""),    I32(1200)};
  // Page and size are handed back as they came, with the same single row for every page.
  reply.Add(I32(900), I32(page), I16(size), I32(1), List16({row}));
}

void ShowTradeOf(Reply& reply, std::string_view /*name*/) {
  const Bytes servant{Text("Su"), I32(10'005), Text(""), U8(0),    U8(1),
                      I16(28),    U8(1),       U8(3),    I32(700), U8(0)};
  reply.Add(Text(""), U8(0), I32(1200), List8({servant}));
}

void GiveJob(Reply& reply, std::uint8_t job, std::string_view name) {
  // The end of the job is a point in time, an hour from now, not a duration.
  reply.Add(U8(job), Text(name), I32(The<Clock>().DateSeconds() + 3600));
}

const Answers servantAnswers{
    {1078, ShowOwnTrade},
    {1079, ShowMarket},
    {1080, [](Reply& reply, std::string_view name) { reply.Add(Text(name)); }},
    {1081, [](Reply& reply, std::string_view name) { reply.Add(Text(name)); }},
    {1082, [](Reply&) {}},
    {1083, GiveJob},
    {1084,
     [](Reply& reply) {
       reply.Add(List8({Text("You bought Mei."), Text("Mei polished a helmet.")}));
     }},
    {1085, ShowTradeOf},
    {1086,
     [](Reply& reply, std::uint8_t /*one or all*/, std::string_view) { reply.Add(Given(reply, "A_120")); }},
};

}  // namespace
}  // namespace Practice
