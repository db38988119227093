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
#include "module/mainscene/MainScene.h"
#include "module/newuserguide/YRNewUserGuideManager.h"
#include "session/Pushes.h"
#include "session/ServerClock.h"
#include "util/Badges.h"
#include "util/Fight.h"

/// The player herself: attributes, purse, meters, and what she may still do today.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetRoleInfoModel;
using ZAVAppUtil::CreateAndSendUserDefinedEvent;

void ReceivedSocketMsg_3001(std::int32_t yuanbao) {
  GetRoleInfoModel().UpdateYuanbaoNum(yuanbao);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3002(const FcmInfo& playTime) { GetRoleInfoModel().UpdateFcmInfo(playTime); }

void ReceivedSocketMsg_3003(const RoleAttributes& attributes) {
  GetRoleInfoModel().UpdateRoleAttrInfo(attributes);
  auto& family = YRCacheManager::GetLeagueCacheModel();
  family.SetLeagueId(attributes.league_id);
  family.SetCampId(attributes.camp_id);
  YRCacheManager::GetTeamCacheModel().SetCurHaremId(attributes.cur_harem_id);
  YRCacheManager::GetStrengthAndEnergyCacheModel().Update();  // the caps grow with the level
}

void ReceivedSocketMsg_3004(std::int16_t bagCapacity, std::uint8_t extraTeamCapacity,
                            std::int32_t raidRefreshes, std::uint8_t salaryReceived,
                            std::uint8_t renownReceived, std::int32_t achievementsRewarded,
                            std::int16_t chatBubble) {
  YRCacheManager::GetRaidModel().UpdateRefreshCount(raidRefreshes);
  auto& role = GetRoleInfoModel();
  role.UpdateBagCapacity(bagCapacity);
  role.UpdateExtraTeamCapacity(extraTeamCapacity);
  role.UpdateReceivedSalaryStatus(salaryReceived);
  role.UpdateReceivedRenownStatus(renownReceived);
  role.UpdateReceivedAchieveNum(achievementsRewarded);
  if (auto* scene = FindLogic<MainScene>()) scene->ResetExtraBtnsPositionHandler();
  role.SetBubbleId(chatBubble);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_achievement_notify_num_event);
}

void ReceivedSocketMsg_3006(std::int32_t firstRecharge) {
  GetRoleInfoModel().UpdateFirstChargeIden(firstRecharge);
}

/// The story, the tribute and the trial show a new level themselves, and so does the guide later on.
bool ShowsLevelUp() {
  constexpr int lastStepWithLevelUp = 40;
  for (const std::string_view busy : {YRDefine::Logic::stagelogic, YRDefine::Logic::YRPalaceTributeLogic,
                                      std::string_view("YRExpFightMain")})
    if (LogicManager::FindLogic(busy)) return false;
  return !YRNewUserGuideManager::GetIsInUserGuideState() ||
         YRNewUserGuideManager::GetCurStep() <= lastStepWithLevelUp;
}

void ReceivedSocketMsg_3012(std::int16_t level, std::int32_t exp) {
  GetRoleInfoModel().UpdateLvNum(level);
  GetRoleInfoModel().UpdateExpNum(exp);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
  if (auto* scene = FindLogic<MainScene>()) scene->ResetExtraBtnsPositionHandler();
  if (ShowsLevelUp()) YRUtils::LevelUp(level);
}

