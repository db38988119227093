#pragma once

#include <map>
#include <string>

#include "data/config/Selection.h"

/// An offer of one of the exchange shops.
struct ExchangeRow {
  int id;
  int type;    // the shop: 1 family, 2 honour, 3 arena, 4 fragments, 5 and 6 conferment, 7 hunt, 8 family war
  int nstype;  // the list within a family shop
  std::string material;  // the price, joined by "_": the item second, the amount third
  std::string output;    // what it gives; for fragments the second field is a drop
  std::string name, desc, icon;
  int quality;
  int order;  // conferment shows only those above 0
  std::string limit;
};

/// What a full set of fragments gives, and what it takes; all 0 for an item that is no fragment.
struct FragmentInfo {
  int card_type = 0;       // YRDefine::cardType
  int card_camp_type = 0;  // the drop's kind where that says more than the type
  int card_star_level = 0;
  int full_point = 0;  // the fragments needed
  int exchange_id = 0, exchange_type = 0;
  std::string exchange_desc, drop_desc, icon;
};

class YRExchangeJsonModel : public Table<ExchangeRow> {
 public:
  const Selection<ExchangeRow>& GetExchangeListByType(int type) const;
  const Selection<ExchangeRow>& GetWujuExchangeList() const { return GetExchangeListByType(3); }
  Selection<ExchangeRow> GetFamilyExchangeListByType(int nstype) const;
  /// The lowest price first.
  Selection<ExchangeRow> GetFamilyWarExchangeTblByType(int nstype) const;
  FragmentInfo GetFragmentItemInfo(int itemId) const;

  void Index();

 private:
  std::map<int, Selection<ExchangeRow>> byType;
};

/// What a battle, an examiner or an offer may give.
struct DropRow {
  int lid;
  std::string sname, desc, icon;
  int quality;
  std::string drop;  // the kind and the stars of a card, joined by "_"
};

class YRDropJsonModel : public Table<DropRow> {
 public:
  const DropRow& GetDropItemById(const auto& id) const { return (*this)[id]; }
  const std::string& GetDropDescById(const auto& id) const { return (*this)[id].desc; }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRExchangeJsonModel> exchange{"exchange"};
inline constexpr TableName<YRDropJsonModel> drop{"drop"};
}  // namespace YRDefine::JSON
