#include "common/Fields.h"

#include <charconv>

namespace YRUtils {

std::vector<std::string_view> split(std::string_view text, std::string_view separator) {
  if (separator.size() > 1 && separator.front() == '%') separator.remove_prefix(1);
  std::vector<std::string_view> pieces;
  std::size_t start = 0;
  for (std::size_t end; (end = text.find(separator, start)) != std::string_view::npos;
       start = end + separator.size())
    if (end > 0) pieces.push_back(text.substr(start, end - start));
  if (start < text.size()) pieces.push_back(text.substr(start));
  return pieces;
}

std::int64_t ToNumber(std::string_view text) {
  while (text.starts_with(' ')) text.remove_prefix(1);
  if (text.starts_with('+')) text.remove_prefix(1);
  std::int64_t number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  (void)end;
  return error == std::errc() ? number : 0;
}

int Utf8Length(std::string_view text) {
  int length = 0;
  for (std::size_t i = 0; i < text.size(); ++i, ++length) {
    const auto isHigh = [&text](std::size_t at) { return at < text.size() && (text[at] & 0x80) != 0; };
    if (isHigh(i) && isHigh(i + 1)) ++i;
  }
  return length;
}

}  // namespace YRUtils
