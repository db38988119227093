/*
 * Keeps the caches of story, tasks, achievements, raids and travel in step with the server. Most
 * handlers only pass their message on to a cache. The main task and the finished achievements also
 * reach the screen, and both first check that the screen they need is there.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRAchievementCacheModel.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRStageTaskCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "data/cache/YRTravelFlowerCacheModel.h"
#include "data/config/Achievements.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/achievement/CompletedAchievements.h"
#include "module/mainscene/MainScene.h"
#include "session/Pushes.h"
#include "util/Guide.h"
#include "util/screens/Jumps.h"

/// How far the player has come: story, tasks, achievements, raids and travel.
namespace YRServerBridge {
namespace {

void OnChapters(const Counted<std::uint8_t, ChapterProgress>& chapters) {
  YRCacheManager::GetStageTaskCacheModel().UpdateChapterCompleteData(chapters);
}

// The cache is filled even without a main scene, but the rest needs one. It must be filled first,
// because the check for a guide asks the same cache which tasks are done.
void OnMainTask(ZAVByteArray& pack) {
  YRCacheManager::GetTaskCacheModel().UpdateCache(pack);
  auto* scene = FindLogic<MainScene>();
  if (!scene) return;
  scene->RefreshMainTaskStatus();
  YRUtils::CheckNeedUserGuideAfterTaskDone();
}

void OnAchievements(std::uint8_t type, const Counted<std::int16_t, AchievementProgress>& list) {
  YRCacheManager::GetAchievementCacheModel().UpdateData(type, list);
}

/// During the guide nothing is announced, and never what has no name.
void OnAchievementsFinished(Counted<std::int32_t, std::int32_t> completed) {
  if (YRNewUserGuideManager::GetIsInUserGuideState()) return;
  // Unknown ids go before the test for an empty list. Of 5 and 9 with only 9 in the table, the
  // notice gets 9; with neither known it doesn't open.
  std::erase_if(completed, [](int id) {
    return !ModelManager::GetJsonModel(YRDefine::JSON::achieve_events).GetItemByAid(id);
  });
  auto* overlay = LogicManager::FindLogic(YRDefine::Logic::notification);
  if (!overlay || completed.empty()) return;
  YRUtils::OpenOver(*overlay, YRDefine::UIView::achievement_notification,
                    YRDefine::Param::achievement_complete_param({completed.begin(), completed.end()}));
}

// OnRaids unpacks the five members by position, so a swap of the two gates here would compile and
// mix them up.
struct RaidProgress {
  std::int16_t raid;
  std::int32_t highestGateNow, highestGateEver;
  bool isCleared;
  std::int32_t resetsUsed;
};

/// The reply to the query of all raids says the same.
void OnRaids(const Counted<std::int16_t, RaidProgress>& raids) {
  for (const auto& [raid, gateNow, gateEver, isCleared, resets] : raids)
    YRCacheManager::GetRaidModel().UpdateInfo(raid, gateNow, gateEver, isCleared, resets);
}

struct FlowersOnTravelLevels {
  std::int32_t drop, count;
};

// The message becomes a whole new map for the cache. If a drop came twice, its last count would
// stay: 7 with 2 and then 7 with 5 gives 5.
void OnTravelFlowers(const Counted<std::int32_t, FlowersOnTravelLevels>& flowers) {
  std::map<int, int> counts;
  for (const auto& [drop, count] : flowers) counts[drop] = count;
  YRCacheManager::GetTravelFlowerCacheModel().Update(std::move(counts));
}

const Pushes progressPushes{
    {3015, OnChapters},      {3052, OnMainTask},
    {3031, OnAchievements},  {3051, OnAchievementsFinished},
    {3030, OnRaids},         {1191, OnRaids, {.startupStep = true}},
    {3088, OnTravelFlowers}, {1192, PushEffects{}},  // only for the refusal's notice
};

}  // namespace
}  // namespace YRServerBridge
