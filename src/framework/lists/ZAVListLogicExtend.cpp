/*
 * Turns the layout's children into the content of a scroll: they leave the view for the scroll's
 * page, as laid out or side by side, and the scroll becomes the view's child.
 */
#include "framework/lists/ZAVListLogicExtend.h"

REGISTER_LOGIC(ZAVListLogicExtend);

void ZAVListLogicExtend::OnViewMade(const NodeAttributes& config) {
  if (config.Get("way") == "sideways") scroll->SetWay(ScrollView::Way::Sideways);
}

void ZAVListLogicExtend::OnViewPlaced() {
  CZAVNode& view = *GetView();
  // The flow has placed the layout's children in the view itself; they move onto the page, which is as high
  // as they reach down.
  const std::vector<NodePtr> items = view.GetChildren();
  const Size size = view.GetContentSize();
  if (scroll->GetWay() == ScrollView::Way::Sideways) return PlaceSideBySide(items);
  float lowest = 0;
  // An item's lower left corner in the view, below 0 where it reaches past it. With a view 400
  // high and the lowest corner at -250, the page gets 650 and the items go up by 250; starting
  // from 0 keeps the page at least as high as the view.
  for (const NodePtr& item : items) lowest = std::min(lowest, item->ToParent().Apply({0, 0}).y);
  scroll->SetContentSize(size);
  scroll->GetPage().SetContentSize({size.width, size.height - lowest});
  for (const NodePtr& item : items) {
    item->SetPosition(item->GetPosition() - Point{0, lowest});
    scroll->GetPage().AddChild(item, item->GetZOrder());
  }
  view.AddChild(scroll);
}

void ZAVListLogicExtend::PlaceSideBySide(const std::vector<NodePtr>& items) {
  const Size size = GetView()->GetContentSize();
  float width = 0;
  for (const NodePtr& item : items) {
    const Size own = item->GetContentSize();
    const Point anchor = item->GetAnchorPoint();
    // The position is that of the anchor. With `width` 100, an item 60 wide anchored at its middle
    // goes to 130, and the next begins at 160.
    item->SetPosition(width + anchor.x * own.width, (size.height - own.height) / 2 + anchor.y * own.height);
    scroll->GetPage().AddChild(item, item->GetZOrder());
    width += own.width;
  }
  scroll->SetContentSize(size);
  scroll->GetPage().SetContentSize({width, size.height});
  GetView()->AddChild(scroll);
}

void ZAVListLogicExtend::MoveToItemAtIndex(int index, bool animated) {
  const auto& items = scroll->GetPage().GetChildren();
  if (index >= 0 && static_cast<std::size_t>(index) < items.size())
    scroll->Reveal(*items[static_cast<std::size_t>(index)], animated);
}
