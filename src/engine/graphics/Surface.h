#pragma once

#include <memory>

struct SDL_Surface;

struct SurfaceFree {
  void operator()(SDL_Surface* surface) const;
};

/// Pixels in memory, freed with their owner; see `Pixels.h` for what can be done with them.
using Surface = std::unique_ptr<SDL_Surface, SurfaceFree>;
