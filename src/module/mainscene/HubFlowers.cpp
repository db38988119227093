/*
 * Adds a repeating petal effect to the scene's view five seconds after it is asked for, and
 * empties the gift and firework layers on demand. Until the effect exists, SetSystemFlowerLayer
 * does nothing.
 */
#include "module/mainscene/HubFlowers.h"

#include "module/mainscene/HubScene.h"

HubFlowers::HubFlowers(HubScene& scene)
    : scene(scene),
      board(scene, "sp_flower_board"),
      flowerLayer(scene, "FlowerLayer"),
      fireworkLayer(scene, "FireworkLayer") {}

void HubFlowers::PlaySystemFlowerHandle() {
  scene.After(5s, [this] { DelayPlaySystemFlowerHandler(); });
}

void HubFlowers::DelayPlaySystemFlowerHandler() {
  sys_flower_partical =
      CZAVParticleNode::CreateFromPlistRelativePath("MIRELOT_M_RES/image/partile/flower_init.plist");
  sys_flower_partical->SetRepeats(true);
  sys_flower_partical->Play();
  sys_flower_partical->SetPosition(320, 960);
  // Flowers may have begun to play during the delay, when there were no petals to hide, so the
  // scene's flag is read here.
  SetSystemFlowerLayer(!scene.isFlowerPlaying);
  scene.GetView()->AddChild(sys_flower_partical);
}

void HubFlowers::SetSystemFlowerLayer(bool show) {
  if (sys_flower_partical) sys_flower_partical->SetVisible(show);
}

void HubFlowers::ClearEffectHandler() {
  fireworkLayer->StopAllActions();
  fireworkLayer->RemoveAllChildren();
  flowerLayer->RemoveAllChildren();
}
