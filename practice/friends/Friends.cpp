/*
 * Answers requests about other people and changes the player's ties to them. The shared state is
 * the tie of each Person in People: Befriend, Dislike and TakeFromList set it and push the change
 * to the client's lists. ListPeople sends both lists whole and starts the timer by which ComeOrGo
 * turns friends online and offline. The other handlers mostly look a person up by name and
 * describe her.
 */
#include <algorithm>
#include <utility>

#include "practice/farm/Farm.h"
#include "practice/friends/People.h"
#include "practice/marriage/Wedding.h"
#include "practice/player/Newcomer.h"
#include "practice/task/MainTask.h"
#include "practice/World.h"

/// What the player hears of others, and what becomes of her friendships.
namespace Practice {
namespace {

// One row of the friends list, used both for the whole list and for a single new friend, so the
// two keep the same fields in the same order.
Bytes AsFriend(Reply& reply, const Person& one) {
  const TeamStrength team = StrengthOf(reply, one);
  return {Text(one.name),
          I16(one.level),
          U8(one.gender),
          I32(12'000),
          I32(team.attackLow),
          I32(team.attackHigh),
          I32(team.defenceLow),
          I32(team.defenceHigh),
          Text(one.head),
          U8(one.vip),
          I32(one.id),
          I32(one.charm),
          U8(one.camp),
          Text(one.motto),
          U8(one.isOnline),
          U8(one.rank),
          Text(""),
          U8(one.isLiked),
          I32(one.likes)};
}
Bytes AsEnemy(Reply& reply, const Person& one) {
  const TeamStrength team = StrengthOf(reply, one);
  return {Text(one.name),      I16(one.level),       U8(one.gender), I32(9000),
          I32(team.attackLow), I32(team.attackHigh), I32(2),         I32(5),
          Text(one.head),      U8(one.vip),          I32(one.id),    U8(one.camp)};
}

/// The lists of the client, 0 for enemies and 1 for friends.
void TakeFromList(Reply& reply, Person& person, int list) {
  // Clears the tie as well, so a caller who wants another tie must set it afterwards.
  person.tie = Tie::None;
  reply.Push(3053, U8(list), Text(person.name));
}

/// One of the friends comes or goes, now and then.
struct Comings {
  int visit = 0;  // of the player, who hears of one at a time
  std::size_t next = 2;
};
void ComeOrGo(Reply& reply, int visit) {
  constexpr double secondsBetween = 25;
  auto& comings = reply.World<Comings>();
  // Each listing raises the visit and starts a chain of timers of its own. After a second listing
  // the timer of visit 1 finds 2 here and ends without planning another; otherwise the chains
  // would pile up and friends would change ever faster.
  if (visit != comings.visit) return;
  std::vector<Person*> friends;
  for (Person& one : reply.World<People>().all)
    if (one.tie == Tie::Friend) friends.push_back(&one);
  if (!friends.empty()) {
    // The friends are gathered anew each time, as ties may have changed since the last turn, and
    // the remainder keeps the index within them. With four friends the third changes first, then
    // the fourth, then the first.
    Person& one = *friends[comings.next++ % friends.size()];
    one.isOnline = !one.isOnline;
    reply.Push(3084, U8(one.isOnline), I32(one.id));
  }
  // Planned even when she has no friends, so that one made later still comes and goes.
  reply.Later(secondsBetween, [visit](Reply& later) { ComeOrGo(later, visit); });
}

void ListPeople(Reply& reply) {
  std::vector<Bytes> friends, enemies;
  for (const Person& one : reply.World<People>().all) {
    if (one.tie == Tie::Friend) friends.push_back(AsFriend(reply, one));
    if (one.tie == Tie::Disliked) enemies.push_back(AsEnemy(reply, one));
  }
  reply.Push(3027, List8(friends));
  reply.Push(3028, List8(enemies));
  // Raised before the timer is set, so the new chain carries the current number and older ones
  // stop. The first change comes after 15 seconds, later ones every 25.
  const int visit = ++reply.World<Comings>().visit;
  reply.Later(15, [visit](Reply& later) { ComeOrGo(later, visit); });
}

void Describe(Reply& reply, std::string_view name) {
  const std::string partner = PartnerOf(reply, name);
  const Person one = PersonOf(reply, name);
  const TeamStrength team = StrengthOf(reply, one);
  reply.Add(Text(name), U8(one.gender), I16(one.level), U8(one.rank), Text(one.head), U8(one.vip),
            U8(one.camp), U8(one.isOnline), I32(12'000), I32(2), I32(team.attackLow), I32(team.attackHigh),
            U8(4), U8(static_cast<int>(one.tie)), Text(partner));
  reply.Add(I32(one.id), Text(one.motto), Text(one.dress), I32(one.charm), Text("1001_1002"), Text(""),
            I32(team.attackLow), I32(team.defenceLow));
}

void ShowTeam(Reply& reply, std::string_view name) {
  const Bytes dress{U8(3), I32(33'001), I16(5), I16(0)};
  std::vector<Bytes> cards;
  // Places count from 1. The list is still empty while the first row is built, so only that card
  // carries the dress.
  for (const TeamMember& one : MembersOfTeam(reply, PersonOf(reply, name)))
    cards.push_back({U8(std::ssize(cards) + 1), U8(1), I32(one.card), I16(one.level), I16(one.skill), I16(0),
                     I32(one.strength.attackLow), I32(one.strength.attackHigh),
                     cards.empty() ? List8({dress}) : List8({})});
  reply.Add(Text(name), List8(cards));
}

void AddInShort(Reply& reply, const Person& one) {
  reply.Add(Text(one.name), Text(one.head), U8(one.vip), I32(one.id), U8(one.camp));
}

// Offers up to four people without a tie, going on where the last request stopped. If all of ten
// were strangers, the answers would hold places 0 to 3, then 4 to 7, then 8, 9, 0 and 1.
void SuggestStrangers(Reply& reply) {
  constexpr std::size_t atOnce = 4;
  struct Suggested {
    std::size_t next = 0;
  };
  const std::vector<Person>& all = reply.World<People>().all;
  std::size_t& next = reply.World<Suggested>().next;
  std::vector<Bytes> strangers;
  // The bound of one round keeps anybody from being offered twice in an answer and ends the search
  // when fewer than four strangers are left. With nobody at all the remainder is never taken.
  for (std::size_t seen = 0; seen < all.size() && strangers.size() < atOnce; ++seen) {
    const Person& one = all[next++ % all.size()];
    if (one.tie != Tie::None) continue;
    const TeamStrength team = StrengthOf(reply, one);
    strangers.push_back({Text(one.name), U8(one.gender), I16(one.level), U8(one.rank), I32(team.attackLow),
                         I32(team.attackHigh), Text(one.head), U8(one.vip), I32(one.id), U8(one.camp),
                         Text("")});
  }
  reply.Add(List8(strangers));
}

/// It takes a moment to think it over.
void AskForFriendship(Reply& reply, std::string_view name) {
  reply.Add(Text(name));
  // The answer goes out at once, and the friendship follows after 4 seconds. The name is copied
  // because the view may be gone by then, and the person is looked up only when the timer runs.
  reply.Later(4, [name = std::string(name)](Reply& later) { Befriend(later, later.World<People>()[name]); });
}
void AcceptFriendship(Reply& reply, std::string_view name) {
  Person& person = reply.World<People>()[name];
  Befriend(reply, person);
  AddInShort(reply, person);
}

void Dislike(Reply& reply, std::string_view name) {
  Person& person = reply.World<People>()[name];
  // Must come before the new tie is set: it is the old tie that tells whether the client still
  // shows her among the friends, and TakeFromList resets it to None.
  if (person.tie == Tie::Friend) TakeFromList(reply, person, 1);
  person.tie = Tie::Disliked;
  reply.Push(3028, List8({AsEnemy(reply, person)}));
  AddInShort(reply, person);
}

// The list number only goes back to the client; the tie is cleared whichever list is named.
void Remove(Reply& reply, std::uint8_t list, std::string_view name) {
  TakeFromList(reply, reply.World<People>()[name], list);
  reply.Add(U8(list), Text(name));
}

void Like(Reply& reply, std::string_view name) {
  constexpr int likes = 3;
  Person& person = reply.World<People>()[name];
  // Liking somebody again does not add to the count, but the client is answered all the same. From
  // 7 likes, the first request sends "1_8" and so does the second.
  if (!std::exchange(person.isLiked, true)) ++person.likes;
  reply.Push(3086, U8(likes), I32(person.id), Text("1_" + std::to_string(person.likes)));
  reply.Add(Text(name));
}

void ShowSignature(Reply& reply, std::string_view name) {
  // The player's own name is answered from Player, before anything is looked up in People.
  if (const auto& player = reply.World<Player>(); name == player.name)
    return reply.Add(Text(name), U8(player.vipLevel), Text(player.signature), U8(0), I32(2),
                     List8({Text("Lady Wen"), Text("Lady Hua")}));
  const Person& one = reply.World<People>()[name];
  std::vector<Bytes> whoLikes;
  if (one.isLiked) whoLikes.push_back(Text(reply.World<Player>().name));
  // Names fill up to the number of likes, five at most. With 3 likes, one of them the player's,
  // she stands first and the first two others of People follow.
  for (const Person& other : reply.World<People>().all)
    if (std::ssize(whoLikes) < std::min(one.likes, 5) && &other != &one) whoLikes.push_back(Text(other.name));
  reply.Add(Text(name), U8(one.vip), Text(one.motto), U8(one.isLiked), I32(one.likes), List8(whoLikes));
}

void Name(Reply& reply, std::string_view name) { reply.Add(Text(name)); }

// Only the ties are reset; likes and who is online stay as they are.
const Newcomer nobodyKnowsHer{[](Services& world) {
  for (Person& one : world.Get<People>().all) one.tie = Tie::None;
}};

const Answers friendAnswers{
    {1071, Describe},
    {1072, ShowTeam},
    {1074, Like},
    {1075, Name},
    {1076, ShowSignature},
    {1077,
     [](Reply& reply, std::string_view name) {
       ShowFarm(reply, name);  // on which the player will stand
       Name(reply, name);
     }},
    {1131, AcceptFriendship},
    {1132, Dislike},
    {1133, Remove},
    {1134, SuggestStrangers},
    {1135, AskForFriendship},
    {1136, ListPeople},
    {1137, Name},
};

}  // namespace

// The tie is set first, so that UpdateMainTask already finds the new friend when it runs.
void Befriend(Reply& reply, Person& person) {
  person.tie = Tie::Friend;
  reply.Push(3027, List8({AsFriend(reply, person)}));
  UpdateMainTask(reply);
}

}  // namespace Practice
