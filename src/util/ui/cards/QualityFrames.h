#pragma once

#include <string>

class CZAVNode;
class CZAVSprite;

/// The coloured frames that tell the quality of an item, a card, an award or a player, from 1 to 7. Heads
/// have a set of their own.
namespace YRUIUtils {

/// A sprite name.
std::string FrameOfQuality(int quality, bool ofHead);
void SetSptFrameWithQuality(CZAVSprite& frame, int quality, bool ofHead);

// A new frame over any node.
void AddFrameOfQuality(CZAVNode& node, int quality, bool ofHead);
/// Nothing for an unknown item.
void AddFrameOfItem(CZAVNode& node, int itemId, bool ofHead);

}  // namespace YRUIUtils
