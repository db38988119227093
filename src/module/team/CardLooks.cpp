/*
 * Writes a value range as "low~high" and fills a card's cell from its table row: the picture,
 * stars by `quality` and the reborn icon by `lvshow`.
 */
#include "module/team/CardLooks.h"

#include <fmt/format.h>

#include "common/Texts.h"
#include "data/config/Cards.h"
#include "util/ui/cards/CardCells.h"
#include "util/ui/cards/CardMarks.h"

std::string FromTo(ValueRange range) {
  return fmt::format("{}~{}", ShownValue(range.low).text, ShownValue(range.high).text);
}

void ShowCardPicture(CZAVNode& cell, const CardRow& card) {
  YRUIUtils::UpdateCardDataGrid_SetRoleSprite(cell, card);
  YRUIUtils::UpdateCardDataGrid_SetCardStars(cell, card.quality);
  YRUIUtils::UpdateCardDataGrid_SetRebornIcon(cell, card.lvshow);
}
