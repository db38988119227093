/*
 * Holds the state of the servant trade and the rules for changing it. The constructor fills the
 * map with a few fixed traders and then with people of the court, whose price and owner follow
 * from their level and place. Other code finds traders through operator[] and ServantsOf, moves
 * them with ChangeOwner, which also writes the records, and then calls PushTrade to send the
 * result. PushTrade does more than send: it also ends the jobs whose time is over, so it has to
 * run after a job's end as well.
 */
#include "practice/servants/Trade.h"

#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/friends/People.h"
#include "practice/player/Newcomer.h"
#include "practice/World.h"

namespace Practice {
namespace {

void Record(Reply& reply, std::string line) {
  constexpr std::size_t most = 30;
  auto& records = reply.World<Trade>().records;
  records.push_front(std::move(line));
  // Lines come in one at a time, so dropping one is enough to keep the limit: the 31st pushes out
  // the oldest.
  if (records.size() > most) records.pop_back();
}

Bytes Standing(const Player& player, const Trader& own, std::size_t servants) {
  return {Text(player.name),
          I32(player.roleId),
          Text(""),
          U8(player.vipLevel),
          U8(player.camp),
          I16(player.level),
          U8(player.gender),
          I32(player.AllSilver()),
          I32(own.price),
          Text(own.owner),
          U8(static_cast<int>(servants) + 1),
          U8(static_cast<int>(servants)),
          U8(own.job > 0)};
}

Bytes Servant(const Person& person, const Trader& servant) {
  return {Text(person.name), I32(person.id),       Text(person.head),   U8(person.gender),    U8(person.vip),
          I16(person.level), U8(person.camp),      U8(person.rank),     I32(servant.price),   I32(0),
          U8(servant.job),   I32(servant.jobEnds), I32(servant.profit), I32(servant.workLeft)};
}

/// She is nobody's servant, and those of the lady before her are free.
const Newcomer hasNoServants{[](Services& world) {
  auto& trade = world.Get<Trade>();
  // The name comes from a freshly made Player, not from the one in the world.
  const std::string before = Player().name;
  trade.all.erase(before);
  for (auto& [name, one] : trade.all)
    if (one.owner == before) one = {.price = one.price};
  trade.records.clear();
}};

}  // namespace

Trade::Trade()
    : all{
          {"Lan Yue", {.price = 5200, .owner = "Captain Rong"}},
          {"Mei", {.price = 2400, .owner = "Lan Yue", .profit = 120}},
          {"Su of the West Wing",
           {.price = 1800,
            .owner = "Lan Yue",
            .job = 3,
            .jobEnds = The<Clock>().DateSeconds() + 1500,
            .workLeft = 3600}},
          {"Master Pepper", {.price = 3100, .owner = "Lan Yue", .profit = 640, .workLeft = 0}},
          {"Lady Wen", {.price = 3600}},
          {"Old Hu", {.price = 2900, .owner = "Lady Shu"}},
          {"Plum Rain", {.price = 8800}},
          {"Little Crane", {.price = 900, .owner = "Lady Shu"}},
          {"Lady Shu", {.price = 24'000}},
      },
      records{"7002#Master Pepper#6", "7001#Master Pepper", "7003#Gao the Quiet#Little Crane", "7001#Mei"} {
  // The higher somebody's level, the more she is worth, and the highest have servants, too.
  const std::vector<Person>& court = Court();
  // With the nine traders above this is 11, the first place in the court that the loop looks at.
  const std::size_t known = all.size() + 2;
  for (std::size_t i = known; i < court.size(); ++i) {
    Trader one{.price = 1000 + 200 * court[i].level};
    // The first twenty places of the loop, 11 to 30, stay free, and the owners are chosen among
    // them, so no owner made here is a servant in this loop.
    if (i >= known + 20 && i % 3 == 0) {
      const std::size_t owner = i / 3 % 9;
      // The added (owner + 1) / 3 skips places 13, 17 and 21. For i = 33, owner is 2 and the name
      // is that of place 11 + 2 + 1 = 14; the last possible place is 22.
      one.owner = court[known + owner + (owner + 1) / 3].name;  // every fourth has none
      one.job = i % 2;
    }
    // A name that is already in the map keeps its values from above.
    all.try_emplace(court[i].name, one);
  }
}

Trader& Trade::operator[](std::string_view name) {
  const auto known = all.find(name);
  // The map compares without building a string, which is needed only for a new name. References to
  // other traders stay valid when one is inserted.
  return known != all.end() ? known->second : all[std::string(name)];
}

std::vector<std::string> Trade::ServantsOf(std::string_view owner) const {
  std::vector<std::string> names;
  // The names are copies in the map's order, so a caller may change owners while going through
  // them. An empty owner gives all who are free.
  for (const auto& [name, one] : all)
    if (one.owner == owner) names.push_back(name);
  return names;
}

void ChangeOwner(Reply& reply, std::string_view name, std::string_view owner) {
  const std::string& player = reply.World<Player>().name;
  Trader& one = reply.World<Trade>()[name];
  // The record is chosen while one still has the old owner. Sales between others fit no branch and
  // leave no line.
  if (owner == player)
    Record(reply, fmt::format("7001#{}", name));
  else if (name == player && !owner.empty())
    Record(reply, fmt::format("7005#{}", owner));
  else if (one.owner == player)
    Record(reply, owner.empty() ? fmt::format("7004#{}", name) : fmt::format("7003#{}#{}", owner, name));
  // A sale adds a tenth, so 2400 becomes 2640, while freedom leaves the price alone. The rest of
  // the day's work is carried over, or a change of owner would give the servant a fresh day.
  one = {.price = owner.empty() ? one.price : one.price + one.price / 10,
         .owner = std::string(owner),
         .workLeft = one.workLeft};
}

void PushTrade(Reply& reply) {
  auto& trade = reply.World<Trade>();
  const auto& player = reply.World<Player>();
  std::vector<Bytes> servants;
  for (const std::string& name : trade.ServantsOf(player.name)) {
    Trader& one = trade[name];
    // exchange hands the finished job to the record and sets it to 0 in one step, so that each end
    // is recorded once and the message below shows the servant at rest.
    if (one.job > 0 && one.jobEnds <= The<Clock>().DateSeconds())
      Record(reply, fmt::format("7002#{}#{}", name, std::exchange(one.job, std::uint8_t{0})));
    servants.push_back(Servant(reply.World<People>()[name], one));
  }
  // This waits for the loop because it needs the number of servants.
  reply.Push(3091, Standing(player, trade[player.name], servants.size()));
  reply.Push(3092, List16(servants));
}

}  // namespace Practice
