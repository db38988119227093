#pragma once

#include <cstddef>

#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"
#include "engine/window/Input.h"

/// A field that the player writes into, with the device's input methods, clipboard and keys. When the input
/// ends it reports `NodeEvent::UnFocus`.
class CZAVTextField : public CZAVNode {
 public:
  CZAVTextField();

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

  void SetContentSize(Size newSize) override;
  void OnTouchDown(const Touch& touch) override;
  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  bool IsTappable() const override { return true; }
  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override;

  // From the keyboard, through `TextFocus`.
  void Write(std::string_view utf8);
  void Compose(std::string_view utf8, int caret);
  void PressKey(EditKey key, bool shift, bool control);

 private:
  friend class TextFocus;
  std::string text, hint, composition;
  std::size_t caret = 0, anchor = 0;  // bytes of the text; the selection lies between them
  std::size_t compositionCaret = 0;
  std::size_t maxLength = 0;
  TextLayout layout, hintLayout;
  TextStyle style;
  Point scroll;  // what is written beyond the field's edge
  bool focused = false, password = false, multiline = false, caretShown = true;
};
