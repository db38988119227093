/*
 * Shows the flowers on sale in two lists and opens the giving for the one chosen. Both lists are
 * the same class, registered twice with different pages of the mall's table. Each row joins the
 * mall's entry, for the price, with the item of the same id, for name and kind. A recipient given
 * by the opener is kept by the list and passed on unchanged with the flower.
 */
#include <fmt/format.h>

#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "module/flowers/Doors.h"
#include "module/flowers/FlowerGift.h"
#include "module/flowers/Views.h"
#include "util/Screen.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

/// The flower stall: what pleases other players, and what pleases the characters of the story. Somebody's
/// card opens it to give her flowers.
class YRFlowerLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRFlowerLogic);

/// The flowers of one kind: those on sale, and those that the player still has.
class YRFlowerDataListLogic : public RowList<const MallRow*> {
 protected:
  explicit YRFlowerDataListLogic(int mallPage) : mallPage(mallPage) {}

 private:
  const int mallPage;
  const std::string recipient = YRUtils::Given(*this, YRDefine::Param::flower_current_role);

  // FillCell numbers the buttons, so the click is registered by the beginning that their names
  // share.
  void RegisterCallback() override { OnRowClick("btn_use_", &YRFlowerDataListLogic::OnUse); }

  static const ItemRow& ItemOf(const MallRow& good) {
    return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good.id];
  }

  std::vector<const MallRow*> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).GetAllFlowerItemInfo(mallPage);
  }

  void FillCell(CZAVDataGrid& cell, const MallRow* const& good) override {
    const ItemRow& item = ItemOf(*good);
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_head", .frame = "spt_frame", .name = "lbl_title"});
    SetText(cell, "lbl_desc", item.desc);

    const Price price = YRUIUtils::PriceOf(*good);
    YRUIUtils::ShowPrice(cell, price);
    // The rebate mark is seen only when the price has an offer.
    PartOf(cell, "spt_mall_rebate")->SetVisible(price.offer.has_value());
    PartOf(cell, "node_realprice")->SetVisible(good->up == 1);

    // Renamed before ShowHeld, which finds the button by its new name.
    PartOf(cell, "btn_use")->SetNodeName(ButtonIn(cell));
    ShowHeld(cell, good);
  }

  /// The guide counts five to a page.
  static std::string ButtonIn(const CZAVDataGrid& cell) {
    constexpr int perPage = 5;
    // The cell with index 7 gets "btn_use_3", since 7 % 5 + 1 is 3. Names therefore repeat after
    // five rows and do not identify a row in the whole list.
    return fmt::format("btn_use_{}", cell.GetIndex() % perPage + 1);
  }
  static void ShowHeld(CZAVDataGrid& cell, const MallRow* good) {
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(good->id);
    SetText(cell, "lbl_prop_num", held);
    // The same test as in the giving: one held flower is enough for "give", and only with none is
    // the bouquet bought.
    PartOf<CZAVBtn>(cell, ButtonIn(cell))
        ->SetNormalTitle(XMLManager::GetString(held > 0 ? "flower_give" : "flower_buy_and_give"));
  }

  void OnUse(const MallRow* const& good) {
    using namespace YRDefine;
    const ItemRow& flower = ItemOf(*good);
    // The item's kind picks the view, and by its layout the giving then knows whether it is for
    // players or characters.
    const bool isForPlayers = flower.stype == flowerItemIdDefine::flowerStype;
    ZAVLogicUtil::GrowIn(
        YRUtils::OpenOver(*this, isForPlayers ? UIView::flower_given : UIView::flower_given_npc,
                          Param::flower_buy_param(&flower), Param::flower_current_role(recipient)));
  }
};

// The last argument becomes mallPage, the only thing in which the two lists differ.
REGISTER_LOGIC_AS(YRFlowerDataListLogic, YRFlowerBagDataListLogic, 5);
REGISTER_LOGIC_AS(YRFlowerDataListLogic, YRFlowerNPCBagDataListLogic, 25);
