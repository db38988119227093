#pragma once

#include "engine/nodes/CZAVSprite.h"

/// A frame of any size: the corners of its picture keep their shape, the rest stretches. Panels, rows and
/// speech bubbles stand on it.
class CZAVSprite9 : public CZAVSprite {
 public:
  explicit CZAVSprite9(std::string_view path = "theme/panel") : CZAVSprite(path) {}

  /// How much of the edges keeps its shape, in points: left, top, right and bottom.
  void SetMargins(Rect newMargins);

 protected:
  void DrawPicture(Canvas& canvas, const Affine& toStage, const Rect& area, Colour tint) override;

 private:
  Rect margins{16, 16, 16, 16};
};
