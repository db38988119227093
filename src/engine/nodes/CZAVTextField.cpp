/*
 * Edits a UTF-8 text with caret, selection, clipboard and input-method composition. caret and
 * anchor are byte offsets into text, and what lies between them is selected. The composition is
 * not part of text: GetShown puts it in at the caret, and ToShown and FromShown translate between
 * offsets in text and in what is shown. Keys and written text change text through Replace, then
 * LayOut rebuilds the layout that drawing, touches and caret movement read. KeepCaretInView ends
 * that path by scrolling, telling the keyboard where the caret is and redrawing.
 */
#include "engine/nodes/CZAVTextField.h"

#include <algorithm>

#include "engine/actions/Actions.h"
#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Theme.h"
#include "engine/graphics/Utf8.h"
#include "engine/nodes/NodeEvents.h"
#include "engine/nodes/TextFocus.h"

namespace {

constexpr int caretTag = -22;
constexpr float sideMargin = 14, edgeMargin = 8;
constexpr std::string_view dot = "●";

// In UTF-8 each byte of a letter after its first has the form 10xxxxxx, which the mask finds.
bool IsInsideLetter(std::string_view text, std::size_t place) {
  return place < text.size() && (text[place] & 0xC0) == 0x80;
}

// Steps over a whole letter, so that no edit cuts one in two: in "éa" place 0 leads to 2, not 1.
// At the end it stays there.
std::size_t LetterAfter(std::string_view text, std::size_t place) {
  if (place >= text.size()) return text.size();
  do ++place;
  while (IsInsideLetter(text, place));
  return place;
}

std::size_t LetterBefore(std::string_view text, std::size_t place) {
  if (place == 0) return 0;
  do --place;
  while (place > 0 && IsInsideLetter(text, place));
  return place;
}

// The letter must decode, and decoding must use up all its bytes; stray bytes behind a letter fail
// the second test.
bool IsWholeLetter(std::string_view letter) {
  std::size_t end = 0;
  return NextLetter(letter, end) != replacementMark && end == letter.size();
}

// Counts the first bytes of letters only: "aé" has three bytes and gives 2.
std::size_t CountLetters(std::string_view text) {
  return static_cast<std::size_t>(std::ranges::count_if(text, [](char c) { return (c & 0xC0) != 0x80; }));
}

}  // namespace

CZAVTextField::CZAVTextField() { SetContentSize({300, 52}); }

CZAVTextField::~CZAVTextField() {
  // Only the focused field has given the keyboard a caret, so another field must not take it away.
  // Peek may find no keyboard, hence the test.
  if (!focused || !Game::IsRunning()) return;
  if (auto* keyboard = Game::Current().services.Peek<Keyboard>()) keyboard->SetCaretRect(std::nullopt);
}

// What a screen sets.

void CZAVTextField::SetString(std::string_view newText) {
  // Unlike Replace, this neither calls whenEdited nor looks at maxLength. The old composition
  // goes, as it belonged to the old text.
  composition.clear();
  text = newText;
  caret = anchor = text.size();
  LayOut();
}

void CZAVTextField::SetPlaceholder(std::string_view newHint) {
  hint = newHint;
  LayOut();
}

void CZAVTextField::SetIsPassword(bool on) {
  password = on;
  LayOut();
}

void CZAVTextField::SetMultiline(bool on) {
  multiline = on;
  LayOut();
}

void CZAVTextField::SetFontSize(float size) {
  fontSize = size;
  LayOut();
}

void CZAVTextField::SetContentSize(Size newSize) {
  CZAVNode::SetContentSize(newSize);
  LayOut();
}

std::string CZAVTextField::GetShownText() const { return text.empty() ? hint : GetShown(); }

// Focus.

void CZAVTextField::OnFocus() { The<TextFocus>().Give(*this); }

void CZAVTextField::OnUnFocus() {
  if (focused) The<TextFocus>().End();
}

void CZAVTextField::SetFocused(bool on) {
  focused = on;
  composition.clear();
  // Drops the selection with each change of focus, so whoever wants to select must do it after the
  // focus has come.
  anchor = caret;
  if (on) {
    LightCaret();
  } else {
    StopActionByTag(caretTag);
    The<Keyboard>().SetCaretRect(std::nullopt);
  }
  LayOut();
  // Reported last, when the field is already laid out without focus and composition.
  if (!on) The<NodeEvents>().report(NodeEvent::UnFocus, *this);
}

void CZAVTextField::LightCaret() {
  constexpr double blink = 0.5;
  caretIsLit = true;
  // Starts the blinking afresh, so the caret stays lit for half a second after each key or move
  // instead of vanishing in the middle of writing.
  StopActionByTag(caretTag);
  RunAction(RepeatForever(Sequence(Delay(blink), [this] {
    caretIsLit = !caretIsLit;
    Redraw();
  }))).WithTag(caretTag);
}

