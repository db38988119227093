#include "data/config/Cards.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRStarListCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "session/Pushes.h"

/// The player's cards, and the star catalogue of those she has ever had.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetBagDataModel;

/// Without them no card could be shown or sorted.
bool AreCardTablesThere() {
  return ModelManager::GetJsonModel(YRDefine::JSON::card_define).Size() > 0 &&
         ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define).Size() > 0;
}

/// They may come compressed: it can be every card of the player.
Counted<std::int16_t, CardRecord> ReadCards(ZAVByteArray& pack) {
  if (pack.compress != 1) return pack.Get<Counted<std::int16_t, CardRecord>>();
  return pack.Uncompress().Get<Counted<std::int16_t, CardRecord>>();
}

void OnCards(ZAVByteArray& pack) {
  if (!AreCardTablesThere()) return;
  for (CardRecord& record : ReadCards(pack))
    YRCacheManager::GetTeamCacheModel().AddCardModel(
        GetBagDataModel().AddSingleCardData(YRCardItemModel(std::move(record))));
}

void OnStarCatalogue(const Counted<std::int16_t, std::int32_t>& cardIds) {
  YRCacheManager::GetStarListModel().UpdateData(cardIds);
}

void OnCardsRemoved(const Counted<std::int32_t, std::int64_t>& uuids) {
  GetBagDataModel().RemoveCardByUUIDTable(uuids);
}

void OnCardCount(std::int32_t total) { GetBagDataModel().SetCardsCount(total); }

const Pushes cardPushes{
    {3023, OnCards},
    {3024, OnStarCatalogue},
    {3048, OnCardsRemoved},
    {3079, OnCardCount},
};

}  // namespace
}  // namespace YRServerBridge
