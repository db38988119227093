/*
 * Builds the court and answers what the halls ask about a person. Court() is made once from
 * written persons and generated strangers; each People starts as a copy of it and grows when an
 * unknown name is asked for. PersonOf turns a name into a Person, building the player afresh from
 * her own state. StrengthOf and MembersOfTeam know her by her id and work out everybody else from
 * level and id. The rankings and the choice of opponents rest on StrengthOf, so a change there
 * moves them all.
 */
#include "practice/friends/People.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <numeric>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "practice/family/House.h"
#include "practice/marriage/Wedding.h"
#include "practice/wardrobe/Costumes.h"
#include "practice/World.h"

namespace Practice {
namespace {

constexpr std::array<std::string_view, 20> surnames{"Shu",  "Wen", "Gao",  "Lin", "Mo",   "Hua", "Ning",
                                                    "Qiu",  "Su",  "Bai",  "He",  "Shen", "Fan", "Rong",
                                                    "Tang", "Yun", "Zhao", "Mei", "Ren",  "Pei"};
struct Manner {
  std::string_view title;
  std::uint8_t gender;
};
// Each title is a single word, because People::operator[] compares it with what stands before the
// first space of a name.
constexpr std::array<Manner, 12> manners{{{"Lady", 0},
                                          {"Lord", 1},
                                          {"Madam", 0},
                                          {"Captain", 1},
                                          {"Miss", 0},
                                          {"Master", 1},
                                          {"Aunt", 0},
                                          {"General", 1},
                                          {"Cousin", 0},
                                          {"Scholar", 1},
                                          {"Nurse", 0},
                                          {"Old", 1}}};
constexpr int strangers = 240;  // each title with each surname

/// In the order of the surnames, the second ten like the first.
constexpr std::array<std::string_view, 10> ladies{"s_5001", "s_3002", "s_2001", "s_2002", "s_1001",
                                                  "s_4003", "s_3001", "s_4009", "s_3009", "s_5003"},
    lords{"s_4012", "s_5002", "s_1003", "s_3005", "s_3012", "s_2012", "s_3003", "s_4007", "s_3010", "s_4005"};
// Four for either gender, as StrangerAt picks by index % 4.
constexpr std::array<std::string_view, 4> ladysDresses{"1401", "1402", "1404", "1406"},
    lordsDresses{"1400", "1403", "1405", "1400"};

std::string_view FaceOf(std::uint8_t gender, std::size_t number) {
  const auto& faces = gender ? lords : ladies;
  return faces[number % faces.size()];
}

/// Some of whom the player hears more often, around her own level or far from it.
struct Notable {
  std::string_view name;
  std::int16_t level;
};
constexpr Notable notables[]{{"Lord Shen", 29}, {"Lady Hua", 28}, {"Lord Bai", 26},  {"Lady Mo", 6},
                             {"Lord Fan", 32},  {"Lady Ning", 5}, {"Lady Zhao", 39}, {"Lord Lin", 4}};

/// A few have come far, most are where the player is or just behind her.
std::int16_t LevelOf(std::string_view name, int number) {
  // A notable has her written level whatever her number. The first 40 others fall from 97 to 31,
  // the rest from 30 to 2: number 20 gets 97 - 66 * 20 / 39 = 64, number 140 gets 30 - 28 * 100 /
  // 199 = 16.
  constexpr int highest = 97, grand = 40, lowest = 2, middle = 30;
  const auto* known = std::ranges::find(notables, name, &Notable::name);
  if (known != std::end(notables)) return known->level;
  return static_cast<std::int16_t>(number < grand ? highest - (highest - middle - 1) * number / (grand - 1)
                                                  : middle - (middle - lowest) * (number - grand) /
                                                                 (strangers - 1 - grand));
}

std::uint8_t RankAt(int level) {
  // Looks at every row, so the table needs no order. A level below every grade leaves rank 0.
  int rank = 0;
  for (const OfficialRankRow& row : ModelManager::GetJsonModel(YRDefine::JSON::official_rank))
    if (row.grade <= level) rank = std::max(rank, row.rank);
  return static_cast<std::uint8_t>(rank);
}

/// Two of seventeen belong to the Plum Court, one to nobody, the rest to the other families.
std::int32_t FamilyOf(int number) {
  // Slots 3 to 16 stand for fourteen ids in a row from lotus on: number 20 falls into slot 3,
  // which is lotus itself.
  constexpr int slots = 17;
  const int slot = number % slots;
  return slot == 0 ? 0 : slot <= 2 ? FamilyId::plumCourt : FamilyId::lotus + slot - 3;
}

Person StrangerAt(int number) {
  const auto index = static_cast<std::size_t>(number);
  const Manner manner = manners[index % manners.size()];
  // With number = 12 * q + r this is (13 * q + r) % 20. As 13 and 20 share no factor, each title
  // meets each surname once in the 240 numbers; without the added quotient it would meet only
  // five. Number 12 gives (1 + 12) % 20 = 13, Lady Rong.
  const std::size_t surname = (index / manners.size() + index) % surnames.size();
  const std::string name = fmt::format("{} {}", manner.title, surnames[surname]);
  const std::int16_t level = LevelOf(name, number);
  return {.name = name,
          .id = 10'100 + number,
          .gender = manner.gender,
          .level = level,
          .rank = RankAt(level),
          .vip = static_cast<std::uint8_t>(number % 7),
          .camp = static_cast<std::uint8_t>(1 + number % 2),
          .head = std::string(FaceOf(manner.gender, surname)),
          .dress = std::string((manner.gender ? lordsDresses : ladysDresses)[index % 4]),
          .charm = 53 * number % strangers * 12,
          .family = FamilyOf(number)};
}

std::vector<Person> MakeCourt() {
  using namespace FamilyId;  // NOLINT
  // Filled by position in the order of Person's fields, so a field added or moved there shifts
  // these rows. Rows that end early take the defaults: Su of the West Wing is online, with no tie
  // and no family.
  std::vector<Person> all{
      {"Lady Wen", 10'002, 0, 28, 4, 2, 1, "s_3002", "1402_0_3_0", "Tea first.", 240, 3, true, false,
       Tie::Friend, plumCourt},
      {"Old Hu", 10'023, 1, 41, 2, 0, 2, "s_4005", "1400_0_1_0", "In my day this was all willows.", 20, 12,
       true, false, Tie::Friend, crane},
      {"Plum Rain", 10'022, 0, 38, 8, 5, 1, "s_3002", "1402_0_5_0", "", 900, 41, false, true, Tie::Friend,
       plumCourt},
      {"Gao the Quiet", 10'003, 1, 34, 5, 0, 2, "s_5005", "1403_0_1_0", "...", 8, 0, true, false,
       Tie::Disliked, crane},
      {"Mei", 10'004, 0, 28, 3, 1, 1, "s_3001", "1402_0_1_0", "Has anybody seen my other shoe?", 52, 6, true,
       false, Tie::None, plumCourt},
      {"Su of the West Wing", 10'005, 0, 27, 3, 0, 2, "s_2002", "", "I know a shortcut.", 30, 2},
      {"Captain Rong", 10'021, 1, 36, 6, 0, 2, "s_3005", "1403_0_2_0", "My horse has a plan.", 80, 9},
      {"Su Min", 10'020, 0, 31, 4, 2, 1, "s_4003", "1402_0_2_0", "Looking for a balance.", 240, 15, true,
       false, Tie::None, plumCourt},
      {"Little Crane", 10'006, 0, 24, 2, 0, 1, "s_1001", "", "New here. Please be kind.", 4, 1},
      {"Lady Shu", 10'007, 0, 44, 9, 4, 2, "s_5001", "1402_0_6_0", "Beat me at the arena first.", 1300, 77,
       true, false, Tie::None, lotus},
      {"Master Pepper", 10'008, 1, 29, 3, 3, 1, "s_3004", "1403_0_1_0", "It is not too spicy.", 66, 8, true,
       false, Tie::None, plumCourt},
  };
  const std::size_t known = all.size();
  for (int number = 0; number < strangers; ++number) {
    Person one = StrangerAt(number);
    // Only the written persons can clash, for the strangers' names differ among themselves. Lady
    // Shu, Lady Wen and Captain Rong come up again and are dropped, which leaves 11 + 237 = 248.
    // The end is taken anew each time because push_back may move the vector.
    const auto end = all.begin() + static_cast<std::ptrdiff_t>(known);
    if (std::ranges::find(all.begin(), end, one.name, &Person::name) == end) all.push_back(std::move(one));
  }
  return all;
}

bool IsHerself(Reply& reply, const Person& one) { return one.id == reply.World<Player>().roleId; }

/// She has a card of each of these kinds, the better the further she has come.
std::int32_t CardAt(const Person& one, int place) {
  constexpr std::int32_t byStars[][5]{{1001, 1002, 1003, 1004, 1005},
                                      {2001, 2003, 2005, 2006, 2004},
                                      {3002, 3005, 3001, 3004, 3003},
                                      {4005, 4007, 4003, 4009, 4012},
                                      {5001, 5003, 5002, 5004, 5005}};
  // Every eight levels lead one row up and every second place one row down; the clamp keeps the
  // index within the five rows. The column moves with the place, so five places never hold the
  // same card twice. Id 10'221 at level 29 gets 4007, 4003 and then 3004.
  const int stars = std::clamp(one.level / 8 - place / 2, 0, 4);
  return byStars[stars][(one.id + place) % 5];
}

TeamStrength Part(const TeamStrength& whole, int parts) {
  return {whole.attackLow / parts, whole.attackHigh / parts, whole.defenceLow / parts,
          whole.defenceHigh / parts};
}

}  // namespace

// Built at the first call, so the rank table must be readable by then. What happens to a person
// belongs in the copy that People holds.
const std::vector<Person>& Court() {
  static const std::vector<Person> court = MakeCourt();
  return court;
}

People::People() : all(Court()) {}

// The reference holds only until another newcomer is added, since emplace_back may move all
// persons. A newcomer keeps the defaults of Person, id 10'099 among them, except for what is set
// below.
Person& People::operator[](std::string_view name) {
  const auto known = std::ranges::find(all, name, &Person::name);
  if (known != all.end()) return *known;
  Person& newcomer = all.emplace_back(Person{std::string(name)});
  // A name without a space is compared whole. Captain Xu would get gender 1 from the title; an
  // unknown title gives 0.
  const auto* title = std::ranges::find(manners, name.substr(0, name.find(' ')), &Manner::title);
  newcomer.gender = title == manners.end() ? 0 : title->gender;
  // The sum of the characters serves as the number, so the same name leads to the same face
  // whenever it is made.
  newcomer.head = FaceOf(newcomer.gender, std::accumulate(name.begin(), name.end(), std::size_t{0}));
  if (newcomer.gender == 1) newcomer.dress = "1403";
  return newcomer;
}

// Takes what stands before the first underscore: 1402 from 1402_0_3_0.
std::string Person::Costume() const { return std::string(Fields{dress, "_"}[0]); }

// Gives a copy, so a lasting change must be made in People. Asking for an unknown name adds that
// person there, and so to ByStrength as well.
Person PersonOf(Reply& reply, std::string_view name) {
  const auto& player = reply.World<Player>();
  if (!name.empty() && name != player.name) return reply.World<People>()[name];
  return {.name = player.name,
          .id = player.roleId,
          .gender = player.gender,
          .level = player.level,
          .rank = player.officerRank,
          .vip = player.vipLevel,
          .camp = player.camp,
          .head = "",
          .dress = player.Dress(),
          .motto = player.signature,
          .charm = player.charm,
          .family = player.family};
}

// For others the level alone decides: level 20 gives 20 * 238 / 2 = 2380 at least and 2975 at
// most, for attack and defence alike.
TeamStrength StrengthOf(Reply& reply, const Person& one) {
  if (IsHerself(reply, one))
    return StrengthOfTeam(reply.World<Player>(), reply.World<Cards>(), reply.World<Costumes>(),
                          reply.World<Wedding>());
  // About as much as a player of that level has in her cards; the best blow is a quarter better.
  const std::int32_t least = one.level * (7 * one.level + 98) / 2, most = least * 5 / 4;
  return {least, most, least, most};
}

std::vector<TeamMember> MembersOfTeam(Reply& reply, const Person& one) {
  if (IsHerself(reply, one)) return MembersOfTeam(reply.World<Player>(), reply.World<Cards>());
  constexpr int most = 5;
  const TeamStrength whole = StrengthOf(reply, one);
  int left = std::min(ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[one.level].team, most);
  TeamStrength rest = whole;
  std::vector<TeamMember> members;
  for (int place = 0; left > 0; ++place, --left) {
    // The first is the strongest, and together they are what her team is said to be.
    const auto part = [&](std::int32_t value) { return left == 1 ? value : value * 3 / (2 * left + 1); };
    // Each takes 3 / (2 * left + 1) of what is left and the last takes the remainder, so rounding
    // loses nothing. A whole of 1100 for five becomes 300, 266, 228, 183 and 123.
    const TeamStrength strength{part(rest.attackLow), part(rest.attackHigh), part(rest.defenceLow),
                                part(rest.defenceHigh)};
    rest.attackLow -= strength.attackLow;
    rest.attackHigh -= strength.attackHigh;
    rest.defenceLow -= strength.defenceLow;
    rest.defenceHigh -= strength.defenceHigh;
    const std::int32_t card = CardAt(one, place);
    // Each id in CardAt needs a row here, as the result is used at once. The cast gives std::min
    // two values of one type.
    const auto highest = static_cast<std::int16_t>(YRUtils::FindCardRow(card, 1)->maxlevel);
    members.push_back({.card = card,
                       .level = std::min(one.level, highest),
                       .strength = strength,
                       .byEquipment = Part(strength, 8),
                       .byTreasure = Part(strength, 16)});
  }
  return members;
}

std::int32_t RenownOf(Reply& reply, const Person& one) {
  if (IsHerself(reply, one)) return reply.World<Player>().renown;
  const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
  // Rank 0 is answered without the table. Above it, level 20 adds 60 to the prestige of the rank.
  return one.rank == 0 ? 0 : static_cast<std::int32_t>(ranks[one.rank].prestige) + 3 * one.level;
}

std::vector<Person> ByStrength(Reply& reply) {
  // A copy, so that sorting leaves the order in People alone. The player is added last and the
  // sort is stable, so she stands behind those who equal her.
  std::vector<Person> all = reply.World<People>().all;
  all.push_back(PersonOf(reply, ""));
  std::ranges::stable_sort(all, std::greater(),
                           [&](const Person& one) { return StrengthOf(reply, one).attackLow; });
  return all;
}

std::vector<Person> FairOpponents(Reply& reply, std::vector<Person> among, std::size_t turn) {
  constexpr std::size_t atOnce = 5, turns = 3;
  // The target is 88 percent of her lower attack, 4400 for 5000; those nearest to it on either
  // side come first.
  const std::int32_t fair = StrengthOf(reply, PersonOf(reply, "")).attackLow * 88 / 100;
  std::erase_if(among, [&](const Person& one) { return IsHerself(reply, one); });
  std::ranges::stable_sort(
      among, {}, [&](const Person& one) { return std::abs(StrengthOf(reply, one).attackLow - fair); });
  // Turns go round in threes: turn 4 is like turn 1 and begins at index 5. With fewer than 15 to
  // choose from, every turn begins at the front.
  const std::size_t first = among.size() < turns * atOnce ? 0 : turn % turns * atOnce;
  return {among.begin() + static_cast<std::ptrdiff_t>(first),
          among.begin() + static_cast<std::ptrdiff_t>(std::min(first + atOnce, among.size()))};
}

bool IsTooStrongForHer(Reply& reply, const Person& one) {
  // With 5000 of her own, 6000 is not yet too strong and 6001 is.
  return StrengthOf(reply, one).attackLow > StrengthOf(reply, PersonOf(reply, "")).attackLow * 6 / 5;
}

}  // namespace Practice
