#pragma once

#include "framework/ZAVUILogicExtend.h"

/// What draws the eye to a building: the badges of those where something waits, and the speech bubbles of the
/// story, when strength is full, and of the kitchen, when nothing cooks.
class HubBuildingMarks {
 public:
  explicit HubBuildingMarks(ZAVUILogicExtend& scene);

  void SetXuanXiuNum(int count);
  void SetDuobaoNum(int count);

 private:
  /// Comes and goes for as long as the building has something to say.
  struct SpeechBubble {
    Child<CZAVNode> node;
    bool speaks = false;
    void Speak(bool on);
  };

  Child<CZAVNode> promotion, consorts, treasures;
  SpeechBubble stageBubble, kitchenBubble;

  void ShowPromotion();
};
