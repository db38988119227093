#pragma once

#include <string_view>

#include "engine/nodes/CZAVLabel.h"
#include "framework/ZAVUILogicExtend.h"

/// What the operator says of an activity, at any length: three lines are in view, the others by scrolling. In
/// the layout it is the label "lbl_des", with a node of its own around it.
class Description {
 public:
  explicit Description(ZAVUILogicExtend& page) : text(page, "lbl_des") {}
  void Show(std::string_view words);

 private:
  Child<CZAVLabel> text;
};
