/*
 * Keeps the couples of the palace, ranks them by favour and lets the player fight over them, as a
 * rival who tries to part one or as a husband against his own rivals. Her own marriage lives in
 * Wedding; KeepOwnCouple brings it into the list, and the listing, the fights and the ranking call
 * that before they look there. It can insert or erase, so a pointer to a couple has to be fetched
 * after it. The one intrigue that she may have is kept in target, and FightIn settles the fights.
 */
#include <fmt/format.h>

#include <algorithm>
#include <functional>

#include "practice/friends/People.h"
#include "practice/marriage/Fray.h"
#include "practice/marriage/Wedding.h"
#include "practice/Paging.h"
#include "practice/World.h"

/// The couples of the palace, and who would like to part them. The husband defends his marriage among his
/// rivals.
namespace Practice {
namespace {

constexpr int rivalRest = 6;  // the type of the rest after a fight

struct Couple {
  std::string husband, wife;  // "" is the player herself
  std::int32_t favour;
  Fray rivals;
};

struct Couples {
  Couples() {  // many a General has married a Madam of his own name
    // The four couples below are already in the list when this body runs. The favour therefore
    // starts at 90 - 4 * 4 = 74 and falls by 4 to 2 for the nineteenth name; a twentieth would get
    // -2.
    for (const std::string_view name : {"Shu", "Gao", "Lin", "Mo", "Hua", "Ning", "Qiu", "Su", "Bai", "He",
                                        "Shen", "Fan", "Rong", "Tang", "Yun", "Zhao", "Mei", "Ren", "Wen"})
      all.push_back({fmt::format("General {}", name),
                     fmt::format("Madam {}", name),
                     90 - 4 * static_cast<int>(all.size()),
                     {{{fmt::format("General {}", name), 10}}}});
  }
  std::vector<Couple> all{
      {"Lord Shen", "Lady Hua", 420, {{{"Lord Shen", 60}, {"Mei", 22}, {"Old Hu", 9}}}},
      {"Lord Zhao", "Plum Rain", 310, {{{"Lord Zhao", 35}, {"Master Pepper", 30}}}},
      {"Captain Ren", "Madam Pei", 95, {{{"Captain Ren", 12}}}},
      {"Scholar Pei", "Nurse Pei", 82, {{{"Scholar Pei", 4}}}},
  };
  std::string target;  // the husband of the couple that the player tries to part

