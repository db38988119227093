#pragma once

#include <memory>

#include "framework/ZAVModelBase.h"

struct ItemRow;

/// One kind of item that the player holds: how many, and where in the server's bag.
class YRItemDefineModel : public ZAVModelBase {
 public:
  YRItemDefineModel();
  /// With the item's row from the tables.
  YRItemDefineModel(int index, int id, int count);

  struct {
    int item_id = 0;
    int item_index = 0;  // names the item in requests
    int item_count = 0;
    const ItemRow* item_config;
  } table{};

  int GetItemID() const { return table.item_id; }
  void SetItemID(int id) { table.item_id = id; }
  int GetItemIndex() const { return table.item_index; }
  void SetItemIndex(int index) { table.item_index = index; }
  int GetItemCount() const { return table.item_count; }
  void SetItemCount(int count) { table.item_count = count; }
  /// The item's row in the tables, the empty row when the item is newer than they are.
  const ItemRow& GetItemConfig() const { return *table.item_config; }
  void PrepareItemConfig(const ItemRow& row) { table.item_config = &row; }

  bool CanShowInBag() const;
  bool CanUseInBag() const;
  bool GetIsSkillBook() const;
};

using ItemPtr = std::shared_ptr<YRItemDefineModel>;
