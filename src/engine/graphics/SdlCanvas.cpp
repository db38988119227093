/*
 * Turns what nodes draw, in points with y upwards, into textured quads in pixels for the batch.
 * `BeginFrame` must come first: it starts a new epoch when the scale changes or the atlas has
 * overgrown, lays down the bottom view and resets blend and grey. The drawing calls then find the
 * texture of their picture or glyphs, join their transform with that of the last view, work out
 * tint and blend, and add quads. Upright areas are fitted to whole pixels, others go in as four
 * corners.
 */
#include "engine/graphics/SdlCanvas.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Pixels.h"
#include "engine/graphics/TextLayout.h"
#include "engine/graphics/Theme.h"

namespace {

/// Epochs count on from one canvas to the next, since pictures and texts outlive them.
struct CanvasEpochs {
  std::uint32_t last = 0;
};

// Points count upwards and pixel rows downwards, hence `d` is below 0 in an upright transform; a
// mirrored or turned one fails.
bool IsUpright(const Affine& toPixels) {
  return toPixels.b == 0 && toPixels.c == 0 && toPixels.a > 0 && toPixels.d < 0;
}

}  // namespace

SdlCanvas::SdlCanvas(SDL_Renderer* renderer)
    : renderer(renderer), batch(renderer), atlas(renderer), targetsEpoch(++The<CanvasEpochs>().last) {}

void SdlCanvas::BeginFrame(Size output, const SDL_Rect& stage, float pixelsPerPoint, bool isInShade) {
  if (pixelsPerPoint != scale || atlas.IsOvergrown()) {
    scale = pixelsPerPoint;
    epoch = ++The<CanvasEpochs>().last;
    atlas.Begin(scale);
    glyphs.Clear();
    textures.BeginEpoch(epoch, scale);
    // Only now, after `BeginEpoch` has moved over the pictures seen last.
    atlas.DropOldPages();
    batch.ForgetFrame();
  }
  // `textures.BeginFrame` stands first so that it runs in each frame, whatever the flag says.
  if (textures.BeginFrame() || *haveTargetsGone) batch.ForgetFrame();
  *haveTargetsGone = false;

  const auto left = static_cast<float>(stage.x), bottom = static_cast<float>(stage.y + stage.h);
  const SDL_Rect whole{0, 0, static_cast<int>(output.width), static_cast<int>(output.height)};
  SDL_Rect seen{};  // the stage never becomes so small as a window can
  SDL_IntersectRect(&whole, &stage, &seen);
  // The stage's lower left corner is the origin. At scale 1.5, with the stage at 100, 0 and 1440
  // pixels high, the point 0, 960 lands on pixel 100, 0.
  views.assign(1, View{{scale, 0, 0, -scale, left, bottom}, {seen}});
  blend = Blend::Alpha;
  grey = false;
  constexpr Colour light{}, shade{95, 90, 90};  // as dark as "theme/shade" makes the stage
  // Drawn before the clip is set, as it lies outside the stage; it needs the view, blend and grey
  // from above.
  DrawSurroundings(output, stage, isInShade ? shade : light);
  batch.SetClip(seen);
}

void SdlCanvas::DrawSurroundings(Size output, const SDL_Rect& stage, Colour tint) {
  batch.Clear(output, Theme::border * tint);
  const auto draw = [&](std::string_view name, const Rect& area) {
    DrawPicture(The<Pictures>().Find(fmt::format("MIRELOT_M_RES/image/around/{}.png", name)), {}, area, tint);
  };
  // In points of the stage, so the pictures touch its edges at any scale; what they do not reach
  // keeps the border colour.
  constexpr float width = 640, height = 960;
  constexpr Size roof{width, 360}, garden{600, height};
  if (stage.y > 0) {
    draw("above", {0, height, roof.width, roof.height});
    draw("below", {0, -roof.height, roof.width, roof.height});
  }
  if (stage.x > 0) {
    draw("left", {-garden.width, 0, garden.width, garden.height});
    draw("right", {width, 0, garden.width, garden.height});
  }
}

// Drawing.

Colour SdlCanvas::Shade(Colour tint) const {
  if (!grey) return tint;
  const std::uint8_t level = Brightness(tint.r, tint.g, tint.b);
  return {level, level, level, tint.a};
}

const Picture::Place* SdlCanvas::Find(const Picture& picture) {
  // A target holds its texture itself; `textures` would see a foreign epoch and try to bring the
  // picture in.
  const bool isTarget = picture.inColour.epoch == targetsEpoch;
  return isTarget ? &picture.inColour : textures.Find(picture, grey);
}

