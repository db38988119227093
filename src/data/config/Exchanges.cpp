/*
 * Sorts the exchange offers by shop and answers queries on them. Index fills the map that the
 * other lookups read, so it has to run before them. For fragments, an offer leads on to its drop
 * row, whose text tells which card comes out.
 */
#include "data/config/Exchanges.h"

#include "common/Fields.h"
#include "define/Values.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRExchangeJsonModel>;
template struct TableName<YRDropJsonModel>;

namespace {

enum Shop { family = 1, fragments = 4, familyWar = 8 };

// Kinds 1 and 6 to 11 are role cards, and 31 is a treasure. A kind that fits nothing keeps the
// caller's fallback.
int TypeOfDrop(int kind, int otherwise) {
  namespace cardType = YRDefine::cardType;
  if (kind == 1 || (kind >= 6 && kind <= 11)) return cardType::role;
  if (kind >= cardType::jew && kind <= cardType::treasure) return kind;
  return kind == 31 ? cardType::treasure : otherwise;
}

int MaterialField(const ExchangeRow& offer, std::size_t index) {
  return static_cast<int>(Fields{offer.material, "_"}.Number(index));
}

// Takes the list by value, so erasing from it leaves the index untouched.
Selection<ExchangeRow> OfList(Selection<ExchangeRow> offers, int nstype) {
  std::erase_if(offers, [nstype](const ExchangeRow* offer) { return offer->nstype != nstype; });
  return offers;
}

}  // namespace

// Keeps pointers into the table's rows, so they hold only while the rows stay in place.
void YRExchangeJsonModel::Index() {
  for (const ExchangeRow& offer : *this) byType[offer.type].push_back(&offer);
}

const Selection<ExchangeRow>& YRExchangeJsonModel::GetExchangeListByType(int type) const {
  // Static, because the caller gets a reference that must outlive the call.
  static const Selection<ExchangeRow> none;
  const auto found = byType.find(type);
  return found == byType.end() ? none : found->second;
}

Selection<ExchangeRow> YRExchangeJsonModel::GetFamilyExchangeListByType(int nstype) const {
  return OfList(GetExchangeListByType(family), nstype);
}

Selection<ExchangeRow> YRExchangeJsonModel::GetFamilyWarExchangeTblByType(int nstype) const {
  auto offers = OfList(GetExchangeListByType(familyWar), nstype);
  // Field 1 of the material is the item, so this orders by item id, not by amount.
  SortBy(offers, [](const ExchangeRow& offer) { return MaterialField(offer, 1); });
  return offers;
}

// The loop doesn't stop at a match: with several offers for one item, the last one fills the
// result.
FragmentInfo YRExchangeJsonModel::GetFragmentItemInfo(int itemId) const {
  FragmentInfo info;
  for (const ExchangeRow* offer : GetExchangeListByType(fragments)) {
    if (MaterialField(*offer, 1) != itemId) continue;
    const auto& drops = ModelManager::GetJsonModel(YRDefine::JSON::drop);
    const DropRow& drop = drops.GetDropItemById(Fields{offer->output, "_"}[1]);
    const Fields gain{drop.drop, "_"};
    const auto kind = static_cast<int>(gain.Number(0));
    // A drop "7_3" gives a role card with camp type 7 and three stars; kinds up to 5 leave the
    // camp type at 0.
    info = {.card_type = TypeOfDrop(kind, info.card_type),
            .card_camp_type = kind > 5 ? kind : 0,
            .card_star_level = static_cast<int>(gain.Number(1)),
            .full_point = MaterialField(*offer, 2),
            .exchange_id = offer->id,
            .exchange_type = offer->type,
            .exchange_desc = offer->desc,
            .drop_desc = drop.desc,
            .icon = offer->icon};
  }
  return info;
}
