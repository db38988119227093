#pragma once

#include <string>

#include "data/config/Selection.h"

/// A plot of the farm; the row's place is the plot's.
struct FarmFieldRow {
  int a;          // plot number
  int b;          // kind of land that the closed plot shows
  std::string c;  // price of opening it, an award code; "" when it can't be bought open
  std::string d;  // what it takes: "A<role level>" or "B<VIP level>"
};
using YRMansionFieldJsonModel = Table<FarmFieldRow>;

/// A kind of land on one of its levels.
struct FarmLandRow {
  int a;          // kind
  int b;          // level
  std::string c;  // price: "A_<silver>" or "E_<yuanbao>"
};

class YRMansionFieldVJsonModel : public Table<FarmLandRow> {
 public:
  const FarmLandRow& GetModelTypeByLevel(int level, int type) const;
  /// The other kinds of land on that level.
  Selection<FarmLandRow> GetModelNotTypeByLevel(int level, int type) const;
};

/// A secret record: a feat on the farm that opens goods of its shop.
struct FarmSecretRow {
  int a;
  int b;          // kind, a page of the records' screen
  std::string c;  // targets joined by "_"; the last one is shown
  std::string d;  // name
  std::string e;  // reward in words
  std::string g;  // icon code
  std::string h;  // icon code in lists and tips
  std::string i;  // description
};

class YRMansionSecretJsonModel : public Table<FarmSecretRow> {
 public:
  Selection<FarmSecretRow> GetListByType(int kind) const;
  const FarmSecretRow& GetInfoById(int id) const { return (*this)[id]; }
};

struct FarmSeedRow {
  int a;          // item id
  int b;          // kind of land that it likes, 0 for any
  int c;          // seconds until it is ripe
  std::string d;  // fruit, how many, and how well it takes, joined by "_"
};

class YRMansionSeedJsonModel : public Table<FarmSeedRow> {
 public:
  const FarmSeedRow& GetItemInfoById(int id) const { return (*this)[id]; }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRMansionFieldJsonModel> mansion_field{"mansion_field"};
inline constexpr TableName<YRMansionFieldVJsonModel> mansion_fieldv{"mansion_fieldv"};
inline constexpr TableName<YRMansionSecretJsonModel> mansion_secret{"mansion_secret"};
inline constexpr TableName<YRMansionSeedJsonModel> mansion_seed{"mansion_seed"};
}  // namespace YRDefine::JSON
