#pragma once

#include <SDL.h>

#include <cstdint>
#include <vector>

#include "engine/graphics/DrawnQuad.h"
#include "engine/graphics/Painter.h"

/// What is drawn in a frame, kept to its end: then only those parts are painted that look different from the
/// frame before. Each tile of the picture has a number that stands for all that is drawn on it, in order.
class KeptFrame {
 public:
  void Add(const DrawnQuad& quad) { quads.push_back(quad); }
  /// Paints what has changed and begins a new frame. The parts lie apart from each other.
  std::vector<SDL_Rect> PaintChanges(Painter& painter, const SDL_Surface& picture);
  /// All of the coming frame will count as changed.
  void Forget() { before.clear(); }

 private:
  std::vector<DrawnQuad> quads;
  std::vector<std::uint64_t> before;  // the tiles' numbers

  std::vector<SDL_Rect> FindChanges(SDL_Point size);
  void Paint(Painter& painter, const SDL_Surface& picture, const SDL_Rect& part) const;
};
