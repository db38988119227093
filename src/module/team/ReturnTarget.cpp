/*
 * Picks the way back from a window: a card view with a card at hand goes through ShowCardInfo,
 * everything else is opened over the main logic. The card shown is the argument, not
 * target.cardmodel.
 */
#include "module/team/ReturnTarget.h"

#include "common/ScreenStack.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "util/Cards.h"

void GoBackTo(const ReturnTarget& target, const CardPtr& card) {
  using YRDefine::UIView::equipmentcard, YRDefine::UIView::rolecard;
  if (card && (target.view == rolecard || target.view == equipmentcard))
    return YRUtils::ShowCardInfo(true, card);
  ZAVLogicUtil::OpenLogic(target.view, YRUtils::GetMainLogic());
}
