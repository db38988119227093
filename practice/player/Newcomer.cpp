/*
 * Collects what each feature clears for a new role, and runs it after player, cards and items have
 * begun anew.
 */
#include "practice/player/Newcomer.h"

#include <vector>

#include "practice/World.h"

namespace Practice {

static std::vector<void (*)(Services&)>& FirstBeginnings() {  // filled before the program starts
  // Static inside the function, so it exists when the first global Newcomer registers.
  static std::vector<void (*)(Services&)> all;
  return all;
}

Newcomer::Newcomer(void (*begin)(Services& world)) { FirstBeginnings().push_back(begin); }
void Newcomer::Begin(Services& world) {
  BeginAnew(world.Get<Player>(), world.Get<Cards>(), world.Get<Items>());
  for (const auto begin : FirstBeginnings()) begin(world);
}

}  // namespace Practice
