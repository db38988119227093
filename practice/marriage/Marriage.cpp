/*
 * Answers the requests of courtship and marriage with ready-made replies: the lists have one row,
 * and the fights are won. No handler here stores anything for a later one; they work from the
 * request, the player's name and the clock, and 1260 also hands out goods through Given. Some add
 * nothing to the reply.
 */
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// Courtship and marriage: others seek and marry, the player is single.
namespace Practice {
namespace {

// Reckoned at each call, so the contest in the list stays an hour old and has two of its three
// hours left.
Bytes AnHourAgo() { return I32(The<Clock>().DateSeconds() - 3600); }
Bytes OwnName(Reply& reply) { return Text(reply.World<Player>().name); }

// The fields follow the order of Half in Couples.cpp, where role stands in the place of the
// person's id.
Bytes Partner(std::string_view name, int gender, int role) {
  return {Text(name), I16(35), U8(gender), Text("s_3002"), U8(2), I32(role), U8(1)};
}

void ListContests(Reply& reply, std::int32_t page, std::int16_t rows, std::uint8_t kind,
                  std::string_view name) {
  // Page, kind and name are sent back as they came and choose nothing: Lord Bai is the answer to
  // each of them.
  reply.Add(I32(page), I16(rows), I32(1), U8(kind), Text(name),
            List8({{Text("Lord Bai"), U8(1), I16(33), U8(0), AnHourAgo(), I32(3), Text("s_3001"), U8(1),
                    I32(10'005), U8(1)}}));
}

/// The name to search for is only there when there is one.
void ListCouples(Reply& reply, std::int32_t page, std::int16_t rows, ZAVByteArray& request) {
  const std::string name = request.GetAvailable() > 0 ? request.GetUtf8() : "";
  reply.Add(I32(page), I16(rows), I32(1), Text(name),
            List8({{Partner("Lord He", 1, 10'006), Partner("Lady Shu", 0, 10'003), I32(40), I32(2)}}));
}

void ListProposals(Reply& reply, std::int32_t page, std::int16_t rows) {
  // The proposal has the id 5 and is listed again even after an answer, since 1271 repeats the id
  // and the answer without keeping them.
  reply.Add(I32(page), I16(rows), I32(1),
            List32({{I32(5), I16(1008), AnHourAgo(), Text("The moon is brighter where you live."), U8(0),
                     Text("Lord Bai"), U8(1), I16(33), I32(70), Text("s_3001"), U8(1), I32(10'005), U8(0)}}));
}

const Answers courtshipAnswers{
    {1251, [](Reply& reply, std::uint8_t gender,
              std::int16_t /*item*/) { reply.Add(OwnName(reply), U8(gender), AnHourAgo()); }},
    {1252, ListContests},
    {1253, [](Reply&, std::string_view /*owner*/) {}},
    {1254,
     [](Reply& reply, std::string_view owner, std::string_view opponent) {
       // In the order of FightForHand: a favour of 5, the battle 507, a win and the second place.
       // The two fights below name the battles 508 and 509.
       reply.Add(Text(owner), Text(opponent), U8(5), I64(507), U8(1), I32(2));
     }},
    {1261, [](Reply& reply, std::uint8_t gender,
              std::int16_t /*item*/) { reply.Add(OwnName(reply), U8(gender), AnHourAgo()); }},
    {1262, [](Reply&, std::string_view /*owner*/) {}},
    {1267, [](Reply& reply, std::string_view owner) { reply.Add(Text(owner)); }},
    {1269, [](Reply&, std::string_view /*target*/, std::int16_t /*item*/, std::uint8_t /*always 1*/,
              std::string_view /*words*/) {}},
    {1270, ListProposals},
    {1271, [](Reply& reply, std::int32_t id, std::uint8_t answer) { reply.Add(I32(id), U8(answer)); }},
};

const Answers coupleAnswers{
    {1255, ListCouples},
    {1256, [](Reply& reply, std::string_view husband) { reply.Add(Text(husband)); }},
    {1257,
     [](Reply& reply, std::string_view husband, std::string_view opponent) {
       reply.Add(Text(husband), Text(opponent), I16(5), I64(508), U8(1), I32(2));
     }},
    {1258, [](Reply& reply, std::string_view rival) { reply.Add(Text(rival), I16(5), I64(509), U8(1)); }},
    {1259, [](Reply& reply, std::string_view husband) { reply.Add(Text(husband)); }},
    {1260, [](Reply& reply, std::uint8_t deed) { reply.Add(U8(deed), I32(45), Given(reply, "A_100")); }},
    {1263, [](Reply&, std::string_view /*husband*/) {}},
    {1266, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
