/*
 * Makes a half-second animation of 80 by 80 from a name, without calling Play itself.
 */
#include "engine/nodes/CZAVPngAnimationNode.h"

CZAVPngAnimationNode::CZAVPngAnimationNode() : TimedAnimation(0.5, {80, 80}) {}

std::shared_ptr<CZAVPngAnimationNode> CZAVPngAnimationNode::CreateFromPngAnimationConfigName(
    std::string_view name) {
  auto animation = std::make_shared<CZAVPngAnimationNode>();
  animation->SetPath(name);
  return animation;
}
