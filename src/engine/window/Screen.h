#pragma once

class Canvas;

/// Where the stage is shown: a window, or a picture in memory for tests and step files.
class Screen {
 public:
  virtual ~Screen() = default;

  virtual Canvas& GetCanvas() = 0;
  /// Pixels to a point of the stage.
  virtual float GetScale() const = 0;
  /// Draws the stage if something on it changed; true when it did.
  bool Refresh();

 protected:
  virtual void BeginFrame() = 0;
  virtual void Present() = 0;
};
