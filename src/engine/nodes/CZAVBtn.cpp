/*
 * Draws a button either from pictures of its own or from parts of the theme, with a title fitted
 * into it. Title and picture may differ by state, and a state that lacks one borrows that of
 * Normal. Changes of content pass through FitToContent, which sets the size unless one was given
 * from outside, and then through LayOutTitle, which fits the text and asks for a redraw. Touches
 * only switch the pressed look here.
 */
#include "engine/nodes/CZAVBtn.h"

#include <algorithm>

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/FitText.h"

// The Normal title must be set before anything is measured, since GetTitle falls back on it
// without a check.
CZAVBtn::CZAVBtn(std::string_view title, Look look) : look(look) {
  faces[Normal].title = title;
  FitToContent();
}

// Ends a press under way, and the touch handlers don't start another while the button is disabled.
// The size stays as it is, even if the new state has a longer title: that is fitted into the
// present area.
void CZAVBtn::Enable(bool on) {
  if (on == enabled) return;
  enabled = on;
  pressed = false;
  LayOutTitle();
}

void CZAVBtn::Select(bool on) {
  if (on == selected) return;
  selected = on;
  LayOutTitle();
}

// A title that was set to empty text counts as the state's own and shows nothing; only one that
// was never set falls back to Normal.
const std::string& CZAVBtn::GetTitle() const {
  const auto& own = faces[GetState()].title;
  return own ? *own : *faces[Normal].title;
}

const Picture* CZAVBtn::GetPicture() const {
  const Picture* own = faces[GetState()].picture;
  return own ? own : faces[Normal].picture;
}

void CZAVBtn::SetTitle(State state, std::string_view newTitle) {
  if (faces[state].title == newTitle) return;
  faces[state].title = newTitle;
  FitToContent();
}

void CZAVBtn::SetPicture(State state, std::string_view path) {
  // Only the address is kept, so the picture that Find returns must stay in place as long as the
  // button uses it.
  faces[state].picture = path.empty() ? nullptr : &The<Pictures>().Find(path);
  FitToContent();
}

void CZAVBtn::SetLook(Look newLook) {
  look = newLook;
  FitToContent();
}

void CZAVBtn::SetFontSize(float size) {
  if (size == fontSize) return;
  fontSize = size;
  FitToContent();
}

void CZAVBtn::SetContentSize(Size newSize) {
  // From now on new titles, pictures, looks and font sizes no longer change the size.
  sized = true;
  CZAVNode::SetContentSize(newSize);
  LayOutTitle();
}

void CZAVBtn::FitToContent() {
  if (!sized) {
    const Picture* picture = GetPicture();
    const auto titleSize = [this] { return TextLayout(GetTitle(), {.size = fontSize}).GetSize(); };
    // Calls the base class on purpose: the button's own SetContentSize would mark the size as
    // given from outside, and the button would never fit itself again.
    CZAVNode::SetContentSize(picture ? picture->size : GetSizeAround(titleSize()));
  }
  LayOutTitle();
}

Size CZAVBtn::GetSizeAround(Size titleSize) const {
  if (look == Look::Dot) return {20, 20};
  if (look == Look::Bare) return titleSize;
  const Size least = look == Look::Round ? Size{72, 72} : Size{130, 56};
  // A title 120 wide makes a button of 160 by 56; one 60 wide would need 100 and gets the least
  // width, 130. The height doesn't follow the title.
  return {std::max(titleSize.width + 40, least.width), least.height};
}

Rect CZAVBtn::GetTitleArea() const {
  const Size size = GetContentSize();
  // 12 points on each side, less on a narrow button: 8 when it is 80 wide. Pictures and bare
  // titles use the full width.
  const float margin = look == Look::Bare || GetPicture() ? 0 : std::min(12.0F, size.width / 10);
  return {margin, 0, size.width - 2 * margin, size.height};
}

