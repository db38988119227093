/*
 * Holds a picture as an SDL texture or, when made without a renderer, as a surface in memory.
 * Write and Copy choose their way by inHardware, so both textures of a Copy must be of the same
 * kind.
 */
#include "engine/graphics/Texture.h"

#include "engine/graphics/Pixels.h"

Texture::Texture(SDL_Renderer* renderer, int width, int height)
    : width(width), height(height), renderer(renderer) {
  if (!renderer) {
    inMemory = MakeSurface(width, height);
    // A blit follows the blend mode of its source, so without this Copy would mix pixels instead
    // of replacing them.
    SDL_SetSurfaceBlendMode(inMemory.get(), SDL_BLENDMODE_NONE);
    return;
  }
  const auto access =
      SDL_RenderTargetSupported(renderer) ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC;
  inHardware = SDL_CreateTexture(renderer, pixelFormat, access, width, height);
  SDL_SetTextureScaleMode(inHardware, SDL_ScaleModeLinear);
}

Texture::~Texture() {
  if (inHardware) SDL_DestroyTexture(inHardware);
}

void Texture::Write(const SDL_Rect& area, const void* pixels, int bytesPerRow) {
  if (inHardware)
    SDL_UpdateTexture(inHardware, &area, pixels, bytesPerRow);
  else
    SDL_ConvertPixels(area.w, area.h, pixelFormat, pixels, bytesPerRow, pixelFormat,
                      RowOf(*inMemory, area.y) + area.x, inMemory->pitch);
}

bool Texture::Copy(const Texture& other, const SDL_Rect& from, const SDL_Rect& to) {
  if (!inHardware) {
    SDL_Rect place = to;  // comes back as what lies within
    return SDL_BlitSurface(other.inMemory.get(), &from, inMemory.get(), &place) == 0;
  }
  // A static texture cannot be drawn into, so the caller learns that nothing was copied.
  if (!SDL_RenderTargetSupported(renderer)) return false;
  SDL_SetRenderTarget(renderer, inHardware);
  SDL_SetTextureBlendMode(other.inHardware, SDL_BLENDMODE_NONE);
  SDL_RenderCopy(renderer, other.inHardware, &from, &to);
  // The window is the target afterwards, whichever was set before.
  SDL_SetRenderTarget(renderer, nullptr);
  return true;
}
