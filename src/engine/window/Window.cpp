/*
 * Connects the game to an SDL window: it opens one, chooses between a renderer and drawing in
 * memory, and turns SDL events into calls of an InputSink. The loop calls HandleInput, which waits
 * for events and passes them on one by one. The Keyboard service shares the caret and clipboard
 * with the text fields; a caret that moves comes back through FollowCaret, which switches text
 * input on and off.
 */
#include "engine/window/Window.h"

#include <fmt/format.h>
#include <SDL.h>

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <stdexcept>
#include <string_view>
#include <system_error>
#include <utility>

#include "engine/audio/Audio.h"
#include "engine/base/Game.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Utf8.h"
#include "engine/window/ApplicationHooks.h"

namespace {

/// SDL draws into the void when it finds no display, unless it was asked to.
bool IsUnseen() {
  // The hint also answers from the environment variable, so a driver chosen in either way counts
  // as asked for.
  const std::string_view driver = SDL_GetCurrentVideoDriver();
  return (driver == "offscreen" || driver == "dummy") && !SDL_GetHint(SDL_HINT_VIDEODRIVER);
}

/// False where there is certainly none. To make a renderer only to learn that would load the whole emulation.
bool MayHaveGraphicsHardware() {
  // Only Linux is looked at more closely; elsewhere hardware is assumed and the renderer has to
  // prove itself.
  if (std::strcmp(SDL_GetPlatform(), "Linux") != 0) return true;
  // With an error code a missing folder simply yields no entries instead of throwing.
  std::error_code none;
  for (const auto& device : std::filesystem::directory_iterator("/dev/dri", none))
    if (device.path().filename().native().starts_with("renderD")) return true;
  return std::filesystem::exists("/dev/nvidiactl", none) ||
         std::filesystem::exists("/dev/dxg", none);  // that of the Windows around it
}

/// Whether the graphics hardware is only an emulation, as on most virtual machines.
bool IsEmulated() {
  using GetText = const char* (*)(unsigned);
  constexpr unsigned nameOfRenderer = 0x1F01;
  const auto getText = reinterpret_cast<GetText>(SDL_GL_GetProcAddress("glGetString"));
  // Without a current OpenGL context there is no name to ask for, and the renderer counts as real.
  const char* name = getText && SDL_GL_GetCurrentContext() ? getText(nameOfRenderer) : nullptr;
  return name && (std::strstr(name, "llvmpipe") || std::strstr(name, "softpipe"));
}

/// Nothing where pixels are drawn without graphics hardware: the game does that itself in less time.
SDL_Renderer* MakeRenderer(SDL_Window* window) {
  const bool isWanted = SDL_GetHint(SDL_HINT_RENDER_DRIVER) != nullptr;
  if (isWanted || MayHaveGraphicsHardware()) {
    SDL_Renderer* const renderer =
        SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    // A renderer that was asked for by hint is kept even if it is emulated. A null here is no
    // failure yet: the constructor then tries the window's surface.
    if (!renderer || isWanted || !IsEmulated()) return renderer;
    SDL_DestroyRenderer(renderer);
  }
  // Wayland takes pixels only by way of that emulation.
  const bool takesPixels = std::strcmp(SDL_GetCurrentVideoDriver(), "wayland") != 0;
  // Has to be set before the first SDL_GetWindowSurface, which the constructor calls right after
  // this.
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, takesPixels ? "0" : "1");
  return nullptr;
}

SDL_Rect MiddleOfDisplay() {
  // These numbers stand in when SDL cannot tell the bounds.
  SDL_Rect desktop{0, 0, 1280, 1080};
  SDL_GetDisplayUsableBounds(0, &desktop);
  // Dividing by three first keeps the window at exactly 2 to 3, like the stage. A desktop of 1920
  // x 1080 gives min(918, 2880) / 3 = 306, thus 612 x 918.
  const int third = std::min(desktop.h * 85 / 100, desktop.w * 3 / 2) / 3;  // without a bar beside the stage
  return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, third * 2, third * 3};
}

