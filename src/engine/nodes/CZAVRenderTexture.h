#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/nodes/CZAVNode.h"

class DrawingRecord;

/// A picture that other nodes are drawn into: snapshots, white silhouettes, veils with a hole. It keeps how
/// they looked when they were drawn, and stands upright by itself.
class CZAVRenderTexture : public CZAVNode {
 public:
  explicit CZAVRenderTexture(Size size);
  ~CZAVRenderTexture() override;

  /// The node alone, at its present scale.
  static std::shared_ptr<CZAVRenderTexture> Snapshot(CZAVNode& node);

  /// A colour without opacity clears the area.
  void Fill(const Rect& area, Colour colour, Blend blend = Blend::Alpha);
  /// All that is drawn so far, in one colour and with its own opacity.
  void MakeSilhouette(Colour colour = {});

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 private:
  struct Drawing;
  std::shared_ptr<Drawing> drawing;
};
