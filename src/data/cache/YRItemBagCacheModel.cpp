/*
 * Stores items in a map by item id, and puts the same objects into two vectors, one for the bag
 * and one for skill books. AddItem and Remove keep all three in step; nothing else adds to them or
 * takes from them. Sorting waits until it is asked for. The skill book getters sort by themselves,
 * but the bag's page getter is const, so ReSortDatasForBagView has to be called before it after
 * items were added. Changes send no event until UpdatePropItemInfoBroadcast is called.
 */
#include "data/cache/YRItemBagCacheModel.h"

#include <algorithm>
#include <string>
#include <tuple>
#include <utility>

#include "common/Fields.h"
#include "data/cache/PageOf.h"
#include "data/cache/SameObjects.h"
#include "data/cache/YRCardItemModel.h"
#include "data/config/Cards.h"
#include "data/config/Exchanges.h"
#include "data/config/Items.h"
#include "define/Events.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "platform/Events.h"

YRItemBagCacheModel& YRCacheManager::GetItemBagDataModel() { return Model<YRItemBagCacheModel>(); }

// Changes.

void YRItemBagCacheModel::AddItem(YRItemDefineModel told) {
  // Read now, because the item is moved from below.
  const int id = told.GetItemID();
  Remove(id);  // the server may send its whole list again
  const ItemPtr item = The<SameObjects<YRItemDefineModel>>().Update(id, std::move(told));
  item_datas[id] = item;
  if (item->CanShowInBag()) {
    datasforbagview.push_back(item);
    areBagDatasDirty = true;
  }
  if (item->GetIsSkillBook()) {
    datasforSkillBook.push_back(item);
    areSkillBooksDirty = true;
  }
}

void YRItemBagCacheModel::UpdatePropItemInfoByAdd(int index, int id, int count) {
  WriteLog("YRItemBagCacheModel:UpdatePropItemInfoByAdd(" + std::to_string(index) + "," + std::to_string(id) +
           ", " + std::to_string(count) + " )");
  const ItemPtr held = GetItem(id);
  if (!held) return AddItem({index, id, count});
  held->SetItemIndex(index);  // under another one it could not be used, nor be taken out
  // Neither the index nor the count is part of a sort key, so the views need no new sorting.
  held->SetItemCount(count);
}

void YRItemBagCacheModel::UpdatePropItemInfoBySub(int index, int count) {
  // The map is keyed by id, so the index is translated first. An index that no item has falls back
  // to id 0, and if no such item is held nothing changes.
  const ItemPtr item = GetItem(GetItemIdByIndex(index).value_or(0));
  if (!item) return;
  if (count > 0)
    item->SetItemCount(count);
  else
    Remove(item->GetItemID());
}

void YRItemBagCacheModel::Remove(int id) {
  // This copy of the pointer keeps the item alive while it is erased from the map, and the two
  // views are then searched for it.
  const ItemPtr item = GetItem(id);
  if (!item) return;
  item->SetItemCount(0);  // for screens that hold it
  item_datas.erase(id);
  std::erase(datasforbagview, item);
  std::erase(datasforSkillBook, item);
}

void YRItemBagCacheModel::UpdatePropItemInfoBroadcast() {
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::UpdatePropItemInfoEvent);
}

// Single items.

ItemPtr YRItemBagCacheModel::GetItem(int id) const {
  const auto found = item_datas.find(id);
  return found == item_datas.end() ? nullptr : found->second;
}

int YRItemBagCacheModel::GetItemCount(int id) const {
  const ItemPtr item = GetItem(id);
  return item ? item->GetItemCount() : 0;
}

std::optional<int> YRItemBagCacheModel::GetItemIndexById(int id) const {
  if (const ItemPtr item = GetItem(id)) return item->GetItemIndex();
  return {};
}

std::optional<int> YRItemBagCacheModel::GetItemIdByIndex(int index) const {
  for (const auto& [id, item] : item_datas)
    if (item->GetItemIndex() == index) return id;
  return {};
}

