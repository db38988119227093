/*
 * Draws one needed item as a card with a count and tells the caller whether the player holds
 * enough. The caller names the two nodes, so one window can show several materials.
 */
#include "module/wardrobe/Material.h"

#include <fmt/format.h>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "engine/graphics/DarkTheme.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/BigCard.h"

bool ShowMaterial(ZAVUILogicExtend& window, const NeededItem& need, const char* cardName,
                  const char* countName) {
  CZAVNode& view = *window.GetView();
  const auto card = PartOf(view, cardName);
  const auto count = PartOf<CZAVLabel>(view, countName);
  const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(need.id);
  // An id that is not in the table hides the card and leaves it unfilled.
  card->SetVisible(item);
  if (item) {
    YRUIUtils::SetStarsNodeInBigCardNode(*card, item->quality);
    YRUIUtils::SetNameLabelInBigCardNode(*card, item->name);
    YRUIUtils::SetIconSpriteInBigCardNode(*card, YRUtils::GetPropPicUrl(item->icon));
    YRUIUtils::SetLvlNodeVisibleInBigCardNode(*card, false);
  }
  const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(need.id);
  // Id 0 is never enough, even with a count of 0. Otherwise equal is enough: 5/5 is green, 3/5
  // red.
  const bool isEnough = need.id != 0 && need.count <= held;
  count->SetString(need.id == 0 ? "" : fmt::format("{}/{}", held, need.count));
  count->SetColor(isEnough ? Theme::brightGreen : Theme::brightRed);
  return isEnough;
}
