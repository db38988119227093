#pragma once

#include <cstdint>

namespace YRUtils {

/// The same time of day so many days later, in milliseconds; not each day has 24 hours.
std::int64_t DaysLater(std::int64_t milliseconds, int days);

}  // namespace YRUtils
