/*
 * Fills the rows of VIP levels, their packs and the rewards for charging. A level's row is put
 * together from its table row, the pack's item and price, and the purchase state in the VIP cache.
 * The first charge and the level gifts both reduce their state to two flags, received and ready,
 * which one helper turns into the look of two buttons. The functions that set only button states
 * can be called alone when the cache changes, without filling the row again.
 */
#include "util/ui/rows/VipRows.h"

#include <fmt/format.h>

#include <algorithm>
#include <string>

#include "common/Fields.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "define/Values.h"
#include "engine/base/Strings.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "util/payment/Payment.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

using ModelManager::GetJsonModel;

namespace {

/// One line for each privilege. What is new at this level stands last and shines.
RichText DescribePrivileges(const VipRow& level) {
  constexpr std::size_t mostLines = 10;
  constexpr Colour gold{255, 230, 162}, yellow{255, 240, 0};
  std::string description = level.desc;
  // Line breaks and "&" both separate privileges, so they are made one sign before the split.
  ReplaceAll(description, "\n", "&");
  const Fields lines{description, "&"};
  // Level 1 has one shining line, the others two. At level 3 with five lines, the indexes 3 and 4
  // are yellow. The test below adds to the index instead of subtracting from the size, which is
  // unsigned and would wrap around when there are fewer lines than shining ones.
  const std::size_t count = std::min(lines.size(), mostLines), shining = level.vip == 1 ? 1 : 2;
  RichText text{.lineWidth = 500, .lineHeight = 28};
  for (std::size_t i = 0; i < count; ++i)
    text.runs.push_back({.text = std::string(lines[i]) + (i + 1 < count ? "\n" : ""),
                         .colour = i + shining >= lines.size() ? yellow : gold,
                         .size = 20});
  return text;
}

/// The button that claims a gift, and the one that says that it was claimed.
void ShowClaim(CZAVNode& row, bool isReceived, bool isReady) {
  // The two buttons take turns: exactly one is visible. The received one is a mere notice and
  // stays disabled, and isReady matters only while the claim button shows.
  const auto claim = PartOf<CZAVBtn>(row, "btn_get_reward"),
             received = PartOf<CZAVBtn>(row, "btn_gift_received");
  claim->SetVisible(!isReceived);
  claim->EnableTouch(isReady);
  claim->Enable(isReady);
  received->SetVisible(isReceived);
  received->Enable(false);
}

}  // namespace

namespace YRUIUtils {

void ShowVipLevel(CZAVNode& row, const VipRow& level) {
  SetText(row, "lbl_level", fmt::format("VIP {}", level.vip));
  SetText(row, "lbl_charge", TextWith("vip_charge", YRUtils::GetRequiredTotalExpByVipLevel(level.vip)));
  PartOf<CZAVFormatLabel>(row, "fb_content")->SetText(DescribePrivileges(level));
  ShowVipPack(row, level.vip);
  SetBtnStateInVIPConfigNode(row, level.vip);
}

void ShowVipPack(CZAVNode& row, int vipLevel) {
  // The same id finds the pack in the item table, for its picture and name, and in the mall table,
  // for its price.
  const int pack = YRDefine::tb_vip_prop(vipLevel);
  ShowThing(row, ShownItem(GetJsonModel(YRDefine::JSON::item_define)[pack]),
            {.frame = "spt_cover", .name = "lbl_vipprivilege"});
  ShowPrice(row, PriceOfVipPack(GetJsonModel(YRDefine::JSON::mall_item_define)[pack]),
            {.amount = "lbl_pack_price", .offerAmount = "lbl_pack_rebate"});
}

void SetBtnStateInVIPConfigNode(CZAVNode& row, int vipLevel) {
  // An id of 0 means that the level has no pack, so the button is off even though nothing was
  // bought.
  const bool canBuy = YRDefine::tb_vip_prop(vipLevel) != 0 &&
                      !YRCacheManager::GetVipCacheModel().CheckHasBoughtVipPack(vipLevel);
  const auto button = PartOf<CZAVBtn>(row, "btn_rush_to_purchase");
  button->Enable(canBuy);
  button->EnableTouch(canBuy);
}

void SetFirstChargeNodeInfo(CZAVNode& row) {
  constexpr int firstCharge = 1;
  // The description is one text whose parts are separated by full-width commas. Parts count from 0
  // and labels from 1, so part 0 goes to "lbl_1".
  const Fields parts{
      GetJsonModel(YRDefine::JSON::reward_template).GetItemByBigTypeAndSmallType(firstCharge, 1).desc, "，"};
  for (std::size_t part = 0; part < 3; ++part) SetText(row, fmt::format("lbl_{}", part + 1), parts[part]);
  SetFirstChargeBtnStatus(row);
}

void SetFirstChargeBtnStatus(CZAVNode& row) {
  constexpr int claimed = -1;
  const int state = YRCacheManager::GetRoleInfoModel().GetFirstChargeIden();
  // -1 means claimed, 0 not yet ready, and a positive state ready to claim. A state below -1
  // leaves the buttons as they are.
  if (state >= claimed) ShowClaim(row, state == claimed, state > 0);
}

void SetVipLevelGiftStatus(CZAVNode& row, int vipLevel) {
  const YRVipCacheModel& vip = YRCacheManager::GetVipCacheModel();
  // A gift that is not open counts as not received, so its row shows the claim button, disabled.
  const bool isOpen = vip.CheckGiftPackEnabledByGiftlv(vipLevel),
             isReceived = isOpen && vip.CheckGiftReceivedByGiftlv(vipLevel);
  ShowClaim(row, isReceived, isOpen && !isReceived);
}

}  // namespace YRUIUtils
