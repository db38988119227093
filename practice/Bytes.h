#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

/// Message bytes written by hand, field by field, so that a fault in the client's own records cannot hide
/// in its tests: `I32(7), Text("Lady Wen"), List8({{U8(1), I32(20)}, {U8(2), I32(30)}})`.
namespace Practice {

struct Bytes {
  std::string raw;

  Bytes() = default;
  Bytes(std::initializer_list<Bytes> parts) {
    for (const Bytes& part : parts) raw += part.raw;
  }
  bool operator==(const Bytes&) const = default;
};

Bytes U8(std::int64_t value);
Bytes I16(std::int64_t value);
Bytes I32(std::int64_t value);
Bytes I64(std::int64_t value);
Bytes Text(std::string_view text);
Bytes Raw(std::string_view bytes);

/// Rows behind their count.
Bytes List8(const std::vector<Bytes>& rows);
Bytes List16(const std::vector<Bytes>& rows);
Bytes List32(const std::vector<Bytes>& rows);

}  // namespace Practice
