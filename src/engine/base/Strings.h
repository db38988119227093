/*
 * Builds the result in one pass beside the text, so what was put in is never searched again: "aa"
 * with "a" turned into "aa" gives "aaaa".
 */
#pragma once

#include <string>
#include <string_view>

/// Replaces every occurrence; an empty `from` changes nothing.
inline void ReplaceAll(std::string& text, std::string_view from, std::string_view to) {
  std::size_t at = from.empty() ? std::string::npos : text.find(from);
  if (at == std::string::npos) return;
  std::string replaced;
  replaced.reserve(text.size());
  std::size_t rest = 0;
  for (; at != std::string::npos; at = text.find(from, rest)) {
    replaced.append(text, rest, at - rest).append(to);
    rest = at + from.size();
  }
  text = replaced.append(text, rest);
}
