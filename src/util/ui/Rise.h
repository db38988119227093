#pragma once

#include <cstdint>
#include <string_view>

#include "engine/base/Geometry.h"

class CZAVNode;

namespace YRUIUtils {

/// A value that has changed: its picture rises over the stage with the difference beside it.
void RisePicture(CZAVNode& stage, std::string_view picturePath, std::int64_t difference, Point start);
/// The same with its name, `title_<picture>_2` for more and `_1` for less.
void Rise(CZAVNode& stage, std::string_view picture, std::int64_t difference, Point start = {220, 350});

}  // namespace YRUIUtils
