/*
 * Collects drawing in a record and plays it into a target when the picture itself is drawn.
 * Snapshot and Fill only write to the record; Draw has PaintOn replay it if the target is not yet
 * painted. Record and target live in one shared Drawing, which may outlast the node.
 */
#include "engine/nodes/CZAVRenderTexture.h"

#include <cmath>

#include "engine/graphics/RenderTarget.h"
#include "engine/nodes/DrawingRecord.h"

struct CZAVRenderTexture::Drawing {
  explicit Drawing(Size size) : target(size) {}
  RenderTarget target;
  DrawingRecord record;

  /// Nodes are drawn into it at any time, the canvas paints only in its frames.
  void PaintOn(Canvas& canvas) {
    if (target.isPainted) return;
    canvas.BeginTarget(target);
    record.PlayOn(canvas);
    canvas.EndTarget();
  }
};

CZAVRenderTexture::CZAVRenderTexture(Size size) : drawing(std::make_shared<Drawing>(size)) {
  SetContentSize(size);
}
CZAVRenderTexture::~CZAVRenderTexture() = default;

std::shared_ptr<CZAVRenderTexture> CZAVRenderTexture::Snapshot(CZAVNode& node) {
  const Size size{node.GetContentSize().width * std::abs(node.GetScaleX()),
                  node.GetContentSize().height * std::abs(node.GetScaleY())};
  auto picture = std::make_shared<CZAVRenderTexture>(size);
  const Affine& place = node.ToParent();
  // Takes away the node's offset in its parent, so that it lands at the corner of the picture.
  node.Visit(picture->drawing->record, {1, 0, 0, 1, -place.tx, -place.ty}, {});
  return picture;
}

void CZAVRenderTexture::Fill(const Rect& area, Colour colour, Blend blend) {
  DrawingRecord& record = drawing->record;
  // Blending a colour without opacity would change nothing, so clearing has to replace what is
  // there.
  record.SetBlend(colour.a == 0 ? Blend::Replace : blend);
  record.FillRect({}, area, colour);
  record.SetBlend(Blend::Alpha);
  // Makes the next PaintOn play the record again, this fill included.
  drawing->target.isPainted = false;
  Redraw();
}

void CZAVRenderTexture::MakeSilhouette(Colour colour) {
  Fill({0, 0, GetContentSize().width, GetContentSize().height}, colour, Blend::Recolour);
}

void CZAVRenderTexture::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  // Drawn into another picture, this one is painted with it, and may be gone by then.
  if (auto* record = dynamic_cast<DrawingRecord*>(&canvas))
    record->Add([kept = drawing](Canvas& real) { kept->PaintOn(real); });
  else
    drawing->PaintOn(canvas);
  const Size size = GetContentSize();
  canvas.DrawPicture(drawing->target.GetPicture(), toStage, {0, 0, size.width, size.height}, tint);
}
