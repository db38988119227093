#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// Who lives in the palace of an official rank? Times are in server seconds.
namespace YRBridge {

/// In order of their places there.
inline constexpr QueryRequest<1281, std::uint8_t> SendPalaceRanking_1281;
struct PalaceRanking_1281 {
  struct Occupant {
    std::int32_t id;
    std::int16_t lv;
    std::int32_t shengwang;  // renown
    std::uint8_t camp;
    std::string header;  // head picture
    std::string name;
    std::uint8_t sex;
    std::uint8_t vip;
    std::int32_t unionId;  // the family
    std::string unionName;
    std::int32_t lastTime;
  };
  std::uint8_t palace;
  std::int16_t rank;  // the player's own place
  Counted<std::int32_t, Occupant> occupants;
};

/// As they are seen there, in their clothes.
inline constexpr QueryRequest<1282, std::uint8_t> SendPalaceResidentsQuery_1282;
struct PalaceResidents_1282 {
  struct Occupant {
    std::int32_t id;
    std::string name;
    std::uint8_t sex;
    std::int16_t lv;
    std::int32_t shengwang;  // renown
    std::uint8_t camp;
    std::string header;  // head picture
    std::uint8_t vip;
    std::string cloth;
    std::int32_t unionId;  // the family
    std::string unionName;
    std::int32_t lastTime;
  };
  std::uint8_t palace;
  std::int16_t rank;  // the player's own place
  Counted<std::uint8_t, Occupant> occupants;
};

}  // namespace YRBridge
