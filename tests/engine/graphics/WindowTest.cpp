/*
 * Pushes hand-made SDL events into the queue and reads what Window::HandleInput makes of them.
 * Notes writes down the calls it receives in one string, so that their order is checked along with
 * their content. HandleInput returns false once a quit event has come. The clipboard test goes
 * through Keyboard instead, during the life of a window and after it.
 */
#include "engine/window/Window.h"

#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <SDL.h>

#include <cstring>

#include "engine/base/Game.h"

namespace {

/// A window of SDL's own pretended display.
class WindowTest : public testing::Test {
 protected:
  struct Notes final : InputSink {
    std::string all;
    void TouchDown(Point at) override { all += fmt::format("down {:.0f},{:.0f} ", at.x, at.y); }
    void TouchMove(Point at) override { all += fmt::format("move {:.0f},{:.0f} ", at.x, at.y); }
    void Text(std::string_view text) override { all += fmt::format("text {} ", text); }
    void Composition(std::string_view text, int caret) override {
      all += fmt::format("composing {} {} ", text, caret);
    }
    void EditKey(::EditKey, bool, bool control) override { all += control ? "control+key " : "key "; }
    void BackKey() override { all += "back "; }
  };

  Game game;
  Notes notes;

  // This has to happen before a test builds its Window, since SDL chooses the video driver when
  // video starts. The 1 overwrites a value that is already set.
  WindowTest() { SDL_setenv("SDL_VIDEODRIVER", "dummy", 1); }

  static void Happen(const SDL_Event& event) {
    SDL_Event copy = event;
    SDL_PushEvent(&copy);
  }
  static void Press(SDL_Keycode key, int modifiers = 0) {
    SDL_Event event{};
    event.key.type = SDL_KEYDOWN;
    event.key.keysym.sym = key;
    event.key.keysym.mod = static_cast<Uint16>(modifiers);
    Happen(event);
  }
  static void Compose(const char* text, int letters) {
    SDL_Event event{};
    event.edit.type = SDL_TEXTEDITING;
    // SDL's text field is an array of fixed size, so the text must fit into it with its closing
    // zero.
    std::strcpy(event.edit.text, text);
    event.edit.start = letters;
    Happen(event);
  }
};

TEST_F(WindowTest, TranslatesWhatThePlayerDoes) {
  Window window("Palace");
  // Empties the queue of what opening the window has put there, so that the notes hold just the
  // events below.
  window.HandleInput(notes, 0);
  notes.all.clear();

  SDL_Event mouse{};
  mouse.button.type = SDL_MOUSEBUTTONDOWN;
  mouse.button.button = SDL_BUTTON_LEFT;
  // Events carry window pixels counted from the top, the sink gets game units counted from the
  // bottom: 860 arrives as 100, or 101 after rounding.
  mouse.button.x = static_cast<int>(320 * window.GetScale());
  mouse.button.y = static_cast<int>(860 * window.GetScale());
  Happen(mouse);
  Press(SDLK_ESCAPE);
  Press(SDLK_v, KMOD_LCTRL);
  Press(SDLK_v);  // a letter: it arrives as text
  EXPECT_TRUE(window.HandleInput(notes, 0));
  EXPECT_THAT(notes.all, testing::MatchesRegex("down 320,10[01] back control.key "));

  SDL_Event quit{};
  quit.type = SDL_QUIT;
  Happen(quit);
  EXPECT_FALSE(window.HandleInput(notes, 0));
}

TEST_F(WindowTest, KeysBelongToTheInputMethodWhileItComposes) {
  Window window("Palace");
  The<Keyboard>().SetCaretRect(Rect{100, 100, 2, 24});
  window.HandleInput(notes, 0);
  notes.all.clear();
  Compose("静f", 1);
  Press(SDLK_BACKSPACE);
  Compose("", 0);
  Press(SDLK_BACKSPACE);
  window.HandleInput(notes, 0);
  // The event counts letters but the sink gets bytes: one letter before the caret, "静", makes 3.
  // The first backspace is swallowed; the empty composition ends the composing, and the second one
  // comes through.
  EXPECT_EQ(notes.all, "composing 静f 3 composing  0 key ");
}

TEST_F(WindowTest, TheClipboardIsTheDevicesWhileThereIsAWindow) {
  {
    Window window("Palace");
    SDL_SetClipboardText("静妃");
    EXPECT_EQ(The<Keyboard>().GetClipboard(), "静妃");
    The<Keyboard>().SetClipboard("Lady Wen");
  }
  EXPECT_EQ(The<Keyboard>().GetClipboard(), "Lady Wen");
}

}  // namespace
