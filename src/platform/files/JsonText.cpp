#include "platform/files/JsonText.h"

#include <nlohmann/json.hpp>

namespace {

bool IsTooDeep(std::string_view text) {
  constexpr int deepest = 100;
  int depth = 0;
  bool inString = false;
  for (std::size_t at = 0; at < text.size(); ++at) {
    const char letter = text[at];
    if (letter == '"') inString = !inString;
    if (!inString) {
      if ((letter == '[' || letter == '{') && ++depth > deepest) return true;
      if (letter == ']' || letter == '}') --depth;
    } else if (letter == '\\') {
      ++at;
    }
  }
  return false;
}

}  // namespace

nlohmann::json ParseJson(std::string_view text) {
  using nlohmann::json;
  return IsTooDeep(text) ? json(json::value_t::discarded) : json::parse(text, nullptr, false);
}
