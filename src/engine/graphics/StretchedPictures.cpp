#include "engine/graphics/StretchedPictures.h"

#include "engine/graphics/Pixels.h"

void StretchedPictures::Clear() {
  for (const auto& [key, copy] : copies) SDL_DestroyTexture(copy);
  copies.clear();
  pixels = 0;
}

SDL_Texture* StretchedPictures::Find(SDL_Texture* texture, const SDL_Rect& part, SDL_Point size) {
  const std::pair key{texture, std::array{part.x, part.y, part.w, part.h, size.x, size.y}};
  if (const auto found = copies.find(key); found != copies.end()) return found->second;
  constexpr int mostPixels = 8 << 20;
  if (pixels > mostPixels) Clear();
  pixels += size.x * size.y;

  SDL_Texture* const copy =
      SDL_CreateTexture(renderer, pixelFormat, SDL_TEXTUREACCESS_TARGET, size.x, size.y);
  SDL_Texture* const target = SDL_GetRenderTarget(renderer);
  SDL_Rect clip;
  SDL_RenderGetClipRect(renderer, &clip);  // goes with the target
  SDL_SetRenderTarget(renderer, copy);
  SDL_RenderCopy(renderer, texture, &part, nullptr);
  SDL_SetRenderTarget(renderer, target);
  SDL_RenderSetClipRect(renderer, &clip);
  return copies[key] = copy;
}
