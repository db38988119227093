#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "common/Fields.h"
#include "common/Texts.h"

/// What couples do together, and what it brings them.
namespace TwoHearts {

enum class Cost : std::uint8_t { Nothing, Silver, Yuanbao };
struct Deed {
  std::string_view key;  // of its button and its pictures
  int id;                // in the table
  int message;           // the system message that tells how it went
  Cost cost;
};
inline constexpr std::array<Deed, 6> deeds{{{"tymy", 1, 1034, Cost::Nothing},
                                            {"qqww", 2, 1035, Cost::Silver},
                                            {"wsyy", 3, 1036, Cost::Yuanbao},
                                            {"gcyb", 4, 1037, Cost::Nothing},
                                            {"fxmt", 5, 1038, Cost::Silver},
                                            {"lhtc", 6, 1039, Cost::Yuanbao}}};

/// The first bonus of a level: "M20,N20" is 2%, since most are in tenths.
inline std::string FirstBonus(std::string_view buffs, double part = 0.1) {
  const std::string_view first = Fields{buffs, ","}[0];
  if (first.empty()) return "";
  return ShownValue(static_cast<double>(YRUtils::ToNumber(first.substr(1))) * part).text + "%";
}

}  // namespace TwoHearts
