#pragma once

#include <concepts>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>

#include "platform/texts/XMLManager.h"

/// Texts of the string table with values in them. Each mark, "%s" or "%d", takes the next value, whatever the
/// value is; "%02d" writes at least two digits and "%%" is the sign itself. A mark without a value stays out.
///
///     label->SetString(TextWith("farm_tips11", openingLevel));

/// A value ready to stand in a text.
struct ShownValue {
  std::string text;
  ShownValue(std::string_view value) : text(value) {}    // NOLINT: values are given as they are
  ShownValue(const std::string& value) : text(value) {}  // NOLINT
  ShownValue(const char* value) : text(value) {}         // NOLINT
  template <std::integral Number>
  ShownValue(Number value) : text(std::to_string(value)) {}  // NOLINT
  /// At most 14 digits, none of them a trailing zero: 12, 1.5.
  ShownValue(double value);  // NOLINT
};

std::string FillMarks(std::string_view text, std::span<const ShownValue> values);
inline std::string FillMarks(std::string_view text, std::initializer_list<ShownValue> values) {
  return FillMarks(text, std::span(values.begin(), values.size()));
}

template <class... Values>
std::string TextWith(std::string_view key, const Values&... values) {
  return FillMarks(XMLManager::GetString(key), {ShownValue(values)...});
}
