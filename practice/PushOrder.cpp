/*
 * Holds when pushes go out, starting from the environment variable if it is set and open to change
 * by name later.
 */
#include "practice/PushOrder.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <utility>

namespace Practice {

PushOrder::PushOrder() {
  const char* const wanted = std::getenv("PALACE_PUSHES");
  if (wanted && !Set(wanted)) throw std::runtime_error("PALACE_PUSHES is neither first, last nor late");
}

bool PushOrder::Set(std::string_view name) {
  using Name = std::pair<std::string_view, When>;
  constexpr Name names[]{{"first", When::First}, {"last", When::Last}, {"late", When::Late}};
  const auto* const known = std::ranges::find(names, name, &Name::first);
  // An unknown name leaves `when` as it was; the constructor turns this false into an exception.
  if (known == std::end(names)) return false;
  when = known->second;
  return true;
}

}  // namespace Practice
