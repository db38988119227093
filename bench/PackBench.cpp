/*
 * Times two decoders over the same big-endian bytes: the general one, which needs only the record
 * type, and one with each field spelled out. The bytes are made once by the general writer and
 * shared. Both loops build a fresh, reserved vector per iteration, so allocation weighs the same
 * on either side.
 */
#include <benchmark/benchmark.h>

#include <cstring>

#include "platform/bytes/Wire.h"

/// Reading 10,000 records of 20 fields from a message, against a loop written by hand over the same bytes.
namespace {

constexpr int recordCount = 10'000;

// The order and width of the members are the message format. ReadByHand repeats that order, so a
// change here needs the same change there; two swapped members of equal width would raise no
// error, only land in the wrong place. One record takes 77 bytes, texts included.
struct CardRecord {
  std::int64_t uuid;
  std::int32_t cardId;
  std::uint8_t type;
  std::int16_t level;
  std::int32_t exp;
  std::string position;
  std::int16_t skillId;
  std::int32_t originId;
  std::int16_t awakenSkillId;
  std::int32_t attackLow, attackHigh, defenceLow, defenceHigh;
  std::uint8_t star, advance;
  bool locked;
  std::int64_t owner;
  std::string name;
  std::int32_t price;
  std::int16_t place;
};

const std::string& Cards() {
  // Built on the first call, which both benchmarks make before their timed loop.
  static const std::string cards = [] {
    ZAVByteArray pack;
    for (int i = 0; i < recordCount; ++i)
      wire::Write(pack,
                  CardRecord{i, 1000 + i % 90, 1,     30,         i * 7, "1,0,3", 12, 5, 0, 10, 20, 30, 40, 5,
                             2, i % 2 == 0,    i * 3, "Lady Wen", 250,   8});
    return std::string(pack.GetPack());
  }();
  return cards;
}

void ReadRecords(benchmark::State& state) {
  ZAVByteArray pack(ZAVByteArray::Endian::Big, Cards());
  for (auto _ : state) {
    std::vector<CardRecord> cards;
    cards.reserve(recordCount);
    // Back to the first byte; the previous iteration has left the position at the end.
    pack.SetPos(1);
    for (int i = 0; i < recordCount; ++i) cards.push_back(pack.Get<CardRecord>());
    benchmark::DoNotOptimize(cards.data());
  }
}
BENCHMARK(ReadRecords)->Unit(benchmark::kMicrosecond);

/// The yardstick: checks its bounds as well, but knows nothing of records.
struct HandReader {
  // `at` never passes `end`, and once `ok` is false it stays false.
  const char* at;
  const char* end;
  bool ok = true;

  template <class Number>
  Number Take() {
    // Compares what is left instead of moving the pointer first. On failure nothing is consumed
    // and the result is zero.
    if (end - at < static_cast<std::ptrdiff_t>(sizeof(Number))) {
      ok = false;
      return {};
    }
    Number value;
    // Fields lie at odd addresses, so the bytes are copied, not read through a cast pointer. The
    // swaps below expect a little-endian machine: 00 1E is loaded as 0x1E00 and becomes 30. Single
    // bytes need no swap.
    std::memcpy(&value, at, sizeof value);
    at += sizeof value;
    if constexpr (sizeof value == 2)
      return static_cast<Number>(__builtin_bswap16(static_cast<std::uint16_t>(value)));
    if constexpr (sizeof value == 4)
      return static_cast<Number>(__builtin_bswap32(static_cast<std::uint32_t>(value)));
    if constexpr (sizeof value == 8)
      return static_cast<Number>(__builtin_bswap64(static_cast<std::uint64_t>(value)));
    return value;
  }
  std::string TakeText() {
    // The length is a signed 16-bit count of bytes: "1,0,3" is 00 05 and five characters, seven
    // bytes in all. If even the length is cut off, count is 0 and the text empty, with `ok`
    // already false.
    const auto count = Take<std::int16_t>();
    if (count < 0 || end - at < count) {
      ok = false;
      return {};
    }
    std::string text(at, static_cast<std::size_t>(count));
    at += count;
    return text;
  }
};

void ReadByHand(benchmark::State& state) {
  const std::string& bytes = Cards();
  for (auto _ : state) {
    std::vector<CardRecord> cards;
    cards.reserve(recordCount);
    HandReader reader{bytes.data(), bytes.data() + bytes.size()};
    for (int i = 0; i < recordCount; ++i) {
      CardRecord& card = cards.emplace_back();
      card.uuid = reader.Take<std::int64_t>();
      card.cardId = reader.Take<std::int32_t>();
      card.type = reader.Take<std::uint8_t>();
      card.level = reader.Take<std::int16_t>();
      card.exp = reader.Take<std::int32_t>();
      card.position = reader.TakeText();
      card.skillId = reader.Take<std::int16_t>();
      card.originId = reader.Take<std::int32_t>();
      card.awakenSkillId = reader.Take<std::int16_t>();
      card.attackLow = reader.Take<std::int32_t>();
      card.attackHigh = reader.Take<std::int32_t>();
      card.defenceLow = reader.Take<std::int32_t>();
      card.defenceHigh = reader.Take<std::int32_t>();
      card.star = reader.Take<std::uint8_t>();
      card.advance = reader.Take<std::uint8_t>();
      // Read as a number, since copying a byte other than 0 or 1 into a bool is undefined.
      card.locked = reader.Take<std::uint8_t>() != 0;
      card.owner = reader.Take<std::int64_t>();
      card.name = reader.TakeText();
      card.price = reader.Take<std::int32_t>();
      card.place = reader.Take<std::int16_t>();
      // One check per record is enough, because a failed read does no harm to those after it.
      if (!reader.ok) break;
    }
    benchmark::DoNotOptimize(cards.data());
  }
}
BENCHMARK(ReadByHand)->Unit(benchmark::kMicrosecond);

}  // namespace
