#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

/// Numbers that the server has sent may lie anywhere. What is reckoned with them begins in 64 bits,
/// `std::int64_t{count} * price`, and is shown so; where an int is wanted, it ends in one of these.
namespace YRUtils {

constexpr int ToInt(std::int64_t number) {
  using Int = std::numeric_limits<int>;
  return static_cast<int>(std::clamp<std::int64_t>(number, Int::min(), Int::max()));
}

/// How many there still are when some of them are gone; never less than none.
constexpr int Remaining(std::int64_t all, std::int64_t gone) {
  return ToInt(std::max<std::int64_t>(all - gone, 0));
}

}  // namespace YRUtils
