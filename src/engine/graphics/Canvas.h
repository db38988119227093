#pragma once

#include <cstdint>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

class TextLayout;
class Texture;

/// A picture of known size. Its pixels are brought when it is first drawn: small ones share atlases, large
/// ones have a texture of their own that may go again. So keep the reference; a copy cannot be made.
class Picture {
 public:
  explicit Picture(Size size = {}) : size(size) {}
  virtual ~Picture() = default;
  Picture(const Picture&) = delete;
  Picture& operator=(const Picture&) = delete;

  Size size;  // on the stage, in points

  /// Its pixels, sharp at that scale where they can be.
  virtual Surface Paint(float /*pixelsPerPoint*/) const { return nullptr; }

  /// Where the canvas has put it.
  struct Place {
    Texture* texture = nullptr;
    Rect region;  // in the texture, from 0 to 1
    Size pixels;
    bool isOpaque = false;
    bool isPremultiplied = false;
    std::uint32_t epoch = 0;  // the canvas forgets all places by beginning a new epoch
    std::uint32_t lastFrame = 0;
  };
  mutable Place inColour, inGrey;
};

/// How what is drawn joins what is there already.
enum class Blend : std::uint8_t {
  Alpha,
  Premultiplied,  // the same for colours that are weighted by their opacity already
  Add,
  Replace,
  Recolour,  // paints only where something is drawn already, which keeps its opacity: white silhouettes
};

/// A picture that nodes draw themselves into; see its header.
class RenderTarget;

/// Where nodes draw. It gathers quads by texture and hands them to the renderer in few calls. A node
/// gives its transform to the stage and areas in its own space (points, y upwards).
class Canvas {
 public:
  virtual ~Canvas() = default;

  /// An area of negative width or height mirrors the picture.
  virtual void DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) = 0;
  /// Only a part of it (a digit of a strip, a frame of a sheet), in points from its upper left corner.
  virtual void DrawPart(const Picture& picture, const Rect& part, const Affine& toStage, const Rect& area,
                        Colour tint) = 0;
  /// The four corners keep their size, the edges and the middle stretch. Margins in points: left, top, right
  /// and bottom as x, y, width and height.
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
