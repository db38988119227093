#pragma once

#include <functional>

/// What the game does when the device sends it to the background and takes it back, as phones do:
/// `The<ApplicationHooks>()`. The window calls them.
struct ApplicationHooks {
  std::function<void()> applicationDidEnterBackground, applicationWillEnterForeground;
};
