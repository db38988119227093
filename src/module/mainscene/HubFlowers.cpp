#include "module/mainscene/HubMarks.h"

void HubMarks::DropPetals() {
  petals = CZAVParticleNode::CreateFromPlistRelativePath("MIRELOT_M_RES/image/partile/flower_init.plist");
  petals->SetRepeats(true);
  petals->Play();
  petals->SetPosition(320, 960);
  SetSystemFlowerLayer(!scene.isFlowerPlaying);
  scene.GetView()->AddChild(petals);
}

void HubMarks::SetSystemFlowerLayer(bool show) {
  if (petals) petals->SetVisible(show);
}

void HubMarks::ClearEffectHandler() {
  const NodePtr flowerLayer = scene.FindNode("FlowerLayer"), fireworkLayer = scene.FindNode("FireworkLayer");
  if (flowerLayer) flowerLayer->RemoveAllChildren();
  if (!fireworkLayer) return;
  fireworkLayer->StopAllActions();
  fireworkLayer->RemoveAllChildren();
}
