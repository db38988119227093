#pragma once

#include <SDL.h>

#include <vector>

#include "engine/base/Geometry.h"

/// Large textures that letters and small pictures share, so that a whole screen is drawn in few calls. Things
/// are only added; when it has grown too large it is emptied between two frames and fills again.
class Atlas {
 public:
  /// Where something lies: in which texture, and where in it, from 0 to 1.
  struct Place {
    SDL_Texture* texture = nullptr;
    Rect region;
  };

  explicit Atlas(SDL_Renderer* renderer) : renderer(renderer) {}
  ~Atlas() { Clear(); }
  Atlas(const Atlas&) = delete;
  Atlas& operator=(const Atlas&) = delete;

  static bool Fits(int width, int height) { return width <= pageSize / 2 && height <= pageSize / 4; }
  /// Copies pixels in. Their outermost ones are repeated around them, so that nothing else shines in when the
  /// picture is drawn larger or smaller.
  Place Add(const SDL_Surface& pixels);

  /// A white spot in the texture that was drawn from last, for plain areas.
  bool Has(SDL_Texture* texture) const;
  SDL_Texture* FirstPage();
  static Rect WhiteSpot() { return {1.5f / pageSize, 1.5f / pageSize, 0, 0}; }

  bool IsOvergrown() const { return pages.size() > 4; }
  void Clear();

 private:
  static constexpr int pageSize = 2048;

  /// Things of nearly the same height lie side by side on a shelf.
  struct Shelf {
    int y, height, end;
  };
  struct Page {
    SDL_Texture* texture;
    std::vector<Shelf> shelves;
  };

  SDL_Renderer* renderer;
  std::vector<Page> pages;

  void AddPage();
  static bool FindRoom(Page& page, int width, int height, SDL_Point& corner);
};
