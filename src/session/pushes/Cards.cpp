#include <array>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRStarListCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "define/Values.h"
#include "framework/LogicManager.h"
#include "module/bag/BagRoot.h"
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
  constexpr auto kinds = static_cast<std::size_t>(YRDefine::cardType::treasure);
  std::array<bool, kinds> changed{};
  for (CardRecord& record : ReadCards(pack)) {
    const auto card = std::make_shared<YRCardItemModel>(std::move(record));
    const auto type = static_cast<std::size_t>(card->GetCardType());
    changed[type >= 1 && type < kinds ? type - 1 : kinds - 1] = true;  // an unknown kind counts as treasure
    GetBagDataModel().AddSingleCardData(card);
    YRCacheManager::GetTeamCacheModel().AddCardModel(card);
  }
  if (auto* bag = FindLogic<BagRoot>())
    std::apply([bag](auto... kind) { bag->RefreshDatasDirtyInfo(kind...); }, changed);
}

void OnStarCatalogue(const Counted<std::int16_t, std::int32_t>& cardIds) {
  YRCacheManager::GetStarListModel().UpdateData(cardIds);
}

void OnCardsRemoved(const Counted<std::int32_t, std::int64_t>& uuids) {
  GetBagDataModel().RemoveCardByUUIDTable(uuids);
}

void OnCardCount(std::int32_t total) {
  GetBagDataModel().SetCardsCount(total);
}

const Pushes cardPushes{
    {3023, OnCards},
    {3024, OnStarCatalogue},
    {3048, OnCardsRemoved},
    {3079, OnCardCount},
};

}  // namespace
}  // namespace YRServerBridge
