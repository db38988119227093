#pragma once

#include <string_view>

#include "engine/actions/Action.h"

class CZAVNode;

/// The faces that speakers make in the story's dialogues: a sign beside the head of a small card, or a
/// movement of the head itself, for as long as the card is there.
namespace YRUIUtils {

/// The face is one of `YRDefine::faceType`; any other starts nothing. A new face ends the one before.
void ActionInSmallCardNode(CZAVNode& smallCard, std::string_view face);

// What each face does, from the place where its node stands now. 2, 3 and 6 move the head.
Action ParseHeadIconAnimationHandler_1(const CZAVNode& sign);
Action ParseHeadIconAnimationHandler_2(const CZAVNode& head);
Action ParseHeadIconAnimationHandler_3(const CZAVNode& head);
Action ParseHeadIconAnimationHandler_4(const CZAVNode& sign);
Action ParseHeadIconAnimationHandler_5(const CZAVNode& sign);
Action ParseHeadIconAnimationHandler_6(const CZAVNode& head);
Action ParseHeadIconAnimationHandler_7(const CZAVNode& sign);

}  // namespace YRUIUtils
