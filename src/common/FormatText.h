#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>

/// A value on its way into a text: a text, or a number.
class FormatValue {
 public:
  FormatValue(std::string_view text) : text(text) {}    // NOLINT: any value may stand in the list
  FormatValue(const char* text) : text(text) {}         // NOLINT
  FormatValue(const std::string& text) : text(text) {}  // NOLINT
  FormatValue(std::integral auto number) : text(std::to_string(number)) {}  // NOLINT
  FormatValue(double number);                                               // NOLINT

  const std::string& Text() const { return text; }

 private:
  std::string text;
};

namespace YRUtils {

/// A number as players read it: at most 14 digits, none of them a trailing zero.
std::string NumberText(double number);

/// Puts values into a text of the string table, one for each mark in it. A mark is written "%d" or "%s", with
/// a width if need be ("%02d"), and takes any value; "%%" stands for "%".
///
///     FormatText(XMLManager::GetString("rate"), {passed, all});
std::string FormatText(std::string_view format, std::initializer_list<FormatValue> values);

}  // namespace YRUtils
