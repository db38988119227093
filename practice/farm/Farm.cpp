/*
 * Runs the player's farm and those of her friends. Farms are kept by their owner's name, with ""
 * for the player's own, and FarmOf makes one when it is first asked for. No timer drives growth: a
 * plot stores the moment when it is ripe, and IsRipe, CareFor and IsToSteal work out its state
 * from the clock. Handlers get their plot from OwnPlot, check it, take the payment, change it and
 * push it to the client with ShowPlot. Friends' farms catch up when they are shown.
 */
#include "practice/farm/Farm.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Farm.h"
#include "data/config/Items.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/farm/Records.h"
#include "practice/friends/People.h"
#include "practice/Goods.h"
#include "practice/player/Newcomer.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr int watering = 1, weeding = 2;

// The present moment in seconds, not the start of the day.
std::int64_t Today() { return The<Clock>().DateSeconds(); }
const FarmSeedRow& SeedOf(const Plot& plot) {
  return ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(plot.seed);
}
// The seed is checked too, because an empty plot may have a ripe time that is long past.
bool IsRipe(const Plot& plot) { return plot.seed > 0 && plot.ripe <= Today(); }

// A plant wants water from the moment it is sown, and weeding once it was watered and less than
// half its time is left: with 600 seconds to grow, in the last 300. After both, or when ripe, it
// wants nothing.
int CareFor(const Plot& plot) {
  if (plot.seed == 0 || IsRipe(plot)) return 0;
  if (plot.cared == 0) return watering;
  return plot.cared == 1 && plot.ripe - Today() < SeedOf(plot).c / 2 ? weeding : 0;
}
// A crop can be robbed once; the mark goes when the plot is cleared or sown anew.
bool IsToSteal(const Plot& plot) { return IsRipe(plot) && !plot.isRobbed; }

Bytes PlotFields(int number, const Plot& plot) {
  return {U8(number),     U8(plot.land),     U8(plot.level),   I16(plot.seed),
          I32(plot.ripe), U8(CareFor(plot)), U8(plot.fitness), U8(IsToSteal(plot) ? 1 : 0)};
}
void ShowPlot(Reply& reply, int number, const Plot& plot) {
  reply.Push(3068, List32({PlotFields(number, plot)}));
}

/// Her open plot, or nothing: the request is refused then.
Plot* OwnPlot(Reply& reply, std::string_view owner, int number) {
  auto& plots = FarmOf(reply, owner).plots;
  // Uses find because [] would add the plot, and so open it without payment.
  const auto plot = plots.find(number);
  if (plot == plots.end()) return reply.Refuse(notAllowed), nullptr;
  return &plot->second;
}

bool PayCode(Reply& reply, std::string_view code) {
  // "E_50" costs 50 yuanbao; with another first part the number is taken as silver.
  const Fields price{code, "_"};
  return Pay(reply, price[0] == "E" ? Coin::Yuanbao : Coin::Silver, price.Number(1));
}

void Note(Reply& reply, std::string_view owner, std::string info) {
  // An empty name and type 2 mark an event, whose info is a message id and its values joined by
  // "#". Words that somebody wrote have type 1 and a name.
  FarmOf(reply, owner).board.push_back({Today(), "", 2, std::move(info)});
}

// New farms.

constexpr int seeds[]{7101, 7202, 7303, 7104, 7205, 7306, 7102, 7203, 7304, 7105, 7206, 7301};

/// Sown a while ago.
void SowFriends(Plot& plot, std::int64_t kind) {
  // The land and its level outlast the crop. The remainder lets kind run past the end of the
  // seeds, so 12 is the first again.
  plot = {.land = plot.land, .level = plot.level, .seed = seeds[kind % std::ssize(seeds)]};
  // Two thirds of the time are left, as if a third had gone by.
  plot.ripe = Today() + SeedOf(plot).c * 2 / 3;
}

/// A friend grows something different in every plot.
FarmLand FriendsFarm(const Person& owner) {
  FarmLand farm;
  // A friend at level 20 has 6 plots, one at level 5 gets the least, 3.
  const int open = std::clamp(owner.level / 3, 3, 12);
  for (int number = 1; number <= open; ++number) {
    // Plots 1 to 4 have land 1, 5 to 8 land 2, 9 to 12 land 3.
    Plot plot{.land = (number - 1) / 4 + 1, .level = 1 + number % 3};
    SowFriends(plot, number + owner.id);
    // Two plots of three are ripe at once, so there is something to steal on a first visit; every
    // third one still grows.
    if (number % 3 != 0) plot.ripe = Today();
    farm.plots[number] = plot;
  }
  farm.board.push_back({Today() - 7200, "Plum Rain", 1, "Your beds look lovely."});
  return farm;
}

