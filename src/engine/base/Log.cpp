/*
 * Passes text to the running game's `Log`, and drops it when no game runs.
 */
#include "engine/base/Log.h"

#include <algorithm>
#include <cstdio>

#include "engine/base/Game.h"

// A view has no closing zero, so `%.*s` gets its length.
void Log::Write(std::string_view line) {
  if (sink)
    sink(line);
  else
    std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

void WriteLog(std::string_view text) {
  if (!Game::IsRunning()) return;
  std::string line(text);
  std::replace(line.begin(), line.end(), '%', '-');
  The<Log>().Write(line);
}

void WriteLog(long long number) { WriteLog(std::to_string(number)); }
