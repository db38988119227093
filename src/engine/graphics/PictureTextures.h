#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/graphics/Atlas.h"
#include "engine/graphics/Canvas.h"

/// Brings the pixels of pictures into textures when they are first drawn: small ones into the atlas, large
/// ones into textures of their own, of which those not seen for longest are given up when there are too many.
class PictureTextures {
 public:
  PictureTextures(SDL_Renderer* renderer, Atlas& atlas) : renderer(renderer), atlas(atlas) {}

  /// The atlas has begun anew: what was seen last moves over. At another scale all is painted anew.
  void BeginEpoch(std::uint32_t newEpoch, float pixelsPerPoint);
  /// True when it has given up textures.
  bool BeginFrame();

  /// Nothing for a picture without pixels.
  const Picture::Place* Find(const Picture& picture, bool grey) {
    Picture::Place& place = grey ? picture.inGrey : picture.inColour;
    if (place.epoch != epoch) Bring(picture, place);
    place.lastFrame = frame;
    return place.texture ? &place : nullptr;
  }

 private:
  /// Pictures live as long as the game, so their places can be pointed at.
  struct Large {
    Picture::Place* place;
    std::unique_ptr<Texture> texture;
    std::size_t bytes;
  };

  SDL_Renderer* renderer;
  Atlas& atlas;
  std::vector<Large> largeOnes;
  std::vector<Picture::Place*> smallOnes;  // in the atlas
  float scale = 1;
  std::uint32_t epoch = 0;
  std::uint32_t frame = 0;

  void Bring(const Picture& picture, Picture::Place& place);
};
