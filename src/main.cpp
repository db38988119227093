#include <cstdio>
#include <cstring>
#include <string>

#include "engine/base/Game.h"
#include "engine/window/HeadlessScreen.h"
#include "framework/GameLoop.h"
#include "framework/steps/StepFile.h"
#include "platform/proxy/Build.h"
#include "practice/PracticeServer.h"

namespace {

struct Options {
  std::string steps, server;
  bool good = true;
};

Options ReadOptions(int count, char** words) {
  Options options;
  for (int i = 1; i < count; i += 2) {
    const bool hasValue = i + 1 < count;
    if (hasValue && std::strcmp(words[i], "--steps") == 0)
      options.steps = words[i + 1];
    else if (hasValue && std::strcmp(words[i], "--server") == 0)
      options.server = words[i + 1];
    else
      options.good = false;
  }
  return options;
}

}  // namespace

int main(int count, char** words) {
  const Options options = ReadOptions(count, words);
  if (!options.good) {
    std::fprintf(stderr, "usage: palace [--steps FILE] [--server DOMAIN]\n");
    return 2;
  }
  Game game;
  GameLoop loop;
  HeadlessScreen screen;
  PracticeServer practice;
  The<Build>().contentServer = options.server.empty() ? practice.Domain() : options.server;
  loop.settle = [&] { practice.Settle(); };
  return StepFile(loop, screen).Play(options.steps);
}
