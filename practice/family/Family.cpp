#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/World.h"

/// Families and who is in them. The Plum Court is led by Lady Wen.
namespace Practice {
namespace {

constexpr int plumCourt = 71;

Bytes Yesterday() { return I32(The<Clock>().DateSeconds() - 24 * 3600); }

void FoundFamily(Reply& reply, std::string_view name, std::string_view password, std::string_view) {
  if (password.size() < 3 || password.size() > 12) reply.Problem("a family password of a wrong length");
  reply.World<Player>().family = 72;
  reply.Add(I32(72), Text(name));
}

void LeaveOwnFamily(Reply& reply) { reply.World<Player>().family = 0; }

Bytes FamilyCard(int id) {
  return {I32(id),
          Text("Plum Court"),
          U8(3),
          U8(1),
          I16(24),
          I16(5),
          I32(800),
          I32(650),
          I32(90'000),
          Text("Lady Wen"),
          Text(""),
          I32(0),
          Text("Tea at nine."),
          I32(4000),
          I32(12'000)};
}

/// All lists fit on one page.
void StartPage(Reply& reply, std::int32_t page, std::int16_t rows) {
  reply.Add(I32(page), I16(rows), I32(1));
}

void ListMembers(Reply& reply, std::int32_t /*family*/, std::int32_t page, std::int16_t rows,
                 std::uint8_t kind) {
  if (kind != 1 && kind != 2) reply.Problem("members of an unknown kind");
  StartPage(reply, page, rows);
  reply.Add(List8({{I32(10'002), Text("Lady Wen"), I16(32), U8(0), U8(1), I32(9000), I32(120), Yesterday(),
                    U8(1), Yesterday(), Text("s_2001"), U8(2)}}));
}

void ListFamilyEvents(Reply& reply, std::int32_t page, std::int16_t rows) {
  StartPage(reply, page, rows);
  reply.Add(List8({{I16(1), Yesterday(), Text("Lady Wen"), Text("Mei"), Text(""), I32(10'002), U8(0),
                    Text("s_2001"), U8(2), I32(10'004), U8(0), Text(""), U8(0)}}));
}

void ListFamilies(Reply& reply, std::int32_t page, std::int16_t rows, std::string_view /*search*/) {
  StartPage(reply, page, rows);
  reply.Add(Text(""), I16(0),
            List8({{I32(plumCourt), I16(5), Text("Plum Court"), U8(3), Text("Lady Wen"), I16(24), I32(90'000),
                    I32(800), I32(650), I32(4000), U8(0), I32(10'002), Text("s_2001"), U8(2), U8(0)}}));
}

void ListFamilyApplicants(Reply& reply, std::int32_t page, std::int16_t rows) {
  StartPage(reply, page, rows);
  reply.Add(List8({{Text("Mei"), I16(28), U8(0), Text(""), U8(0), I32(10'004), U8(3), I32(1000), I32(700),
                    Yesterday()}}));
}

void AnswerApplicant(Reply& reply, std::uint8_t answer, std::string_view name) {
  if (answer != 1 && answer != 2) reply.Problem("neither accepted nor refused");
  reply.Add(U8(answer), Text(name));
}

const Answers familyAnswers{
    {1351, FoundFamily},
    {1352, [](Reply& reply, std::int32_t family) { reply.Add(I32(family), Text("Plum Court")); }},
    {1353, [](Reply& reply, std::int32_t family) { reply.Add(I32(family)); }},
    {1354, AnswerApplicant},
    {1355, [](Reply& reply, std::string_view /*password*/) { LeaveOwnFamily(reply); }},
    {1356, [](Reply&) {}},
    {1357, LeaveOwnFamily},
    {1358, [](Reply&, std::string_view /*member*/) {}},
    {1361, [](Reply& reply) { reply.Add(FamilyCard(plumCourt), Text("plum123")); }},
    {1362, [](Reply& reply, std::int32_t family) { reply.Add(FamilyCard(family)); }},
    {1363, ListMembers},
    {1364, ListFamilyEvents},
    {1366, ListFamilies},
    {1367, [](Reply& reply, std::string_view announcement) { reply.Add(Text(announcement)); }},
    {1371, [](Reply& reply, std::uint8_t post, std::string_view name) { reply.Add(U8(post), Text(name)); }},
    {1377, [](Reply& reply) { reply.Add(I32(The<Clock>().DateSeconds())); }},
    {1378, ListFamilyApplicants},
    {1380, [](Reply& reply, std::int32_t, std::string_view) { reply.Add(U8(9), Text("Lady Wen")); }},
};

}  // namespace
}  // namespace Practice
