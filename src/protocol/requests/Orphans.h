#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// Children who wait for somebody to adopt them.
namespace YRBridge {

/// Those of one sex: 1 boys, 0 girls.
inline constexpr QueryRequest<1672, std::uint8_t> SendQueryOrphans_1672;
struct Orphan {
  std::int64_t id;
  std::int16_t lev;
  std::uint8_t sex;
  std::string name;
  std::int32_t yuanbao;  // what it costs to adopt the child
  std::int32_t endTime;  // until then the child waits, in server seconds
  std::int32_t forceMax, forceMin, recoveryMax, recoveryMin;
};
using Orphans_1672 = Counted<std::int32_t, Orphan>;

inline constexpr PaidRequest<1673, std::int64_t> SendAdopt_1673;

}  // namespace YRBridge
