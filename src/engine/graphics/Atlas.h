#pragma once

#include <SDL.h>

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/graphics/Texture.h"

/// Large textures that letters and small pictures share, so that a whole screen is drawn in few calls. Things
/// are only added; when it has grown too large, what is still seen moves into new pages between two frames.
class Atlas {
 public:
  /// Where something lies: in which texture, and where in it, from 0 to 1.
  struct Place {
    Texture* texture = nullptr;
    Rect region;
  };

  explicit Atlas(SDL_Renderer* renderer) : renderer(renderer) {}

  /// Forgets all that is in it, but for what `Keep` takes over from the old pages until `DropOldPages`. Pages
  /// are larger on fine displays, where letters and pictures are.
  void Begin(float pixelsPerPoint);
  Place Keep(const Place& old);
  void DropOldPages() { oldPages.clear(); }
  bool IsOvergrown() const { return pages.size() > 6; }

  bool Fits(int width, int height) const { return std::max(width, height) <= pageSize / 2; }
  /// Copies pixels in. Their outermost ones are repeated around them, so that nothing else shines in when the
  /// picture is drawn larger or smaller. What is larger than a page gets no place.
  Place Add(const SDL_Surface& pixels);

  /// A white spot in the texture that was drawn from last, for plain areas.
  bool Has(const Texture* texture) const;
  Texture* FirstPage();
  Rect WhiteSpot() const {
    const float middle = 1.5f / static_cast<float>(pageSize);
    return {middle, middle, 0, 0};
  }

 private:
  /// Things of nearly the same height lie side by side on a shelf.
  struct Shelf {
    int y, height, end;
  };
  struct Page {
    std::unique_ptr<Texture> texture;
    std::vector<Shelf> shelves;
  };

  SDL_Renderer* renderer;
  std::vector<Page> pages, oldPages;
  int pageSize = 1024;

  void AddPage();
  /// On the last page, which may be a new one.
  SDL_Point MakeRoom(int width, int height);
  bool FindRoom(Page& page, int width, int height, SDL_Point& corner) const;
  /// What a frame of copied pixels surrounds.
  Place PlaceWithin(const SDL_Rect& framed) const;
};
