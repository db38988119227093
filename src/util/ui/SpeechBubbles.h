#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/base/Geometry.h"

class CZAVNode;

/// Who speaks in a row that has a small card and a bubble at either side.
enum class SpeakerSide : std::uint8_t { Left, Right };

/// How far the parts of a row make room for the head beside them.
struct SideSteps {
  float contentLeft, contentRight;  // the text, when the speaker is at the left or at the right
  float bubbles;                    // the bubble with its text, away from the speaker
};

/// The pictures of a pair of bubbles and where they lie.
struct BubblePair {
  std::string left, right;
  Point leftOffset, rightOffset;
};

namespace YRUIUtils {

/// The speaker's small card.
std::string_view GetSmallCardNodeInNormalChatNode(SpeakerSide side);
/// Hides what belongs to the other side. Once for each new row: its parts move.
void SetShowSideInNormalChatNode(CZAVNode& row, SpeakerSide side, const SideSteps& steps);
void SetBubbles(CZAVNode& row, const BubblePair& bubbles);

}  // namespace YRUIUtils
