#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "data/config/Rewards.h"
#include "module/bag/BagErrand.h"
#include "protocol/requests/Items.h"
#include "util/PicturePaths.h"
#include "util/Screen.h"
#include "util/ui/BigCard.h"

/// One thing of a box as a tile shows it; the name is empty for what the tables don't know.
struct ThingInBox {
  std::string name, picture;
  int quality = 0;
};

namespace {

ThingInBox FindThingInBox(std::string_view award) {
  const Fields fields{award, "_"};
  if (fields[0] == "C")
    if (const CardRow* card = YRUtils::FindCardRow(fields.Number(1), fields.Number(2)))
      return {card->cname, YRUtils::GetCardPicUrl(*card, YRDefine::cardPicType::head), card->quality};
  if (fields[0] == "D")
    if (const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(fields.Number(1)))
      return {item->name, YRUtils::GetPropPicUrl(item->icon), item->quality};
  return {};
}

}  // namespace

/// All that is in the box. One of them is chosen.
class YRBagSelectListLogic final : public RowList<ThingInBox> {
  const ItemRow* const box = YRUtils::Given(*this, YRDefine::Param::bagSelectLogic);
  int chosen = -1;

 public:
  /// From 0, -1 while none is.
  int getSelectItemIndex() const { return chosen; }
  int getSelectItemId() const { return box ? box->id : 0; }

 private:
  void RegisterCallback() override { OnClick("card_select", &YRBagSelectListLogic::OnDataGridClicked); }

  std::vector<ThingInBox> Rows() override {
    std::vector<ThingInBox> things;
    if (!box) return things;
    const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
    const auto group = static_cast<int>(YRUtils::ToNumber(box->base));
    for (const std::string_view award : YRUtils::split(rewards.GetFiveStarBoxRewardByStype(group), ","))
      if (ThingInBox thing = FindThingInBox(award); !thing.name.empty()) things.push_back(std::move(thing));
    return things;
  }

  void FillCell(CZAVDataGrid& cell, const ThingInBox& thing) override {
    const NodePtr card = PartOf(cell, "card_select");
    YRUIUtils::SetNameLabelInBigCardNode(*card, thing.name);
    YRUIUtils::SetIconSpriteInBigCardNode(*card, thing.picture);
    YRUIUtils::SetLevelLabelInBigCardNode(*card, 1);
    YRUIUtils::SetStarsNodeInBigCardNode(*card, thing.quality);
    YRUIUtils::SetSelectSpriteInBigCardNode(*card, cell.GetIndex() == chosen);
  }

  void OnDataGridClicked(CZAVNode& card) {
    const CZAVDataGrid* const tapped = CZAVDataGrid::Around(card);
    if (!tapped) return;
    chosen = tapped->GetIndex();
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(i))
        YRUIUtils::SetSelectSpriteInBigCardNode(*PartOf(*cell, "card_select"), i == chosen);
  }
};
REGISTER_LOGIC(YRBagSelectListLogic);

/// A box out of which the player takes one thing. The bag's items show what has come of it.
class YRBagSelectLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override { OnClick("btn_ok_get", &YRBagSelectLogic::OnBtnOKClicked); }

  void OnBtnOKClicked() {
    const auto* things = FindLogic<YRBagSelectListLogic>();
    if (!things || things->getSelectItemIndex() < 0) return YRUtils::ShowNotice("bag_please_select_one");
    // The server knows such a box by its item id, not by its place in the bag.
    Ask(YRBridge::SendPropUse_1031, things->getSelectItemId(), 1,
        std::to_string(things->getSelectItemIndex()));
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRBagSelectLogic);
