#pragma once

/// Whether a person sits before the game's window; the program says so when it opens one. Tests and step
/// files leave it off, and nothing outside the game is touched then: no sound device, browser or keyring.
struct Desktop {
  bool isPresent = false;
};
