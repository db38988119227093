#pragma once

#include <string_view>

#include "framework/PartTimer.h"

struct HubScene;
class HubStates;

/// What happens after each entry into the game, the first one and those after a reconnect: the guide of a new
/// player comes first, then the client's state is loaded. The first entry also opens the news.
class HubStartUp {
 public:
  HubStartUp(HubScene& scene, HubStates& states);

  /// When the scene stands.
  void Begin();
  /// An entry that got no answer is tried again once the player has read so.
  void OnNoticeClosed(std::string_view key);

  void EnterGame();
  void OnGameEntered();
  void StartReceivedMessage();

 private:
  HubScene& scene;
  HubStates& states;
  PartTimer start, guide, news;

  void ScheduleStart();
  static void ShowGuide(int step);
  static void DelayStartUserGuide();
  void DelayOpenActivityLogic();
};
