#include <algorithm>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "define/Events.h"
#include "session/Pushes.h"
#include "session/pushes/FarmFriends.h"

/// The farm that is on show, the player's own or a friend's.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetMansionFarmCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

struct GatheredFarmFriends {
  FarmFriends byName;
};

template <class Row>
int CountOf(const std::vector<Row>& rows) {
  return static_cast<int>(rows.size());
}

using FarmPlots = Counted<std::int32_t, FarmPlot>;
void DropTimesBeforeZero(FarmPlots& plots) {
  for (FarmPlot& plot : plots) plot.harvestTime = std::max(plot.harvestTime, 0);
}

void ReceivedSocketMsg_3065(const Counted<std::int32_t, FarmSecretState>& reached) {
  GetMansionFarmCacheModel().SetMansionFarmMiluInfo(reached);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmOneMiluChangeEvent);
}

void ReceivedSocketMsg_3066(const Counted<std::int32_t, FarmSecretState>& secrets) {
  GetMansionFarmCacheModel().SetMansionFarmMiluTable(secrets);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmMiluChangeEvent);
}

void ReceivedSocketMsg_3067(FarmPlots plots) {
  DropTimesBeforeZero(plots);
  GetMansionFarmCacheModel().SetMansionFarmNum(CountOf(plots));
  GetMansionFarmCacheModel().SetMansionFarmTable(plots);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmInfoChangeEvent);
}

void ReceivedSocketMsg_3068(FarmPlots changed) {
  DropTimesBeforeZero(changed);
  auto& farm = GetMansionFarmCacheModel();
  farm.SetMansionFarmNum(CountOf(changed));
  farm.SetMansionOneFarmTable(changed);
  farm.SetMansionRefreshFarmTable();
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionOneFarmInfoChangeEvent);
}

void ReceivedSocketMsg_3069(const Counted<std::int32_t, FarmMessage>& messages) {
  GetMansionFarmCacheModel().SetMansionFarmMessageNum(CountOf(messages));
  GetMansionFarmCacheModel().SetMansionFarmMessageTable(messages);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmMessageChangeEvent);
}

void ReceivedSocketMsg_3070(const Counted<std::int32_t, FarmFriend>& friends) {
  FarmFriends& gathered = The<GatheredFarmFriends>().byName;
  for (const FarmFriend& person : friends) gathered[person.friendName] = person;
  GetMansionFarmCacheModel().SetMansionFarmFriendTable(gathered);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmFriendChangeEvent);
}

const Pushes farmPushes{
    {3065, ReceivedSocketMsg_3065}, {3066, ReceivedSocketMsg_3066}, {3067, ReceivedSocketMsg_3067},
    {3068, ReceivedSocketMsg_3068}, {3069, ReceivedSocketMsg_3069}, {3070, ReceivedSocketMsg_3070},
};

}  // namespace

void clearFriendTab() { The<GatheredFarmFriends>().byName.clear(); }

}  // namespace YRServerBridge
