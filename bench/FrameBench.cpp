/*
 * Times one frame of the same content drawn two ways, through the node tree and through plain SDL
 * copies, and beside that two single costs: laying out a short text and painting one picture. Both
 * frames take their paths, texts and places from the same small functions, so a change there moves
 * both and they stay comparable. Preparation comes before each timed loop, which leaves only the
 * repeated work in the figures.
 */
#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <SDL.h>

#include <cmath>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Game.h"
#include "engine/graphics/Atlas.h"
#include "engine/graphics/GlyphRuns.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Pixels.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/Stage.h"
#include "engine/window/HeadlessScreen.h"

// A frame of a busy screen: 200 rows, each a group with a picture and a label. Beside it a bare loop that
// draws the same pictures and letters in the same order, with places worked out beforehand.

namespace {

constexpr int rows = 200;
constexpr Size pictureSize{40, 40};

std::string PathOf(int row) { return fmt::format("icon/{}.jpg", row); }
std::string TextOf(int row) { return fmt::format("Lady Wen 静妃 {}", row); }
constexpr float textSize = 18;

// Four columns, filled row by row; the integer division picks the line. Row 7 lands at (480, 19)
// and the last, 199, at (480, 931), still inside 640 by 960. Lines are 19 apart and pictures 40
// high, so neighbours overlap.
Point PlaceOf(int row) { return {static_cast<float>(row % 4) * 160, static_cast<float>(row / 4) * 19}; }
constexpr Point labelPlace{42, 8};

void BusyFrame(benchmark::State& state) {
  Game game;
  HeadlessScreen screen;
  for (int row = 0; row < rows; ++row) {
    const auto group = std::make_shared<CZAVNode>();
    const auto picture = std::make_shared<CZAVSprite>(PathOf(row));
    const auto label = std::make_shared<CZAVLabel>(TextOf(row), textSize);
    picture->SetContentSize(pictureSize);
    label->SetPosition(labelPlace);
    group->SetPosition(PlaceOf(row));
    group->AddChild(picture);
    group->AddChild(label);
    The<Stage>().Windows().AddChild(group);
  }
  // Drawn once before the clock starts, so that work done only on first showing stays out of the
  // figures.
  screen.Refresh();
  float place = 0;
  for (auto _ : state) {
    // Goes 1, 0, 1, 0, so the windows never drift away, however many iterations run.
    place = 1 - place;
    The<Stage>().Windows().SetPosition(place, 0);  // so that all is drawn again
    screen.Refresh();
  }
}
BENCHMARK(BusyFrame)->Unit(benchmark::kMicrosecond);

void BusyFrameByHand(benchmark::State& state) {
  struct Copy {
    SDL_Texture* texture;
    SDL_Rect from;
    SDL_FRect to;
    Colour colour;
  };
  Game game;
  // The renderer draws into this surface, so the surface has to outlive it.
  const Surface surface(SDL_CreateRGBSurfaceWithFormat(0, 640, 960, 32, SDL_PIXELFORMAT_RGB888));
  SDL_Renderer* renderer = SDL_CreateSoftwareRenderer(surface.get());
  {
    // Atlas and letters are built on the renderer; the inner block ends their lives before it is
    // destroyed.
    Atlas atlas(renderer);
    GlyphRuns letters(atlas);
    std::vector<Copy> copies;
    const auto add = [&](const Texture* texture, const Rect& region, SDL_FRect to, Colour colour) {
      // Regions come as fractions of the texture, SDL wants whole pixels: 0.25 of a width of 1024
      // is 256. Rounding matters, as a product just below a whole number would lose a pixel if cut
      // off.
      const auto pixel = [](float part, int whole) {
        return static_cast<int>(std::lround(part * static_cast<float>(whole)));
      };
      copies.push_back({texture->inHardware,
                        {pixel(region.x, texture->width), pixel(region.y, texture->height),
                         pixel(region.width, texture->width), pixel(region.height, texture->height)},
                        to,
                        colour});
    };
    for (int row = 0; row < rows; ++row) {
      const Point place = PlaceOf(row);
      const Atlas::Place inAtlas = atlas.Add(*The<Pictures>().Find(PathOf(row)).Paint(1));
      // Node places count upwards from the bottom, SDL's downwards from the top. Row 0 at y = 0
      // with height 40 therefore starts at 960 - 0 - 40 = 920.
      add(inAtlas.texture, inAtlas.region,
          {place.x, 960 - place.y - pictureSize.height, pictureSize.width, pictureSize.height}, {});
      const TextLayout text(TextOf(row), {.size = textSize});
      const Point corner{place.x + labelPlace.x, 960 - place.y - labelPlace.y - text.GetSize().height};
      for (const GlyphRuns::Quad& quad : letters.Of(text, 1, 1))
        add(quad.texture, quad.region,
            {corner.x + quad.place.x, corner.y + quad.place.y, quad.place.width, quad.place.height},
            Theme::ink);
    }
    // The blend mode stays with the texture, so once is enough. The colour does too, but copies
    // that share a texture may differ in it, so it is set before each copy.
    for (const Copy& copy : copies) SDL_SetTextureBlendMode(copy.texture, SDL_BLENDMODE_BLEND);
    for (auto _ : state) {
      SDL_SetRenderDrawColor(renderer, 40, 14, 14, 255);
      SDL_RenderClear(renderer);
      for (const Copy& copy : copies) {
        SDL_SetTextureColorMod(copy.texture, copy.colour.r, copy.colour.g, copy.colour.b);
        SDL_RenderCopyF(renderer, copy.texture, &copy.from, &copy.to);
      }
      SDL_RenderPresent(renderer);
    }
    state.counters["copies"] = static_cast<double>(copies.size());
  }
  SDL_DestroyRenderer(renderer);
}
BENCHMARK(BusyFrameByHand)->Unit(benchmark::kMicrosecond);

void ShortLabel(benchmark::State& state) {
  Game game;
  for (auto _ : state) benchmark::DoNotOptimize(TextLayout("Lady Wen 静妃", {.size = 22}).GetSize());
}
BENCHMARK(ShortLabel)->Unit(benchmark::kMicrosecond);

/// What a screen without its art waits for when it is first shown. A frame has 16,700 microseconds.
void PaintBackground(benchmark::State& state) {
  Game game;
  const Picture& backdrop = The<Pictures>().Find("theme/backdrop");
  for (auto _ : state) benchmark::DoNotOptimize(backdrop.Paint(1).get());
}
BENCHMARK(PaintBackground)->Unit(benchmark::kMicrosecond)->UseRealTime();

}  // namespace
