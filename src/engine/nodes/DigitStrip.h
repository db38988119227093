#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"

/// A number in drawn digits: the cells of one picture, all of one size, in the order of their character
/// codes. A character without a cell leaves an empty one.
class DigitStrip : public CZAVNode {
 public:
  DigitStrip(std::string_view text, std::string_view picturePath, Size cell, char firstCharacter);

  void SetString(std::string_view newText);
  const std::string& GetString() const { return text; }

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override { return text; }

 private:
  std::string text;
  const Picture& picture;
  Size cell;
  char first;
};
