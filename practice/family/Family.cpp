/*
 * Answers the client's requests about families: cards, paged lists, founding, applying, leaving,
 * and the posts of members. The table at the end leads from request numbers to the functions. Her
 * own family is the detailed House, the others are short Family records in Families, so a card or
 * a member list first asks whether the id is hers. Changes go to the world first, and pushed
 * states such as 3040 and 3050 then carry them to the client beside the answer.
 */
#include <fmt/format.h>

#include <algorithm>

#include "practice/Answers.h"
#include "practice/family/Members.h"
#include "practice/Goods.h"
#include "practice/Now.h"
#include "practice/Paging.h"
#include "practice/World.h"

/// Families and who is in them.
namespace Practice {
namespace {

/// Each side of the palace has families of its own.
std::vector<Family> FamiliesOn(Reply& reply, std::uint8_t side) {
  // This is a sorted copy, so erasing the other side leaves Families untouched and keeps the order
  // by power, on which PlaceOn and ListFamilies count.
  std::vector<Family> all = FamiliesByPower(reply);
  std::erase_if(all, [side](const Family& family) { return family.camp != side; });
  return all;
}
// Places count from 1. In the starting table, for a player of side 1, that side holds eight
// families, and Plum Court with 40'000 follows 90'000, 77'000, 64'000 and 51'000, so its place is
// 5. An id that is not on the side gets one more than the number of families there, here 9.
int PlaceOn(Reply& reply, std::uint8_t side, std::int32_t family) {
  const std::vector<Family> all = FamiliesOn(reply, side);
  return static_cast<int>(std::ranges::find(all, family, &Family::id) - all.begin()) + 1;
}

/// What the teams of its members are worth together.
std::int32_t BattlePowerOf(Reply& reply, std::int32_t family) {
  // The sum goes by the family number in each Person and not by the members of the House, so
  // whoever joins or is expelled has to be changed in both.
  std::int32_t power = 0;
  for (const Person& one : ByStrength(reply))
    if (one.family == family) power += StrengthOf(reply, one).attackLow;
  return power;
}

// Cards of families.

Bytes OwnCard(Reply& reply) {
  auto& house = reply.World<House>();
  // Takes the first member with the post, or an empty name if nobody holds it. The name goes
  // through PersonOf because the player's own entry is stored without one.
  const auto nameOf = [&](std::uint8_t post) {
    const auto holder = std::ranges::find(house.members, post, &Member::post);
    return Text(holder == house.members.end() ? "" : PersonOf(reply, holder->name).name);
  };
  // ShowAnyCard repeats this order of fields for other families, so the two have to change
  // together.
  return {I32(house.id),
          Text(house.name),
          U8(house.level),
          U8(reply.World<Player>().camp),
          I16(std::ssize(house.members)),
          I16(PlaceOn(reply, reply.World<Player>().camp, house.id)),
          I32(800),
          I32(650),
          I32(BattlePowerOf(reply, house.id)),
          nameOf(leader),
          nameOf(2),
          I32(house.restUntil),
          Text(house.announcement),
          I32(house.power),
          I32(house.funds)};
}

void ShowAnyCard(Reply& reply, std::int32_t id) {
  // This comes before the lookup because FoundFamily adds no entry to Families: a family she
  // founded would be refused below.
  if (id == reply.World<Player>().family) return reply.Add(OwnCard(reply));
  const Family* family = reply.World<Families>().Find(id);
  if (!family) return reply.Refuse(noLongerThere);
  reply.Add(I32(id), Text(family->name), U8(family->level), U8(family->camp), I16(family->members),
            I16(PlaceOn(reply, family->camp, id)), I32(700), I32(500), I32(BattlePowerOf(reply, id)),
            Text(family->leader), Text(""), I32(0), Text("Visitors knock."), I32(family->power), I32(12'000));
}

// Lists.

void ListMembers(Reply& reply, std::int32_t family, std::int32_t page, std::int16_t perPage,
                 std::uint8_t kind) {
  if (kind != 1 && kind != 2) reply.Problem("members of an unknown kind");
  std::vector<Bytes> rows;
  const bool isOwn = family == reply.World<Player>().family;
  // One branch is an lvalue and the other belongs to a temporary, so the expression yields a list
  // by value. The loop keeps that list alive until it ends, and it is a copy even for her own
  // House.
  for (const Member& member : isOwn ? reply.World<House>().members : House(family).members) {
    const Person person = PersonOf(reply, member.name);
    // The flag before delegateUntil is 1 only while the term runs: an end five days ahead gives 1,
    // the default of 0 gives 0.
    rows.push_back({I32(person.id), Text(person.name), I16(person.level), U8(person.gender), U8(member.post),
                    I32(member.given), I32(member.givenYesterday), I32(member.joined),
                    U8(member.delegateUntil > NowInSeconds()), I32(member.delegateUntil), Text(person.head),
                    U8(person.vip)});
  }
  const auto shown = TurnTo(reply, rows, page, perPage);
  reply.Add(List8(shown));
}

void ListFamilyEvents(Reply& reply, std::int32_t page, std::int16_t perPage) {
  std::vector<Bytes> rows;
  // The history keeps the newest first, so later pages go back in time.
  for (const FamilyMoment& moment : reply.World<House>().history) {
    const Person from = PersonOf(reply, moment.from), to = PersonOf(reply, moment.to);
    rows.push_back({I16(moment.kind), I32(moment.time), Text(from.name), Text(to.name), Text(moment.ext),
                    I32(from.id), U8(from.gender), Text(from.head), U8(from.vip), I32(to.id), U8(to.gender),
                    Text(to.head), U8(to.vip)});
  }
  const auto shown = TurnTo(reply, rows, page, perPage);
  reply.Add(List8(shown));
}

void ListFamilies(Reply& reply, std::int32_t page, std::int16_t perPage, std::string_view search) {
  std::vector<Bytes> rows;
  std::int16_t rank = 0, ownRank = 0;
  const std::int32_t own = reply.World<Player>().family;
  for (const Family& family : FamiliesOn(reply, reply.World<Player>().camp)) {
    // Counted before the search skips anything, so a row shows its place among all families of the
    // side. If only the first and the fourth match, they carry 1 and 4. An empty search matches
    // every name.
    ++rank;
    if (family.id == own) ownRank = rank;
    if (family.name.find(search) == std::string::npos) continue;
    const Person head = PersonOf(reply, family.leader);
    rows.push_back({I32(family.id), I16(rank), Text(family.name), U8(family.level), Text(family.leader),
                    I16(family.members), I32(BattlePowerOf(reply, family.id)), I32(800), I32(650),
                    I32(family.power), U8(family.hasApplied), I32(head.id), Text(head.head), U8(head.vip),
                    U8(head.gender)});
  }
  const auto shown = TurnTo(reply, rows, page, perPage);
  // Without a family her name is empty and ownRank is still 0, since no family has the id 0.
  reply.Add(Text(FamilyName(reply, own)), I16(ownRank), List8(shown));
}

void ListFamilyApplicants(Reply& reply, std::int32_t page, std::int16_t perPage) {
  std::vector<Bytes> rows;
  // New applicants stand at the end, where Knock and CallForMembers add them.
  for (const FamilyApplication& application : reply.World<House>().applicants) {
    const Person person = PersonOf(reply, application.name);
    const TeamStrength team = StrengthOf(reply, person);
    rows.push_back({Text(person.name), I16(person.level), U8(person.gender), Text(person.head),
                    U8(person.vip), I32(person.id), U8(person.rank), I32(team.attackHigh),
                    I32(team.attackLow), I32(application.time)});
  }
  const auto shown = TurnTo(reply, rows, page, perPage);
  reply.Add(List8(shown));
}

// Coming and going.

void FoundOwnFamily(Reply& reply, std::string_view name, std::string_view password,
                    std::string_view announcement) {
  // Lengths of 3 and 12 are both allowed.
  if (password.size() < 3 || password.size() > 12) reply.Problem("a family password of a wrong length");
  FoundFamily(reply, name, password, announcement);
  // FoundFamily has replaced the House by now, so this is the id of the new family, 72.
  reply.Add(I32(reply.World<House>().id), Text(name));
}

/// The family accepts the player after twenty seconds.
void Apply(Reply& reply, std::int32_t id) {
  Family* family = reply.World<Families>().Find(id);
  if (!family) return reply.Refuse(noLongerThere);
  if (reply.World<Player>().family != 0) return reply.Refuse(hasFamily);
  family->hasApplied = true;
  reply.Add(I32(id), Text(family->name));
  // Keeps the id and not the pointer, because Dissolve may erase from the list meanwhile and move
  // the records.
  reply.Later(20, [id](Reply& later) {
    const Family* chosen = later.World<Families>().Find(id);
    // In twenty seconds the family may have gone, the application may have been taken back, or she
    // may have joined another. JoinFamily clears all applications, so of several that wait only
    // the first to come due succeeds.
    if (!chosen || !chosen->hasApplied || later.World<Player>().family != 0) return;
    JoinFamily(later, *chosen);
    later.Push(3044, U8(1), U8(ordinary), I32(0), Text(""));
  });
}
void TakeBackApplication(Reply& reply, std::int32_t id) {
  // Clearing the flag is enough to stop the waiting acceptance of Apply, which checks it. An
  // unknown id changes nothing and gets the same answer.
  if (Family* family = reply.World<Families>().Find(id)) family->hasApplied = false;
  reply.Add(I32(id));
}

void AnswerApplicant(Reply& reply, std::uint8_t answer, std::string_view name) {
  constexpr std::uint8_t accepted = 1, refused = 2;
  if (answer != accepted && answer != refused) reply.Problem("neither accepted nor refused");
  auto& house = reply.World<House>();
  // The applicant leaves the list with either answer. Only a name that was really on it is
  // welcomed, so accepting twice adds no second member.
  if (std::erase_if(house.applicants, [&](const auto& one) { return one.name == name; }) > 0 &&
      answer == accepted)
    Welcome(reply, name);
  reply.PushState(3050);
  reply.Add(U8(answer), Text(name));
}

/// Two of those who belong nowhere hear of it.
void CallForMembers(Reply& reply) {
  reply.Add(I32(NowInSeconds()));
  auto& house = reply.World<House>();
  // Counts down with each new applicant. Those who already asked are passed over, so a second call
  // brings the next two, or fewer if not enough are left.
  int coming = 2;
  for (const Person& one : reply.World<People>().all)
    if (coming > 0 && one.family == 0 && !house.Find(one.name) &&
        std::ranges::count(house.applicants, one.name, &FamilyApplication::name) == 0) {
      house.applicants.push_back({one.name, NowInSeconds()});
      --coming;
    }
  reply.PushState(3050);
}

/// A friend's letter has invited her.
void AcceptInvitation(Reply& reply, std::int32_t family, std::string_view /*text*/) {
  const Family* inviting = reply.World<Families>().Find(family);
  // An unknown id falls back to the first family of the list, which therefore must not be empty.
  JoinFamily(reply, inviting ? *inviting : reply.World<Families>().all.front());
  reply.Add(U8(ordinary), Text(reply.World<House>().members.front().name));
}

void Dissolve(Reply& reply, std::string_view password) {
  const auto& house = reply.World<House>();
  if (password != house.password) return reply.Refuse(wrongPassword);
  // Erases nothing for a family she founded, as that has no entry here; LeaveFamily alone ends it.
  std::erase_if(reply.World<Families>().all, [&](const auto& family) { return family.id == house.id; });
  LeaveFamily(reply);
}

// Posts.

void GiveUpPost(Reply& reply) {
  // If she was the leader, the post stays vacant, and OwnCard and FamiliesByPower show an empty
  // name for it.
  reply.World<House>().Herself().post = ordinary;
  ShowFamily(reply);
}

void Expel(Reply& reply, std::string_view name) {
  if (std::erase_if(reply.World<House>().members, [&](const Member& one) { return one.name == name; }) == 0)
    return reply.Refuse(noLongerThere);
  // Reached only for somebody who was a member. With 0 the person belongs nowhere again, and
  // CallForMembers can pick them.
  reply.World<People>()[name].family = 0;
  Remember(reply, 2, "", name);
}

/// A new head takes the place of the one before.
void Appoint(Reply& reply, std::uint8_t post, std::string_view name) {
  auto& house = reply.World<House>();
  Member* member = house.Find(MemberName(reply, name));
  if (!member) return reply.Refuse(noLongerThere);
  // The old leader steps down before the new one is set, so there is one leader afterwards.
  // Appointing the present leader again also works, since the post is given back below. When Plum
  // Rain takes over, Lady Wen goes from 1 to 9.
  if (post == leader)
    for (Member& other : house.members)
      if (other.post == leader) other.post = ordinary;
  member->post = post;
  // The history has a kind of its own for a new leader, 5, and 3 for the other posts.
  Remember(reply, post == leader ? 5 : 3, "", name);
  ShowFamily(reply);
  reply.Add(U8(post), Text(name));
}

void Announce(Reply& reply, std::string_view announcement) {
  reply.World<House>().announcement = announcement;
  ShowFamily(reply);
  reply.Add(Text(announcement));
}

// A new request needs a row here. LeaveFamily comes straight from House.cpp, and 1361 adds the
// password to the card, which ShowAnyCard leaves out.
const Answers familyAnswers{
    {1351, FoundOwnFamily},
    {1352, Apply},
    {1353, TakeBackApplication},
    {1354, AnswerApplicant},
    {1355, Dissolve},
    {1356, GiveUpPost},
    {1357, LeaveFamily},
    {1358, Expel},
    {1361, [](Reply& reply) { reply.Add(OwnCard(reply), Text(reply.World<House>().password)); }},
    {1362, ShowAnyCard},
    {1363, ListMembers},
    {1364, ListFamilyEvents},
    {1366, ListFamilies},
    {1367, Announce},
    {1371, Appoint},
    {1377, CallForMembers},
    {1378, ListFamilyApplicants},
    {1380, AcceptInvitation},
};

}  // namespace
}  // namespace Practice
