#pragma once

#include <SDL.h>

#include <array>
#include <map>
#include <utility>

#include "engine/graphics/Texture.h"

/// Without graphics hardware it takes several times as long to stretch a picture as to copy it. So they are
/// kept at the sizes at which they are drawn.
class StretchedPictures {
 public:
  /// That part of the texture at that size.
  const SDL_Surface& Find(const Texture& texture, const SDL_Rect& part, SDL_Point size);
  /// To be called when textures have changed, or gone: new ones may take their addresses.
  void Clear() {
    copies.clear();
    pixels = 0;
  }

 private:
  std::map<std::pair<const Texture*, std::array<int, 6>>, Surface> copies;
  int pixels = 0;
};
