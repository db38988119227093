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

  /// Follows what she holds: the amount stays, unless there are no longer so many.
  void SetHeld(int count);
  int Get() const { return amount; }
  /// The nearest amount that there is.
  void Set(int wanted);
  /// Whether it is her own choice, and no longer what the window has offered her.
  bool IsChosen() const { return isChosen; }

 private:
  Child<CZAVTextField> field;
  std::function<void()> changed;
  int held = 0, amount = 0, settled = 0;  // the last one holds while what is typed is no number
  bool isChosen = false;

  void Choose(int wanted);
  int Nearest(int wanted) const;
  int GetTyped();
  /// The price and whatever else depends on the amount follow each key: the next tap may already be the one
  /// that buys. More than there is becomes the most at once; the rest is put right when the input ends.
  void FollowTyping();
};
