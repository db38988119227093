/*
 * Stores a battle report, or the figures that compare two sides, in the cache models.
 */
#include <algorithm>

#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRFightUpgradeCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// Battles that the server has fought, and why one was lost.
namespace YRServerBridge {
namespace {

void OnBattleReport(ZAVByteArray& pack) {
  YRCacheManager::GetFightCacheModel().UpdateReport(pack);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::BattleInfoUpdated);
}

void OnFightComparison(ZAVByteArray& pack) {
  // Each call takes the next seven integers from the message, so the order of the calls decides
  // which side gets which.
  const auto readSide = [&pack] {
    std::vector<int> values(7);
    std::ranges::generate(values, [&pack] { return pack.GetInt(); });
    return values;
  };
  const std::vector<int> attack = readSide(), defence = readSide();
  // One maximum over both sides: with 40 as the best attack and 55 as the best defence, 55 is
  // handed on.
  const int highest = std::max(std::ranges::max(attack), std::ranges::max(defence));
  YRCacheManager::GetYRFightUpgradeCacheModel().bindData(attack, defence, highest);
}

const Pushes battlePushes{
    {3025, OnBattleReport},
    {3057, OnFightComparison},
};

}  // namespace
}  // namespace YRServerBridge
