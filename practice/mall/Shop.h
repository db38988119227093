#pragma once

#include <cstdint>

#include "practice/Goods.h"

namespace Practice {

/// What one of them costs her: the price of the mall, or an offer of her own.
std::int64_t PriceForHer(Reply& reply, int good);
bool HasOfferFor(Reply& reply, int good);
/// From now on all goods cost her a little more. Costumes come down to their lower price, or go up again.
void ChangePrices(Reply& reply);

/// Whether the mall has so many left for her today and she can pay for them; refused when not.
bool CanBuy(Reply& reply, Coin coin, int good, std::int32_t count);
/// Pays for them and counts them. They themselves are the caller's matter.
void PayForGood(Reply& reply, Coin coin, int good, std::int32_t count);

}  // namespace Practice
