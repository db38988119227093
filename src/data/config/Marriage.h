#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// Something that a couple can do together, or to each other.
struct MarriageInteractRow {
  int id;
  std::string name;
  int money;          // price in yuanbao
  int vc;             // price in silver, when it costs no yuanbao
  std::string award;  // "I_<intimacy>,B_<experience>"
};

struct InteractPrice {
  int amount;
  bool isYuanbao;
};

struct InteractAward {
  std::string_view intimacy = "0", experience = "0";
};

class YRMarriageInteractJsonModel : public Table<MarriageInteractRow> {
 public:
  const MarriageInteractRow* GetItemInfoById(int id) const { return Find(id); }
  std::optional<InteractPrice> GetPriceById(int id) const;
  /// The amounts are parts of the given text.
  static InteractAward ParseAwardByStr(std::string_view award);
};

/// How close a couple has grown.
struct IntimacyRow {
  int intimacy;      // from here on
  std::string name;  // of the level
  std::string buff;  // a letter and tenths of a percent each, joined by ","
};

struct IntimacyProgress {
  double ratio;                 // of the next threshold, next to nothing where there is none
  std::string_view name, buff;  // of the level reached, "" below the first one
  bool isHighest = false;

  /// For a bar, which is full at the highest level.
  float GetPercent() const { return isHighest ? 100 : static_cast<float>(ratio * 100); }
};

class YRMarriageIntimacyJsonModel : public Table<IntimacyRow> {
 public:
  /// The lowest level first.
  const Selection<IntimacyRow>& GetAllItems() const { return levels; }
  IntimacyProgress GetProgressInfo(int intimacy) const;

  void Index();

 private:
  Selection<IntimacyRow> levels;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRMarriageInteractJsonModel> marriage_interact{"marriage_interact"};
inline constexpr TableName<YRMarriageIntimacyJsonModel> marriage_intimacy{"marriage_intimacy"};
}  // namespace YRDefine::JSON
