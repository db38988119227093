/*
 * Collects the table rows of the card ids it is given and picks out one camp's cards by walking
 * the map, so they come in ascending id order.
 */
#include "data/cache/YRStarListCacheModel.h"

YRStarListCacheModel& YRCacheManager::GetStarListModel() { return Model<YRStarListCacheModel>(); }

void YRStarListCacheModel::UpdateData(const std::vector<std::int32_t>& cardIds) {
  const auto& cards = ModelManager::GetJsonModel(YRDefine::JSON::card_define);
  // A repeated id changes nothing, since emplace keeps the entry that is there.
  for (const int id : cardIds)
    if (const CardRow* card = cards.Find(id)) table.emplace(id, card);
}

Selection<CardRow> YRStarListCacheModel::GetCampDataByType(int camp) const {
  Selection<CardRow> cards;
  for (const auto& [id, card] : table)
    if (card->group == camp) cards.push_back(card);
  return cards;
}
