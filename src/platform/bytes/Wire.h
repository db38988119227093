#pragma once

#include <algorithm>
#include <boost/pfr.hpp>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "platform/bytes/ZAVByteArray.h"

/// The struct is the wire: a record's fields stand in wire order, and each C++ type is its wire type
/// (std::uint8_t, bool, std::int16_t, std::int32_t, std::int64_t, std::string, nested records, counted
/// lists). So no list of fields is written twice.

/// A list behind its own count: `Counted<std::int16_t, Row> rows;`. It is used like any vector.
template <std::integral Count, class Row>
struct Counted : std::vector<Row> {
  using std::vector<Row>::vector;
};

/// The rows go on to the end of the message; what is too little for one more row is left.
template <class Row>
struct ToEnd : std::vector<Row> {
  using std::vector<Row>::vector;
};

namespace wire {

template <class T>
struct Field;

template <class T>
T Read(ZAVByteArray& pack) {
  return Field<T>::Read(pack);
}

template <class T>
void Write(ZAVByteArray& pack, const T& value) {
  Field<T>::Write(pack, value);
}

/// The bytes of a number, or of a record of nothing but numbers; 0 for what has no fixed size.
template <class T>
constexpr std::size_t FixedSize() {
  if constexpr (std::is_integral_v<T>) {
    return sizeof(T);
  } else if constexpr (requires { Field<T>::isRecord; }) {
    return []<std::size_t... I>(std::index_sequence<I...>) {
      const bool allFixed = (... && (FixedSize<boost::pfr::tuple_element_t<I, T>>() > 0));
      return allFixed ? (std::size_t{0} + ... + FixedSize<boost::pfr::tuple_element_t<I, T>>()) : 0;
    }(std::make_index_sequence<boost::pfr::tuple_size_v<T>>{});
  } else {
    return 0;
  }
}

/// Takes a big-endian value from bytes that are known to be there.
template <class T>
void Take(const char*& at, T& value) {
  if constexpr (std::is_same_v<T, bool>) {
    value = *at++ != 0;
  } else if constexpr (std::is_integral_v<T>) {
    value = ZAVByteArray::FromBigEndian<T>(at);
    at += sizeof(T);
  } else {
    boost::pfr::for_each_field(value, [&](auto& field) { Take(at, field); });
  }
}

/// A record: any plain struct.
template <class Record>
struct Field {
  static_assert(std::is_aggregate_v<Record>, "a record of the wire is a plain struct");
  static constexpr bool isRecord = true;

  static Record Read(ZAVByteArray& pack) {
    Record record{};
    if constexpr (FixedSize<Record>() > 0) {
      if (pack.IsBigEndian()) {  // as all messages are: one check for the whole record
        const char* at = pack.ReadBuf(FixedSize<Record>()).data();
        Take(at, record);
        return record;
      }
    }
    boost::pfr::for_each_field(
        record, [&](auto& field) { field = wire::Read<std::remove_cvref_t<decltype(field)>>(pack); });
    return record;
  }
  static void Write(ZAVByteArray& pack, const Record& record) {
    boost::pfr::for_each_field(record, [&](const auto& field) { wire::Write(pack, field); });
  }
};

template <std::integral Number>
struct Field<Number> {
  static Number Read(ZAVByteArray& pack) { return pack.Read<Number>(); }
  static void Write(ZAVByteArray& pack, Number value) { pack.Write(value); }
};

template <>
struct Field<bool> {
  static bool Read(ZAVByteArray& pack) { return pack.GetByteBool(); }
  static void Write(ZAVByteArray& pack, bool value) { pack.AddByte(value); }
};

template <>
struct Field<std::string> {
  static std::string Read(ZAVByteArray& pack) { return pack.GetUtf8(); }
  static void Write(ZAVByteArray& pack, std::string_view value) { pack.AddUtf8(value); }
};

/// A text where it lies in the pack, for a reader that is done before the pack goes.
template <>
struct Field<std::string_view> {
  static std::string_view Read(ZAVByteArray& pack) { return pack.GetUtf8View(); }
  static void Write(ZAVByteArray& pack, std::string_view value) { pack.AddUtf8(value); }
};

template <std::integral Count, class Row>
struct Field<Counted<Count, Row>> {
  static Counted<Count, Row> Read(ZAVByteArray& pack) {
    Counted<Count, Row> rows;  // nothing is reserved by a count from outside
    for (Count count = pack.Read<Count>(); count > 0; --count) rows.push_back(wire::Read<Row>(pack));
    return rows;
  }
  static void Write(ZAVByteArray& pack, const Counted<Count, Row>& rows) {
    pack.Write(static_cast<Count>(rows.size()));
    for (const Row& row : rows) wire::Write(pack, row);
  }
};

template <class Row>
struct Field<std::vector<Row>> {
  static_assert(sizeof(Row) == 0, "a list says how its count is sent: Counted<std::int16_t, Row>");
};

template <class Row>
struct Field<ToEnd<Row>> {
  static ToEnd<Row> Read(ZAVByteArray& pack) {
    ToEnd<Row> rows;
    constexpr std::size_t leastForARow = std::max<std::size_t>(FixedSize<Row>(), 1);
    while (pack.GetAvailable() >= leastForARow) rows.push_back(wire::Read<Row>(pack));
    return rows;
  }
  static void Write(ZAVByteArray& pack, const ToEnd<Row>& rows) {
    for (const Row& row : rows) wire::Write(pack, row);
  }
};

}  // namespace wire

template <class Record>
Record ZAVByteArray::Get() {
  return wire::Read<Record>(*this);
}
