#pragma once

#include <functional>

#include "engine/nodes/CZAVTextField.h"
#include "framework/ZAVUILogicExtend.h"

/// How many of an item: a number that the player types into "txf_num", or changes with "btn_reduce",
/// "btn_add" and "btn_max". It lies between 1 and what the player holds.
///
///     AmountField amount{*this, [this] { ShowPrice(); }};
class AmountField {
 public:
  explicit AmountField(ZAVUILogicExtend& screen, std::function<void()> changed = {});

  void SetHeld(int count) { held = count; }
  int Get() const { return amount; }
  /// The nearest amount that there is.
  void Set(int wanted);

 private:
  Child<CZAVTextField> field;
  std::function<void()> changed;
  int held = 0, amount = 0;

  void TakeTyped();
};
