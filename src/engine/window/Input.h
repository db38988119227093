#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Geometry.h"

/// Keys that a text field understands besides the letters themselves.
enum class EditKey : std::uint8_t {
  Left,
  Right,
  Up,
  Down,
  Home,
  End,
  Backspace,
  Delete,
  Enter,
  Tab,
  Copy,
  Cut,
  Paste,
  SelectAll
};

/// Who hears what the player does, in stage points. The window translates mouse, fingers, keys and input
/// methods into these calls; tests and step files make them by hand.
struct InputSink {
  virtual ~InputSink() = default;

  // One touch at a time: the first finger, or the left mouse button.
  virtual void TouchDown(Point /*stage*/) {}
  virtual void TouchMove(Point /*stage*/) {}
  virtual void TouchUp(Point /*stage*/) {}
  /// Another finger comes down while the first one still touches.
  virtual void FurtherTouchDown(Point /*stage*/) {}
  /// Above 0: the content moves down, as if read towards its start.
  virtual void Wheel(Point /*at*/, float /*notches*/) {}
  virtual void BackKey() {}

  virtual void Text(std::string_view /*utf8*/) {}
  /// What an input method is still putting together, "" when it is done; the caret counts bytes in it.
  virtual void Composition(std::string_view /*utf8*/, int /*caret*/) {}
  virtual void EditKey(::EditKey /*key*/, bool /*shift*/, bool /*control*/) {}
};

/// What a text field needs of the device, as a service: `The<Keyboard>()`. The window connects it to the
/// real input methods and clipboard; without a window the clipboard is a plain memory.
class Keyboard {
 public:
  /// The field with the focus says where its caret stands, so that candidate windows open there; nothing
  /// when no field has the focus.
  void SetCaretRect(std::optional<Rect> stage) {
    if (caret == stage) return;
    caret = stage;
    if (caretMoved) caretMoved();
  }
  const std::optional<Rect>& GetCaretRect() const { return caret; }

  std::string GetClipboard() const { return readClipboard ? readClipboard() : clipboard; }
  void SetClipboard(std::string_view text) {
    clipboard = text;
    if (writeClipboard) writeClipboard(clipboard);
  }

  // Set by the window.
  std::function<void()> caretMoved;
  std::function<std::string()> readClipboard;
  std::function<void(const std::string&)> writeClipboard;

 private:
  std::optional<Rect> caret;
  std::string clipboard;
};
