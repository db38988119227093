#pragma once

#include <cstdint>

struct ItemRow;

namespace YRUtils {

/// How many of an item have an effect at most, on the player or on one of her princes: what is more than a
/// full meter is lost. Never less than one, since the server decides whether that one still helps.
int HelpfulCount(const ItemRow& item, std::int64_t prince = 0);
/// The same where so much is missing.
int CountToFill(const ItemRow& item, int missing);

}  // namespace YRUtils