SDL_Rect ToWhole(const Rect& place) {
  return {static_cast<int>(place.x), static_cast<int>(place.y), static_cast<int>(place.width),
          static_cast<int>(place.height)};
}

}  // namespace

Window::Window(const std::string& title, const std::optional<Rect>& place) {
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  // Lets long compositions arrive whole as SDL_TEXTEDITING_EXT, whose text Handle must free.
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
    throw std::runtime_error(fmt::format("No display for the game's window: {}.", SDL_GetError()));
  if (IsUnseen()) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    const char* const display = std::getenv("DISPLAY");
    throw std::runtime_error(fmt::format("No display for the game's window: nothing answers at DISPLAY={}.",
                                         display ? display : ""));
  }

  const SDL_Rect area = place ? ToWhole(*place) : MiddleOfDisplay();
  window = SDL_CreateWindow(title.c_str(), area.x, area.y, area.w, area.h,
                            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  SDL_Renderer* renderer = window ? MakeRenderer(window) : nullptr;
  // Without a renderer the window must at least offer a surface, since Show copies the picture
  // there.
  if (!renderer && !(window && SDL_GetWindowSurface(window))) {
    // The message is copied before the cleanup, which may replace it. The destructor does not run
    // when a constructor throws, so window and subsystem are given back here.
    const std::string problem = SDL_GetError();
    if (window) SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw std::runtime_error(fmt::format("The game's window cannot be opened: {}.", problem));
  }
  const Surface icon = The<Pictures>().Find("theme/icon").Paint(1);
  SDL_SetWindowIcon(window, icon.get());
  SDL_SetWindowMinimumSize(window, 240, 360);
  // SDL may start with text input on, though no field has the focus yet; FollowCaret turns it on
  // when a caret appears.
  SDL_StopTextInput();
  // Only now, as Open asks GetPixelSize, which needs the window.
  Open(renderer);

  auto& keyboard = The<Keyboard>();
  // This one holds the window's address, so the destructor must take it back before the window is
  // gone.
  keyboard.caretMoved = [this] { FollowCaret(); };
  keyboard.writeClipboard = [](const std::string& text) { SDL_SetClipboardText(text.c_str()); };
  keyboard.readClipboard = [] {
    char* text = SDL_GetClipboardText();
    const std::string copy = text ? text : "";
    // SDL hands over the text as memory of its own, to be freed by the caller once it is copied.
    SDL_free(text);
    return copy;
  };
}

