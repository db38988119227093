#pragma once

#include <cstddef>
#include <optional>
#include <unordered_map>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "data/cache/YRItemDefineModel.h"

class YRCardItemModel;
struct FragmentInfo;

/// Every item that the player holds, with two ordered views: what the bag shows, and the skill books. They
/// are sorted when a screen asks for it. Pages count from 0.
class YRItemBagCacheModel : public ZAVModelBase {
 public:
  // Changes; whoever is done with a batch of them tells the screens once.
  /// The item stays the same object while anybody holds it.
  void AddItem(YRItemDefineModel told);
  /// The new place and count of an item, held or not.
  void UpdatePropItemInfoByAdd(int index, int id, int count);
  /// The new count at a bag index; 0 removes the item.
  void UpdatePropItemInfoBySub(int index, int count);
  void UpdatePropItemInfoBroadcast();

  /// The item, or nothing.
  ItemPtr GetItem(int id) const;
  int GetItemCount(int id) const;
  std::optional<int> GetItemIndexById(int id) const;
  std::optional<int> GetItemIdByIndex(int index) const;

  // What the bag shows.
  void ReSortDatasForBagView();
  std::vector<ItemPtr> GetItemsByPageAndPageIdxForBagView(std::size_t page, std::size_t size) const;

  // Skill books.
  void ReSortSkillBookDatas();
  std::vector<ItemPtr> GetSkillBookByPageIdxForBagView(std::size_t page, std::size_t size);
  /// Only those that the card may learn.
  std::vector<ItemPtr> GetSkillBooksForCard(std::size_t page, std::size_t size, const YRCardItemModel& card);

  // Items of one kind, in no particular order.
  std::vector<ItemPtr> GetItemListBySType(int stype) const;
  std::vector<ItemPtr> GetAllFarmItems(int atype) const;

 private:
  std::unordered_map<int, ItemPtr> item_datas;
  std::vector<ItemPtr> datasforbagview, datasforSkillBook;
  bool areBagDatasDirty = false, areSkillBooksDirty = false;

  void Remove(int id);
  static int BagRank(const YRItemDefineModel& item);
  template <class Test>
  std::vector<ItemPtr> Select(const Test& test) const;
};

namespace YRCacheManager {
YRItemBagCacheModel& GetItemBagDataModel();
}  // namespace YRCacheManager
