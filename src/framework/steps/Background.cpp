/*
 * Calls the two application hooks back to back, where they are set, then gives the loop the whole
 * absence as one step.
 */
#include "framework/steps/Background.h"

#include "engine/base/Game.h"
#include "engine/window/ApplicationHooks.h"

void SpendInBackground(Clock::Milliseconds time, GameLoop& loop) {
  const ApplicationHooks& hooks = The<ApplicationHooks>();
  if (hooks.applicationDidEnterBackground) hooks.applicationDidEnterBackground();
  if (hooks.applicationWillEnterForeground) hooks.applicationWillEnterForeground();
  loop.Step(time);
}
