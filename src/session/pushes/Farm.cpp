/*
 * Takes over plots, secrets, messages and friends of the farm on show, and tells the screens by
 * events. Each list goes into the farm's model before its event is sent. The table at the end also
 * names the requests that a message answers. Friends are the exception among the lists: they are
 * gathered across messages until clearFriendTab empties them.
 */
#include <algorithm>

#include "data/cache/YRMansionFarmCacheModel.h"
#include "define/Events.h"
#include "protocol/requests/Farm.h"
#include "session/Pushes.h"
#include "session/pushes/FarmFriends.h"

/// The farm that is on show, the player's own or a friend's.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetMansionFarmCacheModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

// A type of its own, because The<> finds its one shared object by type.
struct GatheredFarmFriends {
  FarmFriends byName;
};

template <class Row>
int CountOf(const std::vector<Row>& rows) {
  return static_cast<int>(rows.size());
}

using FarmPlots = Counted<std::int32_t, FarmPlot>;
// A harvest time of -5 becomes 0, while 120 stays 120. Both plot handlers call this before the
// model sees the plots.
void DropTimesBeforeZero(FarmPlots& plots) {
  for (FarmPlot& plot : plots) plot.harvestTime = std::max(plot.harvestTime, 0);
}

void OnFarmSecretReached(const Counted<std::int32_t, FarmSecretState>& reached) {
  GetMansionFarmCacheModel().SetMansionFarmMiluInfo(reached);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmOneMiluChangeEvent);
}

void OnFarmSecrets(const Counted<std::int32_t, FarmSecretState>& secrets) {
  GetMansionFarmCacheModel().SetMansionFarmMiluTable(secrets);
}

// Taken by value, because the times are corrected in place.
void OnPlots(FarmPlots plots) {
  DropTimesBeforeZero(plots);
  GetMansionFarmCacheModel().SetMansionFarmNum(CountOf(plots));
  GetMansionFarmCacheModel().SetMansionFarmTable(plots);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmInfoChangeEvent);
}

void OnPlotsChanged(FarmPlots changed) {
  DropTimesBeforeZero(changed);
  auto& farm = GetMansionFarmCacheModel();
  farm.SetMansionFarmNum(CountOf(changed));
  farm.SetMansionOneFarmTable(changed);
  // The refresh takes no argument and works from what the model holds, so the changed plots must
  // be set before it.
  farm.SetMansionRefreshFarmTable();
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionOneFarmInfoChangeEvent);
}

void OnFarmMessages(const Counted<std::int32_t, FarmMessage>& messages) {
  GetMansionFarmCacheModel().SetMansionFarmMessageNum(CountOf(messages));
  GetMansionFarmCacheModel().SetMansionFarmMessageTable(messages);
  CreateAndSendUserDefinedEvent(YRDefine::Event::mansionFarmMessageChangeEvent);
}

void OnFarmFriends(const Counted<std::int32_t, FarmFriend>& friends) {
  FarmFriends& gathered = The<GatheredFarmFriends>().byName;
  // Keyed by name, so a friend who comes again replaces the earlier entry. Pieces with A and B,
  // then B and C, leave three friends, and the model is given all three.
  for (const FarmFriend& person : friends) gathered[person.friendName] = person;
  GetMansionFarmCacheModel().SetMansionFarmFriendTable(gathered);
}

// The arguments serve only to deduce the request types; the ids come from the types, and the
// values are ignored.
template <class... Requests>
PushEffects Ends(const Requests&...) {
  return {.ends = {Requests::id...}};
}

using namespace YRBridge;  // NOLINT: the requests of the farm
// Any of nine requests about a plot is ended by the one message 3068. Message 3065 is tied to no
// request.
const Pushes farmPushes{
    {3065, OnFarmSecretReached},
    {3066, OnFarmSecrets, Ends(SendFarmSecretsQuery_1390)},
    {3067, OnPlots, Ends(SendFarmVisit_1400)},
    {3068, OnPlotsChanged,
     Ends(SendPlotSeed_1391, SendPlotFertiliser_1392, SendPlotHarvest_1393, SendPlotCare_1394,
          SendPlotClearing_1395, SendPlotOpening_1396, SendPlotLand_1397, SendPlotUpgrade_1398,
          SendFriendPlotTheft_1401)},
    {3069, OnFarmMessages, Ends(SendFarmMessagesQuery_1402, SendFarmMessage_1403)},
    {3070, OnFarmFriends, Ends(SendFarmFriendsQuery_1399)},
};

}  // namespace

// Outside the unnamed namespace, since other files call it. Without it, friends gathered earlier
// would be mixed into the next list.
void clearFriendTab() { The<GatheredFarmFriends>().byName.clear(); }

}  // namespace YRServerBridge
