#pragma once

#include <SDL.h>

#include <cstdint>

#include "engine/graphics/Surface.h"

/// Pixels that the canvas draws from or into. They lie in the graphics hardware or, without a renderer, in
/// memory.
class Texture {
 public:
  Texture(SDL_Renderer* renderer, int width, int height);
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  /// Sets the pixels of an area, row after row.
  void Write(const SDL_Rect& area, const void* pixels, int bytesPerRow);
  /// Takes an area over from another one; false where the hardware cannot.
  bool Copy(const Texture& other, const SDL_Rect& from, const SDL_Rect& to);
  /// The renderer has gone, and all that it had with it.
  void ForgetRenderer() { inHardware = nullptr; }

  int width, height;
  SDL_Texture* inHardware = nullptr;
  Surface inMemory;

 private:
  SDL_Renderer* renderer;
};
