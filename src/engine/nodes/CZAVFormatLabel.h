#pragma once

#include <vector>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"
#include "engine/nodes/RichText.h"

/// Shows a rich text. Its content size is the text's own, known at once.
class CZAVFormatLabel : public CZAVNode {
 public:
  explicit CZAVFormatLabel(const RichText& text = {}) { SetText(text); }
  static std::shared_ptr<CZAVFormatLabel> CreateFormatLabelFromConfig(const RichText& text);

  void SetText(const RichText& text);

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override { return shownText; }

 private:
  class Typesetter;
  struct Piece {
    TextLayout text;
    const Picture* picture;  // instead of the text
    Rect area;               // from the label's lower left corner
    Colour colour;
  };
  std::vector<Piece> pieces;
  std::string shownText;
};
