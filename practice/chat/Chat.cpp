#include "practice/Answers.h"
#include "practice/chat/Talkers.h"
#include "practice/World.h"

/// The chat server gives a line to everybody who may hear it, the speaker among them. Others talk now and
/// then, and answer who whispers to them.
namespace Practice {
namespace {

constexpr int worldLine = 501, whisper = 502;
constexpr double firstWords = 5, betweenWords = 11, timeToAnswer = 2.5;

struct Talk {
  int visit = 0;  // of the player, who hears one talk at a time
  std::size_t said = 0, answered = 0;
};

Talker TalkerOf(Reply& reply, std::string_view name) { return AsTalker(reply.World<People>()[name]); }

void GoOnTalking(Reply& reply, int visit) {
  auto& talk = reply.World<Talk>();
  if (visit != talk.visit) return;
  const Saying next = NextSaying(talk.said++);
  reply.Push(worldLine, Speaker(TalkerOf(reply, next.speaker)), Text(next.line));
  reply.Later(betweenWords, [visit](Reply& later) { GoOnTalking(later, visit); });
}

void EnterChat(Reply& reply, std::string_view name, std::uint8_t /*gender*/, std::uint8_t /*VIP level*/,
               std::uint8_t /*officer rank*/, std::string_view /*head*/, std::int32_t /*role*/,
               std::int32_t /*family*/, std::uint8_t /*camp*/, std::int32_t /*charm*/,
               std::uint8_t /*role type*/, std::string_view /*normal title*/,
               std::string_view /*special title*/, std::int16_t /*bubble*/, std::uint8_t /*always 1*/) {
  if (name != reply.World<Player>().name) reply.Problem("the chat server does not know this name");
  const int visit = ++reply.World<Talk>().visit;
  reply.Later(firstWords, [visit](Reply& later) { GoOnTalking(later, visit); });
}

void SayToAll(Reply& reply, std::string_view line) {
  reply.Add(Speaker(AsTalker(reply.World<Player>())), Text(line));
}

void Whisper(Reply& reply, std::string_view partner, std::string_view line) {
  reply.Add(Speaker(AsTalker(reply.World<Player>())), Hearer(TalkerOf(reply, partner)), Text(line));
  reply.Later(timeToAnswer, [name = std::string(partner)](Reply& later) {
    const std::string_view answer = NextAnswer(later.World<Talk>().answered++);
    later.Push(whisper, Speaker(TalkerOf(later, name)), Hearer(AsTalker(later.World<Player>())),
               Text(answer));
  });
}

void DescribePartner(Reply& reply, std::string_view name) {
  const Talker who = TalkerOf(reply, name);
  reply.Add(U8(who.gender), Text(who.head), U8(who.vipLevel), U8(who.officerRank), Text(name),
            I32(who.roleId), U8(who.camp), I32(who.charm), U8(0), I16(who.bubble));
}

const Answers chatAnswers{
    Road::Chat,
    {{500, EnterChat}, {worldLine, SayToAll}, {whisper, Whisper}, {503, SayToAll}, {505, DescribePartner}}};

}  // namespace
}  // namespace Practice
