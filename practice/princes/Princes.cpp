#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

/// Princes to be born, at their lessons and before their wardrobes. The state itself comes as pushes.
namespace Practice {
namespace {

void DressPrince(Reply& reply, std::int64_t /*prince*/, std::uint8_t attires, ZAVByteArray& request) {
  for (; attires > 0; --attires) {
    request.GetShort();  // the attire
    if (request.GetShort() < 0) reply.Problem("an attire for less than no days");
  }
}

Bytes InAMonth() { return I32(The<Clock>().DateSeconds() + 30 * 24 * 3600); }

void RenewAttire(Reply& reply, std::int64_t /*prince*/, std::int16_t attire, std::int16_t /*days*/) {
  reply.Add(I16(attire), InAMonth());
}

void ShowWardrobe(Reply& reply, std::int64_t prince, std::uint8_t /*always 0*/) {
  reply.Add(I64(prince), List8({{U8(1), I16(101), InAMonth(), U8(1)}, {U8(2), I16(201), I32(0), U8(0)}}));
}

/// The prince of a friend, at home.
void VisitPrince(Reply& reply, std::string_view /*friend*/) {
  reply.Add(Text("Little Drum"), I16(7), U8(1), List32({I16(101), I16(201)}));
}

const Answers princeAnswers{
    {1650, [](Reply&) {}},
    {1651, [](Reply&) {}},
    {1652, [](Reply&) {}},
    {1653, [](Reply&) {}},
    {1655, [](Reply&, std::string_view /*name*/) {}},
    {1656, [](Reply&, std::int64_t, std::int16_t, std::int32_t) {}},
    {1658, [](Reply&, std::int64_t /*prince, 0 for all*/) {}},
    {1659, RenewAttire},
    {1660, DressPrince},
    {1661, [](Reply&, std::int64_t /*0 for all*/) {}},
    {1662, ShowWardrobe},
    {1666, VisitPrince},
    {1663, [](Reply&, std::int64_t /*0 for all*/) {}},
};

}  // namespace
}  // namespace Practice
