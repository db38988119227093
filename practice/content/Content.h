#pragma once

#include <string>
#include <vector>

namespace Practice {

/// What the content server offers at start-up; a test or a step file changes it to see another start.
struct Content {
  std::string releasedApp = "1.3.0";
  std::string updateType = "1";  // "0": an old app may go on
  std::string bulletinDate = "2020-01-01 00:00:00_2099-12-31 23:59:59";

  struct Patch {
    std::string news;   // a text that the patch brings
    std::size_t bytes;  // of pictures, which nobody looks at
  };
  std::vector<Patch> patches{{"The lotus pond is in bloom again.", 400'000},
                             {"The lantern festival begins tonight.", 1'100'000}};
  /// Slow enough to watch.
  int bytesPerSecond = 500'000;
};

}  // namespace Practice
