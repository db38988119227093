#pragma once

#include "engine/nodes/CZAVBtn.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The row of round buttons before the palace. Level and rank decide which of them it has; a shine says that
/// something waits behind one. Practice, banquet and online award are parts of their own, with a place here.
class HubExtraButtons {
 public:
  explicit HubExtraButtons(HubScene& scene);

  /// Whether the player's level and rank ask for a tribute.
  static bool GivesTribute();

 private:
  Child<CZAVNode> firstRecharge, activity, tribute, banquet, practice, onlineAward;  // from left to right
  Child<CZAVBtn> firstRechargeButton, activityButton;

  void ShowRow();
  void PutRestAt(float x);
  void ShowFirstRecharge();
  void ShowShines();
};
