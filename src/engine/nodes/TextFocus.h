#pragma once

#include <memory>
#include <string_view>

#include "engine/window/Input.h"

class CZAVNode;
class CZAVTextField;

/// Which text field the keyboard writes into, as a service; at most one has the focus. What the window
/// tells of letters, compositions and keys is passed on here.
class TextFocus {
 public:
  std::shared_ptr<CZAVTextField> GetField() const { return field.lock(); }
  void Give(CZAVTextField& newField);
  /// Ends the input, which the field reports as `NodeEvent::UnFocus`.
  void End();
  /// To be told of each touch before anything else comes of it: one outside of the field ends the input.
  void OnTouchDown(const CZAVNode* touched);

  void OnText(std::string_view utf8);
  void OnComposition(std::string_view utf8, int caret);
  /// False when no field has the focus.
  bool OnKey(EditKey key, bool shift);

 private:
  std::weak_ptr<CZAVTextField> field;

  /// A field that was hidden while it had the focus loses it.
  std::shared_ptr<CZAVTextField> GetShownField();
};
