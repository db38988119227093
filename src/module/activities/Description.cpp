/*
 * Fits an activity's description into its box, and moves the label into a scroll view if it is too
 * long.
 */
#include "module/activities/Description.h"

#include "engine/nodes/ScrollView.h"

void Description::Show(std::string_view words) {
  text->SetString("A");
  const float line = text->GetContentSize().height;
  text->SetString(words);
  const Size whole = text->GetContentSize();
  // Taken before the label moves, since its parent is the scroll page afterwards.
  CZAVNode& box = *text->GetParent();
  constexpr float lines = 3, nextLine = 0.5F;  // which looks out below: there is more
  // With lines of 20 the limit is 70: three lines (60) fit as they are, five (100) scroll in a
  // view 70 high.
  if (whole.height <= (lines + nextLine) * line) return box.SetContentSize(whole);
  const auto scroll = std::make_shared<ScrollView>();
  scroll->SetNodeName("scroll_des");
  scroll->SetContentSize({whole.width, (lines + nextLine) * line});
  scroll->GetPage().SetContentSize(whole);
  scroll->GetPage().AddChild(text->shared_from_this());
  box.AddChild(scroll);
  box.SetContentSize(scroll->GetContentSize());
}
