#pragma once

#include <array>

#include "define/DataDefine.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The eight buildings of the palace. A tap on one, or on its name, opens its feature in place of whatever
/// else is open; five of them are grey and locked until the player has reached their level.
class HubBuildings {
 public:
  explicit HubBuildings(HubScene& scene);

  void OnSptMarriageClick();
  void OnGoMansionClick();
  void OnSptContestClick();
  void OnSptScrambleClick();
  void OnSptPromotioClick();
  void OnRaidClick();
  void EnterWatchActingHandler();
  void PassAllChaptersHandler();

 private:
  struct Gate {
    const NumberDefine& level;
    Child<CZAVNode> lock;
    Child<CZAVSprite> building;
    Child<CZAVLabel> opensAt;
  };

  HubScene& scene;
  std::array<Gate, 5> gates;
  Child<CZAVSprite> mansionTitle;

  /// Opens what the player's level has reached; nothing is ever locked again.
  void ShowGates();
};
