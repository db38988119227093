#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"
#include "practice/cards/TeamStrength.h"

/// Everybody at court: who they are and what ties them to the player. Whatever hall she meets them in, all
/// that it tells of them comes from here.
namespace Practice {

enum class Tie : std::uint8_t { None, Friend, Disliked };

struct Person {
  std::string name;
  std::int32_t id = 10'099;
  std::uint8_t gender = 0;
  std::int16_t level = 20;
  std::uint8_t rank = 3, vip = 2, camp = 1;
  std::string head = "s_2001", dress, motto = "Tea first.";
  std::int32_t charm = 240, likes = 3;
  bool isOnline = true, isLiked = false;
  Tie tie = Tie::None;
  std::int32_t family = 0;  // its id, 0 for none

  /// What she wears, without its colours.
  std::string Costume() const;
};

struct People {
  std::vector<Person> all;  // those whom the player knows first, then the highest levels
  People();
  /// Makes the person when the name is new.
  Person& operator[](std::string_view name);
};
/// They all as the palace begins.
const std::vector<Person>& Court();
/// Those whom one meets in every hall.
inline constexpr std::array<std::string_view, 7> courtiers{"Lady Wen", "Lord Shen", "Lady Hua", "Lord Bai",
                                                           "Lady Mo",  "Lord Fan",  "Lady Ning"};

/// The player stands among the others as herself, under her name or "".
Person PersonOf(Reply& reply, std::string_view name);
/// Her team or theirs, as every list shows it and as it fights.
TeamStrength StrengthOf(Reply& reply, const Person& one);
std::vector<TeamMember> MembersOfTeam(Reply& reply, const Person& one);
std::int32_t RenownOf(Reply& reply, const Person& one);
/// The player and all others, the strongest first.
std::vector<Person> ByStrength(Reply& reply);
/// Some with whom she can measure herself: nearly as strong as she is, and one or the other stronger. At the
/// next turn they are others.
std::vector<Person> FairOpponents(Reply& reply, std::vector<Person> among, std::size_t turn = 0);
/// She would need more than luck.
bool IsTooStrongForHer(Reply& reply, const Person& one);

/// Friends at last: she stands in the list of friends from now on.
void Befriend(Reply& reply, Person& person);

}  // namespace Practice
