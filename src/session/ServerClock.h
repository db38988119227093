#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>

/// Keeps the client's copy of the server's clock running while the player is in the game, and does what is
/// due with it: meters grow, a new day begins, a prince is born, badges count what is ready. It is
/// `The<ServerClock>()`.
class ServerClock {
 public:
  /// The main scene and every reconnect start it.
  void SyncServerTime();
  void StopSyncServerTime();
  /// The disconnection dialog forgets all that was counted.
  void ResetDataHandler();

  // The badges of the main scene.
  /// Counts the tiers of the consort selection that are free.
  void CheckXuanxiuNumHandler();
  /// Counts the treasures that are ready.
  void CheckRobTreasureHandler();

  // When each treasure is ready, in server seconds.
  void UpdateRobTreasureCD(int treasureId, std::int64_t seconds);
  bool CheckTreasureCanBeGot(int treasureId) const;
  using TreasureTimes = std::map<int, std::int64_t>;
  void SetTreasureTimes(TreasureTimes times);

  // Princes.
  void OnPrinceBearInfoChangeHandler() { isBirthRequested = false; }
  void OnPrinceCourseInfoChangeHandler();

 private:
  int ticks = 0;      // since the last big check
  std::string today;  // "" before the first tick
  int freeSelections = -1;
  std::optional<TreasureTimes> treasureTimes;
  std::optional<int> readyTreasures;
  bool isBirthRequested = false;
  std::optional<std::int64_t> coursesArrived;  // server milliseconds

  static void Tick();
  void UpdateServerTime();
  void RequestServerTime();
  static void BeginDay();
  void CheckPrinceBearInfoHandler();
  void CheckPrinceCourseInfoHandler();
};
