/*
 * What a row offers hangs on whether a card was handed in when the list was made. With one, the
 * rows are the books fetched for that card, and the book picked goes to the refining screen as
 * this list closes. Without one, the rows are the bag's books, and a sale runs through the common
 * sale window until its message arrives here to close it and play the rewards.
 */
#include "data/config/Cards.h"
#include "module/bag/HeldItemList.h"
#include "module/team/CardWindows.h"
#include "protocol/requests/Items.h"
#include "util/things/Awards.h"
#include "util/ui/cards/BigCard.h"

/// The bag's skill books. They can be sold; while a card's skill is being refined, one of those that it may
/// learn is picked instead.
class YRBagSkillBookListLogic final : public HeldItemList {
  // Null means the plain bag view; being const, the choice holds for as long as the list lives.
  const CardPtr EquipCardToUpgrade = YRUtils::Given(*this, Param::EquipCardToUpgrade);

 public:
  YRBagSkillBookListLogic() : HeldItemList("label_name") {}

 private:
  void RegisterCallback() override {
    OnRowClick("btn_use", &YRBagSkillBookListLogic::OnBtnUseClicked);
    OnRowClick("btn_sale", &YRBagSkillBookListLogic::OnBtnSaleClicked);
    OnMessage(YRBridge::SendSale_1177, &YRBagSkillBookListLogic::OnSold);
  }

  std::vector<ItemPtr> Rows() override {
    YRItemBagCacheModel& items = YRCacheManager::GetItemBagDataModel();
    return EquipCardToUpgrade ? items.GetSkillBooksForCard(0, allItems, *EquipCardToUpgrade)
                              : items.GetSkillBookByPageIdxForBagView(0, allItems);
  }

  void FillCell(CZAVDataGrid& cell, const ItemPtr& book) override {
    HeldItemList::FillCell(cell, book);
    YRUIUtils::SetStarsNodeInHorStarsNode(*PartOf(cell, "node_level_star"), book->GetItemConfig().quality);
  }
  void ShowButtons(CZAVDataGrid& cell, const YRItemDefineModel& /*book*/, int held) override {
    PartOf(cell, "btn_use")->SetVisible(EquipCardToUpgrade != nullptr);
    // In the bag view a row with none held shows neither button.
    PartOf(cell, "btn_sale")->SetVisible(!EquipCardToUpgrade && held > 0);
  }

  void OnBtnUseClicked(const ItemPtr& book) {
    ZAVLogicUtil::CloseLogic(GetRootLogic());
    if (auto* refine = FindLogic<SkillRefine>()) {
      // The screen gets the address of the configuration, not a copy, and gets it before the
      // reset, so that the reset finds the new book.
      refine->targetRebornTo = &book->GetItemConfig();
      refine->ResetVisibleStatus();
    }
  }

  void OnBtnSaleClicked(const ItemPtr& book) { YRUtils::OpenCommonSaleLogic(GetRootLogic(), book); }

  void OnSold(const YRBridge::SaleMessage_1177& sold) {
    ZAVLogicUtil::CloseIfOpen("YRCommonSaleLogic");
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), sold.rewards_get);
  }
};
REGISTER_LOGIC(YRBagSkillBookListLogic);
