/*
 * Selects rows from the item, mall and recharge tables. The selections hold pointers to the
 * tables' own rows, so filtering and sorting them never changes a table. Most queries filter first
 * and then sort what is left.
 */
#include "data/config/Items.h"

#include "common/Fields.h"
#include "common/Platform.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRItemDefineJsonModel>;
template struct TableName<YRMallItemJsonModel>;
template struct TableName<YRMoneyItemModel>;

// Items.

Selection<ItemRow> YRItemDefineJsonModel::GetAllDefinedFragments() const {
  // Two values of btype count as fragments, 4 and 5.
  return Select(*this, [](const ItemRow& item) { return item.btype == 4 || item.btype == 5; });
}

Selection<ItemRow> YRItemDefineJsonModel::GetAllDefinedListBySType(int stype) const {
  auto items = Select(*this, [stype](const ItemRow& item) { return item.stype == stype; });
  SortBy(items, &ItemRow::quality);
  return items;
}

Selection<ItemRow> YRItemDefineJsonModel::GetPropListByEffectType(int atype) const {
  return Select(*this, [atype](const ItemRow& item) { return item.atype == atype; });
}

// A book names its skill in its base field. The returned reference is to the table's row, so it
// outlasts the temporary list; an unknown skill gives the empty row.
const ItemRow& YRItemDefineJsonModel::GetSkillBookItemBySkillId(int skillId) const {
  constexpr int skillBook = 37;
  for (const ItemRow* book : GetAllDefinedListBySType(skillBook))
    if (YRUtils::ToNumber(book->base) == skillId) return *book;
  return Empty();
}

// The mall.

Selection<MallRow> YRMallItemJsonModel::GetItemsByPage(int page) const {
  auto goods = Select(*this, [page](const MallRow& good) { return good.page == page && good.up == 1; });
  SortBy(goods, &MallRow::order);
  return goods;
}

// Gender 1 asks for "1", any other value for "0"; goods marked "2" suit both.
Selection<MallRow> YRMallItemJsonModel::GetSellingClothItemWithSex(int gender) const {
  constexpr int clothes = 12;
  return Select(*this, [sex = gender == 1 ? "1" : "0"](const MallRow& good) {
    return good.page == clothes && good.up == 1 && (good.extend == sex || good.extend == "2");
  });
}

// A flower no longer on sale stays listed while the bag still holds some of it, so that the player
// can see and use up the rest.
Selection<MallRow> YRMallItemJsonModel::GetAllFlowerItemInfo(int page) const {
  auto flowers = Select(*this, [page, &bag = YRCacheManager::GetItemBagDataModel()](const MallRow& good) {
    return good.page == page && (good.up == 1 || bag.GetItemCount(good.id) > 0);
  });
  SortBy(flowers, &MallRow::order);
  return flowers;
}

// Recharge products.

const RechargeRow* YRMoneyItemModel::GetModelByID(int id) const {
  // The id alone doesn't settle it: the row must also belong to the platform that the game runs
  // on.
  for (const RechargeRow& product : *this)
    if (product.id == id && product.platform == YRUtils::GetPlatformIden()) return &product;
  return nullptr;
}

Selection<RechargeRow> YRMoneyItemModel::GetAllItems(std::string_view platform) const {
  auto products =
      Select(*this, [platform](const RechargeRow& product) { return product.platform == platform; });
  SortBy(products, &RechargeRow::money);
  return products;
}

// Erasing keeps the order by money that GetAllItems has set, so no second sort is needed.
Selection<RechargeRow> YRMoneyItemModel::GetTypeAllItems(std::string_view platform, int type) const {
  auto products = GetAllItems(platform);
  std::erase_if(products, [type](const RechargeRow* product) { return product->type != type; });
  return products;
}
