#pragma once

class CZAVDataGrid;

/// A list that chooses itself which cell the guide points at. The guide asks for this first, and for the row
/// of the index in any other list.
struct GuideTarget {
  virtual ~GuideTarget() = default;
  virtual CZAVDataGrid* GetDataGridByIndex(int index) = 0;
};
