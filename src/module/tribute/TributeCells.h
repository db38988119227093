#pragma once

/// What the tribute's page asks of the board on it, "YRPalaceTributeVerLogic".
struct TributeCells {
  virtual ~TributeCells() = default;
  /// Once the server has told.
  virtual bool AreKnown() const = 0;
  virtual bool AreAllDone() const = 0;
};
