#pragma once

#include "engine/nodes/TimedAnimation.h"

/// A vector animation.
class CZAVSWFNode : public TimedAnimation {
 public:
  CZAVSWFNode();

  /// A looping one plays at once and for ever, another one waits for `Play`.
  bool InitWithSWFRelativePath(std::string_view path, bool loop);
  void SetSize(float width, float height) { SetContentSize({width, height}); }
};
