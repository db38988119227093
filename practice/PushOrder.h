#pragma once

#include <cstdint>
#include <string_view>

namespace Practice {

/// When the pushes go out that a request causes. The real server may choose any way, so every screen bears
/// them all: a steps file says "server pushes last", and the variable `PALACE_PUSHES` says it for a whole run
/// of tests.
class PushOrder {
 public:
  enum class When : std::uint8_t {
    First,  // before the reply
    Last,   // after it
    Late,   // when the client has dealt with the reply
  };
  PushOrder();
  /// "first", "last" or "late"; false for anything else.
  bool Set(std::string_view name);

  When when = When::First;
};

}  // namespace Practice
