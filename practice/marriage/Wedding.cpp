/*
 * Holds the course of the player's marriage: its beginning, the deeds that the couple does
 * together each day, and its end. All of it reads and writes the one `Wedding` of the reply's
 * world, in which an empty `partner` means single. The whole state is sent as 3041, single changes
 * as 3042. Deeds raise the intimacy through their award, by way of the award kind 'I', and that in
 * turn moves the couple's place.
 */
#include "practice/marriage/Wedding.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Marriage.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/items/ItemEffects.h"
#include "practice/player/NewDay.h"
#include "practice/States.h"
#include "practice/World.h"

namespace Practice {
namespace {

// Reading the count also renews it: on another date than `day` it falls to 0 and takes the new
// date. Call this before touching `doneToday`, as `DoTogether` does in its check.
int DoneToday(Wedding& wedding) {
  const std::string today = YRUtils::FormatDate(The<Clock>().DateSeconds(), "%Y-%m-%d");
  if (wedding.day != today) wedding.doneToday = 0;
  wedding.day = today;
  return wedding.doneToday;
}

Bytes MarriageOf(Wedding& wedding, const Player& own, People& people) {
  // The player's own gender alone decides her side: 1 puts her in the husband's fields, anything
  // else in the wife's, even when both are of the same gender.
  const bool isSingle = wedding.partner.empty(), isHusband = own.gender == 1;
  const Person me{own.name, own.roleId, own.gender, own.level, own.officerRank, own.vipLevel, own.camp, ""};
  const Person other = isSingle ? Person{.id = 0, .vip = 0, .head = ""} : people[wedding.partner];
  const Person &husband = isHusband ? me : other, &wife = isHusband ? other : me;
  return {Text(isSingle ? "" : husband.name),
          Text(isSingle ? "" : wife.name),
          I32(wedding.intimacy),
          U8(DoneToday(wedding)),
          I16(wedding.place),
          U8(!isSingle && me.gender == other.gender),
          Text(husband.head),
          U8(husband.vip),
          Text(wife.head),
          U8(wife.vip),
          I32(husband.id),
          I32(wife.id)};
}

const States marriageStates{StatesFor::Login, {{3041, MarriageOf}}};

// Three for everybody plus `dear` of her VIP row; without a row it stays at three.
int MostADay(Reply& reply) {
  constexpr int forAll = 3;
  const VipRow* vip = ModelManager::GetJsonModel(YRDefine::JSON::vip_config)
                          .GetVipConfigModelByLevel(reply.World<Player>().vipLevel);
  return forAll + (vip ? vip->dear : 0);
}

void DoTogether(Reply& reply, std::uint8_t deed) {
  const auto* row = ModelManager::GetJsonModel(YRDefine::JSON::marriage_interact).GetItemInfoById(deed);
  auto& wedding = reply.World<Wedding>();
  if (!row || wedding.partner.empty() || DoneToday(wedding) >= MostADay(reply))
    return reply.Refuse(enoughForToday);
  // A row with `money` above 0 costs that much Yuanbao, any other costs `vc` in Silver.
  if (!Pay(reply, row->money > 0 ? Coin::Yuanbao : Coin::Silver, row->money > 0 ? row->money : row->vc))
    return;
  ++wedding.doneToday;
  TellChange(reply, 2, std::to_string(wedding.doneToday));
  // Given before the answer is put together, so that the intimacy sent already includes what the
  // award adds.
  const Bytes award = Given(reply, row->award);
  reply.Add(U8(deed), I32(wedding.intimacy), award);
}

const NewDay romanceOfToday{[](Reply& reply) {
  auto& wedding = reply.World<Wedding>();
  if (!wedding.partner.empty()) TellChange(reply, 2, std::to_string(DoneToday(wedding)));
}};

const AwardKinds intimacy{{'I', [](Reply& reply, std::int64_t amount) {
                             auto& wedding = reply.World<Wedding>();
                             wedding.intimacy += static_cast<std::int32_t>(amount);
                             TellChange(reply, 1, std::to_string(wedding.intimacy));
                             // The place depends on the intimacy, so it is worked out only after
                             // the sum has changed.
                             wedding.place = PlaceOfHerMarriage(reply);
                             TellChange(reply, 9, std::to_string(wedding.place));
                           }}};

std::string Divorce(Reply& reply, const ItemUse& /*letter*/) {
  if (reply.World<Wedding>().partner.empty()) return reply.Refuse(isNotMarried), "";
  // Clears intimacy, place and today's count along with the partner; a later marriage starts from
  // nothing but its gift.
  reply.World<Wedding>() = {};
  TellChange(reply, 3);
  return "";
}
const ItemEffects letterOfParting{{.id = 1008, .use = Divorce}};

const Answers weddingAnswers{{1260, DoTogether}, {1266, [](Reply& reply) { reply.PushState(3041); }}};

}  // namespace

// `partner` is still read at the very end, after `ForgetLetters` has erased letters, so it must
// not point into one of them.
void Marry(Reply& reply, std::string_view partner, int gift) {
  const auto closeness =
      YRUtils::ToNumber(ModelManager::GetJsonModel(YRDefine::JSON::item_define)[gift].base);
  reply.World<Wedding>() = {.partner = std::string(partner),
                            .intimacy = static_cast<std::int32_t>(closeness)};
  // A second step, because the ranking has to find the new marriage already stored.
  reply.World<Wedding>().place = PlaceOfHerMarriage(reply);
  LeaveContests(reply, partner);
  LeaveIntrigue(reply);
  ForgetLetters(reply);
  reply.PushState(3041);
  constexpr int systemMessage = 402, areMarried = 1007;
  reply.Push(systemMessage, I16(areMarried), Text(fmt::format("{}#{}", reply.World<Player>().name, partner)));
}

// Kinds sent from here: 1 intimacy, 2 deeds done today, 3 divorce, 9 place among the couples.
void TellChange(Reply& reply, int kind, std::string_view value) { reply.Push(3042, U8(kind), Text(value)); }

}  // namespace Practice
