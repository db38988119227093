/*
 * Prices a couple's interactions, splits their award texts and places an intimacy value among the
 * levels. GetProgressInfo searches the sorted list that Index builds, so Index has to run first.
 */
#include "data/config/Marriage.h"

#include "common/Fields.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRMarriageInteractJsonModel>;
template struct TableName<YRMarriageIntimacyJsonModel>;

std::optional<InteractPrice> YRMarriageInteractJsonModel::GetPriceById(int id) const {
  const MarriageInteractRow* row = GetItemInfoById(id);
  if (!row) return {};
  // A yuanbao price wins: money 20 gives 20 yuanbao whatever vc says.
  return row->money == 0 ? InteractPrice{row->vc, false} : InteractPrice{row->money, true};
}

// Looks at the first two entries, in either order; an amount that is missing stays "0". The award
// text must outlive the result.
InteractAward YRMarriageInteractJsonModel::ParseAwardByStr(std::string_view award) {
  InteractAward amounts;
  const Fields entries{award, ","};
  for (const std::size_t i : {0, 1}) {
    const Fields entry{entries[i], "_"};
    if (entry[1].empty()) continue;
    if (entry[0] == "I") amounts.intimacy = entry[1];
    if (entry[0] == "B") amounts.experience = entry[1];
  }
  return amounts;
}

void YRMarriageIntimacyJsonModel::Index() {
  for (const IntimacyRow& level : *this) levels.push_back(&level);
  SortBy(levels, &IntimacyRow::intimacy);
}

IntimacyProgress YRMarriageIntimacyJsonModel::GetProgressInfo(int intimacy) const {
  constexpr double beyondTheLastLevel = 999'999'999;
  intimacy = std::max(intimacy, 0);
  // The first threshold above the value, so one just reached counts as reached: with levels at 100
  // and 300, intimacy 100 gives the ratio 100/300 and the name of the first. As the value is at
  // least 0, the divisor is above 0.
  const auto next = std::ranges::upper_bound(levels, intimacy, {}, &IntimacyRow::intimacy);
  const bool isHighest = next == levels.end();
  IntimacyProgress progress{.ratio = intimacy / (isHighest ? beyondTheLastLevel : (*next)->intimacy),
                            .isHighest = isHighest};
  if (next != levels.begin()) {
    const IntimacyRow& reached = **std::prev(next);
    progress.name = reached.name;
    progress.buff = reached.buff;
  }
  return progress;
}
