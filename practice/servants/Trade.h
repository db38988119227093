#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

/// The trade with servants: what everybody is worth, who belongs to whom, and what the servants do. The
/// player is one of them, by her name in `Player`; who the others are stands in `People`.
namespace Practice {

struct Trader {
  std::int32_t price = 3000;         // in silver
  std::string owner = {};            // "" for a free one
  std::uint8_t job = 0;              // 0 at rest
  std::int64_t jobEnds = 0;          // in seconds of the server's clock
  std::int32_t profit = 0;           // silver that waits for the owner
  std::int32_t workLeft = 8 * 3600;  // seconds of this day
};

struct Trade {
  static constexpr std::size_t mostServants = 5;  // of one owner

  std::map<std::string, Trader, std::less<>> all;
  std::deque<std::string> records;  // what the player hears of it, "7001#Mei", the latest first

  Trade();
  /// Makes the trader when the name is new.
  Trader& operator[](std::string_view name);
  std::vector<std::string> ServantsOf(std::string_view owner) const;
};

/// Gives somebody to a new owner, or to nobody, with a record of it when it concerns the player. The work
/// ends, and its earnings are lost. The caller takes the price.
void ChangeOwner(Reply& reply, std::string_view name, std::string_view owner);

/// Tells the player of her own standing and of her servants, as after each change.
void PushTrade(Reply& reply);

}  // namespace Practice
