#pragma once

#include <string_view>

namespace Practice {

/// What is in a box, a basket or a pack, as awards; "" for an item that is none.
std::string_view ContentsOf(int item);

}  // namespace Practice
