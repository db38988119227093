#include "practice/player/Newcomer.h"

#include <vector>

#include "practice/World.h"

namespace Practice {

static std::vector<void (*)(Services&)>& Omissions() {  // filled before the program starts
  static std::vector<void (*)(Services&)> all;
  return all;
}

Newcomer::Newcomer(void (*begin)(Services& world)) { Omissions().push_back(begin); }
void Newcomer::Begin(Services& world) {
  BeginAnew(world.Get<Player>(), world.Get<Cards>(), world.Get<Items>());
  for (const auto begin : Omissions()) begin(world);
}

}  // namespace Practice
