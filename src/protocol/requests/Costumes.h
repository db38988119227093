#pragma once

#include <cstdint>

#include "net/Request.h"

/// The player's costumes, told by their ids.
namespace YRBridge {

/// Buys (1) or renews (2) a costume for the chosen time.
inline constexpr PaidRequest<1502, std::int16_t, std::int32_t, std::uint8_t> SendCostumePurchase_1502;
inline constexpr Request<1503, std::int16_t> SendCostumeWear_1503;

/// Raises the level of the worn one.
inline constexpr Request<1504, std::int16_t> SendCostumeUpgrade_1504;
struct CostumeUpgrade_1504 {
  std::uint8_t result;  // 1 when it worked
  std::int16_t value;   // the luck that a failure adds
};

struct CostumeSkillRefinement : Request<1505, std::int16_t, std::uint8_t> {
  void operator()(std::int16_t costume, bool isProtected, bool isSuper) const {
    Request::operator()(costume, isSuper ? 2 : isProtected ? 1 : 0);
  }
};
/// Refines its skill, perhaps with an item for a better chance or with one that always works.
inline constexpr CostumeSkillRefinement SendCostumeSkillUpgrade_1505;
inline constexpr Request<1506, std::int16_t> SendCostumeSkillReset_1506;
struct CostumeSkillUpgrade_1505 {
  std::uint8_t result;  // 1 when it worked
};
using CostumeSkillReset_1506 = CostumeSkillUpgrade_1505;

}  // namespace YRBridge