/// What has been ripe for an hour is harvested, and something else is sown. That happens while nobody looks.
void WorkOnFriendsFarm(FarmLand& farm) {
  constexpr std::int64_t leisure = 3600;
  // Moves on to the seed that follows in the list: 7206 gives way to 7301, and that to 7101.
  // ShowNeighbours and ShowFarm call this, but Steal and Help don't, so a crop the player has just
  // been shown isn't replaced when she reaches for it.
  for (auto& [number, plot] : farm.plots)
    if (IsRipe(plot) && plot.ripe + leisure <= Today())
      SowFriends(plot, std::ranges::find(seeds, plot.seed) - std::begin(seeds) + 1);
}

FarmLand NewFarm() {
  FarmLand farm;
  // Ripe and fully cared for, so that there is a harvest right away.
  farm.plots[1] = {.seed = 7101, .ripe = Today(), .cared = 2, .fitness = 90};
  farm.plots[2] = {};
  farm.board = {{Today() - 86'400, "", 2, "4001#Plum Rain"},
                {Today() - 3600, "Lady Wen", 1, "Who planted this pak choi? It is enormous."},
                {Today() - 600, "", 2, "4004#7001"}};
  return farm;
}

const Newcomer emptyPlots{[](Services& world) {
  // Puts the farm in place directly. FarmOf then finds it and neither calls NewFarm nor gives the
  // seeds that come with it.
  FarmLand& farm = world.Get<Farms>().byOwner[""];
  farm = {};
  farm.plots[1] = farm.plots[2] = {};
}};

// Her own plots.

void Sow(Reply& reply, std::uint8_t number, std::int16_t seed) {
  Plot* const plot = OwnPlot(reply, "", number);
  if (!plot) return;
  if (plot->seed != 0) return reply.Refuse(fieldIsSown);
  // Taken after the checks, so a refused sowing costs no seed.
  if (!TakeItem(reply, seed)) return;
  plot->seed = seed;
  plot->ripe = Today() + SeedOf(*plot).c;
  plot->cared = 0;
  // Watering and weeding add 20 each, so a plant that the player tends both times reaches 100.
  plot->fitness = 60;
  ShowPlot(reply, number, *plot);
  constexpr double aWhile = 90;
  reply.Later(aWhile, [number](Reply& later) {
    // Looks the plot up again, since much can happen in 90 seconds. If it was watered, cleared or
    // is ripe by then, CareFor gives something else and the neighbour does nothing.
    Plot& thirsty = FarmOf(later, "").plots[number];
    if (CareFor(thirsty) != watering) return;
    thirsty.cared = 1;
    Note(later, "", "4001#Lady Wen");
  });
}

void Fertilise(Reply& reply, std::uint8_t number, std::int16_t item) {
  Plot* const plot = OwnPlot(reply, "", number);
  if (!plot) return;
  if (plot->seed == 0) return reply.Refuse(nothingSown);
  if (IsRipe(*plot)) return reply.Refuse(plantIsRipe);
  if (!TakeItem(reply, item)) return;
  const std::string& seconds = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item].base;
  // No earlier than now: 3600 seconds of fertiliser on a plant that needs 500 make it ripe at
  // once, and the rest is lost.
  plot->ripe = std::max(Today(), plot->ripe - YRUtils::ToNumber(seconds));
  ShowPlot(reply, number, *plot);
}

void Clear(Reply& reply, int number, Plot& plot) {
  // Builds a new plot from land and level alone, which drops the seed, the care and the mark of a
  // theft together.
  plot = {.land = plot.land, .level = plot.level};
  ShowPlot(reply, number, plot);
}

void Harvest(Reply& reply, std::uint8_t number) {
  Plot* const plot = OwnPlot(reply, "", number);
  if (!plot) return;
  if (!IsRipe(*plot)) return reply.Refuse(plot->seed == 0 ? nothingSown : notReadyYet);
  // Must be fetched before Clear, which removes the seed that leads to this row.
  const FarmSeedRow& seed = SeedOf(*plot);
  const Fields yield{seed.d, "_"};
  constexpr int forEachLevel = 20;
  // The yield holds item, count and the percentage on the land that suits the seed. With
  // "7001_10_120" on suitable land of level 3 that is 120 + 40 = 160 percent, so 16 pieces; on
  // other land 140 percent, so 14. Fractions are dropped.
  const std::int64_t percent =
      (seed.b == plot->land ? yield.Number(2) : 100) + forEachLevel * (plot->level - 1);
  const std::int64_t count = yield.Number(1) * percent / 100;
  Clear(reply, number, *plot);
  CountFeat(reply, static_cast<int>(yield.Number(0)), static_cast<int>(count));
  reply.Add(Given(reply, fmt::format("D_{}_{}", yield[0], count)), Text(""));
}

