/*
 * Packs pictures into shared pages with a frame of one pixel around each and gives back where they
 * lie. Add and Keep both take room through MakeRoom, write there, and let PlaceWithin turn the
 * spot into a region without the frame. New things go only on the last page. To renew the atlas,
 * Begin sets the pages aside, Keep copies what is still wanted out of them, and DropOldPages comes
 * last.
 */
#include "engine/graphics/Atlas.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <utility>

#include "engine/graphics/Pixels.h"

namespace {
constexpr int gap = 1;
constexpr int whiteShelf = 4;
}  // namespace

void Atlas::Begin(float pixelsPerPoint) {
  oldPages = std::move(pages);
  pages.clear();
  pageSize = pixelsPerPoint > 1.25f ? 2048 : 1024;
}

bool Atlas::Has(const Texture* texture) const {
  return std::any_of(pages.begin(), pages.end(),
                     [=](const Page& page) { return page.texture.get() == texture; });
}

Texture* Atlas::FirstPage() {
  if (pages.empty()) AddPage();
  return pages.front().texture.get();
}

void Atlas::AddPage() {
  auto texture = std::make_unique<Texture>(renderer, pageSize, pageSize);
  const std::uint32_t white[9] = {~0u, ~0u, ~0u, ~0u, ~0u, ~0u, ~0u, ~0u, ~0u};
  // WhiteSpot points at the middle of these nine pixels, so its neighbours are white too when the
  // texture is smoothed.
  texture->Write({0, 0, 3, 3}, white, 3 * sizeof white[0]);
  pages.push_back({std::move(texture), {{0, whiteShelf, whiteShelf}}});
}

bool Atlas::FindRoom(Page& page, int width, int height, SDL_Point& corner) const {
  Shelf* best = nullptr;
  // A shelf may be a little too tall but not wasteful: a height of 20 takes shelves from 20 to 27,
  // the lowest first.
  for (Shelf& shelf : page.shelves)
    if (shelf.height >= height && shelf.height <= height + height / 4 + 2 && shelf.end + width <= pageSize &&
        (!best || shelf.height < best->height))
      best = &shelf;
  if (!best) {
    const Shelf& last = page.shelves.back();
    const int y = last.y + last.height;
    if (y + height > pageSize) return false;
    best = &page.shelves.emplace_back(Shelf{y, height, 0});
  }
  corner = {best->end, best->y};
  best->end += width;
  return true;
}

SDL_Point Atlas::MakeRoom(int width, int height) {
  SDL_Point corner;
  if (pages.empty() || !FindRoom(pages.back(), width, height, corner)) {
    AddPage();
    FindRoom(pages.back(), width, height, corner);
  }
  return corner;
}

// Counts on the last page being the one that MakeRoom has just used.
Atlas::Place Atlas::PlaceWithin(const SDL_Rect& framed) const {
  const float unit = 1.0f / static_cast<float>(pageSize);
  return {pages.back().texture.get(),
          {static_cast<float>(framed.x + gap) * unit, static_cast<float>(framed.y + gap) * unit,
           static_cast<float>(framed.w - 2 * gap) * unit, static_cast<float>(framed.h - 2 * gap) * unit}};
}

Atlas::Place Atlas::Keep(const Place& old) {
  const auto pixels = [this](float part) {
    return static_cast<int>(std::lround(part * static_cast<float>(pageSize)));
  };
  // The region leaves out the frame, so it is added again and copied along.
  const SDL_Rect from{pixels(old.region.x) - gap, pixels(old.region.y) - gap,
                      pixels(old.region.width) + 2 * gap, pixels(old.region.height) + 2 * gap};
  const SDL_Point corner = MakeRoom(from.w, from.h);
  const SDL_Rect to{corner.x, corner.y, from.w, from.h};
  return pages.back().texture->Copy(*old.texture, from, to) ? PlaceWithin(to) : Place{};
}

Atlas::Place Atlas::Add(const SDL_Surface& pixels) {
  const int width = pixels.w + 2 * gap, height = pixels.h + 2 * gap;
  // Less the white shelf, whatever passes fits a new page, which MakeRoom relies on: pages of 1024
  // take pictures up to 1018.
  if (std::max(width, height) > pageSize - whiteShelf) return {};
  const SDL_Point corner = MakeRoom(width, height);

  std::vector<std::uint32_t> framed(static_cast<std::size_t>(width) * height);
  for (int y = 0; y < height; ++y) {
    const std::uint32_t* from = RowOf(pixels, std::clamp(y - gap, 0, pixels.h - 1));
    std::uint32_t* to = framed.data() + static_cast<std::size_t>(y) * width;
    std::copy_n(from, pixels.w, to + gap);
    to[0] = from[0];
    to[width - 1] = from[pixels.w - 1];
  }
  const SDL_Rect place{corner.x, corner.y, width, height};
  pages.back().texture->Write(place, framed.data(), width * static_cast<int>(sizeof framed[0]));
  return PlaceWithin(place);
}
