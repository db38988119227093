/*
 * Keeps each drawing call as a closure, in the order of the calls, and runs them later on another
 * canvas. Blend, grey, clips and targets are steps like the pictures, so each picture meets the
 * same state again when played. Pictures and render targets are held by reference and must outlive
 * the record; everything else is copied into the step.
 */
#include "engine/nodes/DrawingRecord.h"

#include "engine/graphics/TextLayout.h"

void DrawingRecord::PlayOn(Canvas& canvas) const {
  // The steps stay, so a record can be played many times, with the matrices it was given while
  // recording. The canvas must not be this record, whose list would grow during the loop.
  for (const auto& step : steps) step(canvas);
}

void DrawingRecord::DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area,
                                Colour tint) {
  Add([=, &picture](Canvas& canvas) { canvas.DrawPicture(picture, toStage, area, tint); });
}

void DrawingRecord::DrawPart(const Picture& picture, const Rect& part, const Affine& toStage,
                             const Rect& area, Colour tint) {
  Add([=, &picture](Canvas& canvas) { canvas.DrawPart(picture, part, toStage, area, tint); });
}

void DrawingRecord::DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area,
                                  Rect margins, Colour tint) {
  Add([=, &picture](Canvas& canvas) { canvas.DrawNineSlice(picture, toStage, area, margins, tint); });
}

void DrawingRecord::DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) {
  // The whole layout is copied, so the caller may change or drop its own afterwards.
  Add([=](Canvas& canvas) { canvas.DrawText(text, toStage, corner, tint); });
}

void DrawingRecord::FillRect(const Affine& toStage, const Rect& area, Colour colour) {
  Add([=](Canvas& canvas) { canvas.FillRect(toStage, area, colour); });
}

void DrawingRecord::SetBlend(Blend blend) {
  Add([=](Canvas& canvas) { canvas.SetBlend(blend); });
}

void DrawingRecord::SetGrey(bool grey) {
  Add([=](Canvas& canvas) { canvas.SetGrey(grey); });
}

void DrawingRecord::PushClip(const Affine& toStage, const Rect& area) {
  Add([=](Canvas& canvas) { canvas.PushClip(toStage, area); });
}

void DrawingRecord::PopClip() {
  Add([](Canvas& canvas) { canvas.PopClip(); });
}

void DrawingRecord::BeginTarget(RenderTarget& target) {
  Add([&target](Canvas& canvas) { canvas.BeginTarget(target); });
}

void DrawingRecord::EndTarget() {
  Add([](Canvas& canvas) { canvas.EndTarget(); });
}
