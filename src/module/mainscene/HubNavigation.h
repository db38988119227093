#pragma once

#include <string_view>

struct HubScene;

/// Where the buttons around the palace lead, and what other screens have the main scene open.
class HubNavigation {
 public:
  explicit HubNavigation(HubScene& scene);

  static void OnSptHaremClick();
  /// After a moment, in which the screen that asks can close.
  void DelayOpenTaskWin(const YRDefine::View& view);
  static void LevelUp();

 private:
  HubScene& scene;

  void RegisterButtons();
  void RegisterEvents();
  void AskForFortunes();
  void OnTaskNodeClicked();
  void OnBindAccountHandler();
  void OnChargeCompleteEvent();
};
