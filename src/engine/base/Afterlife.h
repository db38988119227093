#pragma once

#include <memory>
#include <utility>
#include <vector>

/// Things that have ended while code of theirs may still be running. The main loop lets go of them between
/// frames, when no handler can be in the middle of one.
class Afterlife {
 public:
  void Keep(std::shared_ptr<void> ended) { kept.push_back(std::move(ended)); }
  void Free() {
    const auto gone = std::exchange(kept, {});  // a destructor may end something else
  }

 private:
  std::vector<std::shared_ptr<void>> kept;
};
