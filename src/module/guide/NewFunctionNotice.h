#pragma once

/// The calls of other screens to the notice that new features are open, "YRNewFuncOpenedLogic".
struct NewFunctionNotice {
  virtual ~NewFunctionNotice() = default;
  /// Shows those that open at the level.
  virtual void UpdateView(int level) = 0;
};
