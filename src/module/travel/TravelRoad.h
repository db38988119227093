#pragma once

#include <string_view>
#include <vector>

#include "data/config/Travel.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "framework/ZAVUILogicExtend.h"

/// The road of a travel level: the landscape that rolls by, the player on her way, and who waits at the gate.
class TravelRoad {
 public:
  explicit TravelRoad(const ZAVUILogicExtend& screen) : screen(screen) {}

  /// Has the landscape of a map painted while the player still thinks about setting out.
  static void PaintAhead(int mapId);

  void SetUp(int mapId);
  /// Out of a cloud of petals.
  Script Enter();
  /// To the beginning of the road, where nobody else is.
  void Return();

  // What happens between two gates, in this order.
  static constexpr Seconds wayTime = 1.5;
  Script Travel();
  Script Meet(int monsterId);
  Script Talk(const Selection<TravelLineRow>& lines);
  Script Attack();
  /// The finds behind the gate fly into the cart.
  void PickUp(const std::vector<std::string_view>& awards);

 private:
  struct Speaker {
    Child<CZAVNode> bubble;
    Child<CZAVLabel> words;
    void Rest();
  };

  const ZAVUILogicExtend& screen;
  Child<CZAVSprite> landscape{screen, "spt_bg_front"}, traveller{screen, "spt_my"},
      monster{screen, "spt_monster"}, wheel{screen, "spt_wheel"};
  Speaker left{{screen, "node_left_container"}, {screen, "lbl_left_dialog"}},
      right{{screen, "node_right_container"}, {screen, "lbl_right_dialog"}};
  Child<CZAVSWFNode> entrance{screen, "swf_travel_enter"};
  Point start, gate;  // where the layout has the two

  void SendMonsterAway();
};
