#pragma once

#include "engine/graphics/Canvas.h"

/// A picture that nodes draw themselves into, transparent at first:
///
///     RenderTarget target({200, 80});
///     canvas.BeginTarget(target);
///     node.Visit(canvas, toTarget, {});
///     canvas.EndTarget();
///     canvas.DrawPicture(target.GetPicture(), toStage, area, tint);
class RenderTarget {
 public:
  explicit RenderTarget(Size size);
  ~RenderTarget();
  RenderTarget(const RenderTarget&) = delete;
  RenderTarget& operator=(const RenderTarget&) = delete;

  const Picture& GetPicture() const { return picture; }

 private:
  friend class SdlCanvas;
  Picture picture;
};
