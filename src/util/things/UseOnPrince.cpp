/*
 * Sends the requests for using an item on a prince and opens the list in which he is chosen. The
 * two halves do not call each other: the chooser only hands the chosen ids to its callback, and
 * the caller decides what follows. Replies go to the screen that asked.
 */
#include "util/things/UseOnPrince.h"

#include <vector>

#include "common/WhileOpen.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Items.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/princes/PrinceChooser.h"
#include "protocol/requests/Items.h"
#include "util/payment/BuyChecks.h"
#include "util/screens/Jumps.h"

namespace YRUtils {

void UsePropByPrince(ZAVUILogicExtend& screen, int itemId, int count, std::int64_t princeId, bool use) {
  ZAVLogicUtil::CloseIfOpen("YRMallBuyNumLogic");
  const std::string prince = std::to_string(princeId);
  // An item already held is named by its index in the bag, while the purchases below name it by
  // its item id.
  if (use)
    return screen.Ask(YRBridge::SendPropUse_1031,
                      YRCacheManager::GetItemBagDataModel().GetItemIndexById(itemId), count, prince);
  const MallRow* good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).Find(itemId);
  // An item that the mall does not sell sends nothing. The same holds for one priced in a third
  // currency, since each of the two requests belongs to one currency.
  if (!good) return;
  if (good->type == Currency::yuanbao) screen.Ask(YRBridge::SendUseForYuanbao_1166, itemId, count, prince);
  if (good->type == Currency::silver) screen.Ask(YRBridge::SendUseForSilver_1167, itemId, count, prince);
}

void OpenUseItemFashionClothboxs(int itemId, ZAVLogicExtend& asker,
                                 std::function<void(std::int64_t, int)> chosen) {
  std::vector<PrinceForItem> princes;
  // The item id is repeated for each prince.
  for (const auto& prince : YRCacheManager::GetPrinceInfoCacheModel().GetAllPrinceData())
    princes.push_back({prince.princeID, prince.princeName, itemId});
  auto* chooser = dynamic_cast<PrinceChooser*>(
      OpenScreen(asker.GetParentLogic(), YRDefine::UIView::UIPrinceSelectPrince,
                 {YRDefine::Param::prince_tab_use_item_box(std::move(princes))}));
  // If the screen did not open or is of another type, the cast gives null and `chosen` is never
  // called.
  if (chooser) chooser->UpdateView(WhileOpen(asker, std::move(chosen)));
}

}  // namespace YRUtils
