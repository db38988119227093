#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/States.h"

/// Travels: the player stands at the beginning of the first map.
namespace Practice {
namespace {

struct Journey {
  int map = 1, level = 101;
};

const States travelStates{StatesFor::Request, {{3071, [](const Journey& journey) {
                                                  return Bytes{
                                                      I32(The<Clock>().DateSeconds()),
                                                      List16({I32(journey.map)}), I32(journey.map), U8(0),
                                                      List16({{I32(journey.level), I32(0), I32(0), U8(0)}})};
                                                }}}};

}  // namespace
}  // namespace Practice
