#pragma once

#include <memory>

#include "engine/nodes/CZAVParticleNode.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// The petals that always drift over the palace, and the layers on which flower gifts and fireworks play.
class HubFlowers {
 public:
  explicit HubFlowers(HubScene& scene);
  /// The petals come a little after the scene.
  void PlaySystemFlowerHandle();
  void SetSystemFlowerLayer(bool show);
  CZAVNode* GetFlowerNode() { return &*board; }
  void ClearEffectHandler();

 private:
  HubScene& scene;
  Child<CZAVNode> board, flowerLayer, fireworkLayer;
  std::shared_ptr<CZAVParticleNode> sys_flower_partical;

  void DelayPlaySystemFlowerHandler();
};
