#pragma once

#include <functional>

#include "engine/nodes/CZAVTextField.h"
#include "framework/ZAVUILogicExtend.h"

/// The nodes of an `AmountField`; the part "amount" of the layouts has the usual ones.
struct AmountNodes {
  const char *field = "txf_num", *less = "btn_reduce", *more = "btn_add", *all = "btn_max";
};

/// How many of an item: a number that the player types, or changes with the buttons beside it. It lies
/// between 1 and what the player holds.
///
///     AmountField amount{*this, [this] { ShowPrice(); }};
class AmountField {
 public:
  explicit AmountField(ZAVUILogicExtend& screen, std::function<void()> changed = {},
                       const AmountNodes& nodes = {});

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
