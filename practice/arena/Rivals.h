#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

/// The hundred people with whom the player competes: in the arena, on the leaderboards, against the world
/// boss.
namespace Practice {

struct Rival {
  std::string name;
  std::int32_t id;
  std::uint8_t gender;
  std::string_view head, dress, family;
  std::uint8_t vipLevel, camp, officerRank;
  std::int16_t level;
};

inline constexpr int rivals = 100;
/// From 0 on, the strongest first. Those of whom `People` knows more are who they are there.
Rival RivalAt(int number);
/// One of the faces that ladies or lords have.
std::string_view FaceOf(std::uint8_t gender, std::size_t number);
/// The least that one of them hits with. The eleventh is about as strong as the player is at first.
inline int AttackOfRival(int number) { return 5500 - 54 * number; }

}  // namespace Practice