void Uproot(Reply& reply, std::uint8_t number) {
  // Nothing is given back for the crop, and an empty plot is accepted as well.
  if (Plot* const plot = OwnPlot(reply, "", number)) Clear(reply, number, *plot);
}

/// Gives the wages of a watering or weeding, or refuses.
void Care(Reply& reply, int number, Plot& plot) {
  // Help relies on this refusal: it reads the error code to learn whether anything was done.
  if (CareFor(plot) == 0) return reply.Refuse(plantIsFine);
  ++plot.cared;
  plot.fitness = std::min(plot.fitness + 20, 100);
  ShowPlot(reply, number, plot);
  reply.Add(Given(reply, "A_50"), Given(reply, "B_10"));
}

void OpenPlot(Reply& reply, std::uint8_t number) {
  auto& plots = FarmOf(reply, "").plots;
  const FarmFieldRow& row = ModelManager::GetJsonModel(YRDefine::JSON::mansion_field)[number];
  const auto& player = reply.World<Player>();
  // The first character of the condition picks the measure and the rest is the number: "A10" asks
  // for level 10, another letter for that VIP level.
  const std::int64_t needed = YRUtils::ToNumber(std::string_view(row.d).substr(1));
  const int reached = row.d.starts_with('A') ? player.level : player.vipLevel;
  if (reached < needed) return reply.Refuse(notFarEnough);
  if (plots.contains(number)) return reply.Refuse(alreadyHers);
  // Comes last of the checks, so a plot out of reach or already open costs nothing.
  if (!PayCode(reply, row.c)) return;
  plots[number] = {.land = row.b};
  CountFeat(reply, featOpenPlot);
  ShowFarm(reply, "");
  ShowPlot(reply, number, plots[number]);
}

void ChangeLand(Reply& reply, int number, int land, int level) {
  Plot* const plot = OwnPlot(reply, "", number);
  if (!plot) return;
  const FarmLandRow& row =
      ModelManager::GetJsonModel(YRDefine::JSON::mansion_fieldv).GetModelTypeByLevel(level, land);
  // A row whose a is 0 counts as none, which is tested before its price is used.
  if (row.a == 0) return reply.Refuse(noneLeft);
  // Applies to the same land only. A change to another land is allowed from a higher level, and
  // request 1397 then starts it at level 1. The crop stays either way.
  if (plot->land == land && plot->level >= level) return reply.Refuse(alreadyDone);
  if (!PayCode(reply, row.c)) return;
  plot->land = land;
  plot->level = level;
  constexpr int best = 5;
  if (level == best) CountFeat(reply, featBestLand);
  ShowPlot(reply, number, *plot);
}

// Among neighbours.

void ShowNeighbours(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Person& person : reply.World<People>().all) {
    if (person.tie != Tie::Friend) continue;
    FarmLand& farm = FarmOf(reply, person.name);
    // Has to run before the two checks below, or they would tell of crops that are harvested by
    // now.
    WorkOnFriendsFarm(farm);
    const auto& plots = farm.plots;
    const bool toSteal = std::ranges::any_of(plots, [](const auto& plot) { return IsToSteal(plot.second); });
    const bool toPick = std::ranges::any_of(plots, [](const auto& plot) { return CareFor(plot.second) > 0; });
    // The first field is 1 for nothing to do, 2 for care, 3 for stealing and 4 for both.
    rows.push_back({U8(1 + (toPick ? 1 : 0) + (toSteal ? 2 : 0)), Text(person.name), U8(person.gender),
                    Text(person.head), U8(person.vip), I32(person.id)});
  }
  reply.Push(3070, List32(rows));
}

