/*
 * Shows the items in the bag and sends each use down the way its kind needs: at once, after asking
 * for a number, or after a choice in another window. Most ways end in the same use request, whose
 * result comes back as a message and is shown as awards or a plain notice. The base class draws
 * the rows and keeps the pressed item.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "module/bag/BagErrand.h"
#include "module/bag/HeldItemList.h"
#include "module/bag/Views.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Marriage.h"
#include "util/things/Awards.h"
#include "util/things/ItemUse.h"
#include "util/things/UseOnPrince.h"

namespace {

/// What using an item does, as `ItemRow::atype` says it.
enum UseOf { chooseOne = 35, princeAttire = 49 };

bool IsChoiceBox(const ItemRow& item) {
  return item.btype == 1 && item.stype == 1 && item.atype == UseOf::chooseOne;
}
bool IsUsedByNumber(const ItemRow& item) { return item.utype == 2; }

}  // namespace

/// The bag's items, and all that using them can lead to.
class YRBagPropListLogic final : public HeldItemList {
  // Copied when the list is made, so the notice of parting has the name even if the cache changes
  // afterwards.
  const std::string partner = YRCacheManager::GetMarriageCacheModel().GetMyCouple();

 public:
  YRBagPropListLogic() : HeldItemList("lbl_title") {}

 private:
  void RegisterCallback() override {
    OnRowClick("btn_use_", &YRBagPropListLogic::OnBtnUseClicked);
    OnMessage(YRBridge::SendPropUse_1031, &YRBagPropListLogic::OnItemUsed);
    OnMessage(YRBridge::SendMarriageSeeking_1261, &YRBagPropListLogic::OnSeekingPublished);
  }

  std::vector<ItemPtr> Rows() override {
    YRItemBagCacheModel& items = YRCacheManager::GetItemBagDataModel();
    // Sorting must come first, as the page is cut from the sorted items. Page 0 with room for
    // 32767 holds them all.
    items.ReSortDatasForBagView();
    return items.GetItemsByPageAndPageIdxForBagView(0, allItems);
  }

  void FillCell(CZAVDataGrid& cell, const ItemPtr& item) override {
    // Must precede the base call, which leads to ShowButtons, and that looks for the numbered
    // name: index 0 is "btn_use_1".
    PartOf(cell, "btn_use")->SetNodeName(NameOfButton(cell));  // the guide finds it by its number
    HeldItemList::FillCell(cell, item);
  }
  void ShowButtons(CZAVDataGrid& cell, const YRItemDefineModel& item, int held) override {
    // A row whose last item is gone stays in the list, but loses its button.
    PartOf(cell, NameOfButton(cell))->SetVisible(item.CanUseInBag() && held > 0);
  }
  static std::string NameOfButton(const CZAVDataGrid& cell) {
    return fmt::format("btn_use_{}", cell.GetIndex() + 1);
  }

  // Using an item.

  void OnBtnUseClicked(const ItemPtr& item) {
    pressed = item;
    const ItemRow& row = item->GetItemConfig();
    // The item's place is looked up when the request is sent, for it may have shifted while a
    // window was open.
    const auto use = [this, id = row.id](int count = 1) {
      Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(id), count);
    };
    if (row.atype == UseOf::princeAttire) return ChoosePrince(row.id);
    // True means that the item was dealt with there, so the general ways below are skipped.
    if (YRUtils::UseSpecialItem(*this, row.id, [use] { use(); })) return;
    if (IsChoiceBox(row))
      YRUtils::OpenOver(*this, UIView::UIGetAllItems, Param::bagSelectLogic(&row));
    else if (IsUsedByNumber(row))
      YRUtils::OpenCommonUseLogic(*this, row, use);
    else
      use();
  }

  void ChoosePrince(int boxId) {
    YRUtils::OpenUseItemFashionClothboxs(boxId, *this, [](std::int64_t prince, int box) {
      // A zero for either means there is nothing to send.
      if (prince == 0 || box == 0) return;
      YRBridge::SendPropUse_1031(box, 1, std::to_string(prince));  // the server wants the item's id here
      The<PrinceForAttire>().id = prince;
    });
  }

  // What has come of it.

  void OnItemUsed(const YRBridge::PropUseMessage_1031& used) {
    if (!IsShown()) return;  // another screen has used something
    if (used.prop_id == YRUtils::letterOfParting) YRUtils::TellOfParting(partner, *this);
    if (used.rewards_get.empty())
      YRUtils::ShowNotice("mall_use_succeed");
    else
      YRUtils::PlayAcquireAwardHandler(GetRootLogic(), used.rewards_get);
  }

  void OnSeekingPublished(const YRBridge::MarriageSeeking_1261& /*published*/) {
    std::string text(XMLManager::GetString("mall_use_succeed"));
    // Nothing may have been pressed yet; then the text is the success message alone.
    if (pressed) text += pressed->GetItemConfig().desc;
    YRUtils::ShowNotificationNormal(text);
  }
};
REGISTER_LOGIC(YRBagPropListLogic);
