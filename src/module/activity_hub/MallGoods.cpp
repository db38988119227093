/*
 * Does the work that the lists of both malls share: reading prices, filling the cell of a good,
 * checking the VIP level and starting the countdown of a sale. It keeps no state of its own.
 */
#include "module/activity_hub/MallGoods.h"

#include "common/ServerTime.h"
#include "data/cache/YRVipCacheModel.h"
#include "module/activity_hub/ActivityMalls.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Things.h"

namespace MallGoods {

Price PriceOf(std::string_view text) {
  const Fields parts{text, "_"};
  return {.amount = parts.Number(1), .inYuanbao = parts[0] == "E"};
}

void Show(CZAVNode& cell, std::string_view goods, bool isHot, int vipLimit) {
  AwardDisplay award = YRUtils::Get_Award_By_Config(goods);
  // A single piece needs no count: "Sword*1" becomes "Sword", while "Sword*10" and "Sword*11" stay
  // as they are.
  if (award.name.ends_with("*1")) award.name.resize(award.name.size() - 2);
  YRUIUtils::ShowThing(cell,
                       {.picture = award.picture, .frame = award.frame, .name = award.name, .count = ""},
                       {.picture = "sprite_head", .frame = "spt_cover", .name = "lbl_title", .count = ""});
  SetText(cell, "lbl_desc", YRUtils::GetGoodsDesc(goods));
  PartOf(cell, "spt_mall_hot")->SetVisible(isHot);
  const auto vip = PartOf<CZAVSprite>(cell, "spt_vip_limit");
  vip->SetVisible(vipLimit != 0);
  // 0 means that the good is for everyone, and no picture is set for it.
  if (vipLimit != 0)
    vip->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/misc_new/spt/vip_buy_limit_{}.png", vipLimit));
}

void ShowLeft(CZAVNode& cell, std::string_view node, std::string_view label, std::optional<int> left) {
  // A limit that is used up still shows its 0; only a good without a limit hides the node.
  PartOf(cell, node)->SetVisible(left.has_value());
  SetText(cell, label, left.value_or(0));
}

bool MayBuy(int vipLimit) {
  if (YRCacheManager::GetVipCacheModel().GetVIPLevel() >= vipLimit) return true;
  YRUtils::ShowNotice("tip_promote_vip_lv", vipLimit);
  return false;
}

void CloseAmountWindow() { ZAVLogicUtil::CloseIfOpen("YRMallBuyNumLogic"); }

Period SaleUntil(ZAVLogicExtend& list, int endTime) {
  const Period sale{.end = YRUtils::InMilliseconds(endTime)};
  // The list may stand under a root that is no mall. Then the cast gives null, and the sale is
  // only returned.
  if (auto* mall = dynamic_cast<ActivityMall*>(list.GetRootLogic())) mall->StartCountDownTimer(sale);
  return sale;
}

}  // namespace MallGoods
