/*
 * Gathers the costumes for the list, fills their cells and passes taps on the try, save and show
 * buttons to the try-on page. `Rows` notes which costume is worn and clears the guide's target;
 * `FillCell` relies on both, so the rows have to be gathered before cells are filled. The page
 * does the trying, wearing, buying and leaving, and such a tap does nothing while `Page` finds
 * none.
 */
#include <algorithm>

#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "module/wardrobe/ClothScreens.h"
#include "util/people/Costumes.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// Every costume that the player wears, owns or can buy, by its id. What is done to one happens on the page
/// around the list.
class YRClothListLogic final : public RowList<int> {
  int worn = 0;
  int firstToWear = -1;  // the guide points at it

 public:
  // The index asked for is ignored: the guide gets the cell noted by `FillCell`, or null while
  // there is none.
  CZAVDataGrid* BringCellIntoView(int /*index*/) override {
    return firstToWear < 0 ? nullptr : RowList::BringCellIntoView(firstToWear);
  }

 private:
  static ClothTryOn* Page() { return FindLogic<ClothTryOn>(); }

  void RegisterCallback() override {
    RegisterMessageFunc("btn_role", MFT_ClickUp, [this](CZAVNode& node, const Touch& touch) {
      if (const CZAVDataGrid* cell = CZAVDataGrid::Around(node))
        YRUtils::ShowRoleClothTip({.id = RowOf(*cell->GetModel())}, touch, GetRootLogic());
    });
    OnRowClick("btn_test", &YRClothListLogic::OnTest);
    // `FillCell` names these buttons "btn_save_1" to "btn_save_5", which share this stem.
    OnRowClick("btn_save_", &YRClothListLogic::OnSave);
    OnClick("btn_show", [] {
      if (ClothTryOn* page = Page()) page->Leave();
    });
  }

  void OnTest(const int& id) {
    if (ClothTryOn* page = Page()) page->SetCurClothInfo(id);
  }
  void OnSave(const int& id) {
    // `CanBeWorn` is asked again at the tap, since the cell may have been filled some time before.
    if (ClothTryOn* page = Page()) Costume(id).CanBeWorn() ? page->OnSaveCloth(id) : page->OnBuyCloth(id);
  }

  /// The worn one first, then what she owns, then what else is sold to her.
  std::vector<int> Rows() override {
    const auto& role = YRCacheManager::GetRoleInfoModel();
    const auto& goods = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define);
    worn = Costume::GetWornId();
    std::vector<int> ids;
    // Leaves out ids without a row in the mall table, and ids already listed. With 7 worn, 7 and 9
    // owned, and 9 and 12 on sale, the list is 7, 9, 12.
    const auto add = [&](int id) {
      if (goods.Find(id) && std::ranges::find(ids, id) == ids.end()) ids.push_back(id);
    };
    add(worn);
    for (const ClothInfo& owned : role.table.role_cloth_table) add(owned.id);
    for (const MallRow* good : goods.GetSellingClothItemWithSex(role.GetRoleGender())) add(good->id);
    firstToWear = -1;
    return ids;
  }

  void FillCell(CZAVDataGrid& cell, const int& id) override {
    constexpr int rowsOnPage = 5;
    const Costume costume(id);
    const bool isWorn = id == worn;
    // Index 0 gives 1, index 4 gives 5, and index 5 starts again at 1.
    const int place = cell.GetIndex() % rowsOnPage + 1;  // the guide counts five to a page
    if (place == 2 && !isWorn && costume.CanBeWorn()) firstToWear = cell.GetIndex();

    const auto icon = PartOf<CZAVSprite>(cell, "spt_role_icon");
    icon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(std::to_string(id)));
    YRUIUtils::AddFrameOfItem(*icon, id, false);
    PartOf<CZAVSprite>(cell, "spt_cloth_state")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_new_cloth_{}.png", StateOf(costume)));
    SetText(cell, "lbl_name", costume.row.b);
    SetText(cell, "lbl_desc", costume.row.f);
    const auto offers = costume.GetOffers();
    SetText(cell, "lbl_price", offers.empty() ? 0 : offers.front().price);

    const auto save = PartOf<CZAVBtn>(cell, "btn_save");
    save->SetNodeName(fmt::format("btn_save_{}", place));
    save->SetNormalTitle(XMLManager::GetString(costume.CanBeWorn() ? "cloth_wear" : "cloth_buy"));
    save->SetVisibleAndRespondTouchRecur(!isWorn);
    PartOf(cell, "btn_test")->SetVisibleAndRespondTouchRecur(!isWorn);
    PartOf(cell, "btn_show")->SetVisibleAndRespondTouchRecur(isWorn);
  }

  // The order decides: the worn costume reads as equipped even when its time is up, and expiry is
  // asked only of one she owns.
  std::string_view StateOf(const Costume& costume) const {
    return costume.id == worn     ? "equiped"
           : !costume.isOwned     ? "unbuy"
           : costume.HasExpired() ? "timeover"
                                  : "enable";
  }
};
REGISTER_LOGIC(YRClothListLogic);
