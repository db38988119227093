#pragma once

#include <cstdint>
#include <memory>

#include "engine/base/Geometry.h"

struct SDL_Renderer;
struct SDL_Texture;
class TextLayout;

/// A picture as it lies in a texture: small ones share atlases, large ones have a texture of their own.
struct Picture {
  SDL_Texture* texture = nullptr;
  Rect region;  // in the texture, in pixels, from the upper left
  Size size;    // on the stage, in points
};

/// How what is drawn joins what is there already.
enum class Blend : std::uint8_t { Alpha, Add, Multiply, Replace };

/// A picture that nodes draw themselves into.
class RenderTarget;

/// Where nodes draw. It gathers quads by texture and hands them to the renderer in few calls. A node
/// gives its transform to the stage and areas in its own space (points, y upwards).
class Canvas {
 public:
  virtual ~Canvas() = default;

  virtual void DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) = 0;
  /// The four corners keep their size, the edges and the middle stretch. Margins in points.
  virtual void DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area, Rect margins,
                             Colour tint) = 0;
  /// Draws laid-out text with its upper left corner at `corner`.
  virtual void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) = 0;
  virtual void FillRect(const Affine& toStage, const Rect& area, Colour colour) = 0;

  virtual void SetBlend(Blend blend) = 0;
  virtual void SetGrey(bool grey) = 0;

  /// Nothing is drawn outside the area until the matching `PopClip`; clips nest.
  virtual void PushClip(const Affine& toStage, const Rect& area) = 0;
  virtual void PopClip() = 0;

  /// Until `EndTarget`, drawing goes into the target, whose lower left corner is the origin.
  virtual void BeginTarget(RenderTarget& target) = 0;
  virtual void EndTarget() = 0;
};
