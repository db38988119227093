#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"

/// The lucky wheel of a family.
namespace YRBridge {

/// Turns it, for contribution.
inline constexpr Request<1410> SendFamilyWheelTurn_1410;
struct FamilyWheelTurn_1410 {
  std::uint8_t segment;  // from 1
  std::string award;
};

/// Who has won what? The family, the kind of the records, and always 0. Several lists ask this, so each tags
/// its request and takes only the reply with its own tag.
inline constexpr QueryRequest<1411, std::int32_t, std::uint8_t, std::uint8_t> SendFamilyWinnersQuery_1411;
struct WheelWinner {
  std::string role_name;
  std::string award;  // as awards
};
struct FamilyWinners_1411 {
  Counted<std::int32_t, WheelWinner> winners;
};

}  // namespace YRBridge
