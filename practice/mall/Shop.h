#pragma once

#include <cstdint>

#include "practice/Goods.h"

namespace Practice {

/// Whether the mall has so many left for her today and she can pay for them; refused when not.
bool CanBuy(Reply& reply, Coin coin, int good, std::int32_t count);
/// Pays for them and counts them. They themselves are the caller's matter.
void PayForGood(Reply& reply, Coin coin, int good, std::int32_t count);

}  // namespace Practice