Blend SdlCanvas::BlendFor(const Picture::Place& place, Colour& tint) const {
  if (blend != Blend::Alpha) return blend;
  if (place.isOpaque && tint.a == 255) return Blend::Replace;
  if (!place.isPremultiplied) return Blend::Alpha;
  // Premultiplied pixels need a tint that is so as well: white at opacity 128 becomes 128 in all
  // four parts. The caller's own tint is changed, so a second call with it would darken it again.
  for (std::uint8_t* part : {&tint.r, &tint.g, &tint.b})
    *part = static_cast<std::uint8_t>(*part * tint.a / 255);
  return Blend::Premultiplied;
}

void SdlCanvas::DrawRegion(const Picture::Place& place, const Rect& region, Size pixels,
                           const Affine& toStage, const Rect& area, Colour tint) {
  if (area.width == 0 || area.height == 0 || tint.a == 0) return;
  tint = Shade(tint);
  const Blend mode = BlendFor(place, tint);
  const Affine toPixels = toStage.Then(views.back().toPixels);
  const float right = area.x + area.width, top = area.y + area.height;
  if (!IsUpright(toPixels)) {
    const Batch::Corners corners{toPixels.Apply({area.x, top}), toPixels.Apply({right, top}),
                                 toPixels.Apply({right, area.y}), toPixels.Apply({area.x, area.y})};
    // A merely mirrored area keeps its edges along the pixel rows, so only a turned one is
    // smoothed. Alpha is passed because `mode` can be Replace for an opaque picture.
    const bool isTurned = toPixels.b != 0 || toPixels.c != 0;
    if (isTurned && blend == Blend::Alpha && !place.isPremultiplied)
      batch.AddSmooth(place.texture, Blend::Alpha, corners, region, tint);
    else
      batch.Add(place.texture, mode, corners, region, tint);
    return;
  }
  // Whole pixels, and exactly the picture's own where it is not drawn larger or smaller.
  const auto snap = [](float from, float to, float length) {
    // From 10.4 to 42.9 rounds to 10 and 43; a picture 32 pixels long then ends at 42, so its
    // pixels are shown one to one. What rounds to nothing is given one pixel first.
    from = std::round(from);
    to = std::round(to);
    if (from == to) to = from + 1;
    if (length > 0 && std::abs(std::abs(to - from) - length) <= 1)
      to = to < from ? from - length : from + length;
    return std::pair(from, to);
  };
  const Point corner = toPixels.Apply({area.x, top}), opposite = toPixels.Apply({right, area.y});
  auto [x, endX] = snap(corner.x, opposite.x, pixels.width);
  auto [y, endY] = snap(corner.y, opposite.y, pixels.height);
  Rect shown = region;
  // An area of negative width comes out with its ends swapped; they are put in order and the
  // texture is read backwards instead, which mirrors it.
  if (endX < x) {
    std::swap(x, endX);
    shown = {shown.x + shown.width, shown.y, -shown.width, shown.height};
  }
  if (endY < y) {
    std::swap(y, endY);
    shown = {shown.x, shown.y + shown.height, shown.width, -shown.height};
  }
  batch.Add(place.texture, mode, Rect{x, y, endX - x, endY - y}, shown, tint);
}

void SdlCanvas::DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) {
  if (const Picture::Place* place = Find(picture))
    DrawRegion(*place, place->region, place->pixels, toStage, area, tint);
}

void SdlCanvas::DrawPart(const Picture& picture, const Rect& part, const Affine& toStage, const Rect& area,
                         Colour tint) {
  const Picture::Place* place = Find(picture);
  if (!place) return;
  // `part` is measured in the picture's own size. Where a picture 200 wide has 400 pixels, a part
  // 40 wide has 80, the length to which `snap` fits it.
  const float toU = place->region.width / picture.size.width,
              toV = place->region.height / picture.size.height;
  const Rect region{place->region.x + part.x * toU, place->region.y + part.y * toV, part.width * toU,
                    part.height * toV};
  const Size pixels{place->pixels.width * part.width / picture.size.width,
                    place->pixels.height * part.height / picture.size.height};
  DrawRegion(*place, region, pixels, toStage, area, tint);
}

