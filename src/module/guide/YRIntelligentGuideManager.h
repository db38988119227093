#pragma once

/// Points the player to an empty place for equipment while a task asks for it. The team screen calls the
/// first four in this order whenever it shows a card of the player's own, and the last one when it closes.
namespace YRIntelligentGuideManager {
void GuideToDress(bool slotEmpty);
void GuideToJew(bool slotEmpty);
void GuideToTreasure(bool slotEmpty);
void GuideToPet(bool slotEmpty);
void StopGuide();
}  // namespace YRIntelligentGuideManager
