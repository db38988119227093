#pragma once

#include <memory>

#include "engine/nodes/ScrollView.h"
#include "framework/ZAVUILogicExtend.h"

/// A part of a screen that scrolls. What its layout lists below it stands on its page, one below the other,
/// or side by side with way="sideways".
class ZAVListLogicExtend : public ZAVUILogicExtend {
 public:
  /// The moving view; its page holds the list's children.
  ScrollView& GetMoveView() { return *scroll; }

  /// Brings the child at the position into view, from 0.
  virtual void MoveToItemAtIndex(int index, bool animated = false);
  void MovePageToTop(bool animated = false) { scroll->MoveToStart(animated); }
  void MovePageToBottom(bool animated = false) { scroll->MoveToEnd(animated); }

  void OnViewMade(const NodeAttributes& config) override;
  void OnViewPlaced() override;

 protected:
  std::shared_ptr<ScrollView> scroll = std::make_shared<ScrollView>();

 private:
  void PlaceSideBySide(const std::vector<NodePtr>& items);
};