Window::~Window() {
  auto& keyboard = The<Keyboard>();
  keyboard.caretMoved = nullptr;
  keyboard.writeClipboard = nullptr;
  keyboard.readClipboard = nullptr;
  // The renderer belongs to the window and must go before it. The base class closes again later
  // and finds nothing.
  Close();
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Window::HandleInput(InputSink& sink, int milliseconds) {
  SDL_Event event;
  // Waits for the first event alone, at most so many milliseconds; the others that are queued
  // follow without a wait. After SDL_QUIT the rest is still handled before false is returned.
  for (bool some = SDL_WaitEventTimeout(&event, milliseconds); some; some = SDL_PollEvent(&event))
    Handle(event, sink);
  return !closed;
}

Rect Window::GetPlace() const {
  SDL_Rect place;
  SDL_GetWindowPosition(window, &place.x, &place.y);
  SDL_GetWindowSize(window, &place.w, &place.h);
  return {static_cast<float>(place.x), static_cast<float>(place.y), static_cast<float>(place.w),
          static_cast<float>(place.h)};
}

Size Window::GetPixelSize() const {
  // One pixel each way when there is neither output nor surface, so that FollowCaret does not
  // divide by zero.
  int width = 1, height = 1;
  if (GetRenderer()) {
    SDL_GetRendererOutputSize(GetRenderer(), &width, &height);
  } else if (const SDL_Surface* surface = SDL_GetWindowSurface(window)) {
    width = surface->w;
    height = surface->h;
  }
  return {static_cast<float>(width), static_cast<float>(height)};
}

void Window::Show(const std::vector<SDL_Rect>& parts) {
  // Asked for each time, because SDL replaces the surface when the window changes its size.
  SDL_Surface* const surface = SDL_GetWindowSurface(window);
  std::vector<SDL_Rect> shown = parts;
  for (std::size_t i = 0; i < parts.size(); ++i)  // SDL leaves in the second one what lies within the window
    SDL_BlitSurface(GetPicture(), &parts[i], surface, &shown[i]);
  SDL_UpdateWindowSurfaceRects(window, shown.data(), static_cast<int>(shown.size()));
}

bool Window::IsInView() const {
  return (SDL_GetWindowFlags(window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED)) == 0;
}

// The mouse reports places of the window, which may count fewer units than it has pixels.
Point Window::FromMouse(int x, int y) const {
  int width = 1, height = 1;
  SDL_GetWindowSize(window, &width, &height);
  const Size pixels = GetPixelSize();
  // A window 640 units wide with 1280 pixels turns a mouse at x 100 into pixel 200.
  return ToStage({static_cast<float>(x) * pixels.width / static_cast<float>(width),
                  static_cast<float>(y) * pixels.height / static_cast<float>(height)});
}

/// Fingers report parts of the window.
Point Window::FromFinger(const SDL_TouchFingerEvent& finger) const {
  const Size pixels = GetPixelSize();
  return ToStage({finger.x * pixels.width, finger.y * pixels.height});
}

void Window::FollowCaret() {
  const std::optional<Rect>& caret = The<Keyboard>().GetCaretRect();
  if (!caret) {
    // An unfinished composition may end without a further event; if this stayed true, HandleKey
    // would go on dropping every key.
    isComposing = false;
    return SDL_StopTextInput();
  }
  int width = 1;
  SDL_GetWindowSize(window, &width, nullptr);
  // The way back from pixels to window units: 640 units over 1280 pixels give 0.5, so a caret at
  // pixel 200 is reported at 100.
  const float unit = static_cast<float>(width) / GetPixelSize().width;
  const Rect pixels = ToPixels(*caret);
  const auto whole = [=](float length) { return static_cast<int>(length * unit); };
  // A thin caret could round down to no width at all.
  const SDL_Rect area{whole(pixels.x), whole(pixels.y), std::max(1, whole(pixels.width)),
                      whole(pixels.height)};
  SDL_SetTextInputRect(&area);
  // Not started again while it is active; a caret that moves only updates the rectangle.
  if (!SDL_IsTextInputActive()) SDL_StartTextInput();
}

void Window::Handle(const SDL_Event& event, InputSink& sink) {
  switch (event.type) {
    case SDL_QUIT:
      closed = true;
      break;
    case SDL_WINDOWEVENT:
      // Any window event may have hidden the window or brought it back, so the sound is told after
      // each of them.
      The<Audio>().SetHidden(!IsInView());
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
        FitStage();
        // The caret keeps its place on the stage, but its pixels have moved with the new scale.
        if (The<Keyboard>().GetCaretRect()) FollowCaret();
      }
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED) FitStage();  // its pixels may be lost
      break;
    case SDL_RENDER_TARGETS_RESET:
    case SDL_RENDER_DEVICE_RESET:
      ForgetTextures();
      break;

    case SDL_APP_DIDENTERBACKGROUND:
      if (const auto& hook = The<ApplicationHooks>().applicationDidEnterBackground) hook();
      break;
    case SDL_APP_WILLENTERFOREGROUND:
      if (const auto& hook = The<ApplicationHooks>().applicationWillEnterForeground) hook();
      break;

    // The first finger arrives as a mouse too.
    case SDL_MOUSEBUTTONDOWN:
      // SDL sends the first finger's mouse event just before its finger event. This remembers that
      // the touch has been told, and the SDL_FINGERDOWN that follows uses it up; a second finger
      // has no mouse event and so counts as a further touch.
      isFingerTold = event.button.which == SDL_TOUCH_MOUSEID;
      if (event.button.button == SDL_BUTTON_LEFT) sink.TouchDown(FromMouse(event.button.x, event.button.y));
      break;
    case SDL_MOUSEMOTION:
      // Moves without the left button held are no touch and are dropped.
      if (event.motion.state & SDL_BUTTON_LMASK) sink.TouchMove(FromMouse(event.motion.x, event.motion.y));
      break;
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT) sink.TouchUp(FromMouse(event.button.x, event.button.y));
      break;
    case SDL_FINGERDOWN:
      if (!std::exchange(isFingerTold, false)) sink.FurtherTouchDown(FromFinger(event.tfinger));
      break;
    case SDL_MOUSEWHEEL:
      sink.Wheel(FromMouse(event.wheel.mouseX, event.wheel.mouseY), event.wheel.preciseY);
      break;

    case SDL_TEXTINPUT:
      // Finished text ends the composition, so that keys reach the field again.
      isComposing = false;
      sink.Text(event.text.text);
      break;
    case SDL_TEXTEDITING:
      HandleComposition(event.edit.text, event.edit.start, sink);
      break;
    case SDL_TEXTEDITING_EXT:
      HandleComposition(event.editExt.text, event.editExt.start, sink);
      // The receiver owns this text. The sink was given only a view of it, which must not be kept
      // beyond the call.
      SDL_free(event.editExt.text);
      break;
    case SDL_KEYDOWN:
      HandleKey(event, sink);
      break;
    default:
      break;
  }
}

