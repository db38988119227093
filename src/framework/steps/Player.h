#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/nodes/CZAVNode.h"
#include "framework/TouchDispatcher.h"

/// What a player cannot do right now, said in a sentence.
struct CannotDo : std::runtime_error {
  using std::runtime_error::runtime_error;
};

/// The hands and eyes of a player who is not there. Step files and tests use the game through it, so they
/// can do only what a person could: tap what is in front and can be reached, read what is in view.
class Player {
 public:
  /// Taps the node of that name; `number` counts those of one name from the top of the screen, from 1.
  void Tap(std::string_view nodeName, int number = 1);
  /// Puts a finger on the node and draws it that far.
  void Slide(std::string_view nodeName, Point way);
  /// Replaces what stands in a text field.
  void Type(std::string_view fieldName, std::string_view text);
  void Back();

  /// Whether some text in view contains it; a number only as a whole.
  bool Sees(std::string_view text) const;
  std::vector<std::string> TextsInView() const;
  /// The node of that name that is in view, or nothing.
  NodePtr Find(std::string_view nodeName, int number = 1) const;

  /// What can be tapped, from the top of the screen down.
  std::vector<NodePtr> Tappable() const;
  /// The live logics, topmost last.
  std::vector<std::string> Screens() const;

 private:
  TouchDispatcher touches;

  void Press(CZAVNode& node);
};
