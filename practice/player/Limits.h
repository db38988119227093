#pragma once

#include <cstdint>
#include <string_view>

#include "practice/Answers.h"

/// What the player may not do for a while, and how often she did it today, for all features: the client is
/// told of them in one message each. Types are the protocol's numbers, such as 40 for the rest after sweeping
/// and 57 for how often she swept.
namespace Practice {

/// She may do it again after that many seconds; 0 ends the rest.
void Rest(Reply& reply, int type, std::int64_t seconds, std::string_view ext = "");
/// How many seconds of the rest are left, 0 for none.
std::int64_t RestLeft(Reply& reply, int type);

/// Once more; gives how often it was today. Midnight forgets it.
int CountToday(Reply& reply, int type);
int TimesToday(Reply& reply, int type);
/// Counts for good, such as a first visit.
void CountForever(Reply& reply, int type);
/// A text that goes out with the count, such as the days of the sign-in.
void Note(Reply& reply, int type, std::string_view ext);

}  // namespace Practice
