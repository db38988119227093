#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "common/Fields.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"

/// The items from which a treasure is composed, one of each.
inline std::vector<const ItemRow*> FragmentsOf(const CardRow& treasure) {
  std::vector<const ItemRow*> fragments;
  for (const std::string_view id : YRUtils::split(treasure.material, ","))
    if (const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(id))
      fragments.push_back(item);
  return fragments;
}

inline int HeldOf(const ItemRow& fragment) {
  return YRCacheManager::GetItemBagDataModel().GetItemCount(fragment.id);
}

/// How many of them the player has at least once.
inline int CountHeld(const std::vector<const ItemRow*>& fragments) {
  return static_cast<int>(
      std::ranges::count_if(fragments, [](const ItemRow* one) { return HeldOf(*one) > 0; }));
}
