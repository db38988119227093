/*
 * Lists the things of one kind that can be used on a prince, and takes a tapped one through the
 * count selector to `UsePropByPrince`. `ShowKind` sets the kind and reloads the list, whose rows
 * come from `Rows`; replies to the three use requests end in `OnUsed`.
 */
#include "util/ui/PrinceItems.h"

#include "data/cache/YRItemBagCacheModel.h"
#include "protocol/requests/Items.h"
#include "util/payment/BuyChecks.h"
#include "util/things/UseOnPrince.h"
#include "util/ui/Things.h"

PrinceItems::PrinceItems(std::string_view button) {
  OnRowClick(button, &PrinceItems::Choose);
  OnReply(YRBridge::SendPropUse_1031, &PrinceItems::OnUsed);
  OnReply(YRBridge::SendUseForYuanbao_1166, &PrinceItems::OnUsed);
  OnReply(YRBridge::SendUseForSilver_1167, &PrinceItems::OnUsed);
}

void PrinceItems::ShowKind(int kind) {
  shownKind = kind;
  Reload();
}

std::vector<const ItemRow*> PrinceItems::Rows() {
  // The kind is 0 until `ShowKind` sets one, and the list stays empty.
  if (shownKind == 0) return {};
  Selection<ItemRow> items =
      ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetAllDefinedListBySType(shownKind);
  const auto& mall = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define);
  // A thing with a count of 0 stays if the mall has it, since it can be bought.
  std::erase_if(items, [&](const ItemRow* item) {
    return YRCacheManager::GetItemBagDataModel().GetItemCount(item->id) <= 0 && !mall.Find(item->id);
  });
  return items;
}

void PrinceItems::FillCell(CZAVDataGrid& cell, const ItemRow* const& item) {
  YRUIUtils::ShowThing(
      cell, YRUIUtils::ShownItem(*item, YRCacheManager::GetItemBagDataModel().GetItemCount(item->id)));
}

void PrinceItems::Choose(const ItemRow* const& item) {
  const bool isHeld = YRCacheManager::GetItemBagDataModel().GetItemCount(item->id) > 0;
  // Read at the tap and copied, so that the things go to this prince even if `GetPrince` has
  // another by the time the count is chosen.
  const std::int64_t prince = GetPrince();
  YRUtils::OpenBuyOrUseSelector(
      item->id, prince,
      [=, this, id = item->id](int count) { YRUtils::UsePropByPrince(*this, id, count, prince, isHeld); },
      GetRootLogic(), isHeld);
}
