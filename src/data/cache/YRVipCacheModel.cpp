#include "data/cache/YRVipCacheModel.h"

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "platform/bytes/Wire.h"
#include "platform/Events.h"

namespace {
struct VipStanding {
  std::uint8_t level;
  std::int32_t exp;
  std::string packsTaken;
  std::uint8_t dayGiftTaken;
};
}  // namespace

void YRVipCacheModel::Update(ZAVByteArray& pack) {
  const auto standing = pack.Get<VipStanding>();
  table.level = standing.level;
  table.exp = standing.exp;
  table.giftpack_got = standing.packsTaken;
  table.day_gift_gotted = standing.dayGiftTaken;
  for (const std::string_view level : YRUtils::split(table.giftpack_got, ","))
    table.giftReceivedLevelTable.insert(static_cast<int>(YRUtils::ToNumber(level)));
  YRCacheManager::GetRoleInfoModel().table.attr.vip_level = standing.level;
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::VipInfoUpdated);
}

int YRVipCacheModel::GetVipPrivilegePackCanBuy() const {
  const int highest = ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetMaxLevel();
  for (int level = 1; level <= highest; ++level)
    if (!CheckGiftReceivedByGiftlv(level)) return level;
  return 0;
}

const VipRow* YRVipCacheModel::GetVipConfigDataByLevel(int level) const {
  return level > 0 ? ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetVipConfigModelByLevel(level)
                   : nullptr;
}

const VipRow& YRVipCacheModel::GetCurVipLevelConfigData() const {
  static const VipRow none;
  const VipRow* row = GetVipConfigDataByLevel(table.level);
  return row ? *row : none;
}

int YRVipCacheModel::GetExtraGongDouValue() const { return GetCurVipLevelConfigData().pal; }

bool YRVipCacheModel::CheckFastRaidEnabled() const { return GetCurVipLevelConfigData().ect != 0; }
