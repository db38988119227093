#pragma once

#include <cstddef>
#include <functional>
#include <vector>

#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"
#include "engine/window/Input.h"

/// A field that the player writes into, with the device's input methods, clipboard and keys. When the input
/// ends it reports `NodeEvent::UnFocus`.
class CZAVTextField : public CZAVNode {
 public:
  CZAVTextField();
  ~CZAVTextField() override;

  const std::string& GetString() const { return text; }
  void SetString(std::string_view newText);

  /// Gives it the keyboard, or ends the input.
  void OnFocus();
  void OnUnFocus();
  bool HasFocus() const { return focused; }

  void SetPlaceholder(std::string_view newHint);
  void SetIsPassword(bool on);
  /// In characters; 0 for no limit.
  void SetMaxLength(std::size_t characters) { maxLength = characters; }
  /// Several lines, broken at the field's width; the enter key starts a new one instead of ending the input.
  void SetMultiline(bool on);
  void SetFontSize(float size);
  /// The button of the form that the enter key presses when it ends the input.
  void SetEnterButton(std::string_view nodeName) { enterButton = nodeName; }
  const std::string& GetEnterButton() const { return enterButton; }
  /// Whether the player goes on writing after Enter, as in a talk.
  void SetStaysAfterEnter(bool stays) { staysAfterEnter = stays; }
  bool StaysAfterEnter() const { return staysAfterEnter; }
  /// The first touch marks the whole text, and the next key replaces it: for a value that is offered.
  void SetIsReplacedAtOnce(bool replaced) { isReplacedAtOnce = replaced; }
  /// Called with each change that the player makes, while she still writes.
  void SetWhenEdited(std::function<void()> call) { whenEdited = std::move(call); }

  void SetContentSize(Size newSize) override;
  bool IsTappable() const override { return true; }
  void OnTouchDown(const Touch& touch) override;
  /// Along the text a finger selects; the other way it may scroll what the field stands in.
  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override;

  // From the keyboard, through `TextFocus`.
  void Write(std::string_view utf8);
  void Compose(std::string_view utf8, int caretInside);
  void PressKey(EditKey key, bool shift);

 private:
  friend class TextFocus;

  std::string text, hint, enterButton;
  bool staysAfterEnter = false, isReplacedAtOnce = false;
  std::function<void()> whenEdited;
  std::size_t caret = 0, anchor = 0;  // bytes; what lies between them is selected
  std::string composition;            // of an input method, shown at the caret
  std::size_t compositionCaret = 0;
  std::size_t maxLength = 0;
  float fontSize = 24;
  TextStyle style;
  TextLayout layout;  // of what is shown: the text, its dots, or the hint
  Point scroll;       // how much of it lies beyond the field's left and upper edge
  bool focused = false, password = false, multiline = false, caretIsLit = true;

  void SetFocused(bool on);
  void Replace(std::size_t from, std::size_t to, std::string_view with);
  void MoveCaret(std::size_t place, bool selecting);
  void MoveCaretByLine(int lines, bool selecting);
  std::string GetSelected() const;
  void TakeSelected();

  // Places in the text and in what is shown of it.
  std::string GetShown() const;
  std::size_t ToShown(std::size_t place) const;
  std::size_t FromShown(std::size_t place) const;
  std::size_t PlaceAt(Point stagePoint) const;

  void LayOut();
  void KeepCaretInView();
  void LightCaret();
  Rect GetTextArea() const;
  Point GetTextCorner() const;
  Rect GetCaretArea() const;
  void DrawMarked(Canvas& canvas, const Affine& toStage, std::size_t from, std::size_t to, bool underlined,
                  Colour colour) const;
};
