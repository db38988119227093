/*
 * Decodes picture files one at a time on another thread. Read queues a file, and BeginNext starts
 * the first. LookForPixels then asks by timer until the future is ready and hands over the pixels.
 */
#include "util/people/HeadReader.h"

#include <algorithm>
#include <chrono>
#include <utility>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"
#include "engine/graphics/PictureFile.h"

HeadReader::HeadReader(Done done) : done(std::move(done)), timers(The<GlobalScheduler>()) {}
HeadReader::~HeadReader() { timers.Cancel(nextLook); }

void HeadReader::Read(std::string_view file) {
  if (std::find(files.begin(), files.end(), file) != files.end()) return;
  files.emplace_back(file);
  if (files.size() == 1) BeginNext();
}

void HeadReader::BeginNext() {
  pixels = std::async(std::launch::async, ReadFaceFile, files.front());
  LookSoon();
}

void HeadReader::LookSoon() {
  nextLook = timers.Once(0, [this] { LookForPixels(); });
}

void HeadReader::LookForPixels() {
  using namespace std::chrono_literals;
  const bool isReady = pixels.wait_for(0s) == std::future_status::ready;
  // Where time is moved by hand, what a moment brings must not depend on how busy the machine is.
  if (!isReady && The<Desktop>().isPresent) return LookSoon();
  const std::string file = std::move(files.front());
  files.pop_front();
  Surface read = pixels.get();
  // The next file starts before done is called, so a Read from within done finds the queue in
  // order and starts nothing twice.
  if (!files.empty()) BeginNext();
  done(file, std::move(read));
}
