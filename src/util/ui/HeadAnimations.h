#pragma once

#include <string_view>

#include "engine/actions/Action.h"

class CZAVNode;

/// The faces that speakers make in the story's dialogues: a sign beside the head of a small card, or a
/// movement of the head itself, for as long as the card is there.
namespace YRUIUtils {

/// The face is one of `YRDefine::faceType`; any other starts nothing. A new face ends the one before.
void ActionInSmallCardNode(CZAVNode& smallCard, std::string_view face);

// What the faces 1 to 7 do, from the place where their node stands now.
Action FaceDrifts(const CZAVNode& sign);
Action FaceSwells(const CZAVNode& head);
Action FaceNods(const CZAVNode& head);
Action FaceSinks(const CZAVNode& sign);
Action FaceStays(const CZAVNode& sign);
Action FaceTrembles(const CZAVNode& head);
Action FaceThrobs(const CZAVNode& sign);

}  // namespace YRUIUtils
