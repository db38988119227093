#include "data/config/Items.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "module/windows/AmountField.h"
#include "module/windows/UseAmount.h"
#include "util/screens/TaskIcon.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// Asks how many of an item to use; at first it offers all of them.
class YRCommonUseLogic final : public ZAVUILogicExtend, public UseAmountWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblName{*this, "lbl_name"}, lblNum{*this, "lbl_num"};
  Child<CZAVSprite> sptIcon{*this, "spt_icon"}, sptBorder{*this, "spt_border"};
  AmountField amount{*this};
  std::function<void(int)> callback;
  bool confirmed = false;

  void RegisterCallback() override {
    OnClick("btn_use", [this] {
      confirmed = true;
      ZAVLogicUtil::CloseLogic(this);
    });
  }

  void UpdateView(const ItemRow& item, int held, std::function<void(int)> use) override {
    callback = std::move(use);
    amount.SetHeld(held);
    amount.Set(held);
    lblNum->SetString(std::to_string(held));
    sptIcon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(item.icon));
    YRUIUtils::SetSptFrameWithQuality(*sptBorder, item.quality, false);
    lblName->SetString(item.name);
  }

  void OnDestroy() override {
    if (confirmed && callback) callback(amount.Get());
  }
};
REGISTER_LOGIC(YRCommonUseLogic);
