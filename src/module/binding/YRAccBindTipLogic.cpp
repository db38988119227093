#include "data/cache/YRRoleCacheModel.h"
#include "define/Values.h"
#include "framework/LogicManager.h"
#include "module/binding/BindingWindow.h"
#include "module/binding/Views.h"

/// Reminds a trial player that the progress belongs to this device only, and leads to both ways out of that.
class YRAccBindTipLogic final : public BindingWindow {
  Child<CZAVNode> btnClose{*this, "btn_close"};

  void RegisterCallback() override {
    // The main scene and a bind screen that closes may both open one; a second would outlast the binding.
    ZAVLogicUtil::CloseIfOpen("YRAccBindTipLogic");
    OnClick("btn_bind_old", [this] { GoOn(YRDefine::UIView::UIBindOldAcc); });
    OnClick("btn_bind_new", [this] { GoOn(YRDefine::UIView::UIBindNewAcc); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (YRCacheManager::GetRoleInfoModel().GetCurLevel() >= YRDefine::TipBindAccountLevel)
      btnClose->SetVisibleAndRespondTouchRecur(false);
  }

  void GoOn(const YRDefine::View& view) {
    ZAVLogicUtil::CloseLogic(this);
    YRUtils::Open(view);
  }
};
REGISTER_LOGIC(YRAccBindTipLogic);
