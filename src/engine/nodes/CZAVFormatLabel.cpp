/*
 * Turns the runs of a rich text into placed pieces and draws these. `SetText` hands the piece list
 * to a typesetter, which appends to it line by line, breaking where the width is used up, and
 * returns the size of the whole. While lines are set, y counts downwards from the top; only when
 * the total height is known are all pieces turned to the upward y that `Draw` uses.
 */
#include "engine/nodes/CZAVFormatLabel.h"

#include <algorithm>
#include <limits>

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"

/// Fills line after line from the upper left.
class CZAVFormatLabel::Typesetter {
 public:
  Typesetter(const RichText& rich, std::vector<Piece>& pieces) : rich(rich), pieces(pieces) {
    const bool wraps = rich.lineWidth > 0 && !rich.neverChangeLine;
    // Without wrapping the limit is the largest float, so the same fitting code serves both cases.
    width = wraps ? rich.lineWidth : std::numeric_limits<float>::max();
  }

  Size Set() {
    for (const RichText::Run& run : rich.runs) {
      if (run.picture.empty())
        AddText(run);
      else
        AddPicture(run);
    }
    // The last line has no newline to end it. After a final newline no pieces are pending, so no
    // empty line is added.
    if (lineStart < pieces.size()) EndLine(rich.runs.back().size);
    for (Piece& piece : pieces) {
      // `EndLine` has centred each line on x = 0. With a widest line of 200, one of 120 begins at
      // -60 and is moved to 40.
      if (rich.centred) piece.area.x += widest / 2;
      // The lines were set downwards; nodes measure upwards.
      piece.area.y = down - piece.area.y - piece.area.height;
    }
    return {widest, down};
  }

 private:
  const RichText& rich;
  std::vector<Piece>& pieces;
  float width;
  float across = 0, down = 0, widest = 0;
  std::size_t lineStart = 0;  // in the pieces

  void AddText(const RichText::Run& run) {
    const std::string_view text = run.text;
    for (std::size_t from = 0;;) {
      const std::size_t end = text.find('\n', from);
      AddParagraph(text.substr(from, end - from), run);
      if (end == text.npos) return;
      from = end + 1;
      // A newline here leaves only the gap of a space; no piece is made for it.
      if (rich.neverChangeLine)
        across += TextLayout(" ", {.size = run.size, .bold = run.bold}).GetSize().width;
      else
        EndLine(run.size);
    }
  }

  void AddParagraph(std::string_view rest, const RichText::Run& run) {
    const TextStyle style{.size = run.size, .bold = run.bold};
    while (!rest.empty()) {
      std::size_t fits = TextLayout::FitLine(rest, style, width - across);
      // Nothing more fits beside what is already set: start a new line, drop the spaces at the
      // break and try again with the full width.
      if (fits == 0 && across > 0) {
        EndLine(run.size);
        while (rest.starts_with(' ')) rest.remove_prefix(1);
        continue;
      }
      // Even an empty line is too narrow, so the text is cut between letters; otherwise the loop
      // would not advance.
      if (fits == 0) fits = CutToLine(rest, style);
      Put({TextLayout(rest.substr(0, fits), style), nullptr, {}, run.colour});
      rest.remove_prefix(fits);
    }
  }

  /// Of a word wider than a whole line: the letters that fit onto one. The word may be endless, so that only
  /// its beginning is looked at, and more of it while that stays on the line.
  std::size_t CutToLine(std::string_view word, TextStyle style) const {
    // Wrapping is left to the layout: the first glyph lower than the very first one begins the
    // second line, and its byte index is the cut.
    style.wrapWidth = width;
    for (std::size_t length = 64;; length *= 2) {
      const TextLayout lines(word.substr(0, length), style);
      for (const TextLayout::Glyph& glyph : lines.GetGlyphs())
        if (glyph.corner.y > lines.GetGlyphs().front().corner.y) return glyph.byteIndex;
      if (length >= word.size()) return word.size();
    }
  }

  void AddPicture(const RichText::Run& run) {
    const Picture& picture = The<Pictures>().Find(run.picture);
    Size size = picture.size;
    // Too high a picture is scaled in proportion: 80 by 60 in lines of 30 becomes 40 by 30.
    if (rich.lineHeight > 0 && size.height > rich.lineHeight)
      size = {size.width * rich.lineHeight / size.height, rich.lineHeight};
    // A picture wider than the whole line is still set at the start of one, since breaking again
    // would gain nothing.
    if (across > 0 && across + size.width > width) EndLine(run.size);
    Put({{}, &picture, {0, 0, size.width, size.height}, {}});
  }

  void Put(Piece piece) {
    if (!piece.picture) {
      const Size size = piece.text.GetSize();
      piece.area = {0, 0, size.width, size.height};
    }
    piece.area.x = across;
    across += piece.area.width;
    pieces.push_back(std::move(piece));
  }

  void EndLine(float letterSize) {
    float height = rich.lineHeight;
    if (height <= 0) {
      // An empty line has no piece to measure and takes the height of a space in the run's size.
      if (lineStart == pieces.size()) height = TextLayout(" ", {.size = letterSize}).GetSize().height;
      for (std::size_t i = lineStart; i < pieces.size(); ++i)
        height = std::max(height, pieces[i].area.height);
    }
    for (std::size_t i = lineStart; i < pieces.size(); ++i) {
      // Lower pieces stand in the middle of the line: one of 20 in a line of 30 gets 5 above it.
      pieces[i].area.y = down + (height - pieces[i].area.height) / 2;
      if (rich.centred) pieces[i].area.x -= across / 2;
    }
    widest = std::max(widest, across);
    across = 0;
    down += height;
    lineStart = pieces.size();
  }
};

std::shared_ptr<CZAVFormatLabel> CZAVFormatLabel::CreateFormatLabelFromConfig(const RichText& text) {
  return std::make_shared<CZAVFormatLabel>(text);
}

void CZAVFormatLabel::SetText(const RichText& text) {
  // The typesetter only appends, so the old pieces must go first.
  pieces.clear();
  SetContentSize(Typesetter(text, pieces).Set());
  shownText.clear();
  for (const RichText::Run& run : text.runs) shownText += run.text;
  // An unchanged size makes `SetContentSize` return early, without a redraw, though the words may
  // differ.
  Redraw();
}

void CZAVFormatLabel::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  for (const Piece& piece : pieces) {
    if (piece.picture)
      canvas.DrawPicture(*piece.picture, toStage, piece.area, tint);
    else
      canvas.DrawText(piece.text, toStage, {piece.area.x, piece.area.y + piece.area.height},
                      piece.colour * tint);
  }
}
