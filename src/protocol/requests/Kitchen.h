#pragma once

#include <cstdint>

#include "net/Request.h"

/// The kitchen of the mansion, and the buffs that its dishes give. The replies are empty: what has changed
/// comes as pushes.
namespace YRBridge {

/// What is on the stove? Also a step of the start-up.
inline constexpr QueryRequest<1511> SendKitchenQuery_1511;
/// Cooks after a recipe.
inline constexpr Request<1512, std::int16_t> SendDish_1512;
/// Finishes a dish at once, for a price.
inline constexpr PaidRequest<1513, std::int16_t> SendDishFinish_1513;
inline constexpr Request<1514, std::int16_t> SendDishAward_1514;
inline constexpr Request<1516> SendDishOfGuide_1516;

struct BuffsQuery : QueryRequest<1515> {
  void operator()() const;
};
/// Which buffs has the player? She has none until the answer comes.
inline constexpr BuffsQuery SendBuffsQuery_1515;

}  // namespace YRBridge
