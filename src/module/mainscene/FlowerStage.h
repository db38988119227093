#pragma once

class CZAVNode;

/// The main scene's part in flowers and fireworks. Their layers are its nodes "FlowerLayer" and
/// "FireworkLayer".
struct FlowerStage {
  virtual ~FlowerStage() = default;
  /// The board for messages. Its first child is its own.
  virtual CZAVNode* GetFlowerNode() = 0;
  /// The petals that fall while nothing else does.
  virtual void SetSystemFlowerLayer(bool show) = 0;

  bool isFlowerPlaying = false;
};
