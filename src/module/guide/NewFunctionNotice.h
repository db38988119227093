#pragma once

/// The notice that new features are open as other screens call it, "YRNewFuncOpenedLogic".
struct NewFunctionNotice {
  virtual ~NewFunctionNotice() = default;
  /// Shows those that open at the level.
  virtual void UpdateView(int level) = 0;
};
