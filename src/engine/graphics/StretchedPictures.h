#pragma once

#include <SDL.h>

#include <array>
#include <map>
#include <utility>

/// Without graphics hardware it takes several times as long to stretch a picture as to copy it, and one that
/// is cut is stretched differently. So they are kept at the sizes at which they are drawn.
class StretchedPictures {
 public:
  explicit StretchedPictures(SDL_Renderer* renderer) : renderer(renderer) {}
  ~StretchedPictures() { Clear(); }
  StretchedPictures(const StretchedPictures&) = delete;
  StretchedPictures& operator=(const StretchedPictures&) = delete;

  /// That part of the texture at that size.
  SDL_Texture* Find(SDL_Texture* texture, const SDL_Rect& part, SDL_Point size);
  /// To be called when textures have changed, or gone: new ones may take their addresses.
  void Clear();

 private:
  SDL_Renderer* renderer;
  std::map<std::pair<SDL_Texture*, std::array<int, 6>>, SDL_Texture*> copies;
  int pixels = 0;
};
