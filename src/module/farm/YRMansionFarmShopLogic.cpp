/*
 * Sells four pages of the mall through one list class, registered once for each page number. A row
 * joins the mall row with the item and the seed of the same id, and the garden records decide
 * whether it is locked, both when it is drawn and when it is clicked. A purchase makes the page on
 * show ask for the limits again. The window around the lists asks for records and limits and
 * writes the two balances from the role model.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/config/Farm.h"
#include "data/config/Items.h"
#include "engine/graphics/Theme.h"
#include "module/farm/Bed.h"
#include "module/mall/Purchase.h"
#include "protocol/requests/Farm.h"
#include "protocol/requests/Mall.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

namespace {

constexpr int greenSeeds = 8, flowerSeeds = 9, fruitSeeds = 10, fertiliserGoods = 11;  // pages of the mall

/// The record that a good still needs, or nothing.
const FarmSecretRow* MissingRecordFor(const MallRow& good) {
  // Zero or less in this field means that the good is tied to no record.
  if (good.a <= 0) return nullptr;
  const auto* state = YRCacheManager::GetMansionFarmCacheModel().GetMansionFarmMiluTableByID(good.a);
  // Only a state with nothing left in it frees the good. A record that the cache has no state for
  // counts as missing, just like one with a remainder such as "3_4".
  if (state && state->miluInfo.empty()) return nullptr;
  return &ModelManager::GetJsonModel(YRDefine::JSON::mansion_secret).GetInfoById(good.a);
}

}  // namespace

/// One page of the farm's shop. Some goods are only for those who have reached a garden record.
class FarmShopList : public RowList<const MallRow*> {
 public:
  explicit FarmShopList(int mallPage) : mallPage(mallPage) {}

 private:
  const int mallPage;

  void RegisterCallback() override {
    OnRowClick("btn_buy", &FarmShopList::OnBuy);
    const auto askForLimits = [this] {
      // Every page listens to both kinds of purchase, so without this check the hidden ones would
      // send the same query too.
      if (IsShown()) Ask(YRBridge::SendMallLimitsQuery_1164);
    };
    OnMessage(YRBridge::SendMallYuanbaoBuy_1161, askForLimits);
    OnMessage(YRBridge::SendMallYinliangBuy_1162, askForLimits);
  }

  std::vector<const MallRow*> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).GetItemsByPage(mallPage);
  }

  void FillCell(CZAVDataGrid& cell, const MallRow* const& good) override {
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good->id];
    // Looked up for fertilisers as well, but their time comes from the item, and the number and
    // the earth picture that are filled from the seed stay hidden.
    const FarmSeedRow& seed =
        ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(good->id);
    const bool isSeed = mallPage != fertiliserGoods;
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_icon_1", .frame = "sprite_kuang", .name = "label_name"});
    // Config times are in seconds and GetTimeStr is given milliseconds: 3600 becomes 3600000. With
    // 0 the whole time node is hidden.
    const std::int64_t seconds = isSeed ? seed.c : YRUtils::ToNumber(item.base);
    PartOf(cell, "node_time")->SetVisible(seconds > 0);
    SetText(cell, "lable_time_1", XMLManager::GetString(isSeed ? "farm_tips8" : "farm_tips7"));
    SetText(cell, "label_time", YRUtils::GetTimeStr(seconds * 1000));
    PartOf(cell, "node_num")->SetVisible(isSeed);
    // The second field alone: "5_8_120" shows 8.
    SetText(cell, "label_num", Fields{seed.d, "_"}[1]);
    const auto likedEarth = PartOf<CZAVSprite>(cell, "sprite_seed_quality");
    likedEarth->SetVisible(isSeed);
    likedEarth->SetSpriteFilePathRelative(Farm::PictureOf(fmt::format("farm_seed_quality_{}", seed.b)));
    YRUIUtils::ShowPrice(cell, YRUIUtils::PriceOf(*good), {.coin = "spt_coin", .amount = "label_price"});
    ShowState(cell, *good);
  }

  /// What changes while the shop is open.
  void ShowState(CZAVNode& cell, const MallRow& good) const {
    const FarmSecretRow* const missing = MissingRecordFor(good);
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good.id];
    // A locked good tells which record it needs in place of its description.
    SetText(cell, "label_desc", missing ? TextWith("farm_tips16", missing->d) : item.desc);
    // Both colours are set outright, so that a cell drawn red before turns back to ink when it is
    // filled after the record is reached.
    for (const char* words : {"label_name", "label_desc"})
      PartOf<CZAVLabel>(cell, words)->SetColor(missing ? Theme::red : Theme::ink);
    const std::optional<int> left = Mall::LeftToBuy(good);
    PartOf(cell, "sprite_seed_num_bg")->SetVisible(left.has_value());
    SetText(cell, "label_seed_num", TextWith("farm_left", left.value_or(0)));
    // No value means no limit, and an empty optional differs from 0, so the button stays enabled
    // and the badge hidden. With 3 left both show; with 0 the badge stays and the button is
    // disabled. A missing record does not disable it, for the click is what explains the lock.
    PartOf<CZAVBtn>(cell, "btn_buy")->Enable(left != 0);
  }

  void OnBuy(const MallRow* const& good) {
    // Asked anew at the click, so the answer follows the cache as it is now and not as it was when
    // the cell was drawn.
    if (const FarmSecretRow* missing = MissingRecordFor(*good))
      return YRUtils::ShowNotice("farm_tips9", missing->d);
    YRUtils::OpenBuyLogic(good->id, GetRootLogic());
  }
};
REGISTER_LOGIC_AS(FarmShopList, YRMansionFarmShopGreensListLogic, greenSeeds);
REGISTER_LOGIC_AS(FarmShopList, YRMansionFarmShopFlowerlListLogic, flowerSeeds);
REGISTER_LOGIC_AS(FarmShopList, YRMansionFarmShopFruitListLogic, fruitSeeds);
REGISTER_LOGIC_AS(FarmShopList, YRMansionFarmShopFertilizerListLogic, fertiliserGoods);

/// The farm's shop: seeds of three kinds and fertilisers, and what she has to spend.
class YRMansionFarmShopLogic final : public ZAVMultiplexLogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Need records{*this, ToldBy(YRBridge::SendFarmSecretsQuery_1390, YRBridge::Push::farmRecords),
               [this] { Ask(YRBridge::SendFarmSecretsQuery_1390); }};
  Need limits{*this, YRBridge::SendMallLimitsQuery_1164};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRMansionFarmShopLogic::UpdateRoleAttrHandler);
  }
  void UpdateRoleAttrHandler() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    SetText(*GetView(), "label_yl", role.GetYinliangNum());
    SetText(*GetView(), "label_yb", role.GetYuanbaoNum());
  }
};
REGISTER_LOGIC(YRMansionFarmShopLogic);
