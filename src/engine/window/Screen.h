#pragma once

#include <memory>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/graphics/Surface.h"

class SdlCanvas;
struct SDL_Rect;
struct SDL_Renderer;

/// Where the stage is shown: a window, or a picture in memory for tests and step files. The stage is as large
/// as fits; around it the hall goes on.
class Screen {
 public:
  virtual ~Screen();
  Screen(const Screen&) = delete;
  Screen& operator=(const Screen&) = delete;

  /// Draws the stage if something on it has changed; true when it did.
  bool Refresh();

  /// Pixels to a point of the stage.
  float GetScale() const { return scale; }

 protected:
  Screen();
  /// Without a renderer, thus without graphics hardware, the game is drawn into memory.
  void Open(SDL_Renderer* newRenderer);
  void Close();
  virtual Size GetPixelSize() const = 0;
  /// Reads the size anew, and draws all of it.
  void FitStage();
  /// Brings the parts that have changed from memory to where they are seen.
  virtual void Show(const std::vector<SDL_Rect>& /*parts*/) {}
  /// The device has lost what was drawn into textures.
  void ForgetTextures();
  SDL_Renderer* GetRenderer() const { return renderer; }
  SDL_Surface* GetPicture() const { return picture.get(); }
  Point ToStage(Point pixel) const;
  Rect ToPixels(const Rect& stage) const;

 private:
  SDL_Renderer* renderer = nullptr;
  std::unique_ptr<SdlCanvas> canvas;
  Surface picture;  // in memory
  Size size;        // in pixels, as all of it was last fitted
  float scale = 1;
  Rect place;  // of the stage, in pixels
};
