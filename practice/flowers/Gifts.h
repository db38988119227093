#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The flowers that change hands at court: the player's own gifts, and what others have sent her.
namespace Practice {

struct Bouquet {
  std::int64_t id;
  std::string person;  // the other one, by name
  std::int16_t flower;
  std::int32_t count;
  std::string words;
  std::int64_t time;  // in seconds
};

/// The latest stand last.
struct Gifts {
  std::vector<Bouquet> sent, received;
  std::int64_t nextId = 1;
  Gifts();
};

/// The charm that flowers bring to their receiver.
std::int32_t CharmOf(int flower, std::int32_t count);

/// Flowers from the player, which the whole palace hears of. The new charm is in `People`.
void SendFlowers(Reply& reply, std::string_view to, std::int16_t flower, std::int32_t count,
                 std::string_view words);
/// Flowers for the player, whose charm grows.
void ReceiveFlowers(Reply& reply, std::string_view from, std::int16_t flower, std::int32_t count,
                    std::string_view words);

}  // namespace Practice
