#pragma once

#include <cstdint>
#include <string>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/PartTimer.h"
#include "framework/ZAVUILogicExtend.h"
#include "protocol/requests/OnlineAward.h"

struct HubScene;

/// The award for being online: its button counts down to the next one and shines when it can be taken.
class HubOnlineAward {
 public:
  explicit HubOnlineAward(HubScene& scene);

 private:
  HubScene& scene;
  Child<CZAVNode> holder;
  Child<CZAVBtn> button;
  Child<CZAVLabel> title, timeLeft;  // take turns
  PartTimer timer;
  std::string nextAward;               // "" until the server has told it
  std::int64_t online_award_end_time;  // server milliseconds
  bool isReady = false;

  void OnLineAwardClick();
  void StartOnlineAwardCDTimer(const YRBridge::OnlineAwardState_1597& next);
  void UpdateOnlineAwardCDTimer();
};