void CZAVBtn::LayOutTitle() {
  const Rect area = GetTitleArea();
  const TextStyle style{.size = fontSize, .align = IsTitleCentred() ? TextAlign::Centre : TextAlign::Left};
  title = GetTitle().empty() ? TextLayout{} : FitText(GetTitle(), style, {area.width, area.height});
  Redraw();
}

// Touch.

void CZAVBtn::SetPressed(bool on) {
  if (on == pressed) return;
  pressed = on;
  Redraw();
}

void CZAVBtn::OnTouchDown(const Touch&) { SetPressed(enabled); }
// Sliding off the button releases it, and sliding back presses it again.
void CZAVBtn::OnTouchMove(const Touch& touch) { SetPressed(enabled && IsUnderThumb(touch.position)); }
void CZAVBtn::OnTouchUp(const Touch&, bool) { SetPressed(false); }

// Look.

Colour CZAVBtn::GetThemeTitleColour() const {
  if (look == Look::Bare) return enabled ? Theme::link : Theme::fadedInk;
  if (!enabled) return look == Look::Tab ? Theme::fadedInk : Theme::disabledText;
  return look == Look::Tab && !selected ? Theme::ink : Theme::paleGold;
}

void CZAVBtn::DrawTheme(Canvas& canvas, const Affine& toStage, Colour tint) {
  // Disabled goes before pressed, and a selected button looks like a pressed one. A bare button
  // yields an empty name, so nothing is drawn behind its title.
  const auto part = [this]() -> std::string_view {
    switch (look) {
      case Look::Button:
        return !enabled              ? "theme/button_disabled"
               : pressed || selected ? "theme/button_pressed"
                                     : "theme/button";
      case Look::Round:
        return "theme/button_round";
      case Look::Tab:
        return selected ? "theme/tab_selected" : "theme/tab";
      case Look::Dot:
        return selected ? "theme/dot_on" : "theme/dot";
      case Look::Bare:
        break;
    }
    return {};
  }();
  if (part.empty()) return;
  const Picture& picture = The<Pictures>().Find(part);
  const Rect area{0, 0, GetContentSize().width, GetContentSize().height};
  // These are scaled as a whole; nine slices would distort the circle and the cross.
  if (look == Look::Round || look == Look::Dot)
    canvas.DrawPicture(picture, toStage, area, tint);
  else
    canvas.DrawNineSlice(picture, toStage, area, Theme::margins, tint);
}

void CZAVBtn::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  constexpr float pressedScale = 0.96F;
  const Size size = GetContentSize();
  Affine place = toStage;
  if (pressed) {
    // Shrinks towards the middle rather than the origin: at a width of 150 the offset is 150 *
    // 0.04 / 2 = 3, so the button reaches from 3 to 147. Touch areas and layout are not changed by
    // it.
    const Affine shrink{pressedScale,
                        0,
                        0,
                        pressedScale,
                        size.width * (1 - pressedScale) / 2,
                        size.height * (1 - pressedScale) / 2};
    place = shrink.Then(toStage);
  }

  if (const Picture* picture = GetPicture()) {
    // A disabled button that has no picture for that state shows the Normal one in grey. The
    // canvas keeps the setting, so it is taken back right after the picture, before the title is
    // drawn.
    const bool greyed = !enabled && !faces[Disabled].picture;
    if (greyed) canvas.SetGrey(true);
    canvas.DrawPicture(*picture, place, {0, 0, size.width, size.height}, tint);
    if (greyed) canvas.SetGrey(false);
  } else {
    DrawTheme(canvas, place, tint);
  }

  if (GetTitle().empty()) return;
  const Rect area = GetTitleArea();
  const Size text = title.GetSize();
  const float left = IsTitleCentred() ? (area.width - text.width) / 2 : 0;
  // Centres the text in height and names its edge with the larger y: in an area 56 high, text 20
  // high lies from 18 to 38, and the corner is at 38.
  const Point corner{area.x + left, area.y + (area.height + text.height) / 2};
  canvas.DrawText(title, place, corner, GetThemeTitleColour() * tint);
}
