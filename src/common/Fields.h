#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace YRUtils {

/// The pieces of a text between separators, as views into it. An empty piece at the very start is left out,
/// and so is one at the end. "%#" is the separator "#".
std::vector<std::string_view> split(std::string_view text, std::string_view separator);
/// A text that ends with the call would leave the pieces without ground.
template <std::same_as<std::string> Gone>
std::vector<std::string_view> split(Gone&& text, std::string_view separator) = delete;

/// Without the blanks around it, as for a name that was typed in.
std::string_view Trimmed(std::string_view text);

/// 0 for what is no number; the fraction is cut off.
std::int64_t ToNumber(std::string_view text);

}  // namespace YRUtils

/// The fields of a configuration value such as "D_1004_2", counted from 0. One past the end is "" and 0.
///
///     const Fields award{row.reward, "_"};
///     GiveItem(award.Number(1), award.Number(2));
class Fields {
 public:
  Fields(std::string_view text, std::string_view separator) : pieces(YRUtils::split(text, separator)) {}
  template <std::same_as<std::string> Gone>
  Fields(Gone&& text, std::string_view separator) = delete;

  std::string_view operator[](std::size_t index) const { return index < pieces.size() ? pieces[index] : ""; }
  std::int64_t Number(std::size_t index) const { return YRUtils::ToNumber((*this)[index]); }

  std::size_t size() const { return pieces.size(); }
  bool empty() const { return pieces.empty(); }
  auto begin() const { return pieces.begin(); }
  auto end() const { return pieces.end(); }

 private:
  std::vector<std::string_view> pieces;
};
