/*
 * Replaces the drawing step of CZAVSprite with a nine-slice one, so grey, blend and flip still
 * apply.
 */
#include "engine/nodes/CZAVSprite9.h"

void CZAVSprite9::SetMargins(Rect newMargins) {
  margins = newMargins;
  Redraw();
}

void CZAVSprite9::DrawPicture(Canvas& canvas, const Affine& toStage, const Rect& area, Colour tint) {
  canvas.DrawNineSlice(*GetPicture(), toStage, area, margins, tint);
}
