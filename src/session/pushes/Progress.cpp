#include "data/cache/YRAchievementCacheModel.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRStageTaskCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/cache/YRTravelFlowerCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/achievement/CompletedAchievements.h"
#include "module/mainscene/MainScene.h"
#include "module/newuserguide/YRNewUserGuideManager.h"
#include "session/Pushes.h"
#include "util/Guide.h"
#include "util/Jumps.h"

/// How far the player has come: story, tasks, achievements, raids and travel.
namespace YRServerBridge {
namespace {

void ReceivedSocketMsg_3015(const Counted<std::uint8_t, ChapterProgress>& chapters) {
  YRCacheManager::GetStageTaskCacheModel().UpdateChapterCompleteData(chapters);
}

void ReceivedSocketMsg_3052(ZAVByteArray& pack) {
  YRCacheManager::GetTaskCacheModel().UpdateCache(pack);
  auto* scene = FindLogic<MainScene>();
  if (!scene) return;
  scene->RefreshMainTaskStatus();
  YRUtils::CheckNeedUserGuideAfterTaskDone();
}

void ReceivedSocketMsg_3031(std::uint8_t type, const Counted<std::int16_t, AchievementProgress>& list) {
  YRCacheManager::GetAchievementCacheModel().UpdateData(type, list);
}

/// During the guide nothing is announced.
void ReceivedSocketMsg_3051(ZAVByteArray& pack) {
  if (YRNewUserGuideManager::GetIsInUserGuideState()) return;
  const auto completed = pack.Get<Counted<std::int32_t, std::int32_t>>();
  auto* overlay = LogicManager::FindLogic(YRDefine::Logic::notification);
  if (!overlay) return;
  YRUtils::OpenOver(*overlay, YRDefine::UIView::achievement_notification,
                    YRDefine::Param::achievement_complete_param({completed.begin(), completed.end()}));
}

struct RaidProgress {
  std::int16_t raid;
  std::int32_t highestGateNow, highestGateEver;
  bool isCleared;
  std::int32_t resetsUsed;
};

/// The reply to the query of all raids says the same.
void ReceivedSocketMsg_3030(const Counted<std::int16_t, RaidProgress>& raids) {
  for (const auto& [raid, gateNow, gateEver, isCleared, resets] : raids)
    YRCacheManager::GetRaidModel().UpdateInfo(raid, gateNow, gateEver, isCleared, resets);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::raidUpdatedEvent);
}

struct FlowersOnTravelLevels {
  std::int32_t drop, count;
};

void ReceivedSocketMsg_3088(const Counted<std::int32_t, FlowersOnTravelLevels>& flowers) {
  std::map<int, int> counts;
  for (const auto& [drop, count] : flowers) counts[drop] = count;
  YRCacheManager::GetTravelFlowerCacheModel().Update(std::move(counts));
}

const Pushes progressPushes{
    {3015, ReceivedSocketMsg_3015}, {3052, ReceivedSocketMsg_3052},
    {3031, ReceivedSocketMsg_3031}, {3051, ReceivedSocketMsg_3051},
    {3030, ReceivedSocketMsg_3030}, {1191, ReceivedSocketMsg_3030, {.startupStep = true}},
    {3088, ReceivedSocketMsg_3088}, {1192, PushEffects{}},  // only for the refusal's notice
};

}  // namespace
}  // namespace YRServerBridge
