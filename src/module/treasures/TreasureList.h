#pragma once

/// What others call on the list of treasures, "YRRobTreasureListLogic".
struct TreasureList {
  virtual ~TreasureList() = default;
  /// Marks the treasures that are ready to be taken.
  virtual void UpdateGanTanHaoState() = 0;
  /// The player holds other fragments than before.
  virtual void RefreshDataHandler() = 0;
};
