#include "data/config/Items.h"
#include "data/config/Rewards.h"
#include "module/bag/BagErrand.h"
#include "protocol/requests/Items.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/cards/BigCard.h"

/// By its place in the box, from 0, the server knows which one she takes.
struct ThingInBox {
  int place;
  AwardDisplay shown;
};

/// All that is in the box. One of them is chosen.
class YRBagSelectListLogic final : public RowList<ThingInBox> {
  const ItemRow* const box = YRUtils::Given(*this, Param::bagSelectLogic);
  int chosen = -1;

 public:
  /// Its place, -1 while none is.
  int getSelectItemIndex() const { return chosen; }
  int getSelectItemId() const { return box ? box->id : 0; }

 private:
  void RegisterCallback() override { OnRowClick("card_select", &YRBagSelectListLogic::OnDataGridClicked); }

  /// Without what is newer than the tables.
  std::vector<ThingInBox> Rows() override {
    std::vector<ThingInBox> things;
    if (!box) return things;
    const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
    const auto group = static_cast<int>(YRUtils::ToNumber(box->base));
    for (const std::string_view award : YRUtils::split(rewards.GetFiveStarBoxRewardByStype(group), ","))
      things.push_back({static_cast<int>(things.size()), YRUtils::Get_Award_By_Config(award)});
    std::erase_if(things, [](const ThingInBox& thing) { return thing.shown.name.empty(); });
    return things;
  }

  RowKey KeyOf(const ThingInBox& thing) const override { return thing.place; }
  void FillCell(CZAVDataGrid& cell, const ThingInBox& thing) override {
    const NodePtr card = PartOf(cell, "card_select");
    YRUIUtils::SetNameLabelInBigCardNode(*card, Fields{thing.shown.name, "*"}[0]);  // without the count
    YRUIUtils::SetIconSpriteInBigCardNode(*card, thing.shown.picture);
    YRUIUtils::SetLevelLabelInBigCardNode(*card, 1);
    YRUIUtils::SetStarsNodeInBigCardNode(*card, thing.shown.quality);
    YRUIUtils::SetSelectSpriteInBigCardNode(*card, thing.place == chosen);
  }

  void OnDataGridClicked(const ThingInBox& thing) {
    chosen = thing.place;
    DrawRows();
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
