#pragma once

/// What the tribute's page asks of the board on it, "YRPalaceTributeVerLogic".
struct TributeCells {
  virtual ~TributeCells() = default;
  virtual bool AreAllDone() const = 0;
};
