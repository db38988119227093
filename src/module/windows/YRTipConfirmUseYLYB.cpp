#include <utility>

#include "data/cache/YRRoleCacheModel.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVLabel.h"
#include "framework/LogicManager.h"
#include "module/windows/TwoButtonWindow.h"

/// Asks before yuanbao or silver is spent. Some of these questions can be switched off until the next login.
class YRTipConfirmUseYLYB final : public TwoButtonWindow {
 public:
  YRTipConfirmUseYLYB() : TwoButtonWindow({.lineWidth = 325, .numbersStandOut = true}) {}

 private:
  Child<CZAVLabel> lblZhishi{*this, "lbl_zhishi"};
  Child<CZAVNode> nodeChk{*this, "node_chk"};
  Child<CZAVCheckBox> btnCheck{*this, "btn_check"};

  void Show(const QuestionWords& said) override {
    TwoButtonWindow::Show(said);
    lblZhishi->SetString(said.note);
    lblZhishi->SetVisible(!said.note.empty());
    nodeChk->SetVisibleAndRespondTouchRecur(!question.doNotAskKey.empty());
  }

  /// The asking screen hears of it at once, not when the window has closed.
  void Answer(bool ok) override {
    if (IsLeaving()) return;  // a second tap while the window closes spends nothing more
    RememberChoice(ok);
    ZAVLogicUtil::CloseLogic(this);
    std::exchange(question.answer, {})(ok);
  }

  /// Only a confirmed question stays away: a ticked box and any other way out would else spend unasked.
  void RememberChoice(bool ok) {
    if (question.doNotAskKey.empty()) return;
    auto& hidden = YRCacheManager::GetRoleInfoModel().CommonTipHideLogic;
    if (ok && btnCheck->GetIsSelected())
      hidden.insert(question.doNotAskKey);
    else
      hidden.erase(question.doNotAskKey);
  }
};
REGISTER_LOGIC(YRTipConfirmUseYLYB);
