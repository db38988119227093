/*
 * Keeps a stack of views, each with its way to pixels, its own stack of clips and its target.
 * PushClip and PopClip change the topmost view's clips, while BeginTarget pushes a view whose
 * first clip is the whole target. EndTarget returns to the view below, so the calls must be
 * nested.
 */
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
  // The edges are rounded, not the width, so that areas side by side share an edge: from 10.4 to
  // 20.6 gives x 10 and width 11.
  const SDL_Rect clip{whole(left), whole(top), whole(right) - whole(left), whole(bottom) - whole(top)};
  auto& clips = views.back().clips;
  clips.push_back(Within(clips.back(), clip));
  batch.SetClip(clips.back());
}

void SdlCanvas::PopClip() {
  auto& clips = views.back().clips;
  // The first clip of a view stays, because the next line and PushClip both read the last one.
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
    // The texture may outlive the canvas, so its deleter holds the flag weakly. While the flag
    // lives it is set; afterwards the texture must forget its renderer before it is deleted.
    const std::weak_ptr<bool> haveGone = haveTargetsGone;
    target.texture = {new Texture(renderer, width, height), [haveGone](Texture* texture) {
                        if (const auto window = haveGone.lock())
                          *window = true;
                        else
                          texture->ForgetRenderer();
                        delete texture;
                      }};
    place.texture = target.texture.get();
    place.region = {0, 0, 1, 1};
    place.pixels = pixels;
    place.epoch = targetsEpoch;
    place.isPremultiplied = true;
  }
  const SDL_Rect whole{0, 0, width, height};
  views.push_back({{scale, 0, 0, -scale, 0, pixels.height}, {whole}, place.texture});
  batch.SetTarget(place.texture);
  batch.Clear(pixels, {0, 0, 0, 0});
}

void SdlCanvas::EndTarget() {
  // What still waits was meant for this target, so it goes out before the target changes.
  batch.Flush();
  views.pop_back();
  batch.SetTarget(views.back().target);
  batch.SetClip(views.back().clips.back());
}
