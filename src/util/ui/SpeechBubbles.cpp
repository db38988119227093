/*
 * Dresses a chat row that has a bubble and a small card at either side. SetBubbles gives both
 * bubbles their pictures, and SetShowSideInNormalChatNode hides the side that is not speaking.
 * Both add to the positions they find, so a second call on the same row shifts its parts again.
 */
#include "util/ui/SpeechBubbles.h"

#include <fmt/format.h>

#include "engine/nodes/CZAVSprite9.h"
#include "engine/nodes/PartIfAny.h"

namespace {

void MoveAside(CZAVNode& row, std::string_view part, float way) {
  const auto node = PartIfAny(row, part);
  node->SetPosition(node->GetPosition() + Point{way, 0});
}

void SetBubble(CZAVNode& row, std::string_view part, std::string_view picture, Point offset) {
  constexpr Rect marginsWithTail{46, 18, 46, 48};
  const auto bubble = PartIfAny<CZAVSprite9>(row, part);
  bubble->SetSpriteNameUsingBatch(fmt::format("{}.png", picture));
  bubble->SetMargins(marginsWithTail);
  bubble->SetPosition(bubble->GetPosition() + offset);
}

}  // namespace

namespace YRUIUtils {

std::string_view GetSmallCardNodeInNormalChatNode(SpeakerSide side) {
  return side == SpeakerSide::Left ? "datagrid_small_card_left" : "datagrid_small_card_right";
}

// For a speaker at the left "node_center" moves by +bubbles, at the right by -bubbles. The content
// steps are used as given, so contentRight must carry its own sign.
void SetShowSideInNormalChatNode(CZAVNode& row, SpeakerSide side, const SideSteps& steps) {
  const bool isLeft = side == SpeakerSide::Left;
  PartIfAny(row, isLeft ? "sprite9_bg_right" : "sprite9_bg_left")->SetVisibleRecur(false);
  PartIfAny(row, GetSmallCardNodeInNormalChatNode(isLeft ? SpeakerSide::Right : SpeakerSide::Left))
      ->SetVisibleAndRespondTouchRecur(false);
  MoveAside(row, "node_content", isLeft ? steps.contentLeft : steps.contentRight);
  MoveAside(row, "node_center", isLeft ? steps.bubbles : -steps.bubbles);
}

void SetBubbles(CZAVNode& row, const BubblePair& bubbles) {
  SetBubble(row, "sprite9_bg_left", bubbles.left, bubbles.leftOffset);
  SetBubble(row, "sprite9_bg_right", bubbles.right, bubbles.rightOffset);
}

}  // namespace YRUIUtils
