#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/Members.h"

/// The delegates who speak for the family at court. Somebody has always applied; the player's own application
/// is read by the head of the family, unless the player decides on it herself.
namespace Practice {
namespace {

enum Application : std::uint8_t { Waiting = 1, Accepted = 2, Rejected = 3 };

struct DelegateApplications {
  struct One {
    std::string name;  // "" is the player
    std::uint8_t state = Waiting;
  };
  std::vector<One> all{{"Mei"}, {"Master Pepper"}, {"Plum Rain", Accepted}};

  One* Find(std::string_view name) {
    const auto found = std::ranges::find(all, name, &One::name);
    return found == all.end() ? nullptr : &*found;
  }
  std::int16_t Pending() const {
    return static_cast<std::int16_t>(std::ranges::count(all, Waiting, &One::state));
  }
};

void DecideOn(Reply& reply, std::string_view name, std::uint8_t state) {
  constexpr std::int64_t week = 7 * 24 * 3600;
  auto& house = reply.World<House>();
  reply.World<DelegateApplications>().Find(name)->state = state;
  if (Member* member = house.Find(name); member && state == Accepted)
    member->delegateUntil = The<Clock>().DateSeconds() + week;
  if (name.empty()) {
    house.delegateState = state;
    ShowFamily(reply);
  }
  reply.PushState(3090);
}

void ApplyAsDelegate(Reply& reply) {
  auto& applications = reply.World<DelegateApplications>();
  if (applications.Find("")) return reply.Refuse(alreadyDone);
  applications.all.push_back({""});
  reply.World<House>().delegateState = Waiting;
  ShowFamily(reply);
  reply.Later(60, [](Reply& later) {
    const auto* own = later.World<DelegateApplications>().Find("");
    if (own && own->state == Waiting) DecideOn(later, "", Accepted);
  });
}

void ListDelegateApplicants(Reply& reply) {
  const auto& applications = reply.World<DelegateApplications>();
  std::vector<Bytes> rows;
  for (const auto& [name, state] : applications.all) {
    const Member* member = reply.World<House>().Find(name);
    if (!member) continue;  // she has left the family
    const Person person = PersonOf(reply, name);
    rows.push_back({I32(person.id), Text(person.name), I16(person.level), U8(person.gender),
                    Text(person.head), U8(person.vip), U8(member->post), I32(member->given),
                    I32(member->given / 2), I32(StrengthOf(reply, person).attackLow), I32(0), U8(state)});
  }
  reply.Add(I16(applications.Pending()), List32(rows));
}

void JudgeDelegate(Reply& reply, std::uint8_t verdict, std::string_view name) {
  if (verdict != 1 && verdict != 2) reply.Problem("neither passed nor rejected");
  auto& applications = reply.World<DelegateApplications>();
  const std::string_view member = MemberName(reply, name);
  const auto* application = applications.Find(member);
  if (!application || application->state != Waiting) return reply.Refuse(alreadyDone);
  DecideOn(reply, member, verdict == 1 ? Accepted : Rejected);
  reply.Add(U8(verdict), Text(name), I16(applications.Pending()));
}

const Answers delegateAnswers{{1418, ApplyAsDelegate}, {1419, ListDelegateApplicants}, {1420, JudgeDelegate}};

}  // namespace
}  // namespace Practice
