/*
 * Runs the contests for a hand: lists them, lets the player open or join one, lets her fight in it
 * and settles it after three hours. Contests holds them by owner, with "" for her own, and
 * remembers in joined the one she fights in. Publish and Join each set a timer for End, which
 * turns the result into a proposal or a letter and removes the contest. Fray keeps and sorts the
 * favour of the suitors. Whatever clears joined also tells the client of change 7.
 */
#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/mail/Mailbox.h"
#include "practice/marriage/Fray.h"
#include "practice/marriage/Wedding.h"
#include "practice/Paging.h"
#include "practice/World.h"

/// Contests for somebody's hand, each of three hours. The leader at the end is proposed to, or proposes.
namespace Practice {
namespace {

constexpr std::int64_t lasts = 3 * 3600;
constexpr int fightRest = 5;  // the type of the rest after a fight

std::int64_t TimeNow() { return The<Clock>().DateSeconds(); }

// Find looks contests up by owner, so no two may share one. Publish therefore refuses a second
// contest while one with owner "" is there.
struct Contest {
  std::string owner;  // "" is the player herself
  int accepted;       // 0 ladies, 1 lords, 2 both
  std::int64_t start;
  Fray suitors;
};

struct Contests {
  std::vector<Contest> all;
  // While this is not empty, its contest must be in the list: the consequence after login
  // dereferences what Find returns. End and LeaveContests clear it before they erase, and
  // ListContests does not begin a joined contest anew.
  std::string joined;  // whose the player has joined

