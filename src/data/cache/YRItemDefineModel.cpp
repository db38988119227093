/*
 * Ties an item to its configuration row and reads its traits from there. Both constructors set the
 * row pointer, which GetItemConfig dereferences unchecked.
 */
#include "data/cache/YRItemDefineModel.h"

#include "data/config/Items.h"

YRItemDefineModel::YRItemDefineModel() { PrepareItemConfig(Table<ItemRow>::Empty()); }

YRItemDefineModel::YRItemDefineModel(int index, int id, int count) {
  table = {id, index, count, &ModelManager::GetJsonModel(YRDefine::JSON::item_define)[id]};
}

// The state holds separate bits: 3 means both shown and usable.
bool YRItemDefineModel::CanShowInBag() const { return GetItemConfig().state & 1; }
bool YRItemDefineModel::CanUseInBag() const { return GetItemConfig().state & 2; }
bool YRItemDefineModel::GetIsSkillBook() const { return GetItemConfig().stype == 37; }
