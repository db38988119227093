#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

namespace YRBridge {

/// Whom might the player marry? Asked when nobody has proposed.
inline constexpr QueryRequest<1272> SendPartnersQuery_1272;
struct RecommendedPartner {
  std::string name;
  std::uint8_t gender;
  std::string head;
  std::uint8_t vip_level;
  std::int32_t role_id;
  std::int32_t meili;  // charm
  std::uint8_t isGender;
  std::int16_t lv;
};
using Partners_1272 = Counted<std::uint8_t, RecommendedPartner>;

}  // namespace YRBridge
