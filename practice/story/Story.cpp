#include "practice/States.h"

/// The story: its first chapter is passed, the second one begun.
namespace Practice {
namespace {

struct StoryPlace {
  int chapter = 2, task = 100'011, step = 1, difficulty = 1;
};

const States storyStates{
    StatesFor::Request,
    {{3015, [](const StoryPlace& place) {
        return List8({{I32(place.chapter), I32(place.task), I32(place.step), U8(0), U8(place.difficulty)}});
      }}}};

}  // namespace
}  // namespace Practice
