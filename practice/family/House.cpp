/*
 * Keeps the player's House and the list of all Families, and holds the operations by which she
 * joins, founds, leaves, earns and pays. JoinFamily and FoundFamily prepare a fresh House and hand
 * it to Enter, which replaces the old one and pushes every family state. Leaving only sets
 * Player::family to 0 and keeps the House, so code that reads the House has to ask for that number
 * where membership matters. The functions that change the House push the numbers listed in
 * familyStates.
 */
#include "practice/family/House.h"

#include <algorithm>

#include "common/Fields.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/Now.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr std::int64_t day = 24 * 3600;

// What the client is told.

Bytes TellFamily(const Player& player, House& house) {
  // The old House is still there after she has left, so its name, announcement and password are
  // held back here.
  const bool isMember = player.family != 0;
  return {I32(player.family),
          Text(isMember ? house.name : ""),
          U8(house.level),
          Text(isMember ? house.announcement : ""),
          U8(isMember ? house.Herself().post : ordinary),
          I32(house.power),
          I32(house.funds),
          Text(isMember ? house.password : ""),
          U8(static_cast<int>(isMember ? house.Herself().application : Application::None))};
}

Bytes TellSkills(const House& house) {
  std::vector<Bytes> rows;
  for (const auto& [skill, level] : house.skills) rows.push_back({U8(skill), U8(level)});
  return List8(rows);
}

Bytes TellBlessings(const House& house) {
  std::vector<Bytes> rows;
  // Blessings that have ended are sent as well, with the time of their end.
  for (const auto& [building, blessing] : house.blessings)
    rows.push_back({U8(building), U8(blessing.times), I32(blessing.until)});
  return List8(rows);
}

const States familyStates{
    StatesFor::Login,
    {
        {3033,
         [](const House& house) { return Bytes{I32(house.contribution), I32(house.contributionLeft)}; }},
        {3039, TellSkills},
        {3040, TellFamily},
        {3043, TellBlessings},
        {3050, [](const House& house) { return I32(std::ssize(house.applicants)); }},
        {3085, [](const House& house) { return U8(house.voteStatus); }},
        {3090, [](const House& house) { return I32(house.Delegates()); }},
        {3213, [](const House& house) { return I32(house.warValue); }},
    }};

void Enter(Reply& reply, House house) {
  // Replacing the whole House also drops the records its buildings kept. TellFamily reads both
  // Player and House, so both are set before the states are pushed.
  reply.World<House>() = std::move(house);
  reply.World<Player>().family = reply.World<House>().id;
  for (const int state : {3033, 3039, 3040, 3043, 3050, 3085, 3090, 3213}) reply.PushState(state);
}

/// What the player takes along from family to family.
House NewHouse(const House& before, std::int32_t family) {
  // Everything not copied here starts anew from the constructor, blessings and history included.
  House house(family);
  house.contribution = before.contribution;
  house.contributionLeft = before.contributionLeft;
  house.skills = before.skills;
  return house;
}

/// The first one moves in at once with a family of one, the others ask.
void Knock(Reply& reply, const std::string& name) {
  auto& house = reply.World<House>();
  // Knocks come late by a timer. If she has left, her family is 0 while the House keeps its id,
  // and the knock is dropped.
  if (reply.World<Player>().family != house.id || house.Find(name)) return;
  // A size of 1 means the player alone. After FoundFamily Mei knocks first and is welcomed; Little
  // Crane then finds two members and becomes an applicant.
  if (house.members.size() == 1) {
    return Welcome(reply, name);
  }
  house.applicants.push_back({name, NowInSeconds()});
  reply.PushState(3050);
}

// These letters are separate from the effects of GainOf: 'K' is contribution here and silver
// there.
const AwardKinds familyAwards{
    {'K',
     [](Reply& reply, std::int64_t amount) { GiveContribution(reply, static_cast<std::int32_t>(amount)); }},
    {'T',
     [](Reply& reply, std::int64_t amount) {
       reply.World<House>().power += static_cast<std::int32_t>(amount);
       ShowFamily(reply);
     }},
    {'e',
     [](Reply& reply, std::int64_t amount) {
       reply.World<House>().warValue += static_cast<std::int32_t>(amount);
       reply.PushState(3213);
     }},
};

}  // namespace

