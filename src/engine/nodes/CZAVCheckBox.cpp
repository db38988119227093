/*
 * A touch ticks the box at once through `Select`, and a release outside undoes that unless
 * `OnTouchDownHeard` came in between. The remaining overrides replace the button's measures and
 * theme with a tick at the left.
 */
#include "engine/nodes/CZAVCheckBox.h"

#include <algorithm>

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Theme.h"

namespace {
constexpr float tickSide = 36, tickGap = 8;
}

// Virtual calls made while the base constructor runs still reach the versions of `CZAVBtn`, so the
// box is fitted here, where its own overrides count.
CZAVCheckBox::CZAVCheckBox(std::string_view title) : CZAVBtn(title, Look::Bare) { FitToContent(); }

void CZAVCheckBox::OnTouchDown(const Touch& touch) {
  CZAVBtn::OnTouchDown(touch);
  isHeard = false;
  Select(!GetIsSelected());
}

void CZAVCheckBox::OnTouchUp(const Touch& touch, bool inside) {
  CZAVBtn::OnTouchUp(touch, inside);
  if (!inside && !isHeard) Select(!GetIsSelected());
}

Size CZAVCheckBox::GetSizeAround(Size titleSize) const {
  // A title 100 wide gives 36 + 8 + 100 = 144; without a title the gap goes too and 36 remain.
  return {tickSide + (titleSize.width > 0 ? tickGap + titleSize.width : 0),
          std::max(tickSide, titleSize.height)};
}

Rect CZAVCheckBox::GetTitleArea() const {
  const Size size = GetContentSize();
  const float left = tickSide + tickGap;
  return {left, 0, std::max(size.width - left, 0.0F), size.height};
}

Colour CZAVCheckBox::GetThemeTitleColour() const { return IsEnabled() ? Theme::ink : Theme::fadedInk; }

void CZAVCheckBox::DrawTheme(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Picture& tick = The<Pictures>().Find(GetIsSelected() ? "theme/check_on" : "theme/check_off");
  const Size size = GetContentSize();
  // The tick shrinks with a node smaller than itself, so that it stays square and inside.
  const float side = std::min({tickSide, size.width, size.height});
  if (!IsEnabled()) canvas.SetGrey(true);
  canvas.DrawPicture(tick, toStage, {0, (size.height - side) / 2, side, side}, tint);
  if (!IsEnabled()) canvas.SetGrey(false);
}
