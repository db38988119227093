/*
 * Buys or uses an item for one prince, and lets the player pick that prince first. The chooser
 * gets a row for each prince in the cache, all with the same item, and takes the callback that
 * receives the choice.
 */
#include "util/PrinceItems.h"

#include <vector>

#include "common/WhileOpen.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Items.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/prince/PrinceChooser.h"
#include "protocol/requests/Items.h"
#include "util/BuyChecks.h"

namespace YRUtils {

void UsePropByPrince(const MallRow& item, int count, std::int64_t princeId, bool use) {
  if (ZAVLogicExtend* window = LogicManager::FindLogic("YRMallBuyNumLogic")) ZAVLogicUtil::CloseLogic(window);
  const std::string prince = std::to_string(princeId);
  // An item in the bag is used by its index there. A purchase goes by the item's id instead, and
  // its currency picks the request.
  if (use)
    return YRBridge::SendPropUse_1031(YRCacheManager::GetItemBagDataModel().GetItemIndexById(item.id), count,
                                      prince);
  if (item.type == Currency::yuanbao) YRBridge::SendMessage_1166(item.id, count, prince);
  if (item.type == Currency::silver) YRBridge::SendMessage_1167(item.id, count, prince);
}

void OpenUseItemFashionClothboxs(int itemId, ZAVLogicExtend& asker,
                                 std::function<void(std::int64_t, int)> chosen) {
  std::vector<PrinceForItem> princes;
  for (const auto& prince : YRCacheManager::GetPrinceInfoCacheModel().GetAllPrinceData())
    princes.push_back({prince.princeID, prince.princeName, itemId});
  AddParam(YRDefine::Param::prince_tab_use_item_box, std::move(princes));
  auto* chooser = dynamic_cast<PrinceChooser*>(
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIPrinceSelectPrince, asker.GetParentLogic()));
  // The cast gives null when no such chooser has opened; `chosen` is then never called.
  if (chooser) chooser->UpdateView(WhileOpen(asker, std::move(chosen)));
}

}  // namespace YRUtils
