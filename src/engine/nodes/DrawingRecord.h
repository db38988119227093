#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/graphics/Canvas.h"

/// A canvas that remembers what is drawn on it and draws it again elsewhere: how nodes look can be kept at
/// any moment, also between frames.
class DrawingRecord final : public Canvas {
 public:
  void PlayOn(Canvas& canvas) const;
  /// A step of any other kind; what it holds lives as long as the record.
  void Add(std::function<void(Canvas&)> step) { steps.push_back(std::move(step)); }

  void DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) override;
  void DrawPart(const Picture& picture, const Rect& part, const Affine& toStage, const Rect& area,
                Colour tint) override;
  void DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area, Rect margins,
                     Colour tint) override;
  void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) override;
  void FillRect(const Affine& toStage, const Rect& area, Colour colour) override;
  void SetBlend(Blend blend) override;
  void SetGrey(bool grey) override;
  void PushClip(const Affine& toStage, const Rect& area) override;
  void PopClip() override;
  void BeginTarget(RenderTarget& target) override;
  void EndTarget() override;

 private:
  std::vector<std::function<void(Canvas&)>> steps;
};
