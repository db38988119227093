#pragma once

/// The list of treasures as other screens call it, "YRRobTreasureListLogic".
struct TreasureList {
  virtual ~TreasureList() = default;
  /// The chosen one's place, from 1.
  virtual int SelectedPlace() const = 0;
  /// Puts the exclamation mark on the treasures that are ready to be taken.
  virtual void UpdateGanTanHaoState() = 0;
  /// The player holds other fragments than before.
  virtual void RefreshDataHandler() = 0;
};
