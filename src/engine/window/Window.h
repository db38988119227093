#pragma once

#include <optional>
#include <string>

#include "engine/window/Input.h"
#include "engine/window/Screen.h"

struct SDL_Window;
struct SDL_TouchFingerEvent;
union SDL_Event;

/// The game's window. Mouse and fingers are touches, the wheel scrolls, Escape is the back key; letters
/// arrive through the device's input methods while a text field has the focus.
class Window final : public Screen {
 public:
  /// On the display, in its units. Without a place the window takes the middle, as large as fits well. Throws
  /// with one clear line when there is no display.
  explicit Window(const std::string& title, const std::optional<Rect>& place = {});
  ~Window() override;

  /// Passes on what the player has done. When nothing has happened yet, waits for it, at most the given
  /// time. False when the player has closed the window.
  bool HandleInput(InputSink& sink, int milliseconds);
  Rect GetPlace() const;
  /// Not while it is minimised, or the whole game in the background.
  bool IsInView() const;

 private:
  SDL_Window* window = nullptr;
  bool closed = false;
  bool isComposing = false;
  bool isFingerTold = false;  // the next finger event repeats what came as the mouse

  Size GetPixelSize() const override;
  void Show(const std::vector<SDL_Rect>& parts) override;
  void Handle(const SDL_Event& event, InputSink& sink);
  void HandleKey(const SDL_Event& event, InputSink& sink);
  void HandleComposition(const char* text, int caret, InputSink& sink);
  /// Opens or closes the input methods, their candidates beside the caret.
  void FollowCaret();
  Point FromMouse(int x, int y) const;
  Point FromFinger(const SDL_TouchFingerEvent& finger) const;
};
