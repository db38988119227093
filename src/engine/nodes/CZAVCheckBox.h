#pragma once

#include "engine/nodes/CZAVBtn.h"

/// A box with a tick and a title beside it. A touch turns it over before any handler hears of the touch. A
/// finger that slides off turns it back, unless a screen has acted on the touch already.
class CZAVCheckBox final : public CZAVBtn {
 public:
  explicit CZAVCheckBox(std::string_view title = {});

  void OnTouchDown(const Touch& touch) override;
  void OnTouchDownHeard() override { isHeard = true; }
  void OnTouchUp(const Touch& touch, bool inside) override;

 protected:
  void DrawTheme(Canvas& canvas, const Affine& toStage, Colour tint) override;
  Colour GetThemeTitleColour() const override;
  Rect GetTitleArea() const override;
  Size GetSizeAround(Size titleSize) const override;
  bool IsTitleCentred() const override { return false; }

 private:
  bool isHeard = false;
};
