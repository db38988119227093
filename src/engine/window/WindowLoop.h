#pragma once

#include <functional>

#include "engine/base/Clock.h"

struct InputSink;
class Window;

/// Runs the game in its window until the player closes it or `step` gives false: input, then `step` with the
/// time that went by, then a new picture if something changed. Between these it sleeps until input, the next
/// timer or the next frame.
void RunInWindow(Window& window, InputSink& sink, const std::function<bool(Clock::Milliseconds)>& step);
