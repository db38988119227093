#pragma once

#include <string>

#include "engine/window/Screen.h"

/// A screen in memory, for tests, step files and pictures of the game. It needs no display.
class HeadlessScreen final : public Screen {
 public:
  /// In pixels; the size of the stage shows one pixel for each point.
  explicit HeadlessScreen(Size size = {640, 960});

  /// False when the file cannot be written.
  bool SavePng(const std::string& path) const;
  /// Draws all of it anew, as when a window comes into view again.
  void Renew();
  /// What was last drawn.
  const SDL_Surface& GetPixels() const { return *GetPicture(); }
  /// The same at a place of the stage.
  Colour ColourAt(Point stage) const;

 private:
  Size size;

  Size GetPixelSize() const override { return size; }
};
