#pragma once

#include <cstdint>
#include <vector>

#include "engine/graphics/DrawnQuad.h"
#include "engine/graphics/StretchedPictures.h"

/// Draws into memory, where there is no graphics hardware.
class Painter {
 public:
  /// Draws as much of the quad as lies within an area of the surface.
  void Draw(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within);
  /// To be called when textures have changed, or gone.
  void ForgetTextures() { stretched.Clear(); }

 private:
  StretchedPictures stretched;
  std::vector<std::uint32_t> row;  // pixels on their way

  void DrawUpright(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within);
  void DrawTurned(const DrawnQuad& quad, const SDL_Surface& surface, const SDL_Rect& within);
};
