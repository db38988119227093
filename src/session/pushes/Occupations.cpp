/*
 * Keeps the role's model up to date on tribute, login rewards, practice, costumes, travel,
 * recipes, buffs and dishes. Most handlers pass a list straight on. Login rewards and practices
 * also act on screens, depending on the guide and on whether the main scene exists. Travel is read
 * by hand, as its message has a short and a long form.
 */
#include <algorithm>

#include "common/Fields.h"
#include "common/ScreenStack.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Travel.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/mainscene/MainScene.h"
#include "module/wardrobe/RoleCloth.h"
#include "protocol/requests/Tribute.h"
#include "session/Pushes.h"
#include "util/Fight.h"
#include "util/screens/Jumps.h"

/// What the player is busy with between battles: tribute, practice, travel, the kitchen, the wardrobe.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetRoleInfoModel;

MainScene* FindMainScene() { return FindLogic<MainScene>(); }

void OnTribute(const Counted<std::int32_t, YRBridge::TributeEntry>& entries) {
  GetRoleInfoModel().UpdateTributeData(YRBridge::TributeTasks(entries));
}

void OnLoginAwards(std::int32_t day, std::string_view daysAndStates) {
  constexpr int stepOfLoginRewards = 58;
  // "1_0_2" is kept as the list 1, 0, 2 beside the day. It is stored before any screen opens, so
  // the rewards screen can find it.
  const Fields info{daysAndStates, "_"};
  GetRoleInfoModel().table.loginrewards_table = LoginRewards{day, {info.begin(), info.end()}};
  // Outside the guide the practice is closed. Within it, the rewards open only at step 58 and only
  // if they are not open already; at other steps nothing is shown.
  if (!YRNewUserGuideManager::GetIsInUserGuideState())
    YRUtils::closePractice();
  else if (YRNewUserGuideManager::GetCurStep() == stepOfLoginRewards &&
           !LogicManager::FindLogic("YRLoginRewardsLogic"))
    ZAVLogicUtil::GrowIn(YRUtils::Open(YRDefine::UIView::UILoginRewards));
}

void OnPractices(const Counted<std::int32_t, PracticeInfo>& practices) {
  auto& role = GetRoleInfoModel();
  MainScene* scene = FindMainScene();
  // State 1 marks the practice that is running. If there were several, the first would count.
  const auto running = std::ranges::find(practices, 1, &PracticeInfo::state);
  // With nothing running the flag falls, so that the next practice can start.
  if (running == practices.end()) role.table.practice_islearning = false;
  // The scene collects what a practice brings. Before it is there nothing starts; it asks for this again.
  if (scene && running != practices.end() && !role.table.practice_islearning) {
    // The flag makes repeated messages harmless. The first with state 1 and a nexttime of 30
    // starts the scene with 30; a second one finds the flag set and only refreshes the cached
    // list. With a nexttime of 0 the flag is set but the scene is not started.
    role.table.practice_islearning = true;
    role.table.practice_curLearnType = running->type;
    if (running->nexttime > 0) scene->startPractice(running->type, running->nexttime);
  }
  // Cached in every case, even while there is no main scene.
  role.SetPracticeCachedData(practices);
}

void OnCostumes(const Counted<std::int32_t, ClothInfo>& clothes) {
  for (const ClothInfo& cloth : clothes) GetRoleInfoModel().SetClothInfo(cloth);
  // An open wardrobe is refreshed once, after all the clothes are stored.
  if (auto* wardrobe = FindLogic<RoleCloth>()) wardrobe->ReFreshAtkDfsValueChanges();
}

/// The first level of a map, with no gate cleared.
std::map<int, TravelLevel> StartOfTravelMap(int mapId) {
  const int level = ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel).GetFirstLevelByMapId(mapId);
  return {{level, {.levelId = level}}};
}

void OnTravel(ZAVByteArray& pack) {
  // The server's time leads both forms of the message, so it is read before the list of maps.
  TravelInfo travel{.currServerTime = pack.GetInt()};
  const auto maps = pack.Get<Counted<std::int16_t, std::int32_t>>();
  // No maps is the short form: nothing more is read, and the first map of the table becomes the
  // current one.
  if (maps.empty()) {
    travel.mapId = ModelManager::GetJsonModel(YRDefine::JSON::journeyMap).GetFirstMapId();
    travel.mapInfo = {travel.mapId};
  } else {
    travel.mapInfo = {maps.begin(), maps.end()};
    // The reads from here on follow the order of the message and must not be swapped: current map,
    // sweep, levels.
    travel.mapId = pack.GetInt();
    travel.sweep = pack.GetByte();
    for (const TravelLevel& level : pack.Get<Counted<std::int16_t, TravelLevel>>())
      travel.gateInfo[level.levelId] = level;
  }
  // Covers both forms: the short one, which has no levels, and a known map whose list of levels
  // came empty.
  if (travel.gateInfo.empty()) travel.gateInfo = StartOfTravelMap(travel.mapId);
  GetRoleInfoModel().UpdateTravelInfo(std::move(travel));
}

void OnRecipes(const Counted<std::int32_t, CookBookInfo>& recipes) {
  // A single recipe is merged under its key. Any other number, even none, goes through the general
  // update.
  if (recipes.size() == 1)
    GetRoleInfoModel().SetSingleCookBookInfoWithKey(recipes);
  else
    GetRoleInfoModel().UpdateCookBookInfo(recipes);
}

void OnBuffs(const Counted<std::int32_t, BuffInfo>& buffs) { GetRoleInfoModel().UpdateBuffInfo(buffs); }

void OnPowerLimits(const Counted<std::int32_t, GuanquanLimitInfo>& limits) {
  auto& role = GetRoleInfoModel();
  // One limit updates its own entry, several replace the whole table, and none leaves it
  // untouched. With 1, 2 and 3 stored, a message with only 2 keeps all three, while one with 2 and
  // 4 leaves just those.
  if (limits.size() == 1) {
    role.UpdateGuanquanLimitInfo(limits[0].id, limits[0]);
  } else if (!limits.empty()) {
    role.GuanquanLimit.clear();
    for (const GuanquanLimitInfo& limit : limits) role.GuanquanLimit[limit.id] = limit;
  }
}

void OnDishes(const Counted<std::uint8_t, CookingInfo>& queue) {
  GetRoleInfoModel().UpdateCookingQueue(queue);
}

// 1225 has no handler here, only its effects on the startup and the spinner.
const Pushes occupationPushes{
    {1225, {.startupStep = true, .hidesSpinner = true}},
    {3046, OnTribute},
    {3060, OnLoginAwards},
    {3063, OnPractices},
    {3064, OnCostumes},
    {3071, OnTravel},
    {3075, OnRecipes},
    {3076, OnBuffs},
    {3089, OnPowerLimits},
    {3093, OnDishes},
};

}  // namespace
}  // namespace YRServerBridge
