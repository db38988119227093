/*
 * Moves each member's application between none, waiting, accepted and rejected. An application
 * comes from the player or from the new day, and is settled by JudgeDelegate or, for her own, by a
 * timer. Accepting goes through MakeDelegate, which the examination uses as well. After a verdict
 * and on each new day TellDelegates brings the client up to date.
 */
#include <algorithm>
#include <ranges>

#include "practice/family/Members.h"
#include "practice/Now.h"
#include "practice/player/NewDay.h"

/// The delegates who speak for the family at court for a week. Somebody has always applied; the player's own
/// application is read by the head of the family, unless the player decides on it herself.
namespace Practice {
namespace {

std::int16_t Pending(const House& house) {
  return static_cast<std::int16_t>(
      std::ranges::count(house.members, Application::Waiting, &Member::application));
}

void TellDelegates(Reply& reply) {
  ShowFamily(reply);
  reply.PushState(3090);
}

/// Whose week is over, and who was rejected, may apply once more. Somebody does.
const NewDay nextDelegates{[](Reply& reply) {
  auto& house = reply.World<House>();
  // This runs before the search below, so that a member who is released today can be the next to
  // apply. Those still waiting are left as they are, however long it takes.
  for (Member& member : house.members)
    if (member.application != Application::Waiting && member.delegateUntil <= NowInSeconds())
      member.application = Application::None;
  const auto next = std::ranges::find_if(house.members, [](const Member& member) {
    // The empty name is the player's own entry: she applies only by her own request.
    return !member.name.empty() && member.post != leader && member.application == Application::None;
  });
  // Nobody is added while an application is still open, be it hers or another member's.
  if (Pending(house) == 0 && next != house.members.end()) next->application = Application::Waiting;
  TellDelegates(reply);
}};

void ApplyAsDelegate(Reply& reply) {
  auto& house = reply.World<House>();
  if (house.Herself().application != Application::None) return reply.Refuse(alreadyDone);
  house.Herself().application = Application::Waiting;
  ShowFamily(reply);
  reply.Later(60, [](Reply& later) {
    // She is looked up again after the minute, since a reference kept from before might no longer
    // be valid and she may be gone from the house. If her application has been judged meanwhile,
    // it isn't waiting any more and that verdict stands.
    Member* const herself = later.World<House>().Find("");
    if (herself && herself->application == Application::Waiting) MakeDelegate(later, *herself);
  });
}

void ListDelegateApplicants(Reply& reply) {
  const auto& house = reply.World<House>();
  std::vector<Bytes> rows;
  for (const Member& member : house.members | std::views::reverse) {
    // Accepted and rejected members are listed too, with their state in the last field, so there
    // can be more rows than the pending number says.
    if (member.application == Application::None) continue;
    const Person person = PersonOf(reply, member.name);
    rows.push_back({I32(person.id), Text(person.name), I16(person.level), U8(person.gender),
                    Text(person.head), U8(person.vip), U8(member.post), I32(member.given),
                    I32(member.given / 2), I32(StrengthOf(reply, person).attackLow), I32(0),
                    U8(static_cast<int>(member.application))});
  }
  reply.Add(I16(Pending(house)), List32(rows));
}

void JudgeDelegate(Reply& reply, std::uint8_t verdict, std::string_view name) {
  if (verdict != 1 && verdict != 2) reply.Problem("neither passed nor rejected");
  auto& house = reply.World<House>();
  Member* const member = house.Find(MemberName(reply, name));
  if (!member || member->application != Application::Waiting) return reply.Refuse(alreadyDone);
  if (verdict == 1) {
    MakeDelegate(reply, *member);
  } else {
    member->application = Application::Rejected;
    // MakeDelegate tells the client itself, so only a rejection has to do it here.
    TellDelegates(reply);
  }
  // Counted after the verdict, so the member just judged is no longer among them.
  reply.Add(U8(verdict), Text(name), I16(Pending(house)));
}

const Answers delegateAnswers{{1418, ApplyAsDelegate}, {1419, ListDelegateApplicants}, {1420, JudgeDelegate}};

}  // namespace

// Sets the state without asking what it was: a member who never applied can be accepted, and for a
// delegate the week starts again.
void MakeDelegate(Reply& reply, Member& member) {
  constexpr std::int64_t day = 24 * 3600;
  member.application = Application::Accepted;
  // Counting from midnight makes the hour of acceptance irrelevant: accepted on a Monday
  // afternoon, it ends as Tuesday of the next week begins, just when nextDelegates compares the
  // time.
  member.delegateUntil = LastMidnight() + 8 * day;  // seven days after this one
  TellDelegates(reply);
}

}  // namespace Practice
