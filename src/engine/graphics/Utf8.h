#pragma once

#include <cstddef>
#include <string_view>

constexpr char32_t replacementMark = 0xFFFD;

/// The letter that begins at the byte `at`, which moves on to the next one. Bytes that are no UTF-8 give one
/// replacement mark for each broken letter.
inline char32_t NextLetter(std::string_view text, std::size_t& at) {
  const auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
  const unsigned char first = byte(at++);
  if (first < 0x80) return first;
  const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
  if (first < 0xC2 || first > 0xF4) return replacementMark;
  char32_t letter = first & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    if (at >= text.size() || (byte(at) & 0xC0) != 0x80) return replacementMark;
    letter = letter << 6 | (byte(at++) & 0x3F);
  }
  const bool tooLong = (more == 2 && letter < 0x800) || (more == 3 && letter < 0x10000);
  const bool halfOfPair = letter >= 0xD800 && letter < 0xE000;
  return tooLong || halfOfPair || letter > 0x10FFFF ? replacementMark : letter;
}