// Writing.

void CZAVTextField::Replace(std::size_t from, std::size_t to, std::string_view with) {
  text.replace(from, to - from, with);
  caret = anchor = from + with.size();
  LightCaret();
  LayOut();
  if (whenEdited) whenEdited();
}

void CZAVTextField::TakeSelected() {
  if (caret != anchor) Replace(std::min(caret, anchor), std::max(caret, anchor), {});
}

std::string CZAVTextField::GetSelected() const {
  // A password gives nothing here, which also makes Cut and Copy do nothing in PressKey.
  return password ? std::string{}
                  : text.substr(std::min(caret, anchor), std::max(caret, anchor) - std::min(caret, anchor));
}

void CZAVTextField::Write(std::string_view utf8) {
  composition.clear();
  // The selection goes before the room is counted, so its letters no longer use up maxLength.
  TakeSelected();
  // A maxLength of 0 sets no limit, since a text never has more letters than bytes. With 10
  // allowed and 8 present, 2 fit. The inner min keeps the unsigned difference from wrapping when
  // SetString has put in more than allowed.
  const std::size_t room = maxLength ? maxLength - std::min(maxLength, CountLetters(text)) : utf8.size();
  std::string fitting;
  for (std::size_t at = 0, next, letters = 0; at < utf8.size() && letters < room; at = next) {
    next = LetterAfter(utf8, at);
    const std::string_view letter = utf8.substr(at, next - at);
    const bool isControl = static_cast<unsigned char>(letter.front()) < ' ';
    // A line break passes only in a multiline field, other control characters never. What is
    // skipped uses up no room.
    if (isControl && !(letter == "\n" && multiline)) continue;
    if (!IsWholeLetter(letter)) continue;  // a clipboard may hold anything
    fitting += letter;
    ++letters;
  }
  Replace(caret, caret, fitting);
}

void CZAVTextField::Compose(std::string_view utf8, int caretInside) {
  // An empty composition ends the composing and must leave a selection alone; only real input
  // replaces it.
  if (!utf8.empty()) TakeSelected();
  composition = utf8;
  // Held between 0 and the length of the composition, because GetShown and ToShown count with it
  // unchecked.
  compositionCaret = std::min(static_cast<std::size_t>(std::max(caretInside, 0)), composition.size());
  LightCaret();
  LayOut();
}

void CZAVTextField::PressKey(EditKey key, bool shift) {
  const bool selected = caret != anchor;
  switch (key) {
    case EditKey::Left:
      // Without shift an arrow only lets go of a selection, at its near edge: with bytes 2 to 5
      // selected, Left goes to 2 and Right to 5.
      return MoveCaret(selected && !shift ? std::min(caret, anchor) : LetterBefore(text, caret), shift);
    case EditKey::Right:
      return MoveCaret(selected && !shift ? std::max(caret, anchor) : LetterAfter(text, caret), shift);
    case EditKey::Up:
      return MoveCaretByLine(-1, shift);
    case EditKey::Down:
      return MoveCaretByLine(1, shift);
    case EditKey::Home:
      return MoveCaret(0, shift);
    case EditKey::End:
      return MoveCaret(text.size(), shift);
    case EditKey::Backspace:
      return selected ? TakeSelected() : Replace(LetterBefore(text, caret), caret, {});
    case EditKey::Delete:
      return selected ? TakeSelected() : Replace(caret, LetterAfter(text, caret), {});
    case EditKey::Enter:
      // In a single line Enter ends the writing by giving up the focus.
      return multiline ? Write("\n") : OnUnFocus();
    case EditKey::Cut:
    case EditKey::Copy:
      if (GetSelected().empty()) return;
      The<Keyboard>().SetClipboard(GetSelected());
      if (key == EditKey::Cut) TakeSelected();
      return;
    case EditKey::Paste:
      return Write(The<Keyboard>().GetClipboard());
    case EditKey::SelectAll:
      // The anchor is set first; moving with selecting on then leaves it at the start.
      anchor = 0;
      return MoveCaret(text.size(), true);
    case EditKey::Tab:
      return;  // on to the next field
  }
}

void CZAVTextField::MoveCaret(std::size_t place, bool selecting) {
  caret = place;
  // While selecting, the anchor stays behind and marks the other end of the selection.
  if (!selecting) anchor = caret;
  LightCaret();
  KeepCaretInView();
}

