#pragma once

#include <vector>

#include "data/config/Items.h"
#include "framework/lists/RowList.h"

/// Things of one kind for one prince, such as his food or his presents:
/// those that the player holds or can buy. A tap asks how many, then uses them on him.
class PrinceItems : public RowList<const ItemRow*> {
 public:
  /// By `ItemRow::stype`.
  void ShowKind(int kind);

 protected:
  explicit PrinceItems(std::string_view button);

  virtual std::int64_t GetPrince() = 0;
  void FillCell(CZAVDataGrid& cell, const ItemRow* const& item) override;
  /// The server has taken it; what has changed comes by itself.
  virtual void OnUsed() {}

 private:
  int shownKind = 0;

  std::vector<const ItemRow*> Rows() final;
  void Choose(const ItemRow* const& item);
};
