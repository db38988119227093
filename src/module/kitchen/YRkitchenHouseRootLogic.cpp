/*
 * Shows the stock of dishes and ingredients by tab, lets the player eat dishes, and points
 * elsewhere when a tab is empty. One list class serves the three shelves, and its registrations
 * fix which shelf an instance shows. The root screen derives the shelf from its current page and
 * asks the same `ItemsOn` as the lists, so the hint and the rows agree. Eating goes through a
 * question with today's count, then a request for one piece.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "module/kitchen/Recipes.h"
#include "module/kitchen/Views.h"
#include "protocol/requests/Items.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"
#include "util/ui/Things.h"

namespace {

/// The tabs of the larder.
enum class Shelf : std::uint8_t { Restoring, Strengthening, Ingredients };

/// What lies there, in an order that stays.
std::vector<ItemPtr> ItemsOn(Shelf shelf) {
  // The enum's order matters: Restoring asks for 14, Strengthening for 15, Ingredients for 16.
  constexpr int firstKind = 14;  // the `stype` of the first shelf
  auto items = YRCacheManager::GetItemBagDataModel().GetItemListBySType(firstKind + static_cast<int>(shelf));
  // `auto` made a vector of its own, so sorting it does not reorder what the cache holds.
  std::ranges::sort(items, {}, &YRItemDefineModel::GetItemID);
  return items;
}

}  // namespace

/// One shelf. Dishes are eaten from here, a limited number a day.
class YRKitchenHouseListLogic : public RowList<ItemPtr> {
 public:
  explicit YRKitchenHouseListLogic(Shelf shelf) : shelf(shelf) {}

 private:
  const Shelf shelf;

  void RegisterCallback() override {
    OnRowClick("btn_use", &YRKitchenHouseListLogic::OnItemUseClicked);
    OnReply(YRBridge::SendPropUse_1031, [] { YRUtils::ShowNotice("mall_use_succeed"); });
  }

  std::vector<ItemPtr> Rows() override { return ItemsOn(shelf); }

  void FillCell(CZAVDataGrid& cell, const ItemPtr& item) override {
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item->GetItemConfig(), item->GetItemCount()),
                         {.picture = "spt_food_icon", .count = "lbl_count"});
    SetText(cell, "lbl_desc", item->GetItemConfig().desc);
    // Without the button `OnItemUseClicked` is out of reach for ingredients, so `QuestionFor`
    // needs to tell only two shelves apart.
    PartOf(cell, "btn_use")->SetVisible(shelf != Shelf::Ingredients);
  }

  void OnItemUseClicked(const ItemPtr& food) {
    const auto& bag = YRCacheManager::GetItemBagDataModel();
    // The callbacks keep the id and the name, not the row's item. The count and the bag index are
    // looked up when the callbacks run, so a bag that changed while the question was open is taken
    // as it is then.
    YRUtils::OpenWormTipsLogic(
        *this, {.text = [this, name = food->GetItemConfig().name] { return QuestionFor(name); },
                .stands = [&bag, id = food->GetItemID()] { return bag.GetItemCount(id) > 0; },
                .answer =
                    [this, &bag, id = food->GetItemID()] {
                      Ask(YRBridge::SendPropUse_1031, bag.GetItemIndexById(id), 1);
                    }});
  }
  /// With what she has eaten today.
  std::string QuestionFor(std::string_view food) const {
    constexpr int restoringToday = 50, strengtheningToday = 51;  // kinds of daily counts
    // One flag picks both halves of the sentence: Restoring pairs count 50 with `d`, Strengthening
    // pairs count 51 with `e`. They must be switched together.
    const bool isRestoring = shelf == Shelf::Restoring;
    const CookLevelRow& cook =
        ModelManager::GetJsonModel(YRDefine::JSON::dic_cook_lv).GetItemInfoWithLv(Recipes::GetCookLevel());
    const int eaten = YRCacheManager::GetRoleInfoModel()
                          .GetLimitInfoByType(isRestoring ? restoringToday : strengtheningToday)
                          .lnum;
    return TextWith("kitchen_house_msg", food, eaten, isRestoring ? cook.d : cook.e);
  }
};
// Three names for one class; the last argument reaches the constructor as `shelf`.
REGISTER_LOGIC_AS(YRKitchenHouseListLogic, YRKitchenRecoverListLogic, Shelf::Restoring);
REGISTER_LOGIC_AS(YRKitchenHouseListLogic, YRKitchenIncreaseListLogic, Shelf::Strengthening);
REGISTER_LOGIC_AS(YRKitchenHouseListLogic, YRKitchenMaterialListLogic, Shelf::Ingredients);

/// The larder: dishes and ingredients. From an empty shelf a way leads to where it can be filled.
class YRkitchenHouseRootLogic final : public ZAVMultiplexLogicExtend {
  Child<CZAVNode> goingTo{*this, "node_goto"};
  Child<CZAVLabel> goingToText{*this, "lbl_goto"};

  // Relies on the pages standing in the order of `Shelf`: page 2 is Ingredients.
  Shelf GetShelf() const { return static_cast<Shelf>(GetCurPageIndex()); }

  void RegisterCallback() override {
    OnClick("spt_goto", &YRkitchenHouseRootLogic::OnGoClick);
    Follow(&YRkitchenHouseRootLogic::ShowWayOut);
    Follow([this] { YRUIUtils::UpdateCookLvInfo(*FindNode("datagrid_cook_info")); });
  }
  // Turning a page changes the shelf without changing the bag, so the hint is worked out here too.
  void OnPageChanged(int /*before*/, int /*after*/) override { ShowWayOut(); }

  void ShowWayOut() {
    goingTo->SetVisible(ItemsOn(GetShelf()).empty());
    goingToText->SetString(XMLManager::GetString(
        GetShelf() == Shelf::Ingredients ? "kitchen_house_nomaterials" : "kitchen_house_nofood"));
  }

  void OnGoClick() {
    // Leaves before the close below: only the way to the cooking screen closes the larder here.
    if (GetShelf() == Shelf::Ingredients) return YRUtils::OpenFromMainScene(UIView::UITravel);
    // From here on no member is used; the kitchen is looked up by name. If it is not open, the
    // larder just closes.
    ZAVLogicUtil::CloseLogic(this);
    if (auto* kitchen = LogicManager::FindLogic("YRKitchenMainLogic"))
      YRUtils::OpenOver(*kitchen, UIView::UIKitchenCookMain);
  }
};
REGISTER_LOGIC(YRkitchenHouseRootLogic);
