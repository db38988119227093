/*
 * Builds message fields as big-endian strings, with texts and lists behind their count.
 */
#include "practice/Bytes.h"

namespace Practice {
namespace {

Bytes BigEndian(std::int64_t value, int width) {
  Bytes bytes;
  // Highest byte first: I16(300) gives 01 2C, and -1 gives FF FF. Bits above the width are dropped
  // without notice, so U8(300) is 2C.
  for (int shift = (width - 1) * 8; shift >= 0; shift -= 8) bytes.raw += static_cast<char>(value >> shift);
  return bytes;
}

Bytes Rows(Bytes bytes, const std::vector<Bytes>& rows) {
  for (const Bytes& row : rows) bytes.raw += row.raw;
  return bytes;
}

}  // namespace

Bytes U8(std::int64_t value) { return BigEndian(value, 1); }
Bytes I16(std::int64_t value) { return BigEndian(value, 2); }
Bytes I32(std::int64_t value) { return BigEndian(value, 4); }
Bytes I64(std::int64_t value) { return BigEndian(value, 8); }
// The length counts bytes, not characters, so a Chinese character in UTF-8 usually counts three.
Bytes Text(std::string_view text) { return {I16(static_cast<std::int64_t>(text.size())), Raw(text)}; }

Bytes Raw(std::string_view bytes) {
  Bytes result;
  result.raw = bytes;
  return result;
}

Bytes List8(const std::vector<Bytes>& rows) { return Rows(U8(static_cast<std::int64_t>(rows.size())), rows); }
Bytes List16(const std::vector<Bytes>& rows) {
  return Rows(I16(static_cast<std::int64_t>(rows.size())), rows);
}
Bytes List32(const std::vector<Bytes>& rows) {
  return Rows(I32(static_cast<std::int64_t>(rows.size())), rows);
}

}  // namespace Practice