void SdlCanvas::DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area, Rect margins,
                              Colour tint) {
  const Picture::Place* place = Find(picture);
  if (!place || area.width <= 0 || area.height <= 0 || tint.a == 0) return;
  tint = Shade(tint);
  const Blend mode = BlendFor(*place, tint);
  const Affine toPixels = toStage.Then(views.back().toPixels);
  const bool upright = IsUpright(toPixels);

  // Corners never overlap: in a picture smaller than its margins they are what there is of it, and in a
  // narrow area all of them shrink.
  const auto shrinkFor = [&](Size size) {
    // Margins hold left, top, right and bottom in `x`, `y`, `width` and `height`. Two of 40 in an
    // area 50 wide give 0.625, so each becomes 25.
    return std::min(
        {1.0f, size.width / (margins.x + margins.width), size.height / (margins.y + margins.height)});
  };
  const float cut = shrinkFor(picture.size);
  margins = {margins.x * cut, margins.y * cut, margins.width * cut, margins.height * cut};
  const float shrink = shrinkFor({area.width, area.height});
  // Where the four cuts of each axis lie: in the node, and in the texture.
  struct Cuts {
    float at[4], inTexture[4];
  };
  const auto cutsOf = [](float from, float to, float first, float last, float shown, float unit,
                         float texture, float end) {
    return Cuts{{from, from + first * shown, to - last * shown, to},
                {texture, texture + first * unit, end - last * unit, end}};
  };
  const Rect& region = place->region;
  Cuts x = cutsOf(area.x, area.x + area.width, margins.x, margins.width, shrink,
                  region.width / picture.size.width, region.x, region.x + region.width);
  // The node's cuts run from the top down, against its y axis, hence the negative `shrink`; those
  // in the texture run forwards.
  Cuts y = cutsOf(area.y + area.height, area.y, margins.y, margins.height, -shrink,
                  region.height / picture.size.height, region.y, region.y + region.height);
  if (upright) {
    // From here on the cuts are pixels, not points. Rounding the shared cuts rather than each part
    // leaves neither gap nor overlap between neighbours.
    for (float& at : x.at) at = std::round(at * toPixels.a + toPixels.tx);
    for (float& at : y.at) at = std::round(at * toPixels.d + toPixels.ty);
  }
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      const float left = x.at[column], right = x.at[column + 1], top = y.at[row], bottom = y.at[row + 1];
      if (left == right || top == bottom) continue;
      const Rect part{x.inTexture[column], y.inTexture[row], x.inTexture[column + 1] - x.inTexture[column],
                      y.inTexture[row + 1] - y.inTexture[row]};
      if (upright)
        batch.Add(place->texture, mode, Rect{left, top, right - left, bottom - top}, part, tint);
      else
        batch.Add(place->texture, mode,
                  Batch::Corners{toPixels.Apply({left, top}), toPixels.Apply({right, top}),
                                 toPixels.Apply({right, bottom}), toPixels.Apply({left, bottom})},
                  part, tint);
    }
  }
}

void SdlCanvas::DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) {
  const Affine toPixels = toStage.Then(views.back().toPixels);
  const float pixelsPerPoint =
      std::max(std::hypot(toPixels.a, toPixels.b), std::hypot(toPixels.c, toPixels.d));
  if (pixelsPerPoint == 0) return;
  tint = Shade(tint);
  const auto& quads = glyphs.Of(text, pixelsPerPoint, epoch);
  const Colour plain{255, 255, 255, tint.a};
  // With one scale on both axes glyphs keep the size they were made for: only the pen is rounded,
  // so the distances between them stay.
  if (IsUpright(toPixels) && std::abs(toPixels.a + toPixels.d) < 0.001f) {
    const Point exact = toPixels.Apply(corner);
    const Point pen{std::round(exact.x), std::round(exact.y)};
    for (const GlyphRuns::Quad& quad : quads)
      batch.Add(quad.texture, blend,
                Rect{quad.place.x + pen.x, quad.place.y + pen.y, quad.place.width, quad.place.height},
                quad.region, quad.hasOwnColours ? plain : tint);
    return;
  }
  const float unit = 1 / pixelsPerPoint;
  // Glyph quads are in pixels with y downwards; this takes them back to points about `corner` and
  // then through the whole transform.
  const Affine fromText = Affine{unit, 0, 0, -unit, corner.x, corner.y}.Then(toPixels);
  for (const GlyphRuns::Quad& quad : quads) {
    const float right = quad.place.x + quad.place.width, bottom = quad.place.y + quad.place.height;
    batch.Add(
        quad.texture, blend,
        Batch::Corners{fromText.Apply({quad.place.x, quad.place.y}), fromText.Apply({right, quad.place.y}),
                       fromText.Apply({right, bottom}), fromText.Apply({quad.place.x, bottom})},
        quad.region, quad.hasOwnColours ? plain : tint);
  }
}

void SdlCanvas::FillRect(const Affine& toStage, const Rect& area, Colour colour) {
  // The texture in use has a white spot, so that plain areas do not part what is drawn in one call.
  Texture* texture = nullptr;
  if (renderer) texture = atlas.Has(batch.LastTexture()) ? batch.LastTexture() : atlas.FirstPage();
  Picture::Place white;
  white.texture = texture;
  // Through `DrawRegion` a plain area gets shade, blend and rounding like a picture, so an upright
  // line thinner than a pixel still shows.
  DrawRegion(white, atlas.WhiteSpot(), {}, toStage, area, colour);
}
