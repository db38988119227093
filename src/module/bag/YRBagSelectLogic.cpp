#include "data/config/Items.h"
#include "data/config/Rewards.h"
#include "module/bag/BagErrand.h"
#include "protocol/requests/Items.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/cards/BigCard.h"

/// All that is in the box. One of them is chosen.
class YRBagSelectListLogic final : public RowList<AwardDisplay> {
  const ItemRow* const box = YRUtils::Given(*this, Param::bagSelectLogic);
  int chosen = -1;

 public:
  /// From 0, -1 while none is.
  int getSelectItemIndex() const { return chosen; }
  int getSelectItemId() const { return box ? box->id : 0; }

 private:
  void RegisterCallback() override { OnClick("card_select", &YRBagSelectListLogic::OnDataGridClicked); }

  std::vector<AwardDisplay> Rows() override {
    std::vector<AwardDisplay> things;
    if (!box) return things;
    const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template);
    const auto group = static_cast<int>(YRUtils::ToNumber(box->base));
    for (const std::string_view award : YRUtils::split(rewards.GetFiveStarBoxRewardByStype(group), ","))
      if (AwardDisplay thing = YRUtils::Get_Award_By_Config(award); !thing.name.empty())
        things.push_back(std::move(thing));
    return things;
  }

  RowKey KeyOf(const AwardDisplay& thing) const override { return thing.name; }
  void FillCell(CZAVDataGrid& cell, const AwardDisplay& thing) override {
    const NodePtr card = PartOf(cell, "card_select");
    YRUIUtils::SetNameLabelInBigCardNode(*card, Fields{thing.name, "*"}[0]);  // without the count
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
