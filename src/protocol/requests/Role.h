#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"

/// What the player decides about herself.
namespace YRBridge {

struct HeadPicture {
  static constexpr int id = 1009;
  void operator()(std::int32_t card) const;
  void operator()(std::string_view picture) const;
};
/// Changes her head picture to one of her cards, by its id, or to a picture of her own.
inline constexpr HeadPicture SendHeadPicture_1009;
/// The role has it by then.
struct HeadPicture_1009 {
  std::uint8_t icon_type;  // 1 a card, 2 her own
  std::string icon_data;   // as `SetHeadIcon` takes it
};

// The palace that she belongs to: 1 east, 2 west, 3 to let chance decide.

/// Her first choice.
inline constexpr Request<1007, std::uint8_t> SendCampChoice_1007;
struct CampChoice_1007 {
  std::uint8_t camp_id;
  std::string camp_award;  // awards
};
void Receive(ZAVByteArray& pack, CampChoice_1007& reply);

/// A later one, and the item that it costs.
inline constexpr Request<1008, std::uint8_t, std::int16_t> SendCampChange_1008;
struct CampChange_1008 {
  std::uint8_t camp_id;
};
void Receive(ZAVByteArray& pack, CampChange_1008& reply);

/// The guide shows that step (0), or has failed in it (1).
inline constexpr Request<1092, std::int16_t, std::uint8_t> SendUserGuideStep_1092;

}  // namespace YRBridge
