/*
 * Opens the windows in which the player confirms, buys, uses or sells, and passes on the callbacks
 * for the outcome. The question dialogs share OpenQuestion and differ in their view;
 * OpenConfirmBuyLogic may also answer without a window. Where a cast shows that the expected
 * window did not open, its callbacks are dropped without a word.
 */
#include "util/screens/Dialogs.h"

#include "common/WhileOpen.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/windows/BuyAndUse.h"
#include "module/windows/UseAmount.h"
#include "util/screens/Jumps.h"

namespace {

void OpenQuestion(const YRDefine::View& view, ZAVLogicExtend& asker, Question question) {
  // A refusal by canPay ends it here: no window opens, and answer is not called, not even with
  // false.
  if (question.canPay && !question.canPay()) return;
  question.answer = WhileOpen(asker, std::function<void(bool)>(std::move(question.answer)));
  // A question that names no parent hangs on the asker's root.
  ZAVLogicExtend* parent = question.parent ? question.parent : asker.GetRootLogic();
  auto* window = dynamic_cast<QuestionWindow*>(ZAVLogicUtil::OpenLogic(view, parent));
  if (window) window->UpdateView(asker, std::move(question));
}

}  // namespace

namespace YRUtils {

void OpenConfirmBuyLogic(ZAVLogicExtend& asker, Question question) {
  const bool canBeSwitchedOff = !question.doNotAskKey.empty();
  if (canBeSwitchedOff &&
      YRCacheManager::GetRoleInfoModel().CommonTipHideLogic.contains(question.doNotAskKey)) {
    // A key found in CommonTipHideLogic counts as a yes, which the asker hears before this
    // function returns. canPay can still prevent it, and then nothing is answered.
    if (!question.canPay || question.canPay()) question.answer(true);
    return;
  }
  OpenQuestion(YRDefine::UIView::ui_confirm_buy, asker, std::move(question));
}

void OpenWormTipsLogic(ZAVLogicExtend& asker, Question question) {
  OpenQuestion(YRDefine::UIView::ui_wormtips, asker, std::move(question));
}
void OpenLargeWormTipsLogic(ZAVLogicExtend& asker, Question question) {
  OpenQuestion(YRDefine::UIView::UIWarmTips2, asker, std::move(question));
}
void OpenChangeNameTipsLogic(ZAVLogicExtend& asker, Question question) {
  OpenQuestion(YRDefine::UIView::ui_changenametips, asker, std::move(question));
}

void OpenConfirmBuyAndUseLogic(ZAVLogicExtend& asker, int itemId, std::function<void()> bought,
                               std::function<bool()> stands) {
  auto* window = dynamic_cast<BuyAndUseWindow*>(
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIConfirmBuyAndUse, asker.GetRootLogic()));
  if (window) window->UpdateView(asker, itemId, std::move(bought), std::move(stands));
}

void OpenCommonUseLogic(ZAVLogicExtend& asker, const ItemRow& item, std::function<void(int)> use) {
  auto* window = dynamic_cast<UseAmountWindow*>(
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::UICommonUse, asker.GetRootLogic()));
  // Unlike BuyAndUseWindow, this window is not given the asker, so the callback is bound to it
  // here.
  if (window) window->UpdateView(item, WhileOpen(asker, std::move(use)));
}

void OpenCommonSaleLogic(ZAVLogicExtend* parent, const ItemPtr& item) {
  OpenScreen(parent, YRDefine::UIView::UICommonSale, {YRDefine::Param::item_for_sale(item)});
}

}  // namespace YRUtils
