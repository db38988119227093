/*
 * Paints pictures at the current scale and keeps them as textures: small ones share the atlas,
 * large ones get a texture of their own. `Bring` fills a picture's place and notes it in one of
 * two lists. `BeginEpoch` carries over what is still usable, and `BeginFrame` drops the large
 * textures that have gone unused longest once they exceed their budget. Both lists hold bare
 * pointers to places, which must stay valid as long as they are listed.
 */
#include "engine/graphics/PictureTextures.h"

#include <algorithm>
#include <utility>

#include "engine/graphics/Pixels.h"

namespace {
constexpr std::size_t bytesForLargePictures = 96 << 20;
}

void PictureTextures::BeginEpoch(std::uint32_t newEpoch, float pixelsPerPoint) {
  const std::vector<Picture::Place*> before = std::exchange(smallOnes, {});
  if (pixelsPerPoint != scale) {
    largeOnes.clear();
  } else {
    for (Picture::Place* place : before) {
      if (place->epoch != epoch || place->lastFrame != frame) continue;
      const Atlas::Place kept = atlas.Keep({place->texture, place->region});
      // Without room for this one, the rest keep their old epoch as well.
      if (!kept.texture) break;
      place->texture = kept.texture;
      place->region = kept.region;
      place->epoch = newEpoch;
      smallOnes.push_back(place);
    }
  }
  // A place that was brought again points to a newer texture, and this older entry must not touch
  // it.
  for (const Large& large : largeOnes)
    if (large.place->texture == large.texture.get()) large.place->epoch = newEpoch;
  epoch = newEpoch;
  scale = pixelsPerPoint;
}

bool PictureTextures::BeginFrame() {
  ++frame;
  bool hasGivenUp = false;
  std::size_t bytes = 0;
  for (const Large& large : largeOnes) bytes += large.bytes;
  while (bytes > bytesForLargePictures) {
    const auto oldest = std::min_element(
        largeOnes.begin(), largeOnes.end(),
        [](const Large& a, const Large& b) { return a.place->lastFrame < b.place->lastFrame; });
    // The oldest was in use in the frame just ended, so the others were too; the budget may then
    // be exceeded.
    if (oldest->place->lastFrame + 1 >= frame) break;  // all of them are on the screen
    bytes -= oldest->bytes;
    if (oldest->place->texture == oldest->texture.get()) *oldest->place = {};
    largeOnes.erase(oldest);
    hasGivenUp = true;
  }
  return hasGivenUp;
}

void PictureTextures::Bring(const Picture& picture, Picture::Place& place) {
  place = {};
  // Set before painting, so a picture that yields no pixels still has the current epoch, with no
  // texture.
  place.epoch = epoch;
  const Surface pixels = picture.Paint(scale);
  if (!pixels) return;
  if (&place == &picture.inGrey) TurnGrey(*pixels);
  place.pixels = {static_cast<float>(pixels->w), static_cast<float>(pixels->h)};
  if (atlas.Fits(pixels->w, pixels->h)) {
    const Atlas::Place shared = atlas.Add(*pixels);
    place.texture = shared.texture;
    place.region = shared.region;
    smallOnes.push_back(&place);
    return;
  }
  auto own = std::make_unique<Texture>(renderer, pixels->w, pixels->h);
  own->Write({0, 0, pixels->w, pixels->h}, pixels->pixels, pixels->pitch);
  place.texture = own.get();
  place.region = {0, 0, 1, 1};
  place.isOpaque = IsOpaque(*pixels);
  largeOnes.push_back({&place, std::move(own), static_cast<std::size_t>(pixels->pitch) * pixels->h});
}
