#pragma once

#include "engine/nodes/TimedAnimation.h"

/// A particle effect: falling petals, a burst out of a box. It starts by itself.
class CZAVParticleNode : public TimedAnimation {
 public:
  CZAVParticleNode();
  static std::shared_ptr<CZAVParticleNode> CreateFromPlistRelativePath(std::string_view path);

  void Reset() { Play(); }
  void Stop() { End(); }
};
