#pragma once

#include <cstdint>
#include <string_view>

#include "engine/base/Geometry.h"

class CZAVNode;

namespace YRUIUtils {

/// A strip of drawn digits, from the first character that it has.
struct RiseDigits {
  std::string_view picture = "MIRELOT_M_RES/image/misc_new/num/new_number_seq_1.png";
  Size cell{14, 20};
  char first = '%';
};
inline constexpr RiseDigits risenDigits{
    "MIRELOT_M_RES/image/misc_new/num/new_number_seq_6.png", {22, 24}, '%'},
    fallenDigits{"MIRELOT_M_RES/image/misc_new/num/new_number_seq_7.png", {22, 24}, '-'};

/// A value that has changed: its picture rises over the stage with the difference beside it.
void RisePicture(CZAVNode& stage, std::string_view picturePath, std::int64_t difference, Point start,
                 const RiseDigits& digits = {});
/// The same with its name, `title_<picture>_2` for more and `_1` for less.
void Rise(CZAVNode& stage, std::string_view picture, std::int64_t difference, Point start);

}  // namespace YRUIUtils
