#pragma once

#include <cstdint>
#include <cstring>

/// Two pixels whose eight parts are reckoned with at once: blue, green, red and opacity, from 0 to 255.
using PixelPair [[gnu::vector_size(16)]] = std::uint16_t;

inline PixelPair ReadPair(std::uint32_t first, std::uint32_t second) {
  using Bytes [[gnu::vector_size(8)]] = std::uint8_t;
  const std::uint32_t pixels[]{first, second};
  Bytes bytes;
  std::memcpy(&bytes, pixels, sizeof bytes);
  return __builtin_convertvector(bytes, PixelPair);
}

inline void WritePair(PixelPair pair, std::uint32_t* pixels) {
  using Bytes [[gnu::vector_size(8)]] = std::uint8_t;
  const Bytes bytes = __builtin_convertvector(pair, Bytes);
  std::memcpy(pixels, &bytes, sizeof bytes);
}

/// Each part times that of another pair, where 255 leaves it as it is.
inline PixelPair Times(PixelPair one, PixelPair other) {
  const PixelPair product = one * other + 128;
  return (product + (product >> 8)) >> 8;
}

inline PixelPair OpacityOf(PixelPair pair) {
  return __builtin_shufflevector(pair, pair, 3, 3, 3, 3, 7, 7, 7, 7);
}
