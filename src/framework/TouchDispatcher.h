#pragma once

#include <memory>
#include <vector>

#include "engine/nodes/CZAVNode.h"
#include "engine/window/Input.h"

class CZAVTextField;

/// Brings the player's fingers, mouse and keys to the nodes of the stage. A tap goes to the topmost node
/// under it that means something to anyone; a drag to the nearest list or field around it. Only the screen
/// in front hears touches, and the overlay above it.
class TouchDispatcher final : public InputSink {
 public:
  void TouchDown(Point stage) override;
  void TouchMove(Point stage) override;
  void TouchUp(Point stage) override;
  /// Heard only where each touch counts, as in a game of speed that is played with both thumbs.
  void FurtherTouchDown(Point stage) override;
  void Wheel(Point at, float notches) override;
  void BackKey() override;
  void Text(std::string_view utf8) override;
  void Composition(std::string_view utf8, int caret) override;
  void EditKey(::EditKey key, bool shift, bool control) override;

  /// The node that a tap at this place would reach, or nothing.
  static CZAVNode* TargetAt(Point stage);
  /// Whether a screen around the node listens for touches on it.
  static bool IsHeard(const CZAVNode& node);
  /// Every node in front that a tap can reach, from the topmost down.
  static std::vector<CZAVNode*> Tappable();

 private:
  std::weak_ptr<CZAVNode> target;   // of the tap
  std::weak_ptr<CZAVNode> dragged;  // has taken the finger's way
  NodePtr under;                    // what lies under the finger, whoever hears it
  Touch touch;
  Point last;
  std::int64_t lastMoved = 0;
  Point beforeMoves;  // of that time
  Point speed;

  void OfferDrag();
  static void PressEnterButtonOf(const CZAVTextField& field);
};
