/*
 * Keeps the letters of proposal that the player sends and receives, and turns an accepted one into
 * a marriage. Sent and received letters share one list and one counter of ids, told apart by
 * `isMine`. A sent letter is answered by a delayed step, a received one by the player's own
 * message; both end in `Marry`, which in turn calls `ForgetLetters` here. Received letters come
 * through `Propose`, at first from an admirer some time after the player enters the game.
 */
#include <algorithm>
#include <vector>

#include "data/config/Items.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/mail/Mailbox.h"
#include "practice/mall/Shop.h"
#include "practice/marriage/Wedding.h"
#include "practice/Paging.h"
#include "practice/World.h"

/// Proposals of the player and to her. An answer takes a moment, and nobody says yes to an empty letter.
namespace Practice {
namespace {

// The numbers are part of the protocol: lists send them, and the player's answer arrives as one of
// them.
enum ProposalState : std::uint8_t { waiting = 0, accepted = 1, refused = 2 };

struct Proposal {
  std::int32_t id;
  std::int16_t gift;
  std::int64_t sent;
  // `other` is the addressee when `isMine` is set, otherwise the suitor.
  std::string words, other;
  bool isMine;
  std::uint8_t state = waiting;
};

struct Proposals {
  std::vector<Proposal> all;  // the newest first
  std::int32_t last = 0;

