/*
 * Shows the two goods with the number the player holds, and leads either to the window where an
 * amount is donated or to places where more can be found. The item's id ties everything together:
 * it is part of the node names, the key into the item table and what the donation window is given.
 */
#include "common/Fields.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "define/Features.h"
#include "module/family/FamilyHall.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Views.h"
#include "util/Guide.h"
#include "util/ui/Things.h"

/// Two kinds of goods that a family always needs. A player without any is shown where to find them.
class YRGoodsDonationLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_donate_", &YRGoodsDonationLogic::OnDonate);
    OnClick("btn_travel", [] {
      if (YRUtils::CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_Travel))
        YRUtils::OpenFromMainScene(UIView::UITravel);
    });
    OnClick("btn_shop", [] {
      constexpr int goods = 2;
      // The order matters: the screens are left first and waiting events handled at once, so that
      // the jump to the mall starts from a settled main screen.
      YRUtils::BackToMainLogic();
      ZAVAppUtil::DispatchEventNow();
      YRUtils::JumpToMallLogicAtPageIndex(goods);
    });
    // The bag may learn of the gift only after the reply to it.
    Follow(&YRGoodsDonationLogic::ShowGoods);
  }

  void ShowGoods() {
    for (const int id : {1115, 1116}) {
      const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[id];
      const std::string icon = fmt::format("spt_icon_{}", id), frame = fmt::format("spt_border_{}", id),
                        name = fmt::format("lbl_name_{}", id), held = fmt::format("lbl_held_{}", id);
      YRUIUtils::ShowThing(*GetView(), YRUIUtils::ShownItem(item), {icon, frame, name});
      SetText(*GetView(), fmt::format("lbl_desc_{}", id), item.desc);
      SetText(*GetView(), held, YRCacheManager::GetItemBagDataModel().GetItemCount(id));
    }
  }

  void OnDonate(CZAVNode& button) {
    // The id is the third part of the button's name: "btn_donate_1115" splits into btn, donate and
    // 1115.
    if (auto* amount = YRUtils::OpenOver<DonationAmount>(*this, UIView::league_buynum))
      amount->RefreshUiByPorpId(static_cast<int>(Fields{button.GetNodeName(), "_"}.Number(2)));
  }
};
REGISTER_LOGIC(YRGoodsDonationLogic);
