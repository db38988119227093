/*
 * Shows a string as a row of cells cut from one shared picture: a changed string resizes the node
 * and asks for a redraw, and drawing walks the characters from left to right.
 */
#include "engine/nodes/DigitStrip.h"

#include <algorithm>

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"

DigitStrip::DigitStrip(std::string_view text, std::string_view picturePath, Size cell, char firstCharacter)
    : picture(The<Pictures>().FindStrip(picturePath, cell, firstCharacter)),
      cell(cell),
      first(firstCharacter) {
  SetString(text);
}

void DigitStrip::SetString(std::string_view newText) {
  if (newText == text) return;
  text = newText;
  SetContentSize({cell.width * static_cast<float>(text.size()), cell.height});
  Redraw();
}

void DigitStrip::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  const int cells = static_cast<int>(picture.size.width / cell.width);
  Rect area{0, 0, cell.width, cell.height};
  for (const char character : text) {
    // With a first character of '0', '7' gives index 7 and the cell at 7 * cell.width.
    const int index = character - first;
    if (index >= 0 && index < cells) {
      const Rect part{static_cast<float>(index) * cell.width, 0, cell.width,
                      std::min(cell.height, picture.size.height)};
      canvas.DrawPart(picture, part, toStage, area, tint);
    }
    // Skipped characters advance too, so the row stays as wide as SetString made it.
    area.x += cell.width;
  }
}