void Steal(Reply& reply, std::string_view owner, std::uint8_t number) {
  Plot* const plot = OwnPlot(reply, owner, number);
  if (!plot) return;
  if (!IsToSteal(*plot)) return reply.Refuse(noLongerThere);
  // The crop itself stays in the plot; the thief gets a single piece of it.
  plot->isRobbed = true;
  const std::string award = fmt::format("D_{}_1", Fields{SeedOf(*plot).d, "_"}[0]);
  Note(reply, owner, fmt::format("4003#{}#{}", reply.World<Player>().name, award));
  ShowPlot(reply, number, *plot);
  CountFeat(reply, featSteal);
  reply.Add(Given(reply, award));
}

void Help(Reply& reply, std::string_view owner, std::uint8_t number) {
  Plot* const plot = OwnPlot(reply, owner, number);
  if (!plot) return;
  const std::string& name = reply.World<Player>().name;
  const std::string_view crop = Fields{SeedOf(*plot).d, "_"}[0];
  // Noted before Care, which raises the count that CareFor goes by; afterwards a watering couldn't
  // be told from a weeding.
  const bool waters = CareFor(*plot) == watering;
  Care(reply, number, *plot);
  // Without this a refused visit would still be written on the board and count as help.
  if (reply.errorCode != 0) return;
  Note(reply, owner, waters ? fmt::format("4001#{}", name) : fmt::format("4002#{}#{}", name, crop));
  CountFeat(reply, featHelp);
}

void ShowFarmBoard(Reply& reply, std::string_view owner) {
  std::vector<Bytes> rows;
  for (const BoardNote& note : FarmOf(reply, owner).board)
    rows.push_back({I32(note.time), Text(note.name), U8(note.type), Text(note.info)});
  reply.Push(3069, List32(rows));
}

void Write(Reply& reply, std::string_view owner, std::string_view words) {
  const std::string& name = reply.World<Player>().name;
  auto& board = FarmOf(reply, owner).board;
  // Looked up before the new note is added, which would otherwise be found itself. The award is
  // for her first words on each board; events don't count, as their name is empty.
  const bool isFirst = std::ranges::find(board, name, &BoardNote::name) == board.end();
  board.push_back({Today(), name, 1, std::string(words)});
  ShowFarmBoard(reply, owner);
  reply.Add(isFirst ? Given(reply, "A_20") : Text(""));
}

const Answers farmAnswers{
    {1390, ShowRecords},
    {1391, Sow},
    {1392, Fertilise},
    {1393, Harvest},
    {1394,
     [](Reply& reply, std::uint8_t number) {
       if (Plot* const plot = OwnPlot(reply, "", number)) Care(reply, number, *plot);
     }},
    {1395, Uproot},
    {1396, OpenPlot},
    {1397, [](Reply& reply, std::uint8_t number, std::uint8_t land) { ChangeLand(reply, number, land, 1); }},
    {1398,
     [](Reply& reply, std::uint8_t number) {
       // Asks for the next level of the same land, so ChangeLand does the checking and the payment
       // for both requests.
       if (const Plot* const plot = OwnPlot(reply, "", number))
         ChangeLand(reply, number, plot->land, plot->level + 1);
     }},
    {1399, ShowNeighbours},
    {1400, ShowFarm},
    {1401, Steal},
    {1402, ShowFarmBoard},
    {1403, Write},
    {1404, Help},
    {1407,
     [](Reply& reply, std::uint8_t number) {
       if (const Plot* const plot = OwnPlot(reply, "", number)) ShowPlot(reply, number, *plot);
     }},
};

}  // namespace

// Finds the owner's farm or makes it: a friend's from her level and id, the player's from NewFarm
// together with a gift of seeds. Since the farm is kept from then on, the gift comes once.
FarmLand& FarmOf(Reply& reply, std::string_view owner) {
  auto& farms = reply.World<Farms>().byOwner;
  if (const auto known = farms.find(owner); known != farms.end()) return known->second;
  if (!owner.empty()) return farms.emplace(owner, FriendsFarm(reply.World<People>()[owner])).first->second;
  // Something to begin with lies in the shed.
  Given(reply, "D_7101_4,D_7201_3,D_7301_3,D_7105_2,D_7401_3,D_7402_1");
  return farms.emplace("", NewFarm()).first->second;
}

void ShowFarm(Reply& reply, std::string_view owner) {
  FarmLand& farm = FarmOf(reply, owner);
  // The player's own farm is left out, as her ripe crops wait for her.
  if (!owner.empty()) WorkOnFriendsFarm(farm);
  std::vector<Bytes> rows;
  for (const auto& [number, plot] : farm.plots) rows.push_back(PlotFields(number, plot));
  reply.Push(3067, List32(rows));
}

}  // namespace Practice
