#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/World.h"

/// The chat server gives a line to everybody who may hear it, the speaker among them.
namespace Practice {
namespace {

Bytes Speaker(const Player& player) {
  return {I32(The<Clock>().DateSeconds()),
          U8(player.gender),
          Text(""),
          U8(player.vipLevel),
          U8(player.officerRank),
          Text(player.name),
          I32(player.roleId),
          U8(player.camp),
          I32(player.charm),
          U8(0),
          Text(""),
          Text(""),
          I16(0)};
}

void SayToAll(Reply& reply, std::string_view line) { reply.Add(Speaker(reply.World<Player>()), Text(line)); }

void Whisper(Reply& reply, std::string_view partner, std::string_view line) {
  const Bytes hearer{U8(0),    Text(""), U8(2),    U8(4),    I32(10'002), U8(1),
                     I32(240), U8(0),    Text(""), Text(""), I16(0),      Text(partner)};
  reply.Add(Speaker(reply.World<Player>()), hearer, Text(line));
}

void DescribePartner(Reply& reply, std::string_view name) {
  reply.Add(U8(0), Text("s_2001"), U8(2), U8(4), Text(name), I32(10'002), U8(1), I32(240), U8(0), I16(0));
}

const Answers chatAnswers{Road::Chat,
                          {{501, SayToAll}, {502, Whisper}, {503, SayToAll}, {505, DescribePartner}}};

}  // namespace
}  // namespace Practice
