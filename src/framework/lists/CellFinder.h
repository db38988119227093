#pragma once

class CZAVDataGrid;

/// A list that others ask for a cell by the number of its row, from 0: the new-player guide points at it.
struct CellFinder {
  virtual ~CellFinder() = default;
  virtual int GetRowsCount() const = 0;
  /// Scrolls there if need be. Nothing when there is no such row.
  virtual CZAVDataGrid* BringCellIntoView(int index) = 0;
};
