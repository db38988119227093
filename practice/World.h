#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/Bytes.h"

/// What the practice server remembers of its one player while it runs: a lady of the seventh grade with a
/// little of everything. Features keep their own plain structs beside these, in their own files:
/// `reply.World<Farm>()` makes one on first use.
namespace Practice {

struct Player {
  std::int32_t roleId = 10001;
  std::string name = "Lan Yue";
  std::uint8_t gender = 0;  // 0 female, 1 male
  bool hasRole = true;      // without one, the login leads to role creation,
  bool hasRetinue = true;   // and without her first card to its choice
  bool isNew = false;       // the guide leads her first steps

  std::int16_t level = 30;
  std::int32_t exp = 1200;
  std::uint8_t officerRank = 5;
  bool salaryTaken = false;  // that of the day
  std::uint8_t vipLevel = 3;
  std::int32_t vipExp = 400;
  std::uint8_t camp = 1;       // east palace
  std::int32_t family = 71;    // Plum Court
  std::int16_t bubble = 1002;  // around her lines in the chat
  std::string signature = "The pond is frozen, the tea is not.";
  std::string clothes;              // "" as she has come, see `Dress`
  std::string title, specialTitle;  // those that she wears

  std::int32_t yuanbao = 2000, silver = 300'000, boundSilver = 50'000;
  std::int32_t firstRecharge = 1;         // 0 not yet, 1 its gift waits, -1 taken
  std::int32_t achievementsRewarded = 0;  // up to these points
  std::int32_t renown = 2100, honour = 800, achievement = 120, arenaTokens = 60, charm = 90;

  std::int16_t bagPlaces = 200;  // beyond the first 200
  std::uint8_t team = 1;
  std::int64_t prince = 0;

  std::int32_t AllSilver() const { return silver + boundSilver; }
  /// What she wears, with its colours; at first what everyone does.
  std::string Dress() const { return !clothes.empty() ? clothes : gender == 1 ? "1400" : "1401"; }
};

struct Card {
  std::int64_t uuid;
  std::int32_t id;
  std::uint8_t type = 1;  // role, jewel, dress, pet, treasure
  std::int16_t level = 1;
  std::string places = "0,0,0";  // in each of the three teams
  std::int32_t exp = 0;
  std::int16_t skill = 0, awakenSkill = 0;

  bool operator==(const Card&) const = default;
};

/// As the pushes tell of it.
Bytes CardFields(const Card& card);

struct Cards {
  std::vector<Card> all{
      {1, 5001, 1, 30, "1,1,0", 0, 1011},
      {2, 4005, 1, 28, "2,0,0"},
      {3, 4007, 1, 25, "3,0,0"},
      {4, 3002, 1, 20, "4,0,0"},
      {5, 3005, 1, 12},
      {6, 2001, 1, 5},
      {7, 1001, 1, 1},
      {8, 1003, 1, 1},
      {9, 24001, 2, 10, "1,0,0", 0, 2011},
      {10, 23001, 2, 5},
      {11, 22001, 2, 1},
  };
};

struct Item {
  std::int16_t bagIndex, id, count;
};

struct Items {
  std::vector<Item> all{
      {1, 1004, 3},
      {2, 1005, 2},
      {3, 1006, 1},
      {4, 1041, 12},
      {5, 1045, 5},
      {6, 1301, 1},
      {7, 2022, 2},
      {8, 6401, 1},
      {9, 1105, 1},
      {10, 21011, 3},
      {11, 22011, 1},
      {12, 6001, 85},
      {13, 6011, 12},
      {14, 6301, 1},
      {15, 3011, 2},
      {16, 21012, 4},
      {17, 21021, 1},
      {18, 22012, 4},
      {19, 22021, 1},
      // For her costumes.
      {20, 1801, 20},
      {21, 1811, 10},
      {22, 1812, 10},
      {23, 1813, 3},
      {24, 1814, 2},
      // Fragments: one treasure lacks its last, another can be composed, a third waits to be gathered.
      {25, 6302, 1},
      {26, 6304, 1},
      {27, 6305, 2},
      {28, 6306, 1},
      {29, 6307, 1},
      {30, 6308, 1},
      {31, 6309, 1},
      {32, 6310, 1},
      // Flowers, for somebody at court and for somebody of the story.
      {33, 1028, 12},
      {34, 1052, 6},
      // For the first suppers.
      {35, 7601, 9},
      {36, 7002, 8},
      {37, 7602, 6},
      {38, 7013, 5},
      {39, 7604, 4},
      // Gifts for her family.
      {40, 1115, 24},
      {41, 1116, 3},
  };
};

/// She has just come to the palace, with a small purse and nothing else; her first card is still to be
/// chosen.
inline void BeginAnew(Player& player, Cards& cards, Items& items) {
  player = {.roleId = player.roleId,
            .name = player.name,
            .gender = player.gender,
            .hasRole = player.hasRole,
            .hasRetinue = false,
            .isNew = true,
            .level = 1,
            .exp = 0,
            .officerRank = 0,
            .vipLevel = 0,
            .vipExp = 0,
            .camp = 0,
            .family = 0,
            .signature = "",
            .yuanbao = 100,
            .silver = 5000,
            .boundSilver = 0,
            .firstRecharge = 0,
            .renown = 0,
            .honour = 0,
            .achievement = 0,
            .arenaTokens = 0,
            .charm = 0,
            .bagPlaces = 0};
  cards.all.clear();
  items.all.clear();
}

/// Where this run's servers are, each as "127.0.0.1:port".
struct Addresses {
  std::string web, game, chat;
};

}  // namespace Practice
