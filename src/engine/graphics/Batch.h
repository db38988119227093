#pragma once

#include <SDL.h>

#include <array>
#include <memory>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/FrameChanges.h"
#include "engine/graphics/StretchedPictures.h"

/// Quads on their way to the renderer, in pixels. Those that follow each other with the same texture and
/// blend go in one call. Without graphics hardware every pixel takes its time: there the quads of a frame are
/// kept to its end, and only those parts are drawn that look different from the frame before.
class Batch {
 public:
  explicit Batch(SDL_Renderer* renderer);

  using Corners = std::array<Point, 4>;  // upper left, upper right, lower right, lower left

  void Add(SDL_Texture* texture, SDL_BlendMode blend, const Corners& corners, const Rect& region,
           Colour colour) {
    if (texture != currentTexture || blend != currentBlend) Switch(texture, blend);
    const SDL_Color tint{colour.r, colour.g, colour.b, colour.a};
    const float right = region.x + region.width, bottom = region.y + region.height;
    vertices.push_back({{corners[0].x, corners[0].y}, tint, {region.x, region.y}});
    vertices.push_back({{corners[1].x, corners[1].y}, tint, {right, region.y}});
    vertices.push_back({{corners[2].x, corners[2].y}, tint, {right, bottom}});
    vertices.push_back({{corners[3].x, corners[3].y}, tint, {region.x, bottom}});
  }
  /// An upright rectangle; one outside the clip is left out.
  void Add(SDL_Texture* texture, SDL_BlendMode blend, const Rect& area, const Rect& region, Colour colour) {
    const float right = area.x + area.width, bottom = area.y + area.height;
    if (area.x >= clipRight || area.y >= clipBottom || right <= clipLeft || bottom <= clipTop) return;
    Add(texture, blend, Corners{{{area.x, area.y}, {right, area.y}, {right, bottom}, {area.x, bottom}}},
        region, colour);
  }

  /// A turned one, whose outer edges fade out over a pixel: the renderer would leave them in steps.
  void AddSmooth(SDL_Texture* texture, SDL_BlendMode blend, const Corners& corners, const Rect& region,
                 Colour colour);

  void SetClip(const SDL_Rect& area);
  void Flush();
  /// The window for nothing.
  void SetTarget(SDL_Texture* target);
  /// Shows what has been drawn.
  void EndFrame();
  /// The coming frame is drawn whole: textures have changed, or the pixels of the last one are gone.
  void ForgetFrame();
  bool IsSoftware() const { return isSoftware; }
  SDL_Texture* LastTexture() const { return currentTexture; }

  /// Two passes that do what the blend `Recolour` means where the renderer does not know it.
  static constexpr auto recolourInTwoPasses = static_cast<SDL_BlendMode>(0x7FFFFFF0);

 private:
  SDL_Renderer* renderer;
  bool isSoftware = false;
  bool keeps = false;  // quads wait in `frame` for its end, else they are drawn at once
  std::vector<DrawnQuad> frame;
  FrameChanges changes;
  StretchedPictures stretched;
  /// Where pictures are turned before they are copied, as large as the window.
  std::unique_ptr<SDL_Texture, decltype(&SDL_DestroyTexture)> desk{nullptr, SDL_DestroyTexture};
  SDL_Rect clip{};
  SDL_Texture* currentTexture = nullptr;
  SDL_BlendMode currentBlend = SDL_BLENDMODE_BLEND;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices;  // always the same pattern, as long as needed so far
  float clipLeft = 0, clipTop = 0, clipRight = 0, clipBottom = 0;

  void Switch(SDL_Texture* texture, SDL_BlendMode blend);
  void Send(SDL_BlendMode blend);
  SDL_Rect ReachOf(const SDL_Vertex* corners) const;
  void Keep();
  void DrawKept(const SDL_Rect& part);
  void RecolourRectangles();
  void SendOneByOne();
  void SendTurned(const SDL_Vertex* corners);
  void SendTriangles(const SDL_Vertex* corners);
};
