/*
 * Cuts texts into pieces and reads numbers from them. The pieces are views, so the text must
 * outlive them.
 */
#include "common/Fields.h"

#include <algorithm>
#include <charconv>

namespace YRUtils {

std::vector<std::string_view> split(std::string_view text, std::string_view separator) {
  if (separator.size() > 1 && separator.front() == '%') separator.remove_prefix(1);
  std::vector<std::string_view> pieces;
  std::size_t start = 0;
  // An empty piece in the middle stays, so that later fields keep their index: "_a__b" gives "a",
  // "" and "b".
  for (std::size_t end; (end = text.find(separator, start)) != std::string_view::npos;
       start = end + separator.size())
    if (end > 0) pieces.push_back(text.substr(start, end - start));
  if (start < text.size()) pieces.push_back(text.substr(start));
  return pieces;
}

std::string_view Trimmed(std::string_view text) {
  while (text.starts_with(' ')) text.remove_prefix(1);
  while (text.ends_with(' ')) text.remove_suffix(1);
  return text;
}

std::int64_t ToNumber(std::string_view text) {
  text = Trimmed(text);
  // `from_chars` takes a minus sign but no plus.
  if (text.starts_with('+')) text.remove_prefix(1);
  std::int64_t number = 0;
  const char* const last = text.data() + text.size();
  auto [end, error] = std::from_chars(text.data(), last, number);
  // "12.5" counts as 12; what only begins with a number, such as "99 Roses", is none.
  if (end != last && *end == '.')
    end = std::find_if_not(end + 1, last, [](char c) { return c >= '0' && c <= '9'; });
  // A number too large for 64 bits sets `error` as well and so counts as 0.
  return error == std::errc() && end == last ? number : 0;
}

}  // namespace YRUtils
