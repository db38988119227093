#pragma once

/// The team screen as the strip of places calls it, "YRLineUpLogic".
struct TeamScreen {
  virtual ~TeamScreen() = default;
  /// Shows the card at that place, from 1.
  virtual void RefreshUI(int position) = 0;
};

/// The strip of places as the team screen calls it, "YRLineUpHorListLogic".
struct TeamStrip {
  virtual ~TeamStrip() = default;
  /// Another team is shown: begins at the first place again.
  virtual void ClearCacheInfos() = 0;
  /// Leaves for the bag, to fill the chosen place.
  virtual void SwitchToBagLogic() = 0;
  virtual void MoveToLeft() = 0;
  virtual void MoveToRight() = 0;
};
