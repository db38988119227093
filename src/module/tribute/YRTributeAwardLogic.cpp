/*
 * Fills two award windows once, after their data and layout have loaded. One takes its two amounts
 * from the awards of the current rank, the other shows the two items given for the whole board.
 */
#include "data/config/Items.h"
#include "module/tribute/TributeAwards.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

/// The award below a card that the player has turned.
class YRTipAcquireExtrAwardLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> silver{*this, "lbl_yl"}, exp{*this, "lbl_exp"};

  void CustomInitializeAfterDataAndResLoaded() override {
    const std::string& awards = TributeAwards::Rank().rewardPic;
    // Both amounts come out of the same award string and are told apart by their keys.
    silver->SetString(TributeAwards::Amount(awards, "A"));
    exp->SetString(TributeAwards::Amount(awards, "B"));
  }
};
REGISTER_LOGIC(YRTipAcquireExtrAwardLogic);

/// All nine tasks are done.
class YRTipCompleteAllTaskLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void CustomInitializeAfterDataAndResLoaded() override {
    // Items count from 0 and nodes from 1: item 0 fills "spt_prop_1" and "lbl_prop_1".
    for (const std::size_t i : {0U, 1U}) {
      const TributeAwards::OfAll item(i);
      const auto& row = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[item.itemId];
      PartOf<CZAVSprite>(*GetView(), fmt::format("spt_prop_{}", i + 1))
          ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(row.icon));
      SetText(*GetView(), fmt::format("lbl_prop_{}", i + 1), fmt::format("{}*{}", row.name, item.count));
    }
  }
};
REGISTER_LOGIC(YRTipCompleteAllTaskLogic);
