#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/nodes/CZAVNode.h"

/// A picture: a file of the resources, a downloaded file, or a frame of a sheet. Its content size is the
/// picture's own unless one was set; then the picture fills it.
class CZAVSprite : public CZAVNode {
 public:
  explicit CZAVSprite(std::string_view path = {});
  static std::shared_ptr<CZAVSprite> CreateSpriteBySpriteNameUsingBatch(std::string_view frameName);

  void SetSpriteFilePathRelative(std::string_view path) { SetPicture(path); }
  void SetSpriteFilePathRelative(std::string_view path, bool grey);
  void SetSpriteFilePathFull(std::string_view path) { SetPicture(path); }
  void SetSpriteNameUsingBatch(std::string_view frameName) { SetPicture(frameName); }
  /// The path or frame name of what it shows, "" for nothing.
  const std::string& GetPicturePath() const { return path; }

  void SetIsGrey(bool on);
  bool GetIsGrey() const { return grey; }
  void SetFlipX(bool on);
  void SetBlend(Blend newBlend);

  void SetContentSize(Size newSize) override;
  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 protected:
  virtual void DrawPicture(Canvas& canvas, const Affine& toStage, const Rect& area, Colour tint);
  const Picture* GetPicture() const { return picture; }

 private:
  std::string path;
  const Picture* picture = nullptr;
  Blend blend = Blend::Alpha;
  bool sized = false;
  bool grey = false;
  bool flipX = false;

  void SetPicture(std::string_view newPath);
};
