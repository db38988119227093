/*
 * Shows a chapter's state and name in its cell, by switching the lock, the finish sign and the
 * refresh button on or off together.
 */
#include "util/ui/rows/RaidChapters.h"

#include "define/Values.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"

namespace YRUIUtils {

void SetStateInRaidChapterNode(CZAVNode& cell, int state) {
  using namespace YRDefine;
  // An unknown state leaves the cell untouched.
  if (state != raidState::lock && state != raidState::current && state != raidState::success) return;
  PartOf(cell, "sprite_lock")->SetVisibleRecur(state == raidState::lock);
  PartOf(cell, "sprite_finish")->SetVisibleRecur(state == raidState::success);
  // Touch goes along with visibility, so a locked chapter cannot be refreshed by a tap.
  PartOf(cell, "btn_single_refresh")->SetVisibleAndRespondTouchRecur(state != raidState::lock);
}

void SetNameInRaidChapterNode(CZAVNode& cell, std::string_view name) { SetText(cell, "label_name", name); }

}  // namespace YRUIUtils
