#include "practice/friends/Trade.h"

/// The market of servants, what the player can find out about others, and the records of her trade.
namespace Practice {
namespace {

void ShowMarket(Reply& reply, std::int32_t page, std::int16_t size) {
  const Bytes row{Text("Lady Wen"), I32(10'002), Text("s_2001"), U8(2), I16(32), U8(1), U8(4),
                  I32(600),         Text(""),    I32(1200)};
  reply.Add(I32(900), I32(page), I16(size), I32(1), List16({row}));
}

void ShowTradeOf(Reply& reply, std::string_view /*name*/) {
  const Bytes servant{Text("Su"), I32(10'005), Text(""), U8(0),    U8(1),
                      I16(28),    U8(1),       U8(3),    I32(700), U8(0)};
  reply.Add(Text(""), U8(0), I32(1200), List8({servant}));
}

const Answers marketAnswers{
    {1079, ShowMarket},
    {1080, [](Reply& reply, std::string_view name) { reply.Add(Text(name)); }},
    {1084,
     [](Reply& reply) {
       reply.Add(List8({Text("7001#Mei"), Text("7002#Mei#2")}));
     }},
    {1085, ShowTradeOf},
};

}  // namespace
}  // namespace Practice
