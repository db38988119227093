#include <algorithm>

#include "data/cache/YRFightCacheModel.h"
#include "data/cache/YRFightUpgradeCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"

/// Battles that the server has fought, and why one was lost.
namespace YRServerBridge {
namespace {

void ReceivedSocketMsg_3025(ZAVByteArray& pack) {
  YRCacheManager::GetFightCacheModel().UpdateWithServerMsg_3025(pack);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::BattleInfoUpdated);
}

void ReceivedSocketMsg_3057(ZAVByteArray& pack) {
  const auto readSide = [&pack] {
    std::vector<int> values(7);
    std::ranges::generate(values, [&pack] { return pack.GetInt(); });
    return values;
  };
  const std::vector<int> attack = readSide(), defence = readSide();
  const int highest = std::max(std::ranges::max(attack), std::ranges::max(defence));
  YRCacheManager::GetYRFightUpgradeCacheModel().bindData(attack, defence, highest);
}

const Pushes battlePushes{
    {3025, ReceivedSocketMsg_3025},
    {3057, ReceivedSocketMsg_3057},
};

}  // namespace
}  // namespace YRServerBridge
