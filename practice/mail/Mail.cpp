/*
 * Holds the player's letters, the latest first, and answers requests to list, read, delete and
 * write them and to take what is attached. Read and TakeAward look a letter up by its id and
 * change its flags, from which ShowPage works out what the client sees. New letters come in
 * through Deliver, which gives the id and the time, so its callers need not set them.
 */
#include "practice/mail/Mailbox.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/Paging.h"
#include "practice/player/Newcomer.h"
#include "practice/World.h"

namespace Practice {
namespace {

// These numbers go to the client as they are. The 0 is a filter for ShowPage rather than a place
// for letters.
enum Box : std::uint8_t { AllBoxes, Palace, Battles, Friends };
/// What a letter asks of its reader.
enum Kind : std::uint8_t {
  Plain = 0,
  FriendRequest = 2,
  Theft = 4,
  Duel = 7,
  FamilyRequest = 9,
  Power = 22,
  FamilyOffer = 34
};

constexpr int priceOfAName = 100;

// The ids must run from 1 without a gap, because the constructor takes the number of letters as
// the last id. They also give the age: letter 1 is an hour old, letter 12 twelve hours.
std::vector<Letter> FirstLetters() {
  return {
      {1, Palace, Plain, "", "The kitchen sends its regards, and something to buy cakes with.",
       "A_1000,D_1041_6"},
      {2, Friends, Plain, "Lady Wen", "Come to the pond tonight. Bring nobody."},
      {3, Palace, FriendRequest, "Little Crane", "3008##Little Crane"},
      {4, Battles, Theft, "", "3002#1#Gao the Quiet#1105"},
      {5, Palace, Power, "", "3011##5|0|*#Lady Shu|*"},
      {6, Friends, Plain, "Plum Rain",
       "You will not believe what happened at the market today. I went there for a balance, because "
       "mine only ever says \"too much\", and who stands there with a cage under his arm? Old Hu. In "
       "the cage: a goose. Not any goose. The goose.\n\n"
       "He says that he found it in his bed with a petition in its beak. I have read the petition. "
       "It is signed with a foot.\n\n"
       "We must talk. Not here, the walls have ears and the roof has Captain Rong. Come to the lotus "
       "pond when the lamps are lit, wear something warm, and bring bread. A lot of bread."},
      {7, Battles, Duel, "", "3006#1#Lady Shu#40"},
      {8, Palace, FamilyOffer, "", "3010#1#Plum Court#Lady Wen#3"},
      {9, Palace, FamilyRequest, "Mei", "3009##Mei"},
      {10, Palace, Plain, "", "Your lantern was found on the roof again. It was holding these buns.",
       "D_1041_4"},
      {11, Palace, Plain, "", "The goose has been fed. Please do not feed the goose.", "", true},
      {12, Battles, 1, "", "3007##Captain Rong", "", true},
  };
}

void ShowPage(Reply& reply, std::uint8_t flag, std::uint8_t box, std::int32_t page, std::int16_t size) {
  constexpr std::uint8_t nothing = 0, waits = 1, taken = 2;
  std::vector<Bytes> rows;
  for (const Letter& letter : reply.World<Mailbox>().letters)
    if (box == AllBoxes || letter.box == box)
      rows.push_back({I64(letter.id), U8(letter.isRead), I32(letter.sent), Text(letter.from),
                      Text(letter.text), U8(letter.box), U8(letter.kind),
                      U8(letter.attached.empty() ? nothing
                         : letter.isTaken        ? taken
                                                 : waits),
                      Text(letter.attached)});
  // Pages and total count the letters of the chosen box only, which is why all rows are collected
  // before one page is cut out.
  reply.Add(U8(flag), U8(box), I16(size), I32(page), I32(PagesFor(rows.size(), size)), I32(std::ssize(rows)));
  for (const Bytes& row : RowsOn(rows, page, size)) reply.Add(row);
}

/// The official who has used a power on the player stays a secret until she pays.
void Read(Reply& reply, std::int64_t id) {
  Letter* const letter = reply.World<Mailbox>().Find(id);
  if (!letter) return;
  // The price is due only at the first reading. If she cannot pay, the letter stays unread and the
  // next try asks again.
  if (letter->kind == Power && !letter->isRead && !Pay(reply, Coin::Yuanbao, priceOfAName)) return;
  letter->isRead = true;
}

void TakeAward(Reply& reply, std::int64_t id, std::uint8_t /*always 0*/) {
  Letter* const letter = reply.World<Mailbox>().Find(id);
  // The exchange marks the award as taken and returns what the flag was, so a second request is
  // refused. It must stand last: only then is there a letter with something attached.
  if (!letter || letter->attached.empty() || std::exchange(letter->isTaken, true))
    return reply.Refuse(alreadyHers);
  Given(reply, letter->attached);
  reply.Add(I64(id));
}

/// Ids joined by "_".
void Delete(Reply& reply, std::string_view ids) {
  // The marks on both ends make whole ids match: "1_12" becomes "_1_12_", which holds "_1_" and
  // "_12_" but not "_2_", so letter 2 stays.
  const std::string all = fmt::format("_{}_", ids);
  std::erase_if(reply.World<Mailbox>().letters, [&](const Letter& letter) {
    return all.find(fmt::format("_{}_", letter.id)) != std::string::npos;
  });
}

void Write(Reply& reply, std::string_view to, std::string_view /*title*/, std::string_view /*text*/) {
  // The name is copied because the view may no longer be valid when this runs, five seconds later.
  // The addressee becomes the sender of the answer.
  reply.Later(5, [to = std::string(to)](Reply& later) {
    Deliver(
        later,
        {.box = Friends, .from = to, .text = "Your letter made my day. More soon, the tea is boiling over!"});
  });
}

void CountUnread(Reply& reply) {
  const auto& letters = reply.World<Mailbox>().letters;
  reply.Add(I32(std::ranges::count(letters, false, &Letter::isRead)));
}

const Newcomer firstLetter{[](Services& world) {
  // Only the letters are replaced. The last id stays at 12 or above, so the next letter does not
  // get the id 1 again.
  world.Get<Mailbox>().letters = {
      {.id = 1,
       .box = Palace,
       .text = "Welcome! The kitchen sends its regards, and something to buy cakes with.\n"
               "This palace is for practice: it begins anew with each start of the game.",
       .attached = "A_1000,D_1041_6",
       .sent = The<Clock>().DateSeconds()}};
}};

const Answers mailAnswers{
    {1021, ShowPage}, {1022, Read}, {1023, TakeAward}, {1024, Write}, {1025, Delete}, {1026, CountUnread},
};

}  // namespace

// Members are set up in the order of their declaration, so letters must be declared before lastId,
// which counts them.
Mailbox::Mailbox() : letters(FirstLetters()), lastId(std::ssize(letters)) {
  for (Letter& letter : letters) letter.sent = The<Clock>().DateSeconds() - 3600 * letter.id;
}

// The pointer holds only until a letter is added or deleted, since the others may move then.
// Without a match it is null, and callers must check.
Letter* Mailbox::Find(std::int64_t id) {
  const auto found = std::ranges::find(letters, id, &Letter::id);
  return found == letters.end() ? nullptr : &*found;
}

void Deliver(Reply& reply, Letter letter) {
  auto& mailbox = reply.World<Mailbox>();
  // Counting on from the last id, not from the number of letters, keeps ids unique after a
  // deletion.
  letter.id = ++mailbox.lastId;
  letter.sent = The<Clock>().DateSeconds();
  mailbox.letters.insert(mailbox.letters.begin(), std::move(letter));
  reply.Push(3005, U8(0));
}

}  // namespace Practice
