#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/Answers.h"

/// The player's letters.
namespace Practice {

struct Letter {
  std::int64_t id = 0;
  std::uint8_t box = 1;   // 1 palace, 2 battles, 3 friends
  std::uint8_t kind = 0;  // what it asks of its reader
  std::string from, text, attached;
  bool isRead = false, isTaken = false;
  std::int64_t sent = 0;  // in seconds
};

struct Mailbox {
  std::vector<Letter> letters;
  std::int64_t lastId = 0;
  Mailbox();
  Letter* Find(std::int64_t id);
};

/// A new one, of which the player is told.
void Deliver(Reply& reply, Letter letter);

}  // namespace Practice