// The two views. Taking an item out keeps their order, so only a new one makes them dirty.

int YRItemBagCacheModel::BagRank(const YRItemDefineModel& item) {
  const ItemRow& row = item.GetItemConfig();
  const int unusable = item.CanUseInBag() ? 0 : 10;
  if (row.btype == 3 && row.stype == 10) return 0 + unusable;
  switch (row.btype) {
    case 2:
      return 1 + unusable;
    case 1:
      return 2 + unusable;
    case 5:
      return 3 + unusable;
    case 4:
      return 4 + unusable;
    default:
      return row.btype;
  }
}

void YRItemBagCacheModel::ReSortDatasForBagView() {
  // Reads the flag and clears it in one step, so calls without a new item in between cost nothing.
  if (!std::exchange(areBagDatasDirty, false)) return;
  std::ranges::sort(datasforbagview, {}, [](const ItemPtr& item) {
    // Quality is negated to put the highest first: 5 becomes -5 and comes before -3. The id
    // settles ties, so the order is the same each time.
    return std::tuple(BagRank(*item), -item->GetItemConfig().quality, item->GetItemID());
  });
}

std::vector<ItemPtr> YRItemBagCacheModel::GetItemsByPageAndPageIdxForBagView(std::size_t page,
                                                                             std::size_t size) const {
  return PageOf(datasforbagview, page, size);
}

void YRItemBagCacheModel::ReSortSkillBookDatas() {
  if (!std::exchange(areSkillBooksDirty, false)) return;
  std::ranges::sort(datasforSkillBook, {}, [](const ItemPtr& book) {
    return std::tuple(-book->GetItemConfig().quality, book->GetItemID());
  });
}

std::vector<ItemPtr> YRItemBagCacheModel::GetSkillBookByPageIdxForBagView(std::size_t page,
                                                                          std::size_t size) {
  ReSortSkillBookDatas();
  return PageOf(datasforSkillBook, page, size);
}

std::vector<ItemPtr> YRItemBagCacheModel::GetSkillBooksForCard(std::size_t page, std::size_t size,
                                                               const YRCardItemModel& card) {
  ReSortSkillBookDatas();
  const auto& skills = ModelManager::GetJsonModel(YRDefine::JSON::card_skill);
  const int cardSkill = card.GetRebornSkillId();
  // The skill table marks with 1 what suits a role card; every other card type looks for 2.
  const int kind = card.GetCardType() == YRDefine::cardType::role ? 1 : 2;

  // The books are filtered before the page is cut. Filtering a finished page instead would leave
  // gaps in it.
  std::vector<ItemPtr> learnable;
  for (const ItemPtr& book : datasforSkillBook) {
    const auto bookSkill = YRUtils::ToNumber(book->GetItemConfig().base);
    // A book passes if its skill differs from the card's present one, is of the card's kind and
    // has no higher level. With a present skill of level 3, a level 3 book is offered and a level
    // 4 book is not.
    const CardSkillRow& skill = skills.GetSkillConfigById(bookSkill);
    if (bookSkill != cardSkill && skill.btype == kind &&
        skill.level <= skills.GetSkillConfigById(cardSkill).level)
      learnable.push_back(book);
  }
  return PageOf(learnable, page, size);
}

// Items of one kind.

template <class Test>
std::vector<ItemPtr> YRItemBagCacheModel::Select(const Test& test) const {
  std::vector<ItemPtr> selected;
  for (const auto& [id, item] : item_datas)
    if (test(item->GetItemConfig())) selected.push_back(item);
  return selected;
}

std::vector<ItemPtr> YRItemBagCacheModel::GetItemListBySType(int stype) const {
  // Rows with id 0 are left out, so that asking for stype 0 does not bring them in.
  return Select([&](const ItemRow& row) { return row.id && row.stype == stype; });
}

std::vector<ItemPtr> YRItemBagCacheModel::GetAllFarmItems(int atype) const {
  return Select([&](const ItemRow& row) { return row.id && row.atype == atype; });
}
