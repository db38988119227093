#include "engine/nodes/CZAVParticleNode.h"

CZAVParticleNode::CZAVParticleNode() : TimedAnimation(3, {240, 240}) { SetAnchorPoint({0.5F, 0.5F}); }

std::shared_ptr<CZAVParticleNode> CZAVParticleNode::CreateFromPlistRelativePath(std::string_view path) {
  auto particles = std::make_shared<CZAVParticleNode>();
  particles->SetPath(path);
  particles->Play();
  return particles;
}
