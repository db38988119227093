#pragma once

#include "engine/nodes/TimedAnimation.h"

/// An animation of pictures shown one after the other, known by its name: the ripple under a finger, the
/// shine around a button.
class CZAVPngAnimationNode : public TimedAnimation {
 public:
  CZAVPngAnimationNode();
  static std::shared_ptr<CZAVPngAnimationNode> CreateFromPngAnimationConfigName(std::string_view name);
};
