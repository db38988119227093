#include <algorithm>
#include <cmath>

#include "engine/graphics/Pixels.h"
#include "engine/graphics/RenderTarget.h"
#include "engine/graphics/SdlCanvas.h"

// Where the canvas draws: clips, and targets in place of the window.

namespace {

SDL_Rect Within(const SDL_Rect& outer, const SDL_Rect& inner) {
  SDL_Rect both;
  return SDL_IntersectRect(&outer, &inner, &both) ? both : SDL_Rect{outer.x, outer.y, 0, 0};
}

}  // namespace

void SdlCanvas::PushClip(const Affine& toStage, const Rect& area) {
  const Affine toPixels = toStage.Then(views.back().toPixels);
  float left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
  for (const Point corner :
       {Point{area.x, area.y}, Point{area.x + area.width, area.y}, Point{area.x, area.y + area.height},
        Point{area.x + area.width, area.y + area.height}}) {
    const Point pixel = toPixels.Apply(corner);
    left = std::min(left, pixel.x);
    right = std::max(right, pixel.x);
    top = std::min(top, pixel.y);
    bottom = std::max(bottom, pixel.y);
  }
  const auto whole = [](float at) { return static_cast<int>(std::lround(at)); };
  const SDL_Rect clip{whole(left), whole(top), whole(right) - whole(left), whole(bottom) - whole(top)};
  auto& clips = views.back().clips;
  clips.push_back(Within(clips.back(), clip));
  batch.SetClip(clips.back());
}

void SdlCanvas::PopClip() {
  auto& clips = views.back().clips;
  if (clips.size() > 1) clips.pop_back();
  batch.SetClip(clips.back());
}

void SdlCanvas::BeginTarget(RenderTarget& target) {
  target.isPainted = true;
  batch.ForgetFrame();  // the target may have been seen with another look
  const int width = std::max(1, static_cast<int>(std::ceil(target.size.width * scale)));
  const int height = std::max(1, static_cast<int>(std::ceil(target.size.height * scale)));
  Picture::Place& place = target.inColour;
  const Size pixels{static_cast<float>(width), static_cast<float>(height)};
  if (place.epoch != targetsEpoch || !(place.pixels == pixels)) {
    const std::weak_ptr<bool> haveGone = haveTargetsGone;
    target.texture = {SDL_CreateTexture(renderer, pixelFormat, SDL_TEXTUREACCESS_TARGET, width, height),
                      [haveGone](SDL_Texture* texture) {
                        const auto window = haveGone.lock();
                        if (!window) return;
                        SDL_DestroyTexture(texture);
                        *window = true;
                      }};
    place.texture = target.texture.get();
    place.region = {0, 0, 1, 1};
    place.pixels = pixels;
    place.epoch = targetsEpoch;
    place.isPremultiplied = !batch.IsSoftware();
    SDL_SetTextureScaleMode(place.texture, SDL_ScaleModeLinear);
  }
  const SDL_Rect whole{0, 0, width, height};
  views.push_back({{scale, 0, 0, -scale, 0, pixels.height}, {whole}, place.texture});
  batch.SetTarget(place.texture);
  SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
  SDL_RenderClear(renderer);
  batch.SetClip(whole);
}

void SdlCanvas::EndTarget() {
  batch.Flush();
  const View done = std::move(views.back());
  views.pop_back();
  if (batch.IsSoftware()) DivideByOpacity(done);
  batch.SetTarget(views.back().target);
  batch.SetClip(views.back().clips.back());
}

/// The software renderer cannot draw colours that are weighted by their opacity already.
void SdlCanvas::DivideByOpacity(const View& view) {
  const SDL_Rect& whole = view.clips.front();
  const Surface pixels = MakeSurface(whole.w, whole.h);
  SDL_RenderReadPixels(renderer, &whole, pixelFormat, pixels->pixels, pixels->pitch);
  for (int y = 0; y < pixels->h; ++y) {
    std::uint32_t* row = RowOf(*pixels, y);
    for (int x = 0; x < pixels->w; ++x) {
      const std::uint32_t opacity = row[x] >> 24;
      if (opacity == 0 || opacity == 255) continue;
      const auto divided = [&](int shift) {
        return std::min(255u, (row[x] >> shift & 255) * 255 / opacity) << shift;
      };
      row[x] = opacity << 24 | divided(16) | divided(8) | divided(0);
    }
  }
  SDL_UpdateTexture(view.target, &whole, pixels->pixels, pixels->pitch);
}
