#pragma once

#include <memory>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"

/// A picture that nodes draw themselves into, transparent at first:
///
///     RenderTarget target({200, 80});
///     canvas.BeginTarget(target);
///     node.Visit(canvas, toTarget, {});
///     canvas.EndTarget();
///     canvas.DrawPicture(target.GetPicture(), toStage, area, tint);
///
/// It must outlive the frame it is shown in.
class RenderTarget final : public Picture {
 public:
  explicit RenderTarget(Size size) : Picture(size) {}
  const Picture& GetPicture() const { return *this; }

  /// The canvas sets it; who wants to draw anew clears it.
  bool isPainted = false;

 private:
  friend class SdlCanvas;
  std::shared_ptr<Texture> texture;
};
