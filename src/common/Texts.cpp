/*
 * Puts values into texts in one pass from left to right. What has been inserted is not scanned
 * again, so a percent sign inside a value stays as it is.
 */
#include "common/Texts.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "engine/base/Log.h"

ShownValue::ShownValue(double value) : text(fmt::format("{:.14g}", value)) {}

std::string FillMarks(std::string_view text, std::span<const ShownValue> values) {
  std::string filled;
  auto value = values.begin();
  for (std::size_t at = 0; at < text.size(); ++at) {
    const std::size_t letter = text.find_first_not_of("0123456789.", at + 1);
    // A sign that begins no mark is ordinary text, as in "50% off" or at the very end.
    if (text[at] != '%' || letter == std::string_view::npos ||
        std::string_view("sdiuf%").find(text[letter]) == std::string_view::npos) {
      filled += text[at];
      continue;
    }
    const std::string_view width = text.substr(at + 1, letter - at - 1);
    at = letter;
    if (text[letter] == '%') {
      filled += '%';
    } else if (value != values.end()) {
      // Only a width with a leading zero pads: "%03d" turns 7 into "007", while "%3d" leaves "7".
      const auto digits = static_cast<std::size_t>(width.starts_with('0') ? YRUtils::ToNumber(width) : 0);
      if (value->text.size() < digits && digits < 20) filled.append(digits - value->text.size(), '0');
      filled += value++->text;
    }
  }
  for (; value != values.end(); ++value)
    if (!value->text.empty())
      WriteLog(fmt::format("the value \"{}\" found no place in \"{}\"", value->text, text));
  return filled;
}