void Window::HandleComposition(const char* text, int caret, InputSink& sink) {
  const std::string_view letters = text;
  std::size_t bytes = 0;  // the event counts letters
  // Walks letter by letter to turn the caret into bytes: after two letters of two bytes each it
  // stands at 4. A caret beyond the text stops at its end.
  for (int letter = 0; letter < caret && bytes < letters.size(); ++letter) NextLetter(letters, bytes);
  // An empty text means that the input method has finished or given up.
  isComposing = !letters.empty();
  sink.Composition(letters, static_cast<int>(bytes));
}

void Window::HandleKey(const SDL_Event& event, InputSink& sink) {
  if (isComposing) return;  // the keys belong to the input method
  const SDL_Keysym& key = event.key.keysym;
  // The Command key of a Mac counts as control, so its shortcuts work too.
  const bool shift = key.mod & KMOD_SHIFT, control = key.mod & (KMOD_CTRL | KMOD_GUI);
  const auto edit = [&](::EditKey meaning) { sink.EditKey(meaning, shift, control); };
  switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
      // A key that is held down goes back only once, while the editing keys below do repeat.
      if (!event.key.repeat) sink.BackKey();
      break;
    case SDLK_LEFT:
      edit(EditKey::Left);
      break;
    case SDLK_RIGHT:
      edit(EditKey::Right);
      break;
    case SDLK_UP:
      edit(EditKey::Up);
      break;
    case SDLK_DOWN:
      edit(EditKey::Down);
      break;
    case SDLK_HOME:
      edit(EditKey::Home);
      break;
    case SDLK_END:
      edit(EditKey::End);
      break;
    case SDLK_BACKSPACE:
      edit(EditKey::Backspace);
      break;
    case SDLK_DELETE:
      edit(EditKey::Delete);
      break;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      edit(EditKey::Enter);
      break;
    case SDLK_TAB:
      edit(EditKey::Tab);
      break;
    case SDLK_c:
      // Without control the key is a plain letter, which arrives by SDL_TEXTINPUT instead.
      if (control) edit(EditKey::Copy);
      break;
    case SDLK_x:
      if (control) edit(EditKey::Cut);
      break;
    case SDLK_v:
      if (control) edit(EditKey::Paste);
      break;
    case SDLK_a:
      if (control) edit(EditKey::SelectAll);
      break;
    default:
      break;
  }
}
