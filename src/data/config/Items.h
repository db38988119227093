#pragma once

#include <string>
#include <string_view>

#include "data/config/Selection.h"

struct ItemRow {
  int id;
  std::string name, icon, desc;
  int quality;
  int btype;  // 4 and 5 are fragments, 5 those of cards
  int stype;
  int atype;            // what using it does
  int utype;            // 2: several at once
  int state;            // bits: 1 shown in the bag, 2 usable from it
  std::string base;     // the effect's parameter; of a skill book the skill's id
  std::string extend;   // of a flower: how it falls
  std::int64_t bprice;  // silver for which it is sold
  int hlimit;           // how many more cards it lets the bag hold
};

class YRItemDefineJsonModel : public Table<ItemRow> {
 public:
  const ItemRow& GetItemInfoById(const auto& id) const { return (*this)[id]; }
  Selection<ItemRow> GetAllDefinedFragments() const;
  /// The lowest quality first.
  Selection<ItemRow> GetAllDefinedListBySType(int stype) const;
  Selection<ItemRow> GetPropListByEffectType(int atype) const;
  const ItemRow& GetSkillBookItemBySkillId(int skillId) const;
};

/// What the mall sells; the id is the item's.
struct MallRow {
  int id;
  int page;
  int up;  // 1: on sale
  int order;
  int type;                    // 1 yuanbao, 2 silver
  std::int64_t price, rebate;  // the rebate is a reduced price
  int hot;
  int limit;  // purchases of one player, 0 without limit
  std::string limits;
  std::string extend;  // a costume's sex: "0" female, "1" male, "2" both
  int picture;
  int a;  // on the farm: the achievement that it needs
};

class YRMallItemJsonModel : public Table<MallRow> {
 public:
  const MallRow& GetItemInfoById(const auto& id) const { return (*this)[id]; }
  /// The goods on sale, in their order.
  Selection<MallRow> GetItemsByPage(int page) const;
  Selection<MallRow> GetSellingClothItemWithSex(int gender) const;
  /// The flowers on sale, and those that the player still holds.
  Selection<MallRow> GetAllFlowerItemInfo(int page) const;
};

/// A recharge product of one platform.
struct RechargeRow {
  int id;
  std::string platform;
  int type;  // 1: a tile of the recharge screen
  std::string name;
  int money;          // the yuanbao that it gives
  std::string price;  // in real money
};

class YRMoneyItemModel : public Table<RechargeRow> {
 public:
  /// That of the running build.
  const RechargeRow* GetModelByID(int id) const;
  /// The smallest first.
  Selection<RechargeRow> GetAllItems(std::string_view platform) const;
  Selection<RechargeRow> GetTypeAllItems(std::string_view platform, int type) const;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRItemDefineJsonModel> item_define{"item_define"};
inline constexpr TableName<YRMallItemJsonModel> mall_item_define{"mall_item_define"};
inline constexpr TableName<YRMoneyItemModel> money_item{"money_item"};
}  // namespace YRDefine::JSON
