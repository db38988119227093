#pragma once

#include <concepts>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>

/// By what a row is known, whatever else about it changes and wherever it stands: its cell and all that a
/// list remembers of it follow this key. A number, a name, a row of a table and a shared object are known by
/// themselves; where the rows are structs, their list says by what, in `KeyOf`.
///
/// An object that a key names lives as long as the key, so that no other can take its place in memory.
using RowKey = std::variant<std::monostate, std::int64_t, std::string, std::shared_ptr<const void>>;

namespace rowKeys {

template <class Row>
struct Of {};  // a struct

template <class Row>
  requires(std::integral<Row> || std::is_enum_v<Row>)
struct Of<Row> {
  static RowKey Get(Row row) { return static_cast<std::int64_t>(row); }
};
template <class Row>
  requires std::convertible_to<const Row&, std::string_view>
struct Of<Row> {
  static RowKey Get(const Row& row) { return std::string(std::string_view(row)); }
};
template <class Entry>
  requires(!std::same_as<std::remove_cv_t<Entry>, char>)
struct Of<Entry*> {
  static RowKey Get(Entry* row) { return static_cast<std::int64_t>(reinterpret_cast<std::intptr_t>(row)); }
};
template <class Object>
struct Of<std::shared_ptr<Object>> {
  static RowKey Get(const std::shared_ptr<Object>& row) { return std::shared_ptr<const void>(row); }
};

template <class Row>
concept Known = requires(const Row& row) { Of<Row>::Get(row); };

template <Known Row>
struct Of<std::optional<Row>> {
  static RowKey Get(const std::optional<Row>& row) {
    return row ? Of<Row>::Get(*row) : RowKey(std::string());
  }
};
template <Known... Rows>
struct Of<std::variant<Rows...>> {
  static RowKey Get(const std::variant<Rows...>& row) {
    return std::visit([]<class Row>(const Row& one) { return Of<Row>::Get(one); }, row);
  }
};

}  // namespace rowKeys

/// Whether a row of that type is known by itself.
template <class Row>
concept HasRowKey = rowKeys::Known<Row>;

/// Nothing for a struct, which is another row each time.
template <class Row>
RowKey KeyOfRow(const Row& row) {
  if constexpr (HasRowKey<Row>)
    return rowKeys::Of<Row>::Get(row);
  else
    return {};
}
