#include "framework/lists/ZAVListLogicExtend.h"

REGISTER_LOGIC(ZAVListLogicExtend);

void ZAVListLogicExtend::OnViewPlaced() {
  CZAVNode& view = *GetView();
  // The flow has placed the layout's children in the view itself; they move onto the page, which is as high
  // as they reach down.
  const std::vector<NodePtr> items = view.GetChildren();
  const Size size = view.GetContentSize();
  float lowest = 0;
  for (const NodePtr& item : items) lowest = std::min(lowest, item->ToParent().Apply({0, 0}).y);
  scroll->SetContentSize(size);
  scroll->GetPage().SetContentSize({size.width, size.height - lowest});
  for (const NodePtr& item : items) {
    item->SetPosition(item->GetPosition() - Point{0, lowest});
    scroll->GetPage().AddChild(item, item->GetZOrder());
  }
  view.AddChild(scroll);
}

void ZAVListLogicExtend::MoveToItemAtIndex(int index, bool animated) {
  const auto& items = scroll->GetPage().GetChildren();
  if (index >= 0 && static_cast<std::size_t>(index) < items.size())
    scroll->Reveal(*items[static_cast<std::size_t>(index)], animated);
}
