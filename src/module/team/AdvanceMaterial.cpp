#include "module/team/AdvanceMaterial.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Cards.h"

// "D_12_3" means three of item 12. An entry with "b" has six fields and asks for a card. Anything
// else gives `Kind::None`, which `IsThere` counts as met.
AdvanceMaterial AdvanceMaterial::From(std::string_view cost) {
  const Fields fields{cost, "_"};
  const auto number = [&fields](std::size_t index) { return static_cast<int>(fields.Number(index)); };
  if (fields[0] == "D") return {.kind = Kind::Items, .id = number(1), .count = number(2)};
  if (fields[0] != "b") return {};
  return {.kind = Kind::Card,
          .id = number(1),
          .origin = number(2),
          .cardType = number(3),
          .lowestLevel = number(4),
          .count = number(5)};
}

bool AdvanceMaterial::Takes(const YRCardItemModel& card) const {
  return card.GetOriginID() == origin && card.GetCardLevel() >= lowestLevel;
}

bool AdvanceMaterial::IsThere() const {
  const YRItemBagCacheModel& items = YRCacheManager::GetItemBagDataModel();
  if (kind == Kind::None) return true;
  if (kind == Kind::Items) return items.GetItemCount(id) >= count;
  if (standIn != 0) return items.GetItemCount(standIn) > 0;
  const CardPtr card = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(chosenCard);
  return card && Takes(*card);
}

std::string AdvanceMaterial::AsAward() const {
  return kind == Kind::Card ? fmt::format("C_{}_{}_{}", id, cardType, count)
                            : fmt::format("D_{}_{}", id, count);
}

std::vector<CardOrItem> CandidatesFor(std::span<const AdvanceMaterial> materials, std::size_t slot,
                                      const YRCardItemModel& advancing) {
  const AdvanceMaterial& material = materials[slot];
  // The slot's own choice is taken off the count, so it stays among its own candidates.
  const auto countInOthers = [&](auto AdvanceMaterial::* field, auto value) {
    return std::ranges::count(materials, value, field) - (material.*field == value ? 1 : 0);
  };
  std::vector<CardOrItem> candidates;
  if (const CardRow* origin = YRUtils::FindCardRow(material.origin, material.cardType))
    for (const std::string_view id : YRUtils::split(origin->replacePropList, ",")) {
      const ItemPtr held =
          YRCacheManager::GetItemBagDataModel().GetItem(static_cast<int>(YRUtils::ToNumber(id)));
      if (!held) continue;
      const auto taken = static_cast<int>(countInOthers(&AdvanceMaterial::standIn, held->GetItemID()));
      // With 3 held and 2 in other slots, 1 is offered; with 2 held, none.
      if (held->GetItemCount() <= taken) continue;
      // A copy, so that the lower count does not reach the bag's own item.
      auto free = std::make_shared<YRItemDefineModel>(*held);
      free->SetItemCount(held->GetItemCount() - taken);
      candidates.emplace_back(std::move(free));
    }

  std::vector<CardPtr> cards;
  for (const CardPtr& card : YRCacheManager::GetBagDataModel().GetCardGroupByType(material.cardType))
    if (material.Takes(*card) && card->GetCardUUID() != advancing.GetCardUUID() &&
        countInOthers(&AdvanceMaterial::chosenCard, card->GetCardUUID()) == 0)
      cards.push_back(card);
  // Stable, so that cards keep the bag's order within both groups.
  std::ranges::stable_partition(cards, [](const CardPtr& card) { return !card->IsUsed(); });
  candidates.insert(candidates.end(), cards.begin(), cards.end());
  return candidates;
}
