/*
 * Sets a badge at its parent's upper edge, writes the count into it and starts its hop, or hides
 * it at 0.
 */
#include "common/CountBadge.h"

#include <algorithm>

#include "common/NodeEffects.h"
#include "engine/actions/Action.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "framework/LogicManager.h"
#include "module/mainscene/MainMenu.h"

namespace YRUIUtils {

void UpdateMsgNotifyNumHandler(CZAVNode* badge, int count) {
  if (!badge || !badge->GetParent()) return;
  // It may be in the middle of a hop: it starts from its own place again.
  badge->StopAllActions();
  // The height is reckoned from the parent, not from where a broken-off hop left the badge:
  // heights of 100 and 40 give 100 - 20 + 15 = 95.
  const Point place{badge->GetPositionX(),
                    badge->GetParent()->GetContentSize().height - badge->GetContentSize().height / 2 + 15};
  badge->SetPosition(place);
  badge->SetVisibleRecur(count != 0);
  if (count == 0) return;
  PartOf<CZAVLabel>(*badge, "lbl_message_num")->SetString(std::to_string(count));
  badge->RunAction(YRUtils::Hop(place));
}

// Clamping shows 150 as 99 and hides the badge for a negative number.
void UpdateNewMailCount(int unread) {
  if (auto* menu = FindLogic<MainMenu>())
    UpdateMsgNotifyNumHandler(menu->GetMailCountNode(), std::clamp(unread, 0, 99));
}

}  // namespace YRUIUtils
