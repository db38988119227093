/*
 * Checks that a side's record is complete and turns it into the order in which its fighters come
 * on. Places count from 1.
 */
#include "module/battle/LineUp.h"

bool HasAllCards(const FightSide& side) {
  for (int place = 1; place <= side.team.count; ++place)
    if (!side.team.cards.contains(place)) return false;
  return true;
}

std::vector<Fighter> LineUp(const FightSide& side) {
  const auto firstOf = [](const std::vector<std::string>& ids) {
    return ids.empty() ? std::string_view() : std::string_view(ids.front());
  };
  std::vector<Fighter> fighters{
      {Fighter::Kind::Leader, nullptr, side.base_value, side.base_value, firstOf(side.dress_skills)}};
  if (!side.wife_name.empty())
    fighters.push_back({Fighter::Kind::Partner, nullptr, side.wife_base_value, side.wife_base_value, ""});
  // Cards at places outside 1 to the count are passed over: with a count of 3, a card at place 4
  // never fights.
  for (const auto& [place, card] : side.team.cards)
    if (place >= 1 && place <= side.team.count)
      fighters.push_back(
          {Fighter::Kind::Card, &card, card.base_value, card.value, card.own ? firstOf(card.own->ids) : ""});
  return fighters;
}
