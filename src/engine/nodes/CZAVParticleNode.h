#pragma once

#include "engine/nodes/TimedAnimation.h"

struct Drift;

/// A particle effect: falling petals, a burst out of a box. It starts by itself.
class CZAVParticleNode : public TimedAnimation {
 public:
  explicit CZAVParticleNode(double seconds = 3);
  static std::shared_ptr<CZAVParticleNode> CreateFromPlistRelativePath(std::string_view path);

  void Reset() { Play(); }
  void Stop() { End(); }

 protected:
  void DrawMoment(Canvas& canvas, const Affine& toStage, Colour tint, float moment) override;

 private:
  const Drift* drift = nullptr;  // what it scatters, if not sparks
};
