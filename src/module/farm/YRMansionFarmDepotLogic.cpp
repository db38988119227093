/*
 * Shows what the barn holds, on three pages: seeds, special things and crops. One list class
 * serves them all and reads its items from the bag by `atype`; only seeds also get their earth,
 * growing time and yield. The window around the lists shows a hint when the current page has
 * nothing, and on the page of seeds a tap on that hint leads to the shop.
 */
#include <fmt/format.h>

#include <array>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Farm.h"
#include "data/config/Items.h"
#include "module/farm/Bed.h"
#include "module/farm/FarmScreen.h"
#include "util/Screen.h"
#include "util/ui/Things.h"

namespace {

constexpr int storedSeeds = 23, storedSpecials = 1000, storedCrops = 24;  // `atype` of the items

std::vector<ItemPtr> StoredOf(int atype) {
  return YRCacheManager::GetItemBagDataModel().GetAllFarmItems(atype);
}

}  // namespace

/// What the player holds of one kind. It is only shown here.
class FarmDepotList : public RowList<ItemPtr> {
 public:
  explicit FarmDepotList(int atype) : atype(atype) {}

 private:
  const int atype;

  std::vector<ItemPtr> Rows() override { return StoredOf(atype); }

  void FillCell(CZAVDataGrid& cell, const ItemPtr& held) override {
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[held->GetItemID()];
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_icon_1", .frame = "sprite_kuang", .name = "label_name"});
    SetText(cell, "label_desc", item.desc);
    SetText(cell, "label_num", held->GetItemCount());
    const bool isSeed = atype == storedSeeds;
    // Set for both cases, so a cell that has shown something else before comes out right too.
    for (const char* part : {"sprite_seed_quality", "node_timer", "node_output"})
      PartOf(cell, part)->SetVisible(isSeed);
    // What follows reads the seed table, which concerns seeds alone.
    if (!isSeed) return;
    const FarmSeedRow& seed =
        ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(item.id);
    PartOf<CZAVSprite>(cell, "sprite_seed_quality")
        ->SetSpriteFilePathRelative(Farm::PictureOf(fmt::format("farm_seed_quality_{}", seed.b)));
    // The factor has 64 bits because long times outgrow an int: thirty days are 2,592,000 seconds,
    // and in milliseconds that is more than 2,147,483,647.
    SetText(cell, "label_tips_num", YRUtils::GetTimeStr(seed.c * std::int64_t{1000}));
    // The yield is the second part of `d`: "305_12" would show 12.
    SetText(cell, "label_output", Fields{seed.d, "_"}[1]);
  }
};
REGISTER_LOGIC_AS(FarmDepotList, YRMansionFarmDepotSeedListLogic, storedSeeds);
REGISTER_LOGIC_AS(FarmDepotList, YRMansionFarmDepotSpecialListLogic, storedSpecials);
REGISTER_LOGIC_AS(FarmDepotList, YRMansionFarmDepotProductlListLogic, storedCrops);

/// The barn: seeds, special things and crops. A player without seeds is shown the way to the shop.
class YRMansionFarmDepotLogic final : public ZAVMultiplexLogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> empty{*this, "node_empty"};
  Child<CZAVLabel> tip{*this, "label_tips"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("label_tips", [this] {
      ZAVLogicUtil::CloseLogic(this);
      // Page 0 of the shop is greens. If the farm is no longer there, the barn just closes.
      if (auto* farm = FindLogic<FarmScreen>()) farm->OnFarmShopClick(0);
    });
    Follow(&YRMansionFarmDepotLogic::ShowTip);
  }
  void OnPageChanged(int /*before*/, int /*page*/) override { ShowTip(); }

  void ShowTip() {
    // Both arrays are read by page number, so their order must be that of the pages, and a further
    // page needs an entry in each. Page 1 looks for the specials and shows farm_tips13.
    constexpr std::array kinds{storedSeeds, storedSpecials, storedCrops};
    constexpr std::array tips{"farm_tips12", "farm_tips13", "farm_tips14"};
    const auto page = static_cast<std::size_t>(GetCurPageIndex());
    empty->SetVisible(StoredOf(kinds[page]).empty());
    tip->SetString(XMLManager::GetString(tips[page]));
    // Only the hint for missing seeds is a way to the shop; on the other pages it mustn't take
    // touches.
    tip->SetIsRespondTouch(page == 0);
  }
};
REGISTER_LOGIC(YRMansionFarmDepotLogic);
