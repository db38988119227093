/*
 * Fills the marks of a text from left to right, each with the next value, which `FormatValue` has
 * already turned into text. The letter of a mark is therefore not looked at.
 */
#include "common/FormatText.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstdio>

#include "common/Fields.h"

FormatValue::FormatValue(double number) : text(YRUtils::NumberText(number)) {}

std::string YRUtils::NumberText(double number) {
  std::array<char, 32> digits;
  // Fourteen digits hide the rounding of doubles: 0.1 + 0.2 reads "0.3".
  std::snprintf(digits.data(), digits.size(), "%.14g", number);
  return digits.data();
}

std::string YRUtils::FormatText(std::string_view format, std::initializer_list<FormatValue> values) {
  std::string filled;
  auto value = values.begin();
  while (!format.empty()) {
    const std::size_t mark = format.find('%');
    filled += format.substr(0, mark);
    if (mark == std::string_view::npos) break;
    format.remove_prefix(mark + 1);

    // All before the first other character is the width; `min` keeps the cuts in range when the
    // text ends here.
    const std::size_t letter = std::min(format.find_first_not_of("0123456789.-+ "), format.size());
    const std::string_view width = format.substr(0, letter);
    const bool isPercent = format.substr(letter, 1) == "%";
    format.remove_prefix(std::min(letter + 1, format.size()));
    // "%%" uses up no value, and a mark for which no value is left vanishes.
    if (isPercent) {
      filled += '%';
    } else if (value != values.end()) {
      const std::string& text = value++->Text();
      const auto places = static_cast<std::size_t>(std::clamp<std::int64_t>(ToNumber(width), 0, 99));
      // For "%02d" and 5 the width "02" means two places, so one "0" goes before the "5". A longer
      // value is not cut.
      if (text.size() < places) filled.append(places - text.size(), width.starts_with('0') ? '0' : ' ');
      filled += text;
    }
  }
  return filled;
}
