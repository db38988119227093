#pragma once

#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"

/// A text of one colour. Its content size is the text's own, known at once; given a box with
/// `SetContentSize`, the text wraps inside it, stands in its middle, and shrinks before it would leave it.
class CZAVLabel : public CZAVNode {
 public:
  explicit CZAVLabel(std::string_view text = {}, float fontSize = 22);

  void SetString(std::string_view newText);
  const std::string& GetString() const { return text; }

  void SetColor(std::uint8_t red, std::uint8_t green, std::uint8_t blue) { SetColour({red, green, blue}); }
  void SetColor(Colour newColour) { SetColour(newColour); }
  void SetFontSize(float size);
  void SetBold(bool bold);
  /// Lines longer than that are broken; 0 for never.
  void SetWrapWidth(float width);
  void SetAlign(TextAlign align);
  /// In a box only: the text begins at the upper edge, as long texts do.
  void SetFromTop(bool on);

  void SetContentSize(Size box) override;
  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override { return text; }

 private:
  std::string text;
  TextStyle style;
  TextLayout layout;
  Size box;  // as set; 0 where the text decides
  bool fromTop = false;

  void Restyle(TextStyle newStyle);
  void LayOut();
};