  // With "" this finds the player's own couple if she is the husband in it, and nothing if she is
  // the wife.
  Couple* Find(std::string_view husband) {
    const auto found = std::ranges::find(all, husband, &Couple::husband);
    return found == all.end() ? nullptr : &*found;
  }
  Couple* OfPlayer() {
    const auto found =
        std::ranges::find_if(all, [](const Couple& one) { return one.husband.empty() || one.wife.empty(); });
    return found == all.end() ? nullptr : &*found;
  }
};

Bytes Half(Reply& reply, std::string_view name) {
  const Person who = PersonOf(reply, name);
  return {Text(who.name), I16(who.level), U8(who.gender), Text(who.head),
          U8(who.vip),    I32(who.id),    U8(who.camp)};
}

void TellRivals(Reply& reply, Couple& couple) {
  reply.Push(3037, Half(reply, couple.husband), Half(reply, couple.wife), I32(couple.favour),
             ContendersOf(reply, couple.rivals));
}

/// The player's own is there while she is married.
void KeepOwnCouple(Reply& reply) {
  auto& couples = reply.World<Couples>();
  const std::string& partner = reply.World<Wedding>().partner;
  if (Couple* const known = couples.OfPlayer()) known->favour = reply.World<Wedding>().intimacy;
  // List and Wedding agree when she is single without a couple here, or married with one.
  // Otherwise the couple is removed or made below.
  if (partner.empty() == (couples.OfPlayer() == nullptr)) return;
  if (partner.empty())
    return void(std::erase_if(couples.all,
                              [](const Couple& one) { return one.husband.empty() || one.wife.empty(); }));
  const bool isHusband = reply.World<Player>().gender == 1;
  Couple own{isHusband ? "" : partner, isHusband ? partner : "", reply.World<Wedding>().intimacy, {}};
  // The husband stands among his own rivals and begins with most favour. Join passes over a name
  // that is already there, so a husband called Master Pepper keeps his 20.
  own.rivals.Join(own.husband, 20);
  own.rivals.Join("Master Pepper", 6);
  own.rivals.Join("Lady Shu", 14);
  // Put at the front, which lets her marriage win a tie in Marriages.
  couples.all.insert(couples.all.begin(), std::move(own));
}

void ListCouples(Reply& reply, std::int32_t page, std::int16_t perPage, ZAVByteArray& request) {
  const std::string name = request.GetAvailable() > 0 ? request.GetUtf8() : "";
  KeepOwnCouple(reply);
  std::vector<Bytes> rows;
  for (const Couple& one : reply.World<Couples>().all) {
    if (!name.empty() && name != one.husband && name != one.wife) continue;
    // The husband is no rival of his own: the three contenders around Lord Shen count as two.
    const auto rivals = std::ranges::count_if(one.rivals.contenders,
                                              [&](const Contender& who) { return who.name != one.husband; });
    rows.push_back({Half(reply, one.husband), Half(reply, one.wife), I32(one.favour), I32(rivals)});
  }
  const std::vector<Bytes> shown = TurnTo(reply, rows, page, perPage);
  reply.Add(Text(name), List8(shown));
}

/// As the client names them, the player by her name.
Couple* CoupleOf(Reply& reply, std::string_view husband) {
  KeepOwnCouple(reply);
  return reply.World<Couples>().Find(husband == reply.World<Player>().name ? "" : husband);
}

void BeginIntrigue(Reply& reply, std::string_view husband) {
  Couple* const couple = CoupleOf(reply, husband);
  auto& target = reply.World<Couples>().target;
  if (!couple) return reply.Refuse(noLongerThere);
  if (!target.empty()) return reply.Refuse(oneAtATime);
  // This also keeps her own couple from becoming the target, since it is in the list only while
  // she is married.
  if (!reply.World<Wedding>().partner.empty()) return reply.Refuse(isMarried);
  target = husband;
  // She begins with a favour of 0; target was set after the last check, so a refused request
  // leaves no trace.
  couple->rivals.Join("");
  TellChange(reply, 6, fmt::format("{}_{}", couple->husband, couple->wife));
  TellRivals(reply, *couple);
  reply.Add(Text(husband));
}

void EndIntrigue(Reply& reply, std::string_view husband) {
  LeaveIntrigue(reply);
  reply.Add(Text(husband));
}

void FightRival(Reply& reply, std::string_view husband, std::string_view opponent) {
  Couple* const couple = CoupleOf(reply, husband);
  if (!couple || husband != reply.World<Couples>().target) return reply.Refuse(noLongerThere);
  const FrayResult fight = FightIn(reply, couple->rivals, opponent, rivalRest);
  if (reply.errorCode != 0) return;
  TellRivals(reply, *couple);
  // The favour is sent with a sign, as a change: 12 for a win, -3 for a defeat, or less when she
  // had less than 3 to lose. It moves between the rivals; the favour of the couple itself stays as
  // it is.
  reply.Add(Text(opponent), Text(reply.World<Player>().name), I16(fight.won ? fight.favour : -fight.favour),
            I64(fight.battle), U8(fight.won), I32(couple->rivals.PlaceOf("")));
}

void FightBack(Reply& reply, std::string_view opponent) {
  KeepOwnCouple(reply);
  Couple* const couple = reply.World<Couples>().OfPlayer();
  // An empty husband is the player. When she is the wife, there is nothing for her to defend and
  // the request is refused.
  if (!couple || !couple->husband.empty()) return reply.Refuse(noLongerThere);
  const FrayResult fight = FightIn(reply, couple->rivals, opponent, rivalRest);
  if (reply.errorCode != 0) return;
  TellRivals(reply, *couple);
  reply.Add(Text(opponent), I16(fight.won ? fight.favour : -fight.favour), I64(fight.battle), U8(fight.won));
}

void DescribeCouple(Reply& reply, std::string_view husband) {
  if (Couple* const couple = CoupleOf(reply, husband))
    TellRivals(reply, *couple);
  else
    reply.Refuse(noLongerThere);
}

const Consequence intrigueAfterLogin([](Reply& reply) {
  constexpr int enteringGame = 1003;
  if (reply.id != enteringGame) return;
  Couple* const couple = reply.World<Couples>().Find(reply.World<Couples>().target);
  // Without an intrigue target is "", for which Find returns her own couple if she is the husband.
  // That must not be told as an intrigue.
  if (!couple || couple->husband.empty()) return;
  TellChange(reply, 6, fmt::format("{}_{}", couple->husband, couple->wife));
  TellRivals(reply, *couple);
});

const Answers coupleAnswers{
    {1255, ListCouples}, {1256, BeginIntrigue}, {1257, FightRival},
    {1258, FightBack},   {1259, EndIntrigue},   {1263, DescribeCouple},
};

}  // namespace

void LeaveIntrigue(Reply& reply) {
  auto& couples = reply.World<Couples>();
  if (couples.target.empty()) return;
  // The couple is looked up before target is cleared. If it is no longer there, the intrigue ends
  // all the same.
  if (Couple* const couple = couples.Find(couples.target)) couple->rivals.Leave("");
  couples.target.clear();
  TellChange(reply, 8);
}

std::vector<Marriage> Marriages(Reply& reply) {
  KeepOwnCouple(reply);
  std::vector<Marriage> all;
  for (const Couple& one : reply.World<Couples>().all) all.push_back({one.husband, one.wife, one.favour});
  // The sort is stable, so couples of equal favour keep the order of the list.
  std::ranges::stable_sort(all, std::greater(), &Marriage::intimacy);
  return all;
}

int PlaceOfHerMarriage(Reply& reply) {
  const std::vector<Marriage> all = Marriages(reply);
  const auto own =
      std::ranges::find_if(all, [](const Marriage& one) { return one.husband.empty() || one.wife.empty(); });
  // Places count from 1, and 0 means that she is not married. With an intimacy of 95 she comes
  // after 420 and 310 but before Captain Ren, who also has 95: place 3.
  return own == all.end() ? 0 : static_cast<int>(own - all.begin()) + 1;
}

std::string PartnerOf(Reply& reply, std::string_view name) {
  const Wedding& own = reply.World<Wedding>();
  // Wedding is asked first because the list is not brought up to date here, and because it knows
  // the player as "" where her name is wanted.
  if (!own.partner.empty() && own.partner == name) return reply.World<Player>().name;
  for (const Couple& one : reply.World<Couples>().all) {
    if (one.husband == name) return one.wife;
    if (one.wife == name) return one.husband;
  }
  return "";
}

}  // namespace Practice
