/*
 * Renders SVG shapes into a surface, cut into horizontal bands that are painted at the same time.
 * Each band is a small SVG document of its own, whose viewBox shows only that band's part of the
 * drawing. The bands write to separate rows of one picture, so they need no lock, but all must be
 * done before the picture is handed on.
 */
#include "engine/graphics/art/Svg.h"

#include <fmt/format.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <thread>
#include <vector>

#include "engine/graphics/Pixels.h"

namespace {

// Paints the rows from first up to, but not including, end. With 960 points on 1200 rows a row is
// 0.8 points high, so rows 300 to 600 get a viewBox that starts at 240 and is 240 high.
void PaintRows(SDL_Surface& picture, int first, int end, std::string_view shapes, Size size) {
  const float rowHeight = size.height / static_cast<float>(picture.h);
  const std::string text = fmt::format(
      R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{1}" viewBox="0 {2} {0} {1}">{3}</svg>)",
      size.width, rowHeight * static_cast<float>(end - first), rowHeight * static_cast<float>(first), shapes);
  // Reads straight from the text without copying it, so the text must outlive the source.
  SDL_RWops* source = SDL_RWFromConstMem(text.data(), static_cast<int>(text.size()));
  const Surface rows(IMG_LoadSizedSVG_RW(source, picture.w, end - first));
  SDL_RWclose(source);
  // A band that can't be read stays as MakeSurface left it; the other bands are still painted.
  if (!rows) return;
  SDL_ConvertPixels(std::min(picture.w, rows->w), std::min(end - first, rows->h), rows->format->format,
                    rows->pixels, rows->pitch, pixelFormat, RowOf(picture, first), picture.pitch);
}

}  // namespace

Surface PaintSvg(std::string_view shapes, Size size, float pixelsPerPoint) {
  const auto pixels = [=](float points) {
    return std::max(1, static_cast<int>(std::lround(points * pixelsPerPoint)));
  };
  Surface picture = MakeSurface(pixels(size.width), pixels(size.height));
  // Large pictures are what a screen waits for when it is first shown, so several processors share them.
  constexpr int worthOneMore = 50'000;  // pixels
  const int cores = static_cast<int>(std::max(1u, std::thread::hardware_concurrency()));
  // 640 by 960 pixels make 614400 / 50000 = 12 bands, or 4 where there are 4 cores. The count of
  // cores may be reported as 0, which is why it is raised to 1 above: clamp needs an upper bound
  // no lower than its lower one.
  const int bands = std::clamp(picture->w * picture->h / worthOneMore, 1, cores);
  const auto paint = [&](int band) {
    // The end of one band is computed just as the start of the next, so rounding leaves neither
    // gap nor overlap.
    PaintRows(*picture, picture->h * band / bands, picture->h * (band + 1) / bands, shapes, size);
  };
  std::vector<std::jthread> helpers;
  for (int band = 1; band < bands; ++band) helpers.emplace_back(paint, band);
  paint(0);
  // Must come before the return: the helpers hold references to the picture and to the lambda, and
  // the picture could be moved away while they still paint.
  helpers.clear();  // waits for them
  return picture;
}
