/*
 * Takes in the role's login facts, silver and mail count, and derives limits from them. The login
 * facts are passed on to the server clock and the platform proxies as soon as they are stored.
 * Caps are not stored but added up on each call from the level's table row, bought extras and the
 * VIP level, so they follow a level change without an update.
 */
#include "data/cache/YRRoleCacheModel.h"

#include <algorithm>

#include "common/CountBadge.h"
#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/cache/YRLoginAccountModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "engine/base/Log.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"

YRRoleCacheModel& YRCacheManager::GetRoleInfoModel() { return Model<YRRoleCacheModel>(); }

void YRRoleCacheModel::UpdateData(AccountInfo facts) {
  // Stored first, since GetLoginTime and GetRoleName below read from the table. The login model
  // must already hold the operator, server and passport.
  table.accountInfo = std::move(facts);
  YRUtils::StartServerTime(GetLoginTime());
  WriteLog(YRCacheManager::GetAccountInfoModel().GetServerName());
  WriteLog("roleName = " + GetRoleName());

  if (auto* proxy = GameProxyManager::GetGameProxy()) proxy->SetPassport(GetRoleName());

  const YRLoginCacheModel& login = YRCacheManager::GetLoginInfoModel();
  ZAVProxyUtil::SetRoleName(GetRoleName());
  ZAVProxyUtil::SetRoleID(std::to_string(table.accountInfo.roleId));
  ZAVProxyUtil::SetOprID(login.GetOperatorId());
  ZAVProxyUtil::SetServerID(login.GetServerId());
  ZAVProxyUtil::SetPassport(login.GetPassport());
}

int YRRoleCacheModel::GetRoleType() const {
  return static_cast<int>(YRUtils::ToNumber(table.accountInfo.roleType));
}

// Currencies.

void YRRoleCacheModel::UpdateYinliangNum(int yl, int bind_yl) {
  table.attr.yl = yl;
  table.attr.bind_yl = bind_yl;
  WriteLog("silver: " + std::to_string(yl) + ", bound: " + std::to_string(bind_yl));
}

bool YRRoleCacheModel::CheckHasCharged(std::string_view product) const {
  return std::ranges::find(table.charge_info, product) != table.charge_info.end();
}

// Caps.

static const LevelRow& RoleLevelRow(int level) {
  return ModelManager::GetJsonModel(YRDefine::JSON::level_exp).GetExpInfoByLevel(level);
}

int YRRoleCacheModel::GetTeamCapacity() const {
  WriteLog("YRRoleCacheModel:GetTeamCapacity( )");
  return RoleLevelRow(GetRoleLv()).team + GetExtraTeamCapacity() +
         YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().extrateam;
}

int YRRoleCacheModel::GetMaxEnergyValue() const {
  return RoleLevelRow(GetRoleLv()).energy + YRCacheManager::GetVipCacheModel().GetExtraGongDouValue();
}

int YRRoleCacheModel::GetMaxJingliValue() const {
  const int cap = RoleLevelRow(GetRoleLv()).journeyEnergy;
  // A row with 0 gives 1, so the cap is never 0.
  return cap ? cap : 1;
}

int YRRoleCacheModel::GetFightDifferenceVal() const {
  // Subtracted in 64 bits so that extreme counts can't overflow. 3 wins and 40 losses give -37,
  // which is raised to -18.
  const auto difference = std::int64_t{table.fight_num_info.winNum} - table.fight_num_info.loseNum;
  return static_cast<int>(std::clamp<std::int64_t>(difference, -18, 100));
}

void YRRoleCacheModel::SetMailCountNotReaded(int count) {
  // Set before the badge is redrawn, so that whatever reads the model meanwhile gets the new
  // count.
  table.new_mail_count = count;
  YRUIUtils::UpdateNewMailCount(count);
}