void CZAVTextField::MoveCaretByLine(int lines, bool selecting) {
  if (!multiline) return MoveCaret(lines < 0 ? 0 : text.size(), selecting);
  Point place = layout.CaretAt(ToShown(caret));
  // Aims at the middle of the letters, well inside a line. With letters of 20 and lines of 30,
  // Down from the first line gives 0 + 10 + 30 = 40, in the second. Up gives -20, which lies
  // beyond and leads to the start of the text.
  place.y += style.size / 2 + static_cast<float>(lines) * layout.GetLineHeight();
  const bool beyond = place.y < 0 || place.y > layout.GetSize().height;
  MoveCaret(beyond ? (lines < 0 ? 0 : text.size()) : FromShown(layout.ByteAt(place)), selecting);
}

// What is shown.

std::string CZAVTextField::GetShown() const {
  std::string shown = text;
  if (password) {
    shown.clear();
    for (std::size_t letters = CountLetters(text); letters > 0; --letters) shown += dot;
  }
  // ToShown(caret) already counts compositionCaret, so it is taken off again to find where the
  // composition begins.
  return composition.empty() ? shown : shown.insert(ToShown(caret) - compositionCaret, composition);
}

// Each letter of a password counts as one dot of three bytes. With text "abcd", caret 2,
// composition "xyz" and compositionCaret 1, the shown text is "abxyzcd": place 1 stays 1, the
// caret gives 3 and place 3 gives 6.
std::size_t CZAVTextField::ToShown(std::size_t place) const {
  const std::size_t own =
      password ? CountLetters(std::string_view(text).substr(0, place)) * dot.size() : place;
  if (composition.empty() || place < caret) return own;
  return own + (place == caret ? compositionCaret : composition.size());
}

std::size_t CZAVTextField::FromShown(std::size_t place) const {
  const std::size_t begin = ToShown(caret) - (composition.empty() ? 0 : compositionCaret);
  // Places inside the composition fall back to the caret, later ones lose its length. In the
  // example at ToShown, 4 gives 2 and 6 gives 3.
  if (!composition.empty() && place > begin)
    place = std::max(begin, place - std::min(place, composition.size()));
  if (!password) return std::min(place, text.size());
  std::size_t own = 0;
  for (std::size_t letters = place / dot.size(); letters > 0; --letters) own = LetterAfter(text, own);
  return own;
}

// Has to run after any change to text, hint, composition, size or style, or caret and touches
// would be measured on an old layout.
void CZAVTextField::LayOut() {
  const Rect area = GetTextArea();
  constexpr float dotSize = 0.6F;
  style.size = password && !text.empty() ? fontSize * dotSize : fontSize;
  style.wrapWidth = multiline ? area.width : 0;
  const std::string shown = GetShown();
  // The hint is laid out only while the field has no focus; a focused empty field shows just the
  // caret.
  layout = TextLayout(shown.empty() && !focused ? hint : shown, style);
  KeepCaretInView();
}

Rect CZAVTextField::GetTextArea() const {
  const Size size = GetContentSize();
  // At least 1, so that a field smaller than its margins still has an area.
  return {sideMargin, edgeMargin, std::max(size.width - 2 * sideMargin, 1.0F),
          std::max(size.height - 2 * edgeMargin, 1.0F)};
}

/// The upper left corner of the text, in the field.
Point CZAVTextField::GetTextCorner() const {
  const Rect area = GetTextArea();
  // y grows upwards in the field. One line is centred: in a field 52 high the area runs from 8 to
  // 44, and a text 20 high has its top at 8 + (36 + 20) / 2 = 36.
  const float top = multiline ? area.y + area.height : area.y + (area.height + layout.GetSize().height) / 2;
  return {area.x - scroll.x, top + scroll.y};
}

Rect CZAVTextField::GetCaretArea() const {
  constexpr float thickness = 2;
  const Point corner = GetTextCorner(), place = layout.CaretAt(ToShown(caret));
  // The caret keeps the full font size even beside the smaller dots, centred on their line: with
  // 30 and dots of 18 it reaches from 24 below the top of the line to 6 above it.
  return {corner.x + place.x - thickness / 2, corner.y - place.y - (style.size + fontSize) / 2, thickness,
          fontSize};
}

