/*
 * Shows one picture, looked up by path in SetPicture, where the path setters end. Draw works out
 * the area and sets grey and blend around the virtual DrawPicture, so a subclass changes only how
 * the picture is laid on. With no picture nothing is drawn.
 */
#include "engine/nodes/CZAVSprite.h"

#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"

CZAVSprite::CZAVSprite(std::string_view path) { SetPicture(path); }

std::shared_ptr<CZAVSprite> CZAVSprite::CreateSpriteBySpriteNameUsingBatch(std::string_view frameName) {
  return std::make_shared<CZAVSprite>(frameName);
}

void CZAVSprite::SetPicture(std::string_view newPath) {
  if (newPath == path) return;
  path = newPath;
  picture = path.empty() ? nullptr : &The<Pictures>().Find(path);
  // Calls the base class, because the override here would set sized, and the next picture could no
  // longer bring its own size.
  if (!sized) CZAVNode::SetContentSize(picture ? picture->size : Size{});
  Redraw();
}

void CZAVSprite::SetSpriteFilePathRelative(std::string_view newPath, bool isGrey) {
  SetPicture(newPath);
  SetIsGrey(isGrey);
}

void CZAVSprite::SetIsGrey(bool on) {
  if (on == grey) return;
  grey = on;
  Redraw();
}

void CZAVSprite::SetFlipX(bool on) {
  flipX = on;
  Redraw();
}

void CZAVSprite::SetBlend(Blend newBlend) {
  blend = newBlend;
  Redraw();
}

void CZAVSprite::SetContentSize(Size newSize) {
  sized = true;
  CZAVNode::SetContentSize(newSize);
}

void CZAVSprite::Draw(Canvas& canvas, const Affine& toStage, Colour tint) {
  if (!picture) return;
  const Size size = GetContentSize();
  // Flipped, the area starts at the right edge and runs back: 100 wide gives x 100 and width -100.
  const Rect area{flipX ? size.width : 0, 0, flipX ? -size.width : size.width, size.height};
  if (grey) canvas.SetGrey(true);
  if (blend != Blend::Alpha) canvas.SetBlend(blend);
  DrawPicture(canvas, toStage, area, tint);
  if (blend != Blend::Alpha) canvas.SetBlend(Blend::Alpha);
  if (grey) canvas.SetGrey(false);
}

void CZAVSprite::DrawPicture(Canvas& canvas, const Affine& toStage, const Rect& area, Colour tint) {
  canvas.DrawPicture(*picture, toStage, area, tint);
}
