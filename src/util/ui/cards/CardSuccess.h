#pragma once

#include "engine/base/Seconds.h"
#include "framework/ZAVUILogicExtend.h"

/// Celebrates a card that has become better, over the part "card_success" of the layouts: a light turns
/// behind the card, a stamp falls on it, what stands in the layout's "node_clip" is wiped in from the left,
/// and "spt_go" at last beckons the player on. The screen's script says when:
///
///     CardSuccess success{*this};
///
///     success.TurnLight();
///     success.DropStamp();
///     success.WipeIn();
///     co_await Delay(1);
///     success.ShowGo();
class CardSuccess {
 public:
  explicit CardSuccess(ZAVUILogicExtend& screen);

  void TurnLight(Seconds aTurn = 2);
  void DropStamp(Seconds time = 0.5);
  void WipeIn(Seconds time = 1);
  void ShowGo();
  /// Whether "spt_go" can be seen; taps before that mean nothing.
  bool IsGoShown() { return go->GetIsVisible(); }

 private:
  Child<CZAVNode> light, stamp, text, go;

  CZAVNode* Window();
};
