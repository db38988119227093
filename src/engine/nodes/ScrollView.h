#pragma once

#include <functional>

#include "engine/nodes/CZAVNode.h"

/// A window onto something larger, which the player drags, flings or wheels along: lists, paged pictures,
/// long texts. What it shows hangs below its page; the page's content size is how far it reaches. Nothing
/// runs while it rests.
///
/// An offset counts from the beginning: the upper edge, or the left one when it goes sideways.
class ScrollView : public CZAVNode {
 public:
  enum class Way : std::uint8_t { Down, Sideways, Pages };  // pages: sideways, one view's width at a time

  explicit ScrollView(Way way = Way::Down);

  /// Its children lie in the usual space, y upwards from the page's lower left corner.
  CZAVNode& GetPage() { return *page; }
  Way GetWay() const { return way; }
  void SetWay(Way newWay);

  float GetOffset() const { return offset; }
  float GetMaxOffset() const;
  /// Where it stands once it has come to rest.
  float GetGoal() const;
  void MoveTo(float newOffset, bool animated);
  void MoveToStart(bool animated) { MoveTo(0, animated); }
  void MoveToEnd(bool animated) { MoveTo(GetMaxOffset(), animated); }
  /// As little as needed to have a node of the page, at any depth, in view.
  void Reveal(const CZAVNode& node, bool animated);
  /// The content before the view has grown by so much: the same things stay in view, a finger keeps its hold
  /// and a glide goes on.
  void ShiftBy(float length);
  /// A glide ends there instead, without a jerk: what it goes to has moved.
  void MoveGoalTo(float newGoal);
  /// Stays where it is, whatever it was doing.
  void StopMoving();
  bool IsMoving() const { return moving; }

  int GetPageIndex() const;
  int GetPagesCount() const;
  void MoveToPage(int index, bool animated);

  /// After each move, by the player or by code.
  std::function<void(float offset)> onMove;
  /// While a finger holds it beyond its beginning or its end, and when it lets go there: how far beyond.
  /// Lists show a tip there and load more.
  std::function<void(float beyond)> onPullStart, onPullEnd, onReleaseStart, onReleaseEnd;
  /// Another page is the one in view.
  std::function<void(int index)> onPageChange;

  void SetContentSize(Size newSize) override;
  bool ClipsTouch() const override { return true; }
  bool TakesDrag(const Touch& touch) override;
  void OnDrag(const Touch& touch, Point step) override;
  void OnDragEnd(const Touch& touch, Point pointsPerSecond) override;
  bool OnWheel(float notches) override;

 protected:
  void VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  class Page;

  NodePtr page;
  Way way;
  float offset = 0;
  float held = 0;  // where the finger has it; beyond an end the offset follows only in part
  float goal = 0;  // where it glides to
  int lastPage = 0;
  bool dragged = false, moving = false;

  bool IsSideways() const { return way != Way::Down; }
  float GetViewLength() const;
  float GetPageLength() const;
  void Show(float newOffset);
  void PlacePage();
  void GlideTo(float end, float pace);
  void Fling(float speed);
  void TellPage();
  void DrawMark(Canvas& canvas, const Affine& toStage, Colour tint) const;
};