  // The pointer lasts only until a letter is added or erased, so delayed steps keep the id
  // instead.
  Proposal* Find(std::int32_t id) {
    const auto found = std::ranges::find(all, id, &Proposal::id);
    return found == all.end() ? nullptr : &*found;
  }
  // Ids start at 1 and go on rising, whoever writes. The new letter is in state `waiting`, and the
  // insertion at the front moves all the others.
  Proposal& Add(std::int16_t gift, std::string_view other, std::string_view words, bool isMine) {
    return *all.insert(all.begin(), {++last, gift, The<Clock>().DateSeconds(), std::string(words),
                                     std::string(other), isMine});
  }
};

void TellWaiting(Reply& reply) {
  reply.Push(3059, I32(std::ranges::count_if(reply.World<Proposals>().all, [](const Proposal& one) {
               return !one.isMine && one.state == waiting;
             })));
}

// Letters without an answer are dropped here once they are 86,400 seconds old; answered ones stay
// in the list.
void ListProposals(Reply& reply, std::int32_t page, std::int16_t perPage) {
  constexpr std::int64_t lasts = 24 * 3600;
  auto& all = reply.World<Proposals>().all;
  std::erase_if(all, [](const Proposal& one) {
    return one.state == waiting && one.sent + lasts <= The<Clock>().DateSeconds();
  });
  std::vector<Bytes> rows;
  for (const Proposal& one : all) {
    const Person& who = reply.World<People>()[one.other];
    rows.push_back({I32(one.id), I16(one.gift), I32(one.sent), Text(one.words), U8(one.state), Text(who.name),
                    U8(who.gender), I16(who.level), I32(who.charm), Text(who.head), U8(who.vip), I32(who.id),
                    U8(one.isMine)});
  }
  const std::vector<Bytes> shown = TurnTo(reply, rows, page, perPage);
  reply.Add(List32(shown));
}

void AnswerSoon(Reply& reply, std::int32_t id) {
  reply.Later(10, [id](Reply& later) {
    // Looked up anew, since in the meantime the letter may have been erased or answered, or the
    // player may have married.
    Proposal* const one = later.World<Proposals>().Find(id);
    if (!one || one->state != waiting || !later.World<Wedding>().partner.empty()) return;
    one->state = one->words.empty() ? refused : accepted;
    if (one->state == refused) return TellWaiting(later);  // the list of letters looks again
    constexpr int friends = 3;
    Deliver(later,
            {.box = friends,
             .from = one->other,
             .text = "Yes! I read your letter three times, and it still says what I hoped. The lanterns "
                     "are up already."});
    // The state is already `accepted`, so `ForgetLetters` keeps this letter. The name is copied
    // because that erasure may move the letters while `Marry` still needs it.
    Marry(later, std::string(one->other), one->gift);
  });
}

void SendProposal(Reply& reply, std::string_view to, std::int16_t gift, std::uint8_t /*always 1*/,
                  std::string_view words) {
  auto& proposals = reply.World<Proposals>();
  const bool isWaiting = std::ranges::any_of(
      proposals.all, [](const Proposal& one) { return one.isMine && one.state == waiting; });
  if (isWaiting) return reply.Refuse(oneAtATime);
  if (!PartnerOf(reply, to).empty()) return reply.Refuse(heartIsTaken);
  if (!reply.World<Wedding>().partner.empty()) return reply.Refuse(isMarried);
  // A gift that she holds is used up; only without one does she pay its price. This is the last
  // check, so the refusals above cost nothing.
  if (HeldItems(reply, gift) > 0 ? !TakeItem(reply, gift)
                                 : !Pay(reply, Coin::Yuanbao, PriceForHer(reply, gift)))
    return;
  AnswerSoon(reply, proposals.Add(gift, to, words, true).id);
}

void AnswerProposal(Reply& reply, std::int32_t id, std::uint8_t answer) {
  Proposal* const one = reply.World<Proposals>().Find(id);
  if (!one || one->isMine || one->state != waiting) return reply.Refuse(alreadyDone);
  // Set before `TellWaiting`, so that this letter no longer counts.
  one->state = answer;
  TellWaiting(reply);
  if (answer == accepted) Marry(reply, std::string(one->other), one->gift);
  reply.Add(I32(id), U8(answer));
}

void RecommendPartners(Reply& reply) {
  constexpr std::size_t most = 5;
  std::vector<Bytes> rows;
  const bool seeksLord = reply.World<Player>().gender == 0;
  // Goes through a copy, so that nothing `PartnerOf` does to the list of people can disturb the
  // loop. Once five rows are full, it isn't asked any more.
  for (const Person& one : std::vector(reply.World<People>().all))
    if (rows.size() < most && (one.gender == 1) == seeksLord && PartnerOf(reply, one.name).empty())
      rows.push_back({Text(one.name), U8(one.gender), Text(one.head), U8(one.vip), I32(one.id),
                      I32(one.charm), U8(1), I16(one.level)});
  reply.Add(List8(rows));
}

/// While she is single, somebody writes to her a minute after she has come.
const Consequence admirer([](Reply& reply) {
  constexpr int enteringGame = 1003, marriageLevel = 25;
  if (reply.id != enteringGame || reply.World<Player>().level < marriageLevel) return;
  // `last` counts letters in both directions, so anybody who has ever written or received one gets
  // only the number of waiting letters.
  if (reply.World<Proposals>().last > 0) return TellWaiting(reply);
  reply.Later(60, [](Reply& later) {
    // Checked again, as she may have written a letter or married during the wait.
    if (later.World<Proposals>().last == 0 && later.World<Wedding>().partner.empty())
      Propose(later, later.World<Player>().gender == 0 ? "Master Pepper" : "Mei",
              "The moon is brighter where you live. Also, I can cook.");
  });
});

const Answers proposalAnswers{
    {1269, SendProposal}, {1270, ListProposals}, {1271, AnswerProposal}, {1272, RecommendPartners}};

}  // namespace

void ForgetLetters(Reply& reply) {
  std::erase_if(reply.World<Proposals>().all, [](const Proposal& one) { return one.state == waiting; });
  TellWaiting(reply);
}

void Propose(Reply& reply, std::string_view suitor, std::string_view words) {
  constexpr std::int16_t sweets = 1100, lanterns = 1101;
  if (!reply.World<Wedding>().partner.empty()) return;
  // The gifts alternate with the number of letters so far: with `last` at 0 it is lanterns, at 1
  // sweets. Her own letters shift the turn too.
  reply.World<Proposals>().Add(reply.World<Proposals>().last % 2 == 0 ? lanterns : sweets, suitor, words,
                               false);
  TellWaiting(reply);
}

}  // namespace Practice
