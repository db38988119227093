/*
 * Finds and draws attires and handles the offers of days for a price. The constructor reads the
 * offers from the attire's price text, Move shifts the choice among them, and Show draws the
 * chosen one with its arrows. There is at least one offer and chosen stays within the list, on
 * which the getters rely.
 */
#include "module/attires/AttireOffers.h"

#include <algorithm>

#include "data/cache/YRPrinceInfoCacheModel.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

const PrinceFashionRow& AttireInHisSize(int dressId, std::int64_t prince) {
  // Static, because a reference to it is returned and must outlive the call.
  static const PrinceFashionRow none{};
  const auto& princes = YRCacheManager::GetPrinceInfoCacheModel();
  // The row depends on the prince's sex as well as on the id; a prince whose sex is not known is
  // looked up with 0.
  const PrinceFashionRow* const attire =
      ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion)
          .GetItemInfoByIDAndSex(dressId, princes.GetPrinceSexById(prince).value_or(0));
  return attire ? *attire : none;
}

void ShowAttire(CZAVNode& cell, const PrinceFashionRow& attire) {
  SetText(cell, "lbl_name", attire.sname);
  PartOf<CZAVSprite>(cell, "spt_icon")
      ->SetSpriteFilePathRelative(YRUtils::GetPrinceClothIconPath(attire.ngender, attire.sicon));
  PartOf<CZAVSprite>(cell, "spt_border")
      ->SetSpriteNameUsingBatch(YRUtils::GetPropBorderSpriteUrl(attire.nquality));
}

void ShowPurse(CZAVNode& view) {
  const auto& player = YRCacheManager::GetRoleInfoModel();
  SetText(*PartOf(view, "datagrid_yl_own"), "lbl", player.GetYinliangNum());
  SetText(*PartOf(view, "datagrid_yb_own"), "lbl", player.GetYuanbaoNum());
}

AttireOffers::AttireOffers(const PrinceFashionRow& attire)
    : isForSilver(attire.npricetype == YRUtils::Currency::silver) {
  // Offers are parted by commas, days and price by "#": "7#100,30#350" gives 7 days for 100 and 30
  // days for 350.
  for (const std::string_view offer : Fields{attire.sprice, ","}) {
    const Fields parts{offer, "#"};
    offers.push_back({static_cast<std::int16_t>(parts.Number(0)), parts.Number(1)});
  }
  // An empty price text still yields one offer of 0 days for 0. Without it, offers[chosen] would
  // read past the end and the clamp in Move would get an upper bound of -1.
  if (offers.empty()) offers.emplace_back();
}

void AttireOffers::Move(int step) {
  const int last = static_cast<int>(offers.size()) - 1;
  // Reckoned in signed numbers: one back from 0 gives -1, which the clamp turns into 0, where an
  // unsigned value would wrap round.
  chosen = static_cast<std::size_t>(std::clamp(static_cast<int>(chosen) + step, 0, last));
}

void AttireOffers::Show(CZAVNode& cell) const {
  PartOf<CZAVSprite>(cell, "spt_coin")->SetSpriteNameUsingBatch(isForSilver ? "money.png" : "yuanbao.png");
  SetText(cell, "lbl_price", GetPrice());
  SetText(cell, "lbl_days", std::to_string(GetDays()).append(XMLManager::GetString("day")));
  PartOf<CZAVBtn>(cell, "btn_left")->Enable(chosen > 0);
  PartOf<CZAVBtn>(cell, "btn_right")->Enable(chosen + 1 < offers.size());
}
