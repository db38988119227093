#pragma once

#include <memory>

#include "engine/base/Geometry.h"

class SdlCanvas;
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
  void Open(SDL_Renderer* newRenderer);
  void Close();
  /// Reads the size of the output anew.
  void FitStage();
  /// The device has lost what was drawn into textures.
  void ForgetTextures();
  SDL_Renderer* GetRenderer() const { return renderer; }
  Point ToStage(Point pixel) const;
  Rect ToPixels(const Rect& stage) const;

 private:
  SDL_Renderer* renderer = nullptr;
  std::unique_ptr<SdlCanvas> canvas;
  float scale = 1;
  Rect place;  // of the stage, in pixels
};
