#pragma once

#include <SDL.h>

#include <cstdint>
#include <vector>

#include "engine/graphics/DrawnQuad.h"

/// Finds where a frame looks different from the one before. Each tile of the picture has a number that stands
/// for all that is drawn on it, in order.
class FrameChanges {
 public:
  /// Rectangles apart from each other that hold all changes.
  std::vector<SDL_Rect> Find(const std::vector<DrawnQuad>& frame, SDL_Point size);
  /// All of the coming frame will count as changed.
  void Forget() { before.clear(); }

 private:
  std::vector<std::uint64_t> before;
};
