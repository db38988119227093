#pragma once

#include <any>
#include <bit>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <exception>
#include <forward_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>
#include <utility>
#include <vector>

/// Thrown by a read that needs more bytes than are left. Only the event dispatcher catches it: the handler
/// that was reading is abandoned, the next event goes on.
struct ReadPastEnd : std::exception {
  const char* what() const noexcept override { return "read past the end of a message"; }
};

/// A growing buffer of bytes in which every message is written and read. Positions count from 1; the
/// position behind the last byte is where a write appends.
class ZAVByteArray {
 public:
  enum class Endian : std::uint8_t { Big, Little, Device };
  static constexpr std::size_t firstBodyByte = 8;  // of a received message: id, peer, error code, flag before

  explicit ZAVByteArray(Endian order = Endian::Big) : endian(order) {}
  ZAVByteArray(Endian order, std::string_view content) : bytes(content), endian(order) {}

  // Size and position.
  std::size_t GetLen() const { return bytes.size(); }
  std::size_t GetAvailable() const { return position > bytes.size() ? 0 : bytes.size() - position + 1; }
  std::size_t GetPos() const { return position; }
  ZAVByteArray& SetPos(std::size_t newPosition) {
    position = newPosition < 1 ? 1 : newPosition;
    return *this;
  }
  bool IsBigEndian() const { return endian == Endian::Big; }
  std::string_view GetPack() const { return bytes; }
  std::string_view GetPack(std::size_t first, std::size_t last) const;

  // Fields of a message, as its builder writes them.
  ZAVByteArray& AddByte(std::int64_t value) { return Write(static_cast<std::uint8_t>(value)); }
  ZAVByteArray& AddShort(std::int64_t value) { return Write(static_cast<std::int16_t>(value)); }
  ZAVByteArray& AddInt(std::int64_t value) { return Write(static_cast<std::int32_t>(value)); }
  ZAVByteArray& AddLongLong(std::int64_t value) { return Write(value); }
  /// A text longer than its count can say marks the pack as bad: it is never sent.
  ZAVByteArray& AddUtf8(std::string_view text);
  ZAVByteArray& AddUtf8(std::int64_t number) { return AddUtf8(std::to_string(number)); }
  ZAVByteArray& AddGBK(std::string_view text) { return WriteBuf(text); }
  ZAVByteArray& WriteBuf(std::string_view raw);
  bool IsBad() const { return bad; }

  // And as its reader takes them.
  std::uint8_t GetByte() { return Read<std::uint8_t>(); }
  bool GetByteBool() { return GetByte() != 0; }
  std::int16_t GetShort() { return Read<std::int16_t>(); }
  std::int32_t GetInt() { return Read<std::int32_t>(); }
  std::int64_t GetLong() { return Read<std::int64_t>(); }
  std::string GetUtf8() { return std::string(GetUtf8View()); }
  /// The text where it lies; good as long as the pack is.
  std::string_view GetUtf8View() {
    const std::int16_t count = GetShort();
    return ReadBuf(count < 0 ? bytes.size() + 1 : static_cast<std::size_t>(count));
  }
  std::string_view ReadBuf(std::size_t count) {
    if (count > GetAvailable()) [[unlikely]]
      FailToRead(count);
    const std::string_view result(bytes.data() + position - 1, count);
    position += count;
    return result;
  }

  template <std::integral Number>
  ZAVByteArray& Write(Number value) {
    const Number ordered = InOrder(value);
    return WriteBuf({reinterpret_cast<const char*>(&ordered), sizeof ordered});
  }
  template <std::integral Number>
  Number Read() {
    const std::string_view raw = ReadBuf(sizeof(Number));
    Number value;
    __builtin_memcpy(&value, raw.data(), sizeof value);
    return InOrder(value);
  }

  template <std::integral Number>
  static Number FromBigEndian(const char* at) {
    Number value;
    __builtin_memcpy(&value, at, sizeof value);
    return std::endian::native == std::endian::little ? Swapped(value) : value;
  }

  // The session key's transform, of all bytes behind the first `offset`. The position ends behind the last
  // one.
  void Encode(std::string_view key, std::size_t offset = 0);
  void Decode(std::string_view key, std::size_t offset = 0);
  /// A player's own picture, behind the fields.
  ZAVByteArray& AddData(std::string_view data);
  /// The body of a message whose `compress` flag is 1, ready to be read. `firstByte` 1 is the first one
  /// behind the header. Damaged data are a read past the end, and so are more than `largestBody` bytes.
  ZAVByteArray Uncompress(std::size_t firstByte = 1) const;
  static constexpr std::size_t largestBody = 102'400'000;

  /// A record whose fields stand in wire order; include "platform/bytes/Wire.h" to use it.
  template <class Record>
  Record Get();

  // The header of a received message.
  std::string id;              // as decimal text
  std::int16_t peer = 0;       // the tag that the request carried
  std::int16_t errorCode = 0;  // 0 is success
  std::uint8_t compress = 0;
  std::int32_t bodyLen = 0;
  std::int32_t packetLen = 0;
  const std::string& GetID() const { return id; }
  std::int16_t GetExt() const { return peer; }
  std::int16_t GetErrCode() const { return errorCode; }
  /// Back to the first byte of the body.
  void Reset() { position = bodyStart; }

  // What the handlers of one message share: its refusal is shown once, each record is read once.
  bool refusalShown = false;
  std::forward_list<std::any> decoded;
  int asker = 0;  // the screen that waits for this reply, 0 for none

 private:
  std::string bytes;
  std::size_t position = 1;
  std::size_t bodyStart = firstBodyByte;  // an unpacked body has no header before it
  Endian endian;
  bool bad = false;

  [[noreturn]] void FailToRead(std::size_t count) const;

  template <std::integral Number>
  static Number Swapped(Number value) {
    if constexpr (sizeof(Number) == 2)
      return static_cast<Number>(__builtin_bswap16(static_cast<std::uint16_t>(value)));
    if constexpr (sizeof(Number) == 4)
      return static_cast<Number>(__builtin_bswap32(static_cast<std::uint32_t>(value)));
    if constexpr (sizeof(Number) == 8)
      return static_cast<Number>(__builtin_bswap64(static_cast<std::uint64_t>(value)));
    return value;
  }

  template <std::integral Number>
  Number InOrder(Number value) const {
    const bool swap = (endian == Endian::Big && std::endian::native == std::endian::little) ||
                      (endian == Endian::Little && std::endian::native == std::endian::big);
    return swap ? Swapped(value) : value;
  }
};
