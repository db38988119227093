#pragma once

#include "engine/base/Geometry.h"

/// Colours that mean something, for texts on lacquer and other dark grounds.
namespace Theme {

inline constexpr Colour brightGreen{176, 228, 140};   // enough, still good
inline constexpr Colour brightRed{255, 164, 138};     // too little, over
inline constexpr Colour brightYellow{255, 224, 138};  // new, in force
inline constexpr Colour dimmed{196, 176, 164};        // not in force

}  // namespace Theme
