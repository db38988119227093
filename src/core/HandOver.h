#pragma once

#include <vector>

/// What features set up once for the whole run when the start-up hands over to the game:
///
///     static const AtHandOver installClickSounds([] { ... });
///
/// The list is complete before the program starts and never changes.
class AtHandOver {
 public:
  using SetUp = void (*)();
  explicit AtHandOver(SetUp setUp) { All().push_back(setUp); }
  static void Run() {
    for (const SetUp setUp : All()) setUp();
  }

 private:
  static std::vector<SetUp>& All() {
    static std::vector<SetUp> all;
    return all;
  }
};
