#pragma once

#include <SDL.h>

#include <array>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/KeptFrame.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Texture.h"

/// Quads on their way to the renderer, in pixels. Those that follow each other with the same texture and
/// blend go in one call. Without a renderer they are painted into memory.
class Batch {
 public:
  /// Without a renderer it draws into memory.
  explicit Batch(SDL_Renderer* renderer) : renderer(renderer) {}

  using Corners = std::array<Point, 4>;  // upper left, upper right, lower right, lower left

  void Add(Texture* texture, Blend blend, const Corners& corners, const Rect& region, Colour colour) {
    if (texture != currentTexture || blend != currentBlend) Switch(texture, blend);
    const SDL_Color tint{colour.r, colour.g, colour.b, colour.a};
    const float right = region.x + region.width, bottom = region.y + region.height;
    vertices.push_back({{corners[0].x, corners[0].y}, tint, {region.x, region.y}});
    vertices.push_back({{corners[1].x, corners[1].y}, tint, {right, region.y}});
    vertices.push_back({{corners[2].x, corners[2].y}, tint, {right, bottom}});
    vertices.push_back({{corners[3].x, corners[3].y}, tint, {region.x, bottom}});
  }
  /// An upright rectangle; one outside the clip is left out.
  void Add(Texture* texture, Blend blend, const Rect& area, const Rect& region, Colour colour) {
    const float right = area.x + area.width, bottom = area.y + area.height;
    if (area.x >= clipRight || area.y >= clipBottom || right <= clipLeft || bottom <= clipTop) return;
    Add(texture, blend, Corners{{{area.x, area.y}, {right, area.y}, {right, bottom}, {area.x, bottom}}},
        region, colour);
  }

  /// A turned one, whose outer edges fade out over a pixel: the renderer would leave them in steps.
  void AddSmooth(Texture* texture, Blend blend, const Corners& corners, const Rect& region, Colour colour);

  void SetClip(const SDL_Rect& area);
  /// Draws into a texture from now on, the output for nothing.
  void SetTarget(Texture* newTarget);
  /// Gives the colour to all that is drawn into, whatever the clip.
  void Clear(Size size, Colour colour);
  void Flush();

  /// Shows what has been drawn. Without a renderer it goes into that picture, and the parts that have changed
  /// come back.
  std::vector<SDL_Rect> EndFrame(const SDL_Surface* picture);
  /// The coming frame is drawn whole: textures have changed, or the pixels of the last one are gone.
  void ForgetFrame();
  Texture* LastTexture() const { return currentTexture; }

 private:
  SDL_Renderer* renderer;
  Texture* target = nullptr;
  Texture* currentTexture = nullptr;
  Blend currentBlend = Blend::Alpha;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices;  // always the same pattern, as long as needed so far
  float clipLeft = 0, clipTop = 0, clipRight = 0, clipBottom = 0;

  // Without a renderer.
  KeptFrame frame;
  Painter painter;

  void Switch(Texture* texture, Blend blend);
  void Send();
  void Keep();
  SDL_Rect ReachOf(const SDL_Vertex* corners) const;
};
