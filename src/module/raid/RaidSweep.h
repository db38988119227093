#pragma once

#include <string_view>

#include "protocol/requests/Raid.h"

/// What the sweep's window and its list of gates say to each other.
struct RaidSweepWindow {
  virtual ~RaidSweepWindow() = default;
  virtual void SetCD(std::string_view text) = 0;
  /// The buttons that stop the sweep or finish it.
  virtual void EnableBtns(bool on) = 0;
};

struct RaidSweepList {
  using Gate = YRBridge::FinishFastRaid_1196::Gate;

  virtual ~RaidSweepList() = default;
  /// By the server's clock, which also runs while the list pauses.
  virtual int GetSecondsLeft() const = 0;
  /// No further gate is asked for until it goes on.
  virtual void Pause() = 0;
  virtual void GoOn() = 0;
  /// It has finished: shows these gates one a second.
  virtual void StartShowNextNoCD(std::vector<Gate> finished) = 0;
};
