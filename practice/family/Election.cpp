#include <algorithm>
#include <map>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/family/Members.h"

/// The family elects its head: some minutes to vote, some to see the result, some to confirm it. An election
/// begins when the player comes into the hall.
namespace Practice {
namespace {

enum Phase : std::uint8_t { None = 0, Voting = 1, Counted = 2, ToBeConfirmed = 3 };
constexpr std::int64_t minute = 60;

struct Election {
  std::int64_t phaseEnd = 0;  // in server seconds
  std::map<std::string, int> votes;
  bool hasVoted = false;  // the player

  /// The first members have most friends.
  explicit Election(const House& house) {
    int friends = 9;
    for (const Member& member : house.members)
      if (friends > 0) votes[member.name] = std::exchange(friends, friends - 3);
  }
};

std::int64_t Now() { return The<Clock>().DateSeconds(); }

void Begin(Reply& reply, Phase phase, std::int64_t length) {
  reply.World<House>().voteStatus = phase;
  reply.World<House>().Get<Election>().phaseEnd = Now() + length;
  reply.PushState(3085);
  reply.Later(static_cast<double>(length), Consequence::FollowAll);
}

/// The time of a phase may be over, whatever the player does.
const Consequence electionGoesOn{[](Reply& reply) {
  constexpr int familyCard = 1361, candidates = 1386, result = 1388;
  auto& house = reply.World<House>();
  const bool looksAtIt = reply.id == familyCard || reply.id == candidates || reply.id == result;
  if ((house.voteStatus == None && !looksAtIt) || reply.World<Player>().family == 0 ||
      Now() < reply.World<House>().Get<Election>().phaseEnd)
    return;
  switch (house.voteStatus) {
    case None:
      reply.World<House>().Get<Election>() = Election(house);
      return Begin(reply, Voting, 5 * minute);
    case Voting:
      return Begin(reply, Counted, 3 * minute);
    case Counted:
      return Begin(reply, ToBeConfirmed, 5 * minute);
    default:
      return Begin(reply, None, 60 * minute);
  }
}};

/// Members of a higher post stand for it.
std::vector<Bytes> Candidates(Reply& reply, bool withVotes) {
  std::vector<Bytes> rows;
  for (const Member& member : reply.World<House>().members) {
    if (member.post > directLine) continue;
    const Person person = PersonOf(reply, member.name);
    Bytes row{I32(person.id),    Text(person.name), I16(person.level), U8(person.camp), U8(person.vip),
              Text(person.head), U8(person.gender), U8(person.rank),   U8(member.post)};
    if (withVotes) row.raw += I16(reply.World<House>().Get<Election>().votes[member.name]).raw;
    row.raw += I32(member.given).raw + I32(member.joined).raw;
    rows.push_back(row);
  }
  return rows;
}

std::int64_t EndOfPhase(Reply& reply) {
  return std::max(reply.World<House>().Get<Election>().phaseEnd,
                  Now() + minute);  // it only begins with this answer
}

void ListCandidates(Reply& reply) {
  reply.Add(I32(0), I32(EndOfPhase(reply)), List8(Candidates(reply, false)));
}

void VoteFor(Reply& reply, std::string_view name) {
  auto& election = reply.World<House>().Get<Election>();
  if (election.hasVoted) return reply.Refuse(alreadyDone);
  if (reply.World<House>().voteStatus != Voting) return reply.Refuse(noLongerThere);
  election.hasVoted = true;
  ++election.votes[std::string(MemberName(reply, name))];
}

void ShowVotes(Reply& reply) {
  int all = 0;
  for (const auto& [name, votes] : reply.World<House>().Get<Election>().votes) all += votes;
  reply.Add(I16(all), I32(0), I32(EndOfPhase(reply)), List8(Candidates(reply, true)));
}

/// The candidate with most votes leads the family from now on, and the head before her stands next to her.
void ConfirmElection(Reply& reply) {
  constexpr std::uint8_t head = 1, deputy = 2;
  auto& house = reply.World<House>();
  if (house.voteStatus != ToBeConfirmed) return reply.Refuse(alreadyDone);
  const auto& votes = reply.World<House>().Get<Election>().votes;
  const auto winner = std::ranges::max_element(votes, {}, [](const auto& one) { return one.second; });
  if (Member* elected = house.Find(winner->first); elected && elected->post != head) {
    for (Member& member : house.members)
      if (member.post == head) member.post = deputy;
    elected->post = head;
    Remember(reply, 5, "", PersonOf(reply, winner->first).name);
  }
  Begin(reply, None, 60 * minute);
  ShowFamily(reply);
}

const Answers electionAnswers{
    {1386, ListCandidates}, {1387, VoteFor}, {1388, ShowVotes}, {1417, ConfirmElection}};

}  // namespace
}  // namespace Practice
