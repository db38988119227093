/*
 * Holds the VIP state of the last packet, with the taken gift packs both as text and as a set for
 * lookups. Update copies the fields, adds the listed levels to the set and hands the level on to
 * the role model. The remaining methods read the VIP table for a given level or the current one.
 */
#include "data/cache/YRVipCacheModel.h"

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "define/Values.h"
#include "platform/bytes/Wire.h"

YRVipCacheModel& YRCacheManager::GetVipCacheModel() { return Model<YRVipCacheModel>(); }

namespace {

struct VipState {
  std::uint8_t level;
  std::int32_t exp;
  std::string giftpack_got;
  std::uint8_t day_gift_gotted;
};

}  // namespace

void YRVipCacheModel::Update(ZAVByteArray& pack) {
  auto state = pack.Get<VipState>();
  table.level = state.level;
  table.exp = state.exp;
  table.giftpack_got = std::move(state.giftpack_got);
  table.day_gift_gotted = state.day_gift_gotted;
  // Levels are only added, so one that was put into the set from outside stays even if the text
  // does not name it yet.
  for (const std::string_view level : YRUtils::split(table.giftpack_got, ","))
    table.giftReceivedLevelTable.insert(static_cast<int>(YRUtils::ToNumber(level)));
  YRCacheManager::GetRoleInfoModel().table.attr.vip_level = static_cast<std::uint8_t>(table.level);
}

int YRVipCacheModel::GetVipPrivilegePackCanBuy() const {
  const int highest = ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetMaxLevel();
  // Levels where tb_vip_prop gives 0 are passed over. With packs at 1, 2 and 3 and the first two
  // taken, it returns 3, even if the player's own level is lower.
  for (int level = 1; level <= highest; ++level)
    if (YRDefine::tb_vip_prop(level) != 0 && !CheckGiftReceivedByGiftlv(level)) return level;
  return 0;
}

const VipRow* YRVipCacheModel::GetVipConfigDataByLevel(int level) const {
  return level > 0 ? ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetVipConfigModelByLevel(level)
                   : nullptr;
}

const VipRow& YRVipCacheModel::GetCurVipLevelConfigData() const {
  // Static, because the returned reference has to outlive the call.
  static const VipRow none;
  const VipRow* row = GetVipConfigDataByLevel(table.level);
  return row ? *row : none;
}

int YRVipCacheModel::GetExtraGongDouValue() const { return GetCurVipLevelConfigData().pal; }
