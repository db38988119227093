#pragma once

#include <deque>
#include <functional>
#include <future>
#include <string>
#include <string_view>

#include "engine/base/Scheduler.h"
#include "engine/graphics/Surface.h"

/// Reads the files of uploaded heads beside the game, one after the other, so that no frame waits for them.
class HeadReader {
 public:
  /// Hears of each in turn: its pixels, or nothing when it is no picture.
  using Done = std::function<void(const std::string& file, Surface pixels)>;

  explicit HeadReader(Done done);
  ~HeadReader();
  HeadReader(const HeadReader&) = delete;
  HeadReader& operator=(const HeadReader&) = delete;

  /// A file that waits for its turn already has only that one.
  void Read(std::string_view file);

 private:
  Done done;
  GlobalScheduler& timers;
  Scheduler::Id nextLook = 0;
  std::deque<std::string> files;  // the first one is being read
  std::future<Surface> pixels;

  void BeginNext();
  void LookSoon();
  void LookForPixels();
};
