#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The other players, and what ties them to ours.
namespace Practice {

enum class Tie : std::uint8_t { None, Friend, Disliked };

struct Person {
  std::string name;
  std::int32_t id = 10'099;
  std::uint8_t gender = 0;
  std::int16_t level = 32;
  std::uint8_t rank = 4, vip = 2, camp = 1;
  std::string head = "s_2001", dress, motto = "Tea first.";
  std::int32_t charm = 240, likes = 3;
  bool isOnline = true, isLiked = false;
  Tie tie = Tie::None;

  std::int32_t Attack() const { return level * 28; }
  std::int32_t Defence() const { return level * 22; }
};

struct People {
  std::vector<Person> all;
  People();
  /// Makes the person when the name is new.
  Person& operator[](std::string_view name);
};

/// Friends at last: she stands in the list of friends from now on.
void Befriend(Reply& reply, Person& person);

}  // namespace Practice
