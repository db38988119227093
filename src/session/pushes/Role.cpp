/*
 * Stores what the server tells about the role, mostly in the role cache, and raises events for the
 * values that screens follow. A few messages also feed the caches of family, team, raids, meters,
 * buffers and VIP. Data is written before its event is sent or another part is called, because
 * those read it back from the caches. A new level may also open the level-up screen, by way of the
 * battle helpers.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "session/Pushes.h"
#include "session/ServerClock.h"
#include "util/Fight.h"
#include "util/screens/Badges.h"

/// The player herself: attributes, purse, meters, and what she may still do today.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetRoleInfoModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void OnYuanbao(std::int32_t yuanbao) {
  GetRoleInfoModel().UpdateYuanbaoNum(yuanbao);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void OnPlayTime(const FcmInfo& playTime) { GetRoleInfoModel().UpdateFcmInfo(playTime); }

void OnRoleAttributes(const RoleAttributes& attributes) {
  // Stored first, because the meters are updated at the end without being handed the level that
  // their caps depend on.
  GetRoleInfoModel().UpdateRoleAttrInfo(attributes);
  auto& family = YRCacheManager::GetLeagueCacheModel();
  family.SetLeagueId(attributes.league_id);
  family.SetCampId(attributes.camp_id);
  YRCacheManager::GetTeamCacheModel().SetCurHaremId(attributes.cur_harem_id);
  YRCacheManager::GetStrengthAndEnergyCacheModel().Update();  // the caps grow with the level
}

// One message carries seven separate values: the raid refreshes belong to the raid cache, the
// other six to the role. No event is raised for them here.
void OnRoleState(std::int16_t bagCapacity, std::uint8_t extraTeamCapacity, std::int32_t raidRefreshes,
                 std::uint8_t salaryReceived, std::uint8_t renownReceived, std::int32_t achievementsRewarded,
                 std::int16_t chatBubble) {
  YRCacheManager::GetRaidModel().UpdateRefreshCount(raidRefreshes);
  auto& role = GetRoleInfoModel();
  role.UpdateBagCapacity(bagCapacity);
  role.UpdateExtraTeamCapacity(extraTeamCapacity);
  role.UpdateReceivedSalaryStatus(salaryReceived);
  role.UpdateReceivedRenownStatus(renownReceived);
  role.UpdateReceivedAchieveNum(achievementsRewarded);
  role.SetBubbleId(chatBubble);
}

void OnFirstRecharge(std::int32_t firstRecharge) { GetRoleInfoModel().UpdateFirstChargeIden(firstRecharge); }

/// The story, the tribute and the trial show a new level themselves, and so does the guide later on.
bool ShowsLevelUp() {
  constexpr int lastStepWithLevelUp = 40;
  // One of these screens being open is enough to keep the level-up screen away.
  for (const std::string_view busy : {YRDefine::Logic::stagelogic, YRDefine::Logic::YRPalaceTributeLogic,
                                      std::string_view("YRExpFightMain")})
    if (LogicManager::FindLogic(busy)) return false;
  // Outside the guide the answer is yes. Within it step 40 still shows a new level, and step 41
  // doesn't.
  return !YRNewUserGuideManager::GetIsInUserGuideState() ||
         YRNewUserGuideManager::GetCurStep() <= lastStepWithLevelUp;
}

// The level must be in the cache before LevelUp is called. During a battle LevelUp only remembers
// that a level waits, and the number is read from the cache afterwards. When ShowsLevelUp says no,
// nothing is remembered, so the screen isn't made up for later.
void OnLevel(std::int16_t level, std::int32_t exp) {
  GetRoleInfoModel().UpdateLvNum(level);
  GetRoleInfoModel().UpdateExpNum(exp);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
  CreateAndSendUserDefinedEvent(YRDefine::Event::roleLevelChanged);
  if (ShowsLevelUp()) YRUtils::LevelUp(level);
}

void OnExperience(std::int32_t exp) {
  GetRoleInfoModel().UpdateExpNum(exp);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void OnSilver(std::int32_t silver, std::int32_t boundSilver) {
  GetRoleInfoModel().UpdateYinliangNum(silver, boundSilver);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

// Written straight into the table, and no event tells of it.
void OnBattleCounts(const BattleInfo& battles) { GetRoleInfoModel().table.battle_info = battles; }

void OnCooldowns(const Counted<std::uint8_t, CDInfo>& cooldowns) {
  GetRoleInfoModel().UpdateCDInfo(cooldowns);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateCDTimeEvent);
  // Comes after the cooldowns are stored, so that a check which looks at them finds the new ones.
  The<ServerClock>().CheckXuanxiuNumHandler();
}

void OnMeters(ZAVByteArray& pack) {
  YRCacheManager::GetStrengthAndEnergyCacheModel().UpdateData(pack);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

// Each limit is looked at for side effects, and then the whole list goes to the role cache. A list
// with the types 206 and 53 clears the first five-star flag, hands the second entry to the
// family's wish tree, and still stores both with the role.
void OnDailyLimits(const Counted<std::uint8_t, LimitInfo>& limits) {
  // The first card with five stars is drawn from that selection.
  constexpr int goodFiveStars = 206, perfectFiveStars = 217;
  constexpr int treeSunshine = 53, treeWater = 54, treeFertiliser = 55, treeWishes = 56;
  auto& role = GetRoleInfoModel();
  for (const LimitInfo& limit : limits) {
    switch (limit.ltype) {
      case goodFiveStars:
        // That the type is in the list is enough; its numbers aren't looked at. The flag is only
        // ever cleared here, so a list without the type leaves it as it was.
        role.table.isFirstXuanxiu5Stars = false;
        break;
      case perfectFiveStars:
        role.table.isFirstXuanxiu5Stars2 = false;
        break;
      case treeSunshine:
      case treeWater:
      case treeFertiliser:
      case treeWishes:
        // The type goes along as the key, since four kinds share this one call.
        YRCacheManager::GetLeagueCacheModel().SetWishTreeLimit(limit.ltype, limit);
        break;
      default:
        break;
    }
  }
  role.UpdateLimitInfo(limits);
  CreateAndSendUserDefinedEvent(YRDefine::Event::limitNumChangeEvent);
}

void OnBuffers(ZAVByteArray& pack) {
  YRCacheManager::GetBufferCacheModel().UpdateData(pack);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

// Two events follow: one for those who watch this attribute alone, and the general one. Attribute
// 7 raises player_single_attr_7_event. The number is written in digits because to_string takes the
// byte as an integer, not as a character.
void OnRoleAttribute(std::uint8_t attribute, std::string_view value) {
  GetRoleInfoModel().UpdateSingleAttrChange(attribute, value);
  CreateAndSendUserDefinedEvent("player_single_attr_" + std::to_string(attribute) + "_event");
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void OnVip(ZAVByteArray& pack) { YRCacheManager::GetVipCacheModel().Update(pack); }

// CheckNeedNewUserGuide reads both values from the role cache to decide where the guide goes on,
// so they have to be here before it is asked.
void OnGuideStep(std::int16_t guideStep, std::uint8_t guideState) {
  GetRoleInfoModel().SetNewUserGuideStep(guideStep);
  GetRoleInfoModel().SetNewUserGuideState(guideState);
}

void OnFightControl(const FightControlInfo& fights) { GetRoleInfoModel().UpdateFightControlInfo(fights); }

void OnFightCounts(const FightNumInfo& fights) { GetRoleInfoModel().UpdateFightNumHandler(fights); }

void OnArena(const WujuInfo& arena) {
  GetRoleInfoModel().UpdateWujuInfo(arena);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_wuju_info_event);
}

void OnActivityChances(const ActivityPartakeInfo& chances) {
  GetRoleInfoModel().UpdateActivityPartakeInfo(chances);
}

void OnProposals(std::int32_t proposals) {
  GetRoleInfoModel().SetMarriageProposalCount(proposals);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_proposal_num_event);
}

/// Her new head icon: a card's, or a picture of her own.
void OnHeadPicture(std::uint8_t /*kind*/, std::string_view headIcon) {
  GetRoleInfoModel().SetHeadInfo(headIcon);
}

// Numbers must match the server's messages. None of these entries has effects of its own, unlike
// some in the tables of the other pushes.
const Pushes rolePushes{
    {3001, OnYuanbao},     {3002, OnPlayTime},        {3003, OnRoleAttributes},
    {3004, OnRoleState},   {3006, OnFirstRecharge},   {3012, OnLevel},
    {3013, OnExperience},  {3014, OnSilver},          {3018, OnBattleCounts},
    {3019, OnCooldowns},   {3020, OnMeters},          {3022, OnDailyLimits},
    {3026, OnBuffers},     {3029, OnRoleAttribute},   {3032, OnVip},
    {3035, OnGuideStep},   {3036, OnFightControl},    {3049, OnFightCounts},
    {3054, OnArena},       {3055, OnActivityChances}, {3059, OnProposals},
    {1009, OnHeadPicture},
};

}  // namespace
}  // namespace YRServerBridge
