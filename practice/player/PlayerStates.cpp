/*
 * Turns the player, her cards and her bag into the messages that the client reads, one function
 * for each state number. The functions take the parts of the world they need as parameters and
 * write the fields in a fixed order. Besides this, the code watches the number of further team
 * places after level or rank have changed and pushes 3004 when it differs from the one last noted.
 */
#include <algorithm>
#include <optional>
#include <set>

#include "data/config/Levels.h"
#include "data/config/TeamPlaces.h"
#include "practice/Answers.h"
#include "practice/cards/TeamStrength.h"
#include "practice/marriage/Wedding.h"
#include "practice/States.h"
#include "practice/wardrobe/Costumes.h"
#include "practice/World.h"

/// The player herself, her cards and her bag.
namespace Practice {
namespace {

Bytes Attributes(const Player& player, const Cards& cards, const Costumes& costumes, const Wedding& wedding) {
  // The strength of the team is computed anew for each message from cards, costumes and wedding;
  // attack and defence of her own come from the row of her level alone.
  const TeamStrength team = StrengthOfTeam(player, cards, costumes, wedding);
  const LevelRow& own = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[player.level];
  // The fields carry no names, so their order and widths are the format. A constant such as the
  // empty text holds its place and cannot be dropped without shifting all that follows.
  return {U8(player.gender),
          I16(player.level),
          I32(player.exp),
          I32(player.silver),
          I32(player.boundSilver),
          U8(player.officerRank),
          I32(player.renown),
          I32(player.achievement),
          I32(player.honour),
          I32(player.arenaTokens),
          Text(""),
          U8(player.vipLevel),
          I32(player.charm),
          Text(player.title),
          Text(player.specialTitle),
          I32(player.roleId),
          U8(player.camp),
          I32(player.family),
          Text(player.signature),
          Text(player.clothes),
          I32(own.attack),
          I32(own.defense),
          I32(team.attackLow),
          I32(team.attackHigh),
          I32(team.defenceLow),
          I32(team.defenceHigh),
          U8(player.team),
          I64(player.prince)};
}

/// Places in the team beside those of her level. They open with her level and her rank.
int FurtherPlaces(const Player& player) {
  return static_cast<int>(std::ranges::count_if(
      ModelManager::GetJsonModel(YRDefine::JSON::posconfig), [&](const PosConfigRow& place) {
        // Both conditions must hold: a place for level 30 and rank 2 does not count for a player
        // of level 35 and rank 1.
        return place.lv <= player.level && place.rank <= player.officerRank;
      }));
}

struct ToldPlaces {
  std::optional<int> last;  // nothing before the login, which tells them
};
const Consequence placesAreTold{[](Reply& reply) {
  const int now = FurtherPlaces(reply.World<Player>());
  // While nothing is noted yet, value_or gives now itself, so the first look pushes nothing. The
  // number is noted only after the comparison, which would otherwise never find a difference.
  if (reply.World<ToldPlaces>().last.value_or(now) != now) reply.PushState(3004);
  reply.World<ToldPlaces>().last = now;
}};

Bytes CardList(const Cards& cards) {
  std::vector<Bytes> rows;
  for (const Card& card : cards.all) rows.push_back(CardFields(card));
  return List16(rows);
}

Bytes ItemList(const Items& items) {
  std::vector<Bytes> rows;
  for (const Item& item : items.all) rows.push_back({I16(item.bagIndex), I16(item.id), I16(item.count)});
  return List16(rows);
}

/// The companions that she has ever had.
struct Catalogue {
  std::set<std::int32_t> companions;
};
Bytes StarCatalogue(const Cards& cards, Catalogue& known) {
  // The cards are entered when the client asks, not when they arrive. Entries are never taken out
  // here, so a companion stays listed after her card is gone, and the set keeps an id once however
  // many cards share it.
  for (const Card& card : cards.all)
    if (card.type == 1) known.companions.insert(card.id);
  std::vector<Bytes> ids;
  for (const std::int32_t id : known.companions) ids.push_back(I32(id));
  return List16(ids);
}

const States playerStates{
    StatesFor::Login,
    {
        {3001, [](const Player& player) { return I32(player.yuanbao); }},
        {3003, Attributes},
        // Room in the bag, further teams, raid refreshes, salary and renown taken,
        // rewards taken, chat bubble.
        {3004,
         [](const Player& player) {
           // The places come from the same function that placesAreTold compares, so a push follows
           // exactly when this number has changed since it was last noted.
           return Bytes{I16(player.bagPlaces),
                        U8(FurtherPlaces(player)),
                        I32(0),
                        U8(player.salaryTaken),
                        U8(0),
                        I32(player.achievementsRewarded),
                        I16(player.bubble)};
         }},
        {3079, [](const Cards& cards) { return I32(static_cast<std::int64_t>(cards.all.size())); }},
    }};

const States playerStatesOnRequest{
    StatesFor::Request,
    {
        {3008, ItemList},
        {3012, [](const Player& player) { return Bytes{I16(player.level), I32(player.exp)}; }},
        {3013, [](const Player& player) { return I32(player.exp); }},
        {3014, [](const Player& player) { return Bytes{I32(player.silver), I32(player.boundSilver)}; }},
        {3023, CardList},
        {3024, StarCatalogue},
    }};

}  // namespace

// One row of CardList, kept outside the unnamed namespace so that other files can send a card in
// the same form. The id goes out twice, before the type and after the skill, and both positions
// belong to the row.
Bytes CardFields(const Card& card) {
  return {I64(card.uuid),    I32(card.id),    U8(card.type), I16(card.level),      I32(card.exp),
          Text(card.places), I16(card.skill), I32(card.id),  I16(card.awakenSkill)};
}

}  // namespace Practice
