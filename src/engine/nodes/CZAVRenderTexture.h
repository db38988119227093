#pragma once

#include <vector>

#include "engine/graphics/Canvas.h"
#include "engine/nodes/CZAVNode.h"

class DrawingRecord;
class RenderTarget;

/// A picture that other nodes are drawn into: snapshots, white silhouettes, veils with a hole. It keeps how
/// they looked when they were drawn into it, and stands upright by itself.
class CZAVRenderTexture : public CZAVNode {
 public:
  explicit CZAVRenderTexture(Size size);
  ~CZAVRenderTexture() override;

  /// The node as a picture of its own, at its present scale.
  static std::shared_ptr<CZAVRenderTexture> Snapshot(CZAVNode& node);

  /// At the node's own place, taken from this picture's lower left corner.
  void Draw(CZAVNode& node, Blend blend = Blend::Alpha);
  void Fill(Colour colour, Blend blend = Blend::Alpha);
  void Clear();
  void SetFlipY(bool on);

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  std::unique_ptr<DrawingRecord> record;
  std::unique_ptr<RenderTarget> target;
  bool flipY = false;
  bool stale = true;
};