  Contests() {
    const struct {
      const char* owner;
      int accepted, minutesAgo;
      std::vector<Contender> suitors;
    } first[]{{"Captain Rong", 0, 20, {{"Mei", 24}, {"Lady Shu", 40}, {"Su of the West Wing", 9}}},
              {"Su Min", 2, 75, {{"Master Pepper", 31}, {"Old Hu", 12}}},
              {"Gao the Quiet", 2, 178, {{"Little Crane", 5}}},
              {"Little Crane", 1, 50, {}},
              {"Master Pepper", 0, 5, {{"Mei", 2}}}};
    for (const auto& one : first)
      all.push_back({one.owner, one.accepted, TimeNow() - one.minutesAgo * 60, {one.suitors}});
    // i / 2 picks the name and i % 2 the title: 5 gives "Lord Yun", whose contest began 3000
    // seconds ago. With the five above there are 13.
    for (int i = 0; i < 8; ++i)  // a second page
      all.push_back(
          {fmt::format("{} {}", i % 2 ? "Lord" : "Lady", std::array{"Ning", "Fan", "Yun", "Tang"}[i / 2u]),
           2,
           TimeNow() - 600 * i,
           {}});
  }
  Contest* Find(std::string_view owner) {
    const auto found = std::ranges::find(all, owner, &Contest::owner);
    return found == all.end() ? nullptr : &*found;
  }
};

/// The player's own is known by her name to the client.
Contest* Wanted(Reply& reply, std::string_view owner) {
  return reply.World<Contests>().Find(owner == reply.World<Player>().name ? "" : owner);
}

void TellContest(Reply& reply, Contest& contest) {
  const Person owner = PersonOf(reply, contest.owner);
  reply.Push(3038, Text(owner.name), I16(owner.level), U8(owner.gender), Text(owner.head), U8(owner.vip),
             I32(owner.id), U8(0), U8(contest.accepted), I32(contest.start),
             ContendersOf(reply, contest.suitors));
}

void LeaveJoined(Reply& reply) {
  auto& contests = reply.World<Contests>();
  // She leaves the suitors before joined is cleared, since its name is needed to find the contest.
  if (Contest* const contest = contests.Find(contests.joined)) contest->suitors.Leave("");
  contests.joined.clear();
  TellChange(reply, 7);
}

/// She seeks nobody any more; the request is refused then.
bool IsMarried(Reply& reply) {
  if (reply.World<Wedding>().partner.empty()) return false;
  return reply.Refuse(isMarried), true;
}

/// The best suitor of a contest that is over gets what she has fought for.
void End(Reply& reply, std::string_view owner) {
  auto& contests = reply.World<Contests>();
  Contest* const contest = contests.Find(owner);
  // A timer can outlive its contest. When that is gone, or a newer one of the same owner is still
  // running, nothing happens here.
  if (!contest || contest->start + lasts > TimeNow()) return;
  // Must come before the leader is read: it lets the favour grow and sorts the suitors by it, so
  // that front() is the one with most.
  TellContest(reply, *contest);
  const std::string best =
      contest->suitors.contenders.empty() ? "" : contest->suitors.contenders.front().name;
  // An empty best is the player herself, or nobody where there are no suitors. A contest that she
  // has joined has her among them, so there it means that she has won; in her own it means that
  // nobody came.
  const bool isCourted = owner.empty() && !best.empty(), hasWon = contests.joined == owner && best.empty();
  if (isCourted) Propose(reply, best, "I fought them all for this. Say yes!");
  if (!owner.empty() && hasWon) Propose(reply, owner, "Nobody else has made me laugh for three hours.");
  if (!owner.empty() && contests.joined == owner) {
    constexpr int friends = 3;
    if (!hasWon)
      Deliver(reply, {.box = friends,
                      .from = std::string(owner),
                      .text = best + " has won the contest for my hand. Thank you for fighting for me!"});
    contests.joined.clear();
    TellChange(reply, 7);
  }
  std::erase_if(contests.all, [owner](const Contest& one) { return one.owner == owner; });
}

void ListContests(Reply& reply, std::int32_t page, std::int16_t perPage, std::uint8_t kind,
                  std::string_view name) {
  std::vector<Bytes> rows;
  auto& contests = reply.World<Contests>();
  for (Contest& one : contests.all) {
    // Others try again some other day.
    const bool isOver = one.start + lasts <= TimeNow();
    // A contest of somebody else that is over begins again without suitors. Her own and the joined
    // one are left for End to settle, and are skipped below once their time is up.
    if (isOver && !one.owner.empty() && one.owner != contests.joined)
      one = {one.owner, one.accepted, TimeNow(), {}};
    const Person owner = PersonOf(reply, one.owner);
    if (one.start + lasts <= TimeNow() || (!name.empty() && name != owner.name)) continue;
    rows.push_back({Text(owner.name), U8(owner.gender), I16(owner.level), U8(one.accepted), I32(one.start),
                    I32(static_cast<std::int64_t>(one.suitors.contenders.size())), Text(owner.head),
                    U8(owner.vip), I32(owner.id), U8(owner.camp)});
  }
  const std::vector<Bytes> shown = TurnTo(reply, rows, page, perPage);
  reply.Add(U8(kind), Text(name), List8(shown));
}

void Publish(Reply& reply, std::uint8_t accepted, std::int16_t item) {
  auto& contests = reply.World<Contests>();
  if (contests.Find("")) return reply.Refuse(oneAtATime);
  if (IsMarried(reply)) return;
  // The item is taken last, when nothing else can refuse the request any more.
  if (!TakeItem(reply, item)) return;
  contests.all.insert(contests.all.begin(), {"", accepted, TimeNow(), {}});
  TellChange(reply, 4, fmt::format("{}_{}", accepted, TimeNow()));
  reply.Add(Text(reply.World<Player>().name), U8(accepted), I32(TimeNow()));
  double seconds = 15;
  for (const Person& one : std::vector(reply.World<People>().all))
    if ((accepted == 2 || one.gender == accepted) && (seconds += 20) < 120)
      reply.Later(seconds, [name = one.name](Reply& later) {
        // Looked up again when the time comes: the contest may be gone by then, and a pointer from
        // now would not survive changes to the vector.
        Contest* const own = later.World<Contests>().Find("");
        if (!own) return;
        own->suitors.Join(name, 4);
        TellContest(later, *own);
      });
  // End does nothing while the contest still runs, so the timer goes off a second after its last
  // moment.
  reply.Later(lasts + 1, [](Reply& later) { End(later, ""); });
}

void Join(Reply& reply, std::string_view owner) {
  auto& contests = reply.World<Contests>();
  Contest* const contest = contests.Find(owner);
  if (IsMarried(reply)) return;
  if (!contests.joined.empty()) return reply.Refuse(oneAtATime);
  // Her own contest has the owner "" and cannot be joined.
  if (!contest || owner.empty()) return reply.Refuse(noLongerThere);
  contests.joined = owner;
  contest->suitors.Join("");
  TellChange(reply, 5, owner);
  TellContest(reply, *contest);
  // Set for what is left of the contest, not for three hours: one that began 178 minutes ago has
  // 120 seconds left, and its timer runs for 121.
  reply.Later(static_cast<double>(contest->start + lasts + 1 - TimeNow()),
              [owner = std::string(owner)](Reply& later) { End(later, owner); });
}

void Describe(Reply& reply, std::string_view owner) {
  if (Contest* const contest = Wanted(reply, owner))
    TellContest(reply, *contest);
  else
    reply.Refuse(noLongerThere);
}

void FightForHand(Reply& reply, std::string_view owner, std::string_view opponent) {
  auto& contests = reply.World<Contests>();
  Contest* const contest = contests.Find(owner);
  if (!contest || owner != contests.joined) return reply.Refuse(noLongerThere);
  const FrayResult fight = FightIn(reply, contest->suitors, opponent, fightRest);
  // FightIn has then refused, for want of the opponent or because she rests, and no fields may
  // follow.
  if (reply.errorCode != 0) return;
  TellContest(reply, *contest);
  reply.Add(Text(owner), Text(opponent), U8(fight.favour), I64(fight.battle), U8(fight.won),
            I32(contest->suitors.PlaceOf("")));
}

void GiveUp(Reply& reply, std::string_view owner) {
  LeaveJoined(reply);
  reply.Add(Text(owner));
}

/// A notice on the board is read sooner or later.
void Seek(Reply& reply, std::uint8_t accepted, std::int16_t item) {
  if (IsMarried(reply) || !TakeItem(reply, item)) return;
  reply.Add(Text(reply.World<Player>().name), U8(accepted), I32(TimeNow()));
  // The notice itself is not kept. Its one answer is planned here: from Mei when ladies are sought
  // (0), otherwise from Captain Rong.
  const std::string reader = accepted == 0 ? "Mei" : "Captain Rong";
  reply.Later(20, [reader](Reply& later) { Propose(later, reader, "I have read your notice. Twice."); });
}

/// The client forgets with each login what she takes part in.
const Consequence contestsAfterLogin([](Reply& reply) {
  constexpr int enteringGame = 1003;
  if (reply.id != enteringGame) return;
  auto& contests = reply.World<Contests>();
  if (const Contest* const own = contests.Find(""))
    TellChange(reply, 4, fmt::format("{}_{}", own->accepted, own->start));
  if (contests.joined.empty()) return;
  TellChange(reply, 5, contests.joined);
  TellContest(reply, *contests.Find(contests.joined));
});

const Answers contestAnswers{
    {1251, Publish}, {1252, ListContests}, {1253, Join},   {1254, FightForHand},
    {1261, Seek},    {1262, Describe},     {1267, GiveUp},
};

}  // namespace

void LeaveContests(Reply& reply, std::string_view partner) {
  auto& contests = reply.World<Contests>();
  // Comes before the erasing below, which may remove the very contest that she has joined: she
  // must still be found in it, and joined must not name one that is gone.
  if (!contests.joined.empty()) LeaveJoined(reply);
  if (contests.Find("")) TellChange(reply, 4, "0_0");  // one that began long ago is over
  std::erase_if(contests.all,
                [partner](const Contest& one) { return one.owner.empty() || one.owner == partner; });
}

}  // namespace Practice
