#pragma once

#include <array>
#include <boost/pfr.hpp>
#include <cstddef>
#include <string_view>
#include <type_traits>
#include <utility>

/// The names of a struct's fields as they stand in the source, so that a table's columns are written once:
/// as the fields of its row.
namespace fields {

template <class Row>
struct Holder {
  Row row;
};
#pragma GCC diagnostic push
#ifdef __clang__
#pragma GCC diagnostic ignored "-Wundefined-var-template"
#pragma GCC diagnostic ignored "-Wundefined-internal"
#endif
template <class Row>
extern const Holder<Row> neverMade;

template <class T>
struct Address {
  const T* value;
};
template <auto address>
consteval std::string_view NameAt() {
  // "... Row::quality)}; ..." from one compiler, "... .row.quality}]" from the other.
  std::string_view text = __PRETTY_FUNCTION__;
  text = text.substr(0, text.find('}'));
  while (!text.empty() && text.back() == ')') text.remove_suffix(1);
  text = text.substr(text.find_last_of(":.") + 1);
  // A column that is a word of C++ has its field's name end in "_": `new_`.
  if (text.ends_with('_')) text.remove_suffix(1);
  return text;
}
template <class Row, std::size_t index>
consteval std::string_view Name() {
  using Field = std::remove_cvref_t<decltype(boost::pfr::get<index>(neverMade<Row>.row))>;
  return NameAt<Address<Field>{&boost::pfr::get<index>(neverMade<Row>.row)}>();
}
#pragma GCC diagnostic pop

template <class Row>
inline constexpr auto names = []<std::size_t... index>(std::index_sequence<index...>) {
  return std::array<std::string_view, sizeof...(index)>{Name<Row, index>()...};
}(std::make_index_sequence<boost::pfr::tuple_size_v<Row>>());

}  // namespace fields
