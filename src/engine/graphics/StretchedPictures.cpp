/*
 * Stretches parts of textures in memory and keeps each copy under its texture's address, part and
 * size.
 */
#include "engine/graphics/StretchedPictures.h"

#include "engine/graphics/Pixels.h"

const SDL_Surface& StretchedPictures::Find(const Texture& texture, const SDL_Rect& part, SDL_Point size) {
  const std::pair key{&texture, std::array{part.x, part.y, part.w, part.h, size.x, size.y}};
  if (const auto found = copies.find(key); found != copies.end()) return *found->second;
  constexpr int mostPixels = 8 << 20;
  // This frees all copies, so references that Find returned before end here.
  if (pixels > mostPixels) Clear();
  pixels += size.x * size.y;
  Surface& copy = copies[key] = MakeSurface(size.x, size.y);
  SDL_SoftStretchLinear(texture.inMemory.get(), &part, copy.get(), nullptr);
  return *copy;
}
