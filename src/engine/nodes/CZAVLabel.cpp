/*
 * Keeps a text laid out for drawing. Changes of text, style or box lead to `LayOut`, which
 * measures the text anew and gives the node its size; `Draw` then only places the finished layout
 * within that size. Setters that find nothing changed skip this work.
 */
#include "engine/nodes/CZAVLabel.h"

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/FitText.h"

CZAVLabel::CZAVLabel(std::string_view text, float fontSize) {
  style.size = fontSize;
  SetColour(Theme::ink);
  SetString(text);
}

void CZAVLabel::SetString(std::string_view newText) {
  if (newText == text) return;
  text = newText;
  LayOut();
}

void CZAVLabel::Restyle(TextStyle newStyle) {
  if (newStyle == style) return;
  style = newStyle;
  // An empty text only remembers the style; the next `SetString` lays out with it.
  if (!text.empty()) LayOut();
}

void CZAVLabel::SetFontSize(float size) {
  TextStyle changed = style;
  changed.size = size;
  Restyle(changed);
}

void CZAVLabel::SetBold(bool bold) {
  TextStyle changed = style;
  changed.bold = bold;
  Restyle(changed);
}

void CZAVLabel::SetWrapWidth(float width) {
  TextStyle changed = style;
  changed.wrapWidth = width;
  Restyle(changed);
}

void CZAVLabel::SetAlign(TextAlign align) {
  TextStyle changed = style;
  changed.align = align;
  Restyle(changed);
}

void CZAVLabel::SetFromTop(bool on) {
  fromTop = on;
  Redraw();
}

void CZAVLabel::SetContentSize(Size newBox) {
  if (newBox == box) return;
  box = newBox;
  // The box takes over the wrap width, so one of width 0 also ends wrapping.
  style.wrapWidth = box.width;
  LayOut();
}

void CZAVLabel::LayOut() {
  layout = box.width > 0 ? FitText(text, style, box) : TextLayout(text, style);
  const Size own = layout.GetSize();
  // The base version is called on purpose: the override would take the measured size for a box set
  // by the caller.
  CZAVNode::SetContentSize({box.width > 0 ? box.width : own.width, box.height > 0 ? box.height : own.height});
  Redraw();
}

void CZAVLabel::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  if (text.empty()) return;
  const Size area = GetContentSize(), own = layout.GetSize();
  Point corner{0, area.height};
  if (style.align == TextAlign::Centre) corner.x = (area.width - own.width) / 2;
  if (style.align == TextAlign::Right) corner.x = area.width - own.width;
  // y runs upwards from the lower edge. In a height of 100, a text of 40 has its upper edge at 100
  // - 30 = 70.
  if (!fromTop) corner.y -= (area.height - own.height) / 2;
  canvas.DrawText(layout, toStage, corner, tint);
}
