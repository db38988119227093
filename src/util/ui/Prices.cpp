/*
 * Works out what a mall good or a VIP pack costs and draws it in a cell, the usual price struck
 * out when there is an offer. `IsStill` then compares the price that was read with the present
 * one, field by field.
 */
#include "util/ui/Prices.h"

#include <string>

#include "common/Notices.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/config/Items.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartIfAny.h"
#include "engine/nodes/PartOf.h"

namespace YRUIUtils {

Price PriceOf(const MallRow& good) {
  constexpr int yuanbao = 1;
  Price price{.amount = good.price,
              .offer = YRCacheManager::GetMallCacheModel().GetRebatePriceByPropId(good.id),
              .inYuanbao = good.type == yuanbao};
  // A rebate price of 100 for a good of 100 would otherwise strike out 100 beside 100.
  if (price.offer == price.amount) price.offer.reset();
  return price;
}

Price PriceOfVipPack(const MallRow& pack) { return {.amount = pack.price, .offer = pack.rebate}; }

void ShowPrice(CZAVNode& cell, const Price& price, const PriceNodes& nodes) {
  constexpr Colour struckOut{166, 166, 166};
  const std::string_view coin = price.inYuanbao ? "yuanbao.png" : "money.png";
  const auto amount = PartOf<CZAVLabel>(cell, nodes.amount);
  amount->SetString(std::to_string(price.amount));
  // Set in both cases, so that a cell drawn before with an offer loses the grey.
  amount->SetColor(price.offer ? struckOut : Theme::ink);
  PartOf<CZAVSprite>(cell, nodes.coin)->SetSpriteNameUsingBatch(coin);

  const auto line = PartIfAny(cell, nodes.line);
  line->SetVisible(price.offer.has_value());
  // Measured after the text is set, since the width of the label depends on it.
  line->SetContentSize({amount->GetContentSize().width + 4, line->GetContentSize().height});
  PartIfAny(cell, nodes.offer)->SetVisible(price.offer.has_value());
  PartIfAny<CZAVSprite>(cell, nodes.offerCoin)->SetSpriteNameUsingBatch(coin);
  SetTextIfAny(cell, nodes.offerAmount, std::to_string(price.offer.value_or(0)));
}

bool IsStill(const Price& read, const Price& now) {
  // Amount, offer and currency must all agree.
  if (read == now) return true;
  YRUtils::ShowNotice("question_changed");
  return false;
}

}  // namespace YRUIUtils
