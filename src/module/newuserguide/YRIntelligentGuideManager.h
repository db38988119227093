#pragma once

#include <functional>

#include "define/Values.h"
#include "engine/base/Game.h"

/// Points the player to an empty place for equipment while a task asks for it. The team screen calls the
/// first four in this order whenever it shows a card of the player's own, and the last one when it closes.
namespace YRIntelligentGuideManager {

/// What the guide itself does. It sets both.
struct Pointer {
  std::function<void(int cardType, bool slotEmpty)> point;
  std::function<void()> stop;
};

inline void GuideTo(int cardType, bool slotEmpty) {
  if (const auto& point = The<Pointer>().point) point(cardType, slotEmpty);
}
inline void GuideToDress(bool slotEmpty) { GuideTo(YRDefine::cardType::dress, slotEmpty); }
inline void GuideToJew(bool slotEmpty) { GuideTo(YRDefine::cardType::jew, slotEmpty); }
inline void GuideToPet(bool slotEmpty) { GuideTo(YRDefine::cardType::pet, slotEmpty); }
inline void GuideToTreasure(bool slotEmpty) { GuideTo(YRDefine::cardType::treasure, slotEmpty); }
inline void StopGuide() {
  if (const auto& stop = The<Pointer>().stop) stop();
}

}  // namespace YRIntelligentGuideManager