// Default values are set before the body runs, so the contribution used in her own row is already
// 4200. Whatever the family, the list ends up with an entry for the player, which Herself needs.
House::House(std::int32_t family) : id(family) {
  const std::int64_t now = NowInSeconds();
  members = {{"Lady Wen", leader, 90'000, 1200, now - 300 * day},
             {"", secondHead, contribution, 120, now - 40 * day},
             {"Plum Rain", directLine, 41'000, 800, now - 200 * day, Application::Accepted, now + 5 * day},
             {"Su Min", directLine, 22'000, 0, now - 90 * day},
             {"Master Pepper", sideLine, 18'000, 460, now - 60 * day, Application::Waiting},
             {"Mei", ordinary, 900, 30, now - 9 * day, Application::Waiting}};
  if (family != FamilyId::plumCourt) members.clear();
  // Adds people at court who are not listed yet. In another family the first becomes its leader,
  // number 0; the next, number 1, has given 11'700 in all and 7 yesterday, and joined 99 days ago.
  // From number 40 on the total stays at 0.
  for (const Person& one : Court())
    if (const auto number = static_cast<int>(members.size()); one.family == family && !Find(one.name))
      members.push_back({.name = one.name,
                         .post = number == 0 ? leader : ordinary,
                         .given = std::max(12'000 - 300 * number, 0),
                         .givenYesterday = 7 * number % 90,
                         .joined = now - (100 - number) * day});
  if (family != FamilyId::plumCourt) {
    members.push_back({.joined = now});
    return;
  }
  applicants = {{"Little Crane", now - 3600}, {"Captain Rong", now - 2 * day}};
  history = {{1, now - 9 * day, "Mei", "", ""},
             {3, now - 20 * day, "Lady Wen", "Plum Rain", ""},
             {1, now - 60 * day, "Master Pepper", "", ""}};
}

// There must be an entry for the player, as the result of Find is not checked. The reference lasts
// only until members grows or shrinks.
Member& House::Herself() { return *Find(""); }
Member* House::Find(std::string_view member) {
  const auto found = std::ranges::find(members, member, &Member::name);
  return found == members.end() ? nullptr : &*found;
}
// Counted anew each time, so a delegate drops out when the term ends, without any change to the
// member.
std::int32_t House::Delegates() const {
  return static_cast<std::int32_t>(
      std::ranges::count_if(members, [](const Member& one) { return one.delegateUntil > NowInSeconds(); }));
}

Families::Families() {
  constexpr std::string_view names[]{"Lotus",      "Crane",      "Nine Bridges", "Warm Stove", "Third Kettle",
                                     "Moon Gate",  "Old Willow", "Fan and Ink",  "Salt Road",  "Quiet Geese",
                                     "Red Thread", "Long Table", "Wet Umbrella", "Two Ponds"};
  all.push_back({FamilyId::plumCourt, "Plum Court", "", 5, 1, 0, 40'000});
  // Ids run from 101, so the first two names must stay Lotus and Crane to match FamilyId. Sides
  // alternate between 1 and 2. Warm Stove, with i = 3, gets id 104, level 7, side 2 and power
  // 70'500.
  for (int i = 0; i < std::ssize(names); ++i)
    all.push_back({FamilyId::lotus + i, std::string(names[i]), "",
                   static_cast<std::uint8_t>(std::max(8 - i / 2, 1)), static_cast<std::uint8_t>(1 + i % 2), 0,
                   90'000 - 6500 * i});
  // Has to follow the filling of the list, which Find searches. The first person found for a
  // family becomes its leader; the player herself is not added to the count.
  for (const Person& one : Court())
    if (Family* family = Find(one.family); family && ++family->members == 1) family->leader = one.name;
}

Family* Families::Find(std::int32_t id) {
  const auto found = std::ranges::find(all, id, &Family::id);
  return found == all.end() ? nullptr : &*found;
}

std::vector<Family> FamiliesByPower(Reply& reply) {
  std::vector<Family> all = reply.World<Families>().all;
  if (const auto& player = reply.World<Player>(); player.family != 0) {
    const auto& house = reply.World<House>();
    const auto leads = std::ranges::find(house.members, leader, &Member::post);
    // Her entry is replaced by one made from the House, because upgrades, awards and new members
    // change only that. A founded family has no entry to erase and is simply added.
    std::erase_if(all, [&](const Family& family) { return family.id == house.id; });
    all.push_back({house.id, house.name,
                   leads == house.members.end() ? "" : PersonOf(reply, leads->name).name, house.level,
                   player.camp, static_cast<std::int16_t>(house.members.size()), house.power});
  }
  // Families of equal power keep their order, so hers, added last, comes after its equals.
  std::ranges::stable_sort(all, std::greater(), &Family::power);
  return all;
}

std::string FamilyName(Reply& reply, std::int32_t id) {
  // Without the test for 0 a player who has left would still get the name of her old House.
  if (id != 0 && id == reply.World<Player>().family) return reply.World<House>().name;
  const Family* other = reply.World<Families>().Find(id);
  return other ? other->name : "";
}

void JoinFamily(Reply& reply, const Family& family) {
  House house = NewHouse(reply.World<House>(), family.id);
  house.name = family.name;
  house.level = family.level;
  house.power = family.power;
  // A newcomer starts as an ordinary member, even in Plum Court, where the constructor makes her
  // second head. The name stays empty, so Herself still finds the entry.
  house.Herself() = {.joined = NowInSeconds()};
  for (Family& other : reply.World<Families>().all) other.hasApplied = false;
  Enter(reply, std::move(house));
  // Has to come after Enter, which would replace the history together with the House.
  Remember(reply, 1, "");
}

void FoundFamily(Reply& reply, std::string_view name, std::string_view password,
                 std::string_view announcement) {
  House house = NewHouse(reply.World<House>(), FamilyId::herOwn);
  house.name = name;
  house.password = password;
  house.announcement = announcement;
  house.level = 1;
  // Enough for one upgrade at once: level 1 costs 500 power and 20'000 funds, which leaves 300 and
  // 10'000.
  house.power = 800;  // the gift of the palace to a new family
  house.funds = 30'000;
  house.warValue = 0;
  house.Herself().post = leader;
  Enter(reply, std::move(house));
  Remember(reply, 0, "");
  reply.Later(20, [](Reply& later) { Knock(later, "Mei"); });
  reply.Later(45, [](Reply& later) { Knock(later, "Little Crane"); });
}

void Welcome(Reply& reply, std::string_view name) {
  auto& house = reply.World<House>();
  // Does not look for duplicates; callers make sure that the name is new.
  house.members.push_back({.name = std::string(name), .joined = NowInSeconds()});
  reply.World<People>()[name].family = house.id;
  Remember(reply, 1, name);
}

void LeaveFamily(Reply& reply) {
  // The House stays, since NewHouse later takes her contribution and skills from it.
  reply.World<Player>().family = 0;
  reply.PushState(3040);
}

void GiveContribution(Reply& reply, std::int32_t amount) {
  auto& house = reply.World<House>();
  // contribution only grows here, while contributionLeft is what PayContribution spends. From 4200
  // and 3600, paying 600 leaves 4200 and 3000.
  house.contribution += amount;
  house.contributionLeft += amount;
  house.Herself().given += amount;
  house.Herself().givenToday += amount;
  reply.PushState(3033);
}

bool PayContribution(Reply& reply, std::int32_t amount) {
  auto& house = reply.World<House>();
  if (house.contributionLeft < amount) return reply.Refuse(needsContribution), false;
  house.contributionLeft -= amount;
  reply.PushState(3033);
  return true;
}

bool PayInFamilyShop(Reply& reply, std::string_view limit, std::int32_t amount) {
  // Without a digit find_first_of gives npos, at which substr would throw; the limit's size gives
  // an empty rest instead. "Family level 5" yields 5, so a family of level 4 is refused before
  // anything is paid.
  const std::size_t digits = std::min(limit.find_first_of("0123456789"), limit.size());
  if (YRUtils::ToNumber(limit.substr(digits)) > reply.World<House>().level)
    return reply.Refuse(familyTooYoung), false;
  return PayContribution(reply, amount);
}

void ShowFamily(Reply& reply) { reply.PushState(3040); }

void Remember(Reply& reply, std::int16_t kind, std::string_view from, std::string_view to,
              std::string_view ext) {
  auto& history = reply.World<House>().history;
  // Inserted in front to keep the newest first, as ListFamilyEvents expects.
  history.insert(history.begin(),
                 {kind, NowInSeconds(), std::string(from), std::string(to), std::string(ext)});
}

}  // namespace Practice