void ReceivedSocketMsg_3013(std::int32_t exp) {
  GetRoleInfoModel().UpdateExpNum(exp);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3014(std::int32_t silver, std::int32_t boundSilver) {
  GetRoleInfoModel().UpdateYinliangNum(silver, boundSilver);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3018(const BattleInfo& battles) { GetRoleInfoModel().table.battle_info = battles; }

void ReceivedSocketMsg_3019(const Counted<std::uint8_t, CDInfo>& cooldowns) {
  GetRoleInfoModel().UpdateCDInfo(cooldowns);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateCDTimeEvent);
  The<ServerClock>().CheckXuanxiuNumHandler();
}

void ReceivedSocketMsg_3020(ZAVByteArray& pack) {
  YRCacheManager::GetStrengthAndEnergyCacheModel().UpdateData(pack);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3022(const Counted<std::uint8_t, LimitInfo>& limits) {
  auto& role = GetRoleInfoModel();
  for (const LimitInfo& limit : limits) {
    switch (limit.ltype) {
      case 206:
        role.table.isFirstXuanxiu5Stars = false;
        break;
      case 217:
        role.table.isFirstXuanxiu5Stars2 = false;
        break;
      case 53:
      case 54:
      case 55:
      case 56:
        YRCacheManager::GetLeagueCacheModel().SetWishTreeLimit(limit.ltype, limit);
        break;
      default:
        break;
    }
  }
  role.UpdateLimitInfo(limits);
  CreateAndSendUserDefinedEvent(YRDefine::Event::limitNumChangeEvent);
  YRUtils::RefreshActivityStatus();
}

void ReceivedSocketMsg_3026(ZAVByteArray& pack) {
  YRCacheManager::GetBufferCacheModel().UpdateData(pack);
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3029(std::uint8_t attribute, std::string_view value) {
  GetRoleInfoModel().UpdateSingleAttrChange(attribute, value);
  CreateAndSendUserDefinedEvent("player_single_attr_" + std::to_string(attribute) + "_event");
  CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
}

void ReceivedSocketMsg_3032(ZAVByteArray& pack) { YRCacheManager::GetVipCacheModel().Update(pack); }

void ReceivedSocketMsg_3035(std::int16_t guideStep, std::uint8_t guideState) {
  GetRoleInfoModel().SetNewUserGuideStep(guideStep);
  GetRoleInfoModel().SetNewUserGuideState(guideState);
}

void ReceivedSocketMsg_3036(const FightControlInfo& fights) {
  GetRoleInfoModel().UpdateFightControlInfo(fights);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_player_fight_control_event);
}

void ReceivedSocketMsg_3049(const FightNumInfo& fights) { GetRoleInfoModel().UpdateFightNumHandler(fights); }

void ReceivedSocketMsg_3054(const WujuInfo& arena) {
  GetRoleInfoModel().UpdateWujuInfo(arena);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_wuju_info_event);
}

void ReceivedSocketMsg_3055(const ActivityPartakeInfo& chances) {
  GetRoleInfoModel().UpdateActivityPartakeInfo(chances);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_activity_notify_num_event);
}

void ReceivedSocketMsg_3059(std::int32_t proposals) {
  GetRoleInfoModel().SetMarriageProposalCount(proposals);
  CreateAndSendUserDefinedEvent(YRDefine::Event::update_proposal_num_event);
}

/// Her new head icon: a card's, or a picture of her own.
void ReceivedSocketMsg_1009(std::uint8_t /*kind*/, std::string_view headIcon) {
  if (headIcon != GetRoleInfoModel().GetHeadInfo())
    CreateAndSendUserDefinedEvent(YRDefine::Event::role_head_changed);
  GetRoleInfoModel().SetHeadInfo(headIcon);
}

const Pushes rolePushes{
    {3001, ReceivedSocketMsg_3001}, {3002, ReceivedSocketMsg_3002}, {3003, ReceivedSocketMsg_3003},
    {3004, ReceivedSocketMsg_3004}, {3006, ReceivedSocketMsg_3006}, {3012, ReceivedSocketMsg_3012},
    {3013, ReceivedSocketMsg_3013}, {3014, ReceivedSocketMsg_3014}, {3018, ReceivedSocketMsg_3018},
    {3019, ReceivedSocketMsg_3019}, {3020, ReceivedSocketMsg_3020}, {3022, ReceivedSocketMsg_3022},
    {3026, ReceivedSocketMsg_3026}, {3029, ReceivedSocketMsg_3029}, {3032, ReceivedSocketMsg_3032},
    {3035, ReceivedSocketMsg_3035}, {3036, ReceivedSocketMsg_3036}, {3049, ReceivedSocketMsg_3049},
    {3054, ReceivedSocketMsg_3054}, {3055, ReceivedSocketMsg_3055}, {3059, ReceivedSocketMsg_3059},
    {1009, ReceivedSocketMsg_1009},
};

}  // namespace
}  // namespace YRServerBridge
