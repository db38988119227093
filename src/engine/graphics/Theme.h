#pragma once

#include "engine/base/Geometry.h"

/// The colours of the palace: lacquer red, warm parchment, old gold and ink. The parts of the theme
/// (`theme/button`, `theme/popup` ...) are painted in them, and texts on those parts take theirs from here.
namespace Theme {

// Texts on parchment: panels, pop-ups, rows, fields, the backdrop.
inline constexpr Colour ink{58, 32, 22};
inline constexpr Colour fadedInk{136, 108, 84};
inline constexpr Colour red{164, 38, 30};  // titles, warnings, what a player cannot pay
inline constexpr Colour success{62, 112, 62};
inline constexpr Colour link{36, 92, 128};

// Texts on lacquer: buttons, the selected tab.
inline constexpr Colour paleGold{255, 236, 190};
inline constexpr Colour disabledText{226, 214, 196};

// Surfaces.
inline constexpr Colour lacquer{146, 32, 26};
inline constexpr Colour gold{200, 154, 74};
inline constexpr Colour border{40, 14, 14};  // beyond the drawings around the stage

/// The margins of every nine-slice of the theme, in points.
inline constexpr Rect margins{16, 16, 16, 16};

}  // namespace Theme
