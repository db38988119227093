#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string_view>

/// Reads JSON that came from outside. The result is discarded (`is_discarded`) for a broken text, and for one
/// nested so deeply that a copy of it would exhaust the stack.
nlohmann::json ParseJson(std::string_view text);