void CZAVTextField::KeepCaretInView() {
  const Rect area = GetTextArea();
  const Size size = layout.GetSize();
  // Without focus the text scrolls back to its beginning.
  const Point place = focused ? layout.CaretAt(ToShown(caret)) : Point{};
  const auto follow = [](float from, float to, float room, float whole, float now) {
    // Moves no further than needed to bring from and to into the room: with room 100 and a caret
    // from 149 to 151, scroll 0 becomes 51. The next line takes back empty space behind the end,
    // as after deleting.
    now = std::clamp(now, std::max(to - room, 0.0F), std::max(from, 0.0F));
    return std::min(now, std::max(whole - room, 0.0F));
  };
  scroll.x = multiline ? 0 : follow(place.x - 1, place.x + 1, area.width, size.width + 2, scroll.x);
  scroll.y = multiline ? follow(place.y, place.y + style.size, area.height, size.height, scroll.y) : 0;
  if (focused) {
    // Needs the scroll worked out above, as GetCaretArea reads it. The keyboard gets the place on
    // the stage, not in the field.
    const Rect own = GetCaretArea();
    const Affine toStage = ToStage();
    const Point a = toStage.Apply({own.x, own.y}), b = toStage.Apply({own.x + own.width, own.y + own.height});
    The<Keyboard>().SetCaretRect(Rect{a.x, a.y, b.x - a.x, b.y - a.y});
  }
  Redraw();
}

// Touch.

std::size_t CZAVTextField::PlaceAt(Point stagePoint) const {
  const Point own = ConvertToNodeSpace(stagePoint), corner = GetTextCorner();
  // In the layout y grows downwards from the upper corner, hence the turned difference. An empty
  // text gives 0 at once, because the layout may then hold the hint.
  return text.empty() ? 0 : FromShown(layout.ByteAt({own.x - corner.x, corner.y - own.y}));
}

void CZAVTextField::OnTouchDown(const Touch& touch) {
  // The first touch selects everything, so that what is written next replaces it. Once focused, a
  // touch places the caret as usual.
  if (isReplacedAtOnce && !focused) {
    OnFocus();
    return PressKey(EditKey::SelectAll, false);
  }
  OnFocus();
  MoveCaret(PlaceAt(touch.position), false);
}

bool CZAVTextField::TakesDrag(const Touch& touch) {
  constexpr float slack = 10;
  const Point gone = touch.position - touch.start;
  // Takes only drags that are more sideways than upright: 12 across and 5 up counts, 12 across and
  // 20 up does not.
  return focused && std::abs(gone.x) > slack && std::abs(gone.x) > std::abs(gone.y);
}

// The anchor stays where the finger came down, so dragging selects from there.
void CZAVTextField::OnDrag(const Touch& touch, Point) { MoveCaret(PlaceAt(touch.position), true); }

// Look.

void CZAVTextField::DrawMarked(Canvas& canvas, const Affine& toStage, std::size_t from, std::size_t to,
                               bool underlined, Colour colour) const {
  const Point corner = GetTextCorner();
  for (const TextLayout::Glyph& glyph : layout.GetGlyphs()) {
    // from and to are offsets in the shown text, as glyphs are, and to itself is left out.
    if (glyph.byteIndex < from || glyph.byteIndex >= to) continue;
    const Point next = layout.CaretAt(glyph.byteIndex + 1);
    // If the next place is on another line, its x says nothing about this glyph, so a third of the
    // letter size stands in.
    const float width = next.y == glyph.corner.y ? next.x - glyph.corner.x : style.size / 3;
    const float bottom = corner.y - glyph.corner.y - style.size;
    const Rect area{corner.x + glyph.corner.x, underlined ? bottom - 3 : bottom, width,
                    underlined ? 2 : style.size};
    canvas.FillRect(toStage, area, colour);
  }
}

void CZAVTextField::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  const Size size = GetContentSize();
  const Picture& frame = The<Pictures>().Find(focused ? "theme/field_focus" : "theme/field");
  canvas.DrawNineSlice(frame, toStage, {0, 0, size.width, size.height}, Theme::margins, tint);

  const Rect area = GetTextArea();
  const bool overflows = layout.GetSize().width > area.width || layout.GetSize().height > area.height;
  // The same flag decides on PopClip below; layout and area must not change in between.
  if (overflows) canvas.PushClip(toStage, area);
  if (caret != anchor) {
    constexpr Colour selection{200, 154, 74, 110};
    // Drawn before the text, so that the letters stay readable on top of it.
    DrawMarked(canvas, toStage, ToShown(std::min(caret, anchor)), ToShown(std::max(caret, anchor)), false,
               selection * tint);
  }
  const bool showsHint = text.empty() && composition.empty();
  canvas.DrawText(layout, toStage, GetTextCorner(), (showsHint ? Theme::fadedInk : Theme::ink) * tint);
  if (!composition.empty()) {
    const std::size_t begin = ToShown(caret) - compositionCaret;
    DrawMarked(canvas, toStage, begin, begin + composition.size(), true, Theme::ink * tint);
  }
  if (overflows) canvas.PopClip();
  // Comes after the clip is lifted, so that a caret at the edge of the area shows whole.
  if (focused && caretIsLit) canvas.FillRect(toStage, GetCaretArea(), Theme::red * tint);
}
