#pragma once

#include <SDL.h>

#include <array>
#include <cstdint>
#include <vector>

/// A quad as it is drawn, in pixels.
struct DrawnQuad {
  SDL_Texture* texture;
  SDL_BlendMode blend;
  SDL_Rect clip;
  std::array<SDL_Vertex, 4> corners;
  SDL_Rect reach;  // the pixels that it can touch, within its clip
};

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
