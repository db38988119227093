/*
 * Lets the player set an amount of one item and hands it to a callback as the window goes.
 * UpdateView supplies the item and the callback, and ShowHeld works out the limits then and again
 * whenever it is called as a follower. The use button only notes the consent and closes; OnDestroy
 * makes the call.
 */
#include <algorithm>

#include "common/Notices.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "module/windows/AmountField.h"
#include "module/windows/UseAmount.h"
#include "util/screens/TaskIcon.h"
#include "util/things/HelpfulCount.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// Asks how many of an item to use; at first it offers all that help, but one truce: a fight ends them all.
class YRCommonUseLogic final : public ZAVUILogicExtend, public UseAmountWindow {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblName{*this, "lbl_name"}, lblNum{*this, "lbl_num"};
  Child<CZAVSprite> sptIcon{*this, "spt_icon"}, sptBorder{*this, "spt_border"};
  Child<CZAVNode> enough{*this, "lbl_enough"};
  AmountField amount{*this};
  // Null until UpdateView has run. It points at the caller's row without copying it, so the row
  // must outlive the window.
  const ItemRow* item = nullptr;
  std::function<void(int)> callback;
  bool confirmed = false;

  void RegisterCallback() override {
    OnClick("btn_use", [this] {
      // With an amount of zero the window still closes, but the callback is not called.
      confirmed = amount.Get() > 0;
      ZAVLogicUtil::CloseLogic(this);
    });
    Follow(&YRCommonUseLogic::ShowHeld);
  }

  void UpdateView(const ItemRow& row, std::function<void(int)> use) override {
    item = &row;
    callback = std::move(use);
    sptIcon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(row.icon));
    YRUIUtils::SetSptFrameWithQuality(*sptBorder, row.quality, false);
    lblName->SetString(row.name);
    ShowHeld();
  }

  void ShowHeld() {
    // ShowHeld may be called before there is an item, or while the window is closing, when the
    // notice below would come a second time.
    if (!item || IsLeaving()) return;
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(item->id);
    if (held == 0) {
      YRUtils::ShowNotice("use_none_left");
      return ZAVLogicUtil::CloseLogic(this);
    }
    lblNum->SetString(std::to_string(held));
    // With 10 held and 4 that help, the limit is 4 and lbl_enough shows. With 3 held and 4 that
    // help, it is 3 and the label is hidden.
    const int most = std::min(held, YRUtils::HelpfulCount(*item));
    enough->SetVisible(most < held);
    amount.SetHeld(most);
    // Only an amount not yet chosen gets the default, so a later refresh does not overwrite the
    // player's choice.
    if (!amount.IsChosen()) amount.Set(item->atype == YRDefine::recoveryPropConfig::noBattle ? 1 : most);
  }

  void OnDestroy() override {
    if (confirmed && callback) callback(amount.Get());
  }
};
REGISTER_LOGIC(YRCommonUseLogic);
